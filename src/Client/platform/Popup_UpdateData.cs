using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The title's own notice about failures before the game is loaded. It can also ask before an update, and then show its progress.</summary>
public sealed class Popup_UpdateData : UpdatePanel
{
    readonly Label txtInfo;
    readonly Button btnOk;
    ILoadingStepper? _loadingStepper;
    Action? m_didOk;

    public string Info => txtInfo.Text;

    /// <summary>Shows a notice with one button. It stays open after the button is pressed, as the start can't go on.</summary>
    public void OpenPopup(string info, Action? didOk)
    {
        Ask(info, didOk);
        Active = true;
    }

    public void Open(ILoadingStepper loadingStepper, Action? didOk)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Open);
        _loadingStepper = loadingStepper;
        string size = Numbers.Write($"{Kilobytes:F1}{Numbers.Unit("KB")}");
        Ask(CV_Localization.Format("Update_DownloadFile", eTextCategory.Update, size), didOk);
    }

    void Ask(string info, Action? didOk)
    {
        m_didOk = didOk;
        txtInfo.Text = info;
        btnOk.Active = true;
        sliderBar.Active = false;
    }

    public void SetStartUpdateData()
    {
        txtInfo.Text = CV_Localization.GetText("Update_Downloading", eTextCategory.Update);
        btnOk.Active = false;
        sliderBar.Active = true;
    }

    public override void AddUpdateCount()
    {
        base.AddUpdateCount();
        if (!IsComplete) return;
        Active = false;
        _loadingStepper?.StartLoading();
    }

    public void OnBtnOk() => m_didOk?.Invoke();

    public override void ShowSample()
    {
        SetUpdateBarMaxCount(3, 184200);
        Open(CV_UiManager.Instance, () =>
        {
            SetStartUpdateData();
            AddUpdateCount();
        });
    }
}
