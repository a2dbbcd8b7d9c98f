/*
 * Fills a demo page that starts on its first tab whenever it is shown. One sheet builds a list of
 * generated goods, which the cells draw, and picking any of them opens the same card popup. The
 * other sheet echoes a name and a volume.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

// A page with two tabs: a long list, and things to set.
sealed class Demo_Market : TabViewController
{
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // Demo_Market is no member of ePageUi, so the navigation doesn't choose a top bar for it.
        CV_UiManager.Instance.PostChangeUI(ePageUi.Max);
        CV_UiManager.Instance.topInfo.SetTopMenuTitle(CV_Localization.GetText("Demo_Market", eTextCategory.OnlyEn));
        SetActiveView(0);
    }

    public override void ShowSample() => SetActiveView(0);
}

sealed class Demo_Goods : TabSheetView
{
    readonly ScrollList _goods;

    /// <summary>
    /// Rarity runs from 1 to 5: good 1 gets 4, good 4 gets 1 and good 5 gets 5. Every seventh good
    /// is new.
    /// </summary>
    protected override void OnBuilt() => _goods.Show([.. Enumerable.Range(1, 300).Select(i => new Demo_Good($"{i}", 5 - i % 5, i % 7 == 0))]);
    void OnPick(Demo_Good good) => FlowNavigationHelper.Push(nameof(Demo_Card), FlowNavigation.UiLayer.Popup);
}

sealed record Demo_Good(string Name, int Rarity, bool IsNew);

sealed class Demo_GoodCell : Cell<Demo_Good>
{
    readonly Label _name;
    readonly Button _frame;
    readonly Widget _new;

    protected override void Show(Demo_Good good) => (_name.Text, _frame.Frame, _new.Active) = (good.Name, $"rarity-{good.Rarity}", good.IsNew);
}

sealed class Demo_Settings : TabSheetView
{
    readonly Label _greeting;
    readonly Slider _volume;
    readonly Label _volumeText;

    protected override void OnBuilt() => _volume.Value = 0.7f;
    void OnName(string name) => _greeting.Text = name;
    /// <summary>
    /// A volume of 0.7 is shown as 70, rounded to a whole number.
    /// </summary>
    void OnVolume(float volume) => _volumeText.Text = $"{volume * 100:0}";
}
