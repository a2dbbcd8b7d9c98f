using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Holds the play, until the player goes on or lets the fish go.</summary>
public sealed class InGame_PopupPause : ViewController
{
    LW_InGame_Ui inGameUi = null!;
    IDisposable? _standstill;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        inGameUi = parameters.GetValue<LW_InGame_Ui>("ingame_ui")!;
        inGameUi.CheckPauseInGameSound(true);
        Active = true;
        _standstill ??= Time.StandStill();
    }

    public override void Hide()
    {
        base.Hide();
        _standstill?.Dispose();
        _standstill = null;
    }

    public override void OnBackKey()
    {
        if (Active) OnBtnContinue();
    }

    void OnBtnContinue()
    {
        inGameUi.CheckPauseInGameSound(false);
        Next?.Invoke();
        FlowNavigationHelper.Pop(this);
    }

    void OnBtnGiveup()
    {
        // Before the bite there is nothing to lose, unless the player tries for a lost fish again. A lesson can be taken again.
        bool losesFish = (inGameUi.fish != null || inGameUi.retryCount > 0) && !CV_DataManager.Instance.IsLesson;
        string question = CV_Localization.GetText(losesFish ? "InGame_Popup_GiveUp" : "InGame_Popup_Stop", eTextCategory.InGame);
        CV_PopupManager.Open(ePopupType.ButtonType2, question, didOk: CallBackGiveUp);
    }

    void CallBackGiveUp()
    {
        if (CV_DataManager.Instance.IsLesson)
        {
            TutorialManager.Instance.SetCompleteTutorialChapter(_goToLobby: false);
            FlowNavigationHelper.Pop(this);
            return;
        }
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = RetryFishingEndService.Spawn();
        service.Context.stage_idx = inGameUi.tbStage.Index;
        service.Request().OnSuccess(_ =>
        {
            if (CV_DataManager.Instance.IsStagePlay) CV_DataManager.Instance.playerData.SetRetryCount(inGameUi.tbStage.Index, 0);
            // This closes the popup, too. Until then the play stands still, so that no further bite is paid for.
            inGameUi.StopGame(false);
        });
    }

    void OnBtnOption() => Popup_InGameSettingUi.OpenInPlaceOf(this);
}
