using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>For developers: starts the game and goes on from the harbour to a fishing play.</summary>
public sealed class DirectPlay : Component, ILoadingStepper
{
    /// <summary>Without a login the caller has to provide a partner and gear, and nothing bites by itself.</summary>
    public static void Start(int stage, bool isIntro = true, bool logsIn = true)
    {
        if (logsIn) EntrySceneController.Start(NameRules.MakeUp());
        else InGame_SceneMain.Register();
        var start = new SceneObject(nameof(DirectPlay));
        World.Current.Scenes.KeepOnLoad(start);
        var play = start.AddComponent<DirectPlay>();
        play.StartRoutine(play.Enter(stage, isIntro, logsIn));
    }

    IEnumerator Enter(int stage, bool isIntro, bool logsIn)
    {
        yield return logsIn ? Wait.Until(static () => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)) : Load();
        yield return Leave(stage, isIntro, logsIn);
        yield return Wait.Until(static () => !FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui));
        TutorialManager.Instance.Stop();                 // the harbour may have begun a lesson, and will begin it again
        Object.Destroy();
    }

    /// <summary>Leaves the harbour for a play in that water.</summary>
    public static IEnumerator Leave(int stage, bool isIntro = false, bool logsIn = true)
    {
        var data = CV_DataManager.Instance;
        if (logsIn) yield return StageSelectService.Spawn().Request().OnSuccess(data.playerData.UpdateStageExtra);
        if (logsIn && data.missionData.GetMissionDataInfoForNowStage(stage) is { missionStatus: eMissionStatus.Wait } mission)
            yield return Accept(mission);
        data.inGameType = CV_Enum.eInGameType.Stage;
        data.isInGameStartSunglasses = isIntro;
        data.playerData.SetStageData(TableData.Instance.GetStage(stage) ?? throw new ArgumentException($"There is no stage {stage}"));
        FlowNavigationHelper.ChangeScene(eScene.InGame);
    }

    // Accepts the water's next mission, or its story would come before the play.
    static WaitForResponse Accept(MissionDataInfo mission)
    {
        var service = MissionAcceptService.Spawn();
        service.Context.mission_idx = mission.missionIndex;
        return service.Request().OnSuccess(reply => CV_DataManager.Instance.missionData.SetMissionDataInfo(reply.mission));
    }

    IEnumerator Load()
    {
        yield return TableData.LoadAsync();
        CV_PoolManager.Instance.Init(this, 0, 1);
        yield return Wait.Until(static () => CV_PoolManager.Instance.bLoaded);
    }

    void ILoadingStepper.StartLoading() { }
    void ILoadingStepper.SetLoadingStep(float progress) { }
    void ILoadingStepper.FinishLoading() { }
}
