using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// A view of tabs and their sheets, which the template lists in the same order. One tab is on at a time. The template has to place the tabs by their
/// anchors, not by their order: the chosen one becomes the last of its siblings, so that it is drawn on top.
/// </summary>
public abstract class TabViewController : ViewController
{
    const float ComingTime = 0.05f, LeavingTime = 0.1f;

    readonly List<Toggle> _tabs = [];
    readonly List<TabSheetView> _sheets = [];
    int _activePageIndex = -1;                                       // the tab that SetActiveView chose last; the player's taps don't change it

    public IReadOnlyList<(Toggle tab, TabSheetView sheetView)> TabViews => [.. _tabs.Zip(_sheets)];

    protected override void OnBuilt()
    {
        for (int i = 0; i < _tabs.Count; i++)
        {
            var tab = _tabs[i];
            var sheet = _sheets[i];
            tab.Exclusive = true;
            Deactive(i);
            tab.Change = on => Follow(tab, sheet, on);
        }
    }

    public void SetActiveView(int index)
    {
        if (index == _activePageIndex) return;
        if (_activePageIndex >= 0) Deactive(_activePageIndex);
        _activePageIndex = index;
        Activate(index);
    }

    void Activate(int index)
    {
        _tabs[index].On = true;
        Tween.Kill(_sheets[index]);
        _sheets[index].Alpha = 1;
        _sheets[index].Touchable = true;
        RebuildRenderOrder(_tabs[index]);
        _sheets[index].OnActiveSheet();
    }

    void Deactive(int index)
    {
        _tabs[index].On = false;
        Tween.Kill(_sheets[index]);
        _sheets[index].Alpha = 0;
        _sheets[index].Touchable = false;
    }

    void Follow(Toggle tab, TabSheetView sheet, bool on)
    {
        if (on) CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        if (on) RebuildRenderOrder(tab);
        Tween.Kill(sheet);
        Tween.Fade(sheet, on ? 1 : 0, on ? ComingTime : LeavingTime).Unscaled().OnDone(() =>
        {
            sheet.Touchable = on;
            if (on) sheet.OnActiveSheet();
        });
    }

    public void RebuildRenderOrder(Toggle selectedTab)
    {
        foreach (var tab in _tabs)
            if (tab != selectedTab) tab.Object.SiblingIndex = int.MaxValue;
        selectedTab.Object.SiblingIndex = int.MaxValue;
    }

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        if (_activePageIndex >= 0) Activate(_activePageIndex);
    }

    // The sheets end only now, as they are still seen while the view fades.
    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        foreach (var sheet in _sheets) sheet.OnFinishSheet();
    }

    protected override IEnumerator OnPrepareShow()
    {
        foreach (var sheet in _sheets) yield return sheet.OnPrepareSheet();
    }
}
