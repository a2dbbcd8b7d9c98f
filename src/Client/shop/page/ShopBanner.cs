using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// A picture above the goods of a shelf, as large as there is room for.
public sealed class ShopBanner : Cell<ShopBanner.Drawn>
{
    public sealed record Drawn(Pixels Picture);

    readonly PixelPicture _picture;

    protected override void Show(Drawn banner)
    {
        var (room, size) = (new Vector2(692, 150), new Vector2(banner.Picture.Width, banner.Picture.Height));
        (_picture.Pixels, _picture.Size) = (banner.Picture, size * MathF.Min(room.X / size.X, room.Y / size.Y));
    }

    public override void ShowSample() => Show(new(PictureBook.Paint("gift", 150)));
}
