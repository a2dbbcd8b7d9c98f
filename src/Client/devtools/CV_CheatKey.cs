using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Keeps the developers' tools above all screens.</summary>
public sealed class CV_CheatKey : CV_Singleton_SceneUnit<CV_CheatKey>
{
    protected override void OnCreate()
    {
        base.OnCreate();
        Object.AddComponent<Overlay>().Order = FlowNavigation.BlindOrder + 1;
        Templates.Current.Open<DeveloperBar>(Object);
    }
}

public sealed class DeveloperBar : View
{
    readonly ConsoleDebug _console;
    readonly Panel _bar;

    protected override void OnUpdate() => _bar.Active = !FlowNavigation.Instance.HasHistory(nameof(Popup_DeviceBiteCheat));

    // While a play is ready to cast, the tools choose the next bite. At other times of a play, and in the harbour, they change what the player has.
    void OnTools()
    {
        if (!FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui) && Play == null) return;
        Parameters parameters = new() { ["category"] = Popup_DeviceBiteCheat.Category.Player };
        if (Play is { } page && page.nowStatus == eInGameStatus.Cast_ready)
        {
            parameters["category"] = Popup_DeviceBiteCheat.Category.Bite;
            parameters["stage"] = page.tbStage.Index;
        }
        FlowNavigationHelper.PushSystem<Popup_DeviceBiteCheat>(nameof(Popup_DeviceBiteCheat), parameters);
    }

    static LW_InGame_Ui? Play => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui);

    void OnLog() => _console.Toggle();
}
