using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A banner that announces finished missions, one after the other. It is active only while it shows one.</summary>
public sealed class NotifyCompleteMissionObj : View
{
    const float OpenTime = 1, ShowTime = 1.8f, HideTime = 0.3f;      // seconds
    const float CatchPause = 0.5f;                                   // seconds until it looks again whether the caught fish is gone

    readonly Widget infoTrans;
    readonly Label textTitle, textMissionInfo;

    List<Mission> missionList = [];

    public void Announce(List<Mission> missions)
    {
        missionList = missions;
        AnnounceNext();
    }

    /// <summary>Waits while a notice is shown in the same place, and while a fish that was just caught hangs there.</summary>
    public void AnnounceNext()
    {
        CancelInvoke(AnnounceNext);
        if (Active || CV_UiManager.Instance.notifyMessage.Active) return;
        if (FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) is { nowStatus: eInGameStatus.Landing })
            Invoke(AnnounceNext, CatchPause);
        else SetStartAni();
    }

    void SetStartAni()
    {
        Active = missionList.Count > 0;
        if (!Active) return;
        var mission = missionList[0];
        MissionData.CheckPlatformAchievement(mission);
        textTitle.Text = CV_Localization.Format("Mission_Kind", eTextCategory.Mission,
            Text($"Mission_Tab_{(eMissionType)mission.type}"), CV_Localization.GetTextCommon("Common_Mission"));
        textMissionInfo.Text = $"[{Text("Mission_Button_3")}] {MissionDataInfo.From(mission, 0)?.GetName()}";
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Mark);
        infoTrans.Object.LocalScale = new(1, 0, 1);
        Tween.ScaleY(infoTrans.Object, 1, OpenTime, Ease.OutElastic).Unscaled();
        Invoke(OnCompleteAni, MathF.Max(ShowTime, CV_Localization.TimeToRead(textMissionInfo.Text)));
    }

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Mission);

    void OnCompleteAni() => Tween.ScaleY(infoTrans.Object, 0, HideTime).Unscaled().OnDone(() =>
    {
        if (missionList.Count > 0) missionList.RemoveAt(0);          // it is empty when another account has logged in meanwhile
        Active = false;
        AnnounceNext();
        CV_UiManager.Instance.notifyMessage.TellNext();
    });

    public override void ShowSample()
    {
        missionList = [new() { type = 2, mission_idx = 32112 }];
        SetStartAni();
    }
}
