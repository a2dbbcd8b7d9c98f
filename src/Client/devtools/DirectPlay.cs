using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// For developers: goes straight to a fishing play.
public sealed class DirectPlay : Component
{
    int _stage;

    public static void Start(int stage)
    {
        InGame_SceneMain.Register();
        var start = new SceneObject(nameof(DirectPlay));
        World.Current.Scenes.KeepOnLoad(start);
        var play = start.AddComponent<DirectPlay>();
        play._stage = stage;
        play.StartRoutine(play.Enter());
    }

    IEnumerator Enter()
    {
        yield return TableData.LoadAsync();
        var data = CV_DataManager.Instance;
        data.inGameType = CV_Enum.eInGameType.Stage;
        data.playerData.SetStageData(TableData.Instance.GetStage(_stage) ?? throw new ArgumentException($"There is no stage {_stage}"));
        FlowNavigationHelper.ChangeScene(eScene.InGame);
        Object.Destroy();
    }
}
