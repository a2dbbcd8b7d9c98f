using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A fish in the book. It is only a dark shape until the player has caught one.</summary>
public sealed class FishButtonViewController : Cell<tb_FishEx>
{
    readonly Picture _thumbnailImage;
    readonly RatingViewController _ratingVc;
    readonly Widget bossMark, predatorMark;

    protected override void Show(tb_FishEx fish)
    {
        _thumbnailImage.Source = fish.Code;
        _thumbnailImage.Tint = GameIoc.CollectionViewModel.HasFish(fish.Index) ? "white" : "#16305a";
        _ratingVc.SetCheck(fish.Rarity);
        (bossMark.Active, predatorMark.Active) = (fish.IsBoss(), fish.IsPredator());
    }

    public override void ShowSample() => Shown = TableData.Instance.GetFish(50106)!;
}
