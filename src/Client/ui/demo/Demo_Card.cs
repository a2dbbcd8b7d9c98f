using Brinecast.Engine;

namespace Brinecast.Client;

sealed class Demo_Card : PopupViewController
{
    readonly Label _depth;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _depth.Text = $"{FlowNavigation.Instance.History.Count(e => e.uiEntity is Demo_Card)}";
    }

    void Close() => FlowNavigationHelper.Pop(this);
    void OnAnother() => FlowNavigationHelper.Push(nameof(Demo_Card), FlowNavigation.UiLayer.Popup);
    void OnConfirm() => CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Demo_Sure", eTextCategory.OnlyEn), "", Close);

    public override void ShowSample() => _depth.Text = "1";
}
