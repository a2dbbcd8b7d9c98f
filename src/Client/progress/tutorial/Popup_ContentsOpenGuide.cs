/*
 * Tells which content a new level has opened, as named by unlockContentsType, and asks whether to
 * go there. OnBtnOk changes to the lobby, while OnBtnCancel, also pressed by the back key and auto
 * play, drops the offer.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Offers to lead the player to what a new level has opened in the harbour.</summary>
public sealed class Popup_ContentsOpenGuide : PopupViewController
{
    readonly Label txtGuide;

    static CV_DataManager Data => CV_DataManager.Instance;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Guide(Data.unlockContentsType);
        this.PressUnattended(OnBtnCancel, CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    void Guide(int content)
    {
        int level = UnlockRules.LevelFor(TableData.Instance, (CV_Enum.eContentsUnlockCode)content);
        txtGuide.Text = CV_Localization.Format($"Contents_Lock_MoveGuide_{content}", eTextCategory.ContentsUnlock, level);
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (InGame_SceneMain.IsOpen) CV_Sound.Instance.StopEverything();
        // unlockContentsType is left as it is, because Popup_LobbyContentsOpen reads it to choose
        // the buttons to light.
        FlowNavigationHelper.Pop(this);
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
    }

    void OnBtnCancel()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // 0 means that no content is waiting to be shown.
        Data.unlockContentsType = 0;
        GoOn();
    }

    public override void OnBackKey() => OnBtnCancel();

    public override void ShowSample() => Guide(1);
}
