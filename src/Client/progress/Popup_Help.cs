/*
 * Lists every help topic from the data tables, one HelpListUnit cell each. Picking a topic leaves
 * this popup for Popup_HelpDetail, whose back key pushes the list again.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lists the topics of the help.</summary>
public sealed class Popup_Help : PopupViewController
{
    readonly ScrollList helpListUnitList;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetData();
    }

    void SetData() => helpListUnitList.Show(TableData.Instance.GetHelpList());

    void OnSelectFromSlot(tb_Help help)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Pops the list before the detail is pushed, so the two don't lie on each other. Going
        // back fills a new list.
        OnBtnCancel();
        Popup_HelpDetail.Open(help.Index, 1);
    }

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);
    public override void ShowSample() => SetData();
}

public sealed class HelpListUnit : Cell<tb_Help>
{
    readonly Label textName;
    readonly Widget _picture;

    protected override void Show(tb_Help help)
    {
        textName.Text = help.GetName();
        HelpPicture.Show(_picture, help, 1);
    }

    public override void ShowSample() => Shown = TableData.Instance.GetHelpList()[0];
}
