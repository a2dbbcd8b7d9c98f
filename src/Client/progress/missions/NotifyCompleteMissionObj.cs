using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// A strip that says which mission is done, one after the other. It is inactive meanwhile.
public sealed class NotifyCompleteMissionObj : View
{
    const float OpenTime = 1, ShowTime = 1.8f, Pause = 0.4f, HideTime = 0.3f;

    static readonly ePopupUi[] BigMoments = [ePopupUi.Popup_NewFriend, ePopupUi.Popup_LevelUp, ePopupUi.Popup_MissionStageStory];

    readonly Widget infoTrans;
    readonly Label textTitle, textMissionInfo;

    List<Mission> missionList = [];

    // What comes while one is shown waits its turn.
    public void Announce(List<Mission> missions)
    {
        missionList = missions;
        if (!Active && !IsInvoking(SetStartAni)) Invoke(SetStartAni, Pause);
    }

    void SetStartAni()
    {
        // What a login brings is told in the harbour, and nothing slides over a big moment or who speaks.
        bool isTooEarly = World.Current.Scenes.Active.Name == nameof(eScene.Title) || BigMoments.Any(FlowNavigationHelper.HasPopup);
        Active = missionList.Count > 0 && !isTooEarly;
        if (isTooEarly) Invoke(SetStartAni, ShowTime);
        if (!Active) return;
        var mission = missionList[0];
        MissionData.CheckPlatformAchievement(mission);
        textTitle.Text = CV_Localization.Format("Common_Pair", eTextCategory.Common,
            CV_Localization.GetText($"Mission_Tab_{TypeName(mission)}", eTextCategory.Mission), CV_Localization.GetText("Mission_Button_3", eTextCategory.Mission));
        textMissionInfo.Text = MissionDataInfo.From(mission, 0)?.GetName() ?? "";
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Mark);
        infoTrans.Object.LocalScale = new(1, 0, 1);
        Tween.ScaleY(infoTrans.Object, 1, OpenTime, Ease.OutElastic).Unscaled();
        Invoke(OnCompleteAni, ShowTime);
    }

    static string TypeName(Mission mission) => ((eMissionType)mission.type).ToString();

    void OnCompleteAni() => Tween.ScaleY(infoTrans.Object, 0, HideTime).Unscaled().OnDone(() =>
    {
        if (missionList.Count > 0) missionList.RemoveAt(0);          // unless another account has logged in meanwhile
        SetStartAni();
    });

    public override void ShowSample()
    {
        missionList = [new() { type = 2, mission_idx = 32112 }];
        SetStartAni();
    }
}
