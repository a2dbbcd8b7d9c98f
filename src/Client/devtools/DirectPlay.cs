using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// For developers: logs in and goes straight to a fishing play.
public sealed class DirectPlay : Component
{
    // Who doesn't log in has to see to a partner and gear, and nothing bites by itself.
    public static void Start(int stage, bool isIntro = true, bool logsIn = true)
    {
        InGame_SceneMain.Register();
        var start = new SceneObject(nameof(DirectPlay));
        World.Current.Scenes.KeepOnLoad(start);
        start.AddComponent<DirectPlay>().StartRoutine(Enter(start, stage, isIntro, logsIn));
    }

    static IEnumerator Enter(SceneObject start, int stage, bool isIntro, bool logsIn)
    {
        yield return TableData.LoadAsync();
        CV_PoolManager.Instance.Init(new Nobody(), 0, 1);
        yield return Wait.Until(() => CV_PoolManager.Instance.bLoaded);
        if (logsIn) yield return LogIn();
        var data = CV_DataManager.Instance;
        (data.inGameType, data.isInGameStartSunglasses) = (CV_Enum.eInGameType.Stage, isIntro);
        data.playerData.SetStageData(TableData.Instance.GetStage(stage) ?? throw new ArgumentException($"There is no stage {stage}"));
        FlowNavigationHelper.ChangeScene(eScene.InGame);
        start.Destroy();
    }

    static IEnumerator LogIn()
    {
        var run = GameRunService.Spawn();
        run.Context.id = CV_SystemInformation.USER_ID;
        var login = run.Request().OnError(static _ => { });
        yield return login;
        if (login.code == ResultCode.UnknownAccount)
        {
            var account = NewAccountService.Spawn();
            (account.Context.id, account.Context.nickname) = (CV_SystemInformation.USER_ID, "tempName1");
            yield return account.Request();
        }
        yield return LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply);
        yield return GameIoc.PartnerViewModel.RequestPartnerRoom();
        yield return StageSelectService.Spawn().Request().OnSuccess(CV_DataManager.Instance.playerData.UpdateStageExtra);
    }

    // Who watches the loading.
    sealed class Nobody : ILoadingStepper
    {
        public void StartLoading() { }
        public void SetLoadingStep(float step) { }
        public void FinishLoading() { }
    }
}
