using Brinecast.Engine;

namespace Brinecast.Client;

// Twelve other games, each of which leads to its page in the store.
public sealed class UIMoregames : PopupViewController
{
    readonly List<MoreButton> _moreBtns = [];
    readonly Widget _imgMore;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetGames(MoreManager.Instance.getIconlist());
    }

    void SetGames(MoreManager.IconInfo[] games)
    {
        _imgMore.Active = CV_App.Instance.Build.DeveloperUrl != "";
        foreach (var (button, game) in _moreBtns.Zip(games)) button.SetGame(game);
    }

    void OnMore() => Web.OpenUrl(CV_App.Instance.Build.DeveloperUrl);
    void OnBtnStart() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => SetGames([.. Enumerable.Range(0, MoreManager.Shown).Select(i =>
    {
        var picture = new Pixels(2, 2);
        for (int at = 0; at < picture.Data.Length; at++) picture.Data[at] = (byte)(at % 4 == 3 ? 255 : 90 + (i * 53 + at * 37) % 160);
        return new MoreManager.IconInfo("", picture);
    })]);
}

public sealed class MoreButton : View
{
    readonly PixelPicture _imgIcon;
    string packageInfo = "";

    public void SetGame(MoreManager.IconInfo game) => (packageInfo, _imgIcon.Pixels) = (game.Package, game.Picture);

    void OnClick() => Web.OpenUrl(CV_App.Instance.Build.StoreUrl + Uri.EscapeDataString(packageInfo));
}
