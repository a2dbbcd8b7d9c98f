/*
 * Shows one help topic as numbered pages with tabs. Open packs the topic and page into parameters,
 * Show passes them to Fill, and Fill builds _pages before it calls SetHelpInfo, through which each
 * later page change goes too. The IsShown flags of the pages are the shared state: SetHelpInfo
 * sets them, and the tabs and OnNext read them. HelpPicture also serves the cells of the topic
 * list.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Explains one topic of the help, with a tab for each page. The back key leads to the list of topics.</summary>
public sealed class Popup_HelpDetail : PopupViewController
{
    /// <summary>
    /// Numbers start at 1. The tab cells read IsShown from these same objects, so a change of page
    /// sets the flags and then updates the list.
    /// </summary>
    public sealed record Page(tb_Help Help, int Number) { public bool IsShown; }

    readonly ScrollList helpDetailTabListUnitList;
    readonly Label _titleLbl, _helpInfoLbl;
    readonly Scroller _text;
    readonly Widget _picture;
    readonly Button _next;
    List<Page> _pages = [];

    public static void Open(int help, int page) =>
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_HelpDetail, new() { ["type"] = help, ["detail_type"] = page });

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Fill(parameters.GetValueOrDefault("type", 0), parameters.GetValueOrDefault("detail_type", 1));
    }

    void Fill(int index, int page)
    {
        // An unknown topic ends here, with texts and pages left as they were.
        if (TableData.Instance.GetHelp(index) is not { } help) return;
        _titleLbl.Text = help.GetName();
        _pages = [.. Enumerable.Range(1, help.HelpDetailCount).Select(number => new Page(help, number))];
        helpDetailTabListUnitList.Show(_pages);
        SetHelpInfo(page);
    }

    void SetHelpInfo(int number)
    {
        // With three pages and number 2, only the second is flagged, the next button stays active
        // (2 < 3) and the tabs scroll to position 1. A number without a page flags none, and the
        // text is empty.
        foreach (var page in _pages) page.IsShown = page.Number == number;
        _helpInfoLbl.Text = _pages.Find(page => page.IsShown) is { } shown
            ? CV_Localization.GetText($"Help_Info_{shown.Help.Index}_{number}", eTextCategory.Help)
            : "";
        _text.Scroll = 0;
        _next.Active = number < _pages.Count;
        helpDetailTabListUnitList.Update();
        helpDetailTabListUnitList.ScrollTo(number - 1);
        if (_pages.Count > 0) HelpPicture.Show(_picture, _pages[0].Help, number);
    }

    /// <summary>
    /// FindIndex counts from 0, so adding 1 gives the following page. On the last page that would
    /// be past the end, so this relies on SetHelpInfo having made _next inactive there.
    /// </summary>
    void OnNext() => OnSelectFromTabSlot(_pages[_pages.FindIndex(page => page.IsShown) + 1]);

    void OnSelectFromTabSlot(Page page)
    {
        if (page.IsShown) return;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        SetHelpInfo(page.Number);
    }

    public override void OnBackKey()
    {
        // The list was popped when this topic was opened, so it has to be pushed anew. OnBtnClose
        // alone leaves the help without it.
        OnBtnClose();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Help);
    }

    void OnBtnClose() => GoOn();
    public override void ShowSample() => Fill(1, 2);
}

/// <summary>The picture on a page of the help. Each page has a template of its own for it, or none.</summary>
public sealed class HelpPicture : View
{
    public static void Show(Widget frame, tb_Help help, int page)
    {
        // Walks a copy, as destroying children changes the collection. Clearing comes first, so a
        // page without a template shows an empty frame, not the picture from before.
        foreach (var old in frame.Object.Children.ToArray()) old.DestroyNow();
        string name = $"{nameof(HelpPicture)}_{help.Index}_{page}";
        if (Templates.Current.Has(name)) Templates.Current.Open(name, frame.Object);
    }
}

public sealed class HelpDetailTabListUnit : Cell<Popup_HelpDetail.Page>
{
    readonly Toggle _tab;
    readonly Label txtName;

    protected override void Show(Popup_HelpDetail.Page page)
    {
        txtName.Text = CV_Localization.GetText($"Help_Detail_name_{page.Help.Index}_{page.Number}", eTextCategory.Help);
        _tab.On = page.IsShown;
    }

    void OnBtnSelect()
    {
        _tab.On = true;                                              // a tap doesn't turn the shown page off
        Pick();
    }

    public override void ShowSample() => Shown = new(TableData.Instance.GetHelpList()[0], 1) { IsShown = true };
}
