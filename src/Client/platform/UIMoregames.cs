using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Twelve other games, each of which leads to its page in the store.</summary>
public sealed class UIMoregames : PopupViewController
{
    readonly List<MoreButton> _moreBtns = [];
    readonly PixelPicture _imgBg;
    readonly DressedButton _imgClose, _imgMore, _imgStart;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetGames(MoreManager.Instance.getIconlist(), MoreManager.Instance.Looks);
    }

    void SetGames(MoreManager.IconInfo[] games, MoreManager.MoreEtcImgInfo looks)
    {
        _imgBg.Pixels = looks.Background;
        _imgClose.Dress(looks.Close);
        _imgMore.Dress(looks.More);
        _imgStart.Dress(looks.Start);
        _imgMore.Active = CV_App.Instance.Build.DeveloperUrl != "";
        foreach (var (button, game) in _moreBtns.Zip(games)) button.SetGame(game, looks);
    }

    void OnMore() => Web.OpenUrl(CV_App.Instance.Build.DeveloperUrl);
    void OnBtnStart() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() =>
        SetGames([.. Enumerable.Range(0, MoreManager.Shown).Select(i => new MoreManager.IconInfo("", Sample(i), i % 5 == 1))], new());

    /// <summary>A picture of two by two pixels in any colours, in place of one from the net.</summary>
    internal static Pixels Sample(int number)
    {
        var picture = new Pixels(2, 2);
        for (int at = 0; at < picture.Data.Length; at++) picture.Data[at] = (byte)(at % 4 == 3 ? 255 : 90 + (number * 53 + at * 37) % 160);
        return picture;
    }
}

/// <summary>A button that shows a picture from the net, or without one its own frame and content.</summary>
public sealed class DressedButton : Button
{
    string? _ownFrame;

    public void Dress(Pixels? picture)
    {
        _ownFrame ??= Frame;
        Frame = picture == null ? _ownFrame : "";
        foreach (var part in Object.Children)
            if (part.Widget is PixelPicture worn) worn.Pixels = picture;
            else part.Widget!.Active = picture == null;
    }
}

/// <summary>One of the games, with a mark if the player has it already.</summary>
public sealed class MoreButton : View
{
    const float Installed = 0.3f;                        // the opacity of a game's picture if the player has the game already

    readonly DressedButton _imgShadow;
    readonly PixelPicture _imgIcon, _imgGotIt;
    readonly Widget _gotIt;
    string packageInfo = "";

    public void SetGame(MoreManager.IconInfo game, MoreManager.MoreEtcImgInfo looks)
    {
        packageInfo = game.Package;
        _imgIcon.Pixels = game.Picture;
        _imgIcon.Alpha = game.IsInstalled ? Installed : 1;
        _imgShadow.Dress(looks.IconBack);
        _imgGotIt.Pixels = looks.GotIt;
        _imgGotIt.Active = game.IsInstalled;
        _gotIt.Active = game.IsInstalled && looks.GotIt == null;
    }

    void OnClick() => Web.OpenUrl(CV_App.Instance.Build.StoreUrl + Uri.EscapeDataString(packageInfo));
}
