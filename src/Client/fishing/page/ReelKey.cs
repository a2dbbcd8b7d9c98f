using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lets the space bar hold the button that this component is on, unless something lies over the play.</summary>
public sealed class ReelKey : Component
{
    static bool IsInReach => FlowNavigationHelper.InReach is LW_InGame_Ui;

    protected override void OnEnable() => Object.World.InputRead += Read;
    protected override void OnDisable() => Object.World.InputRead -= Read;

    void Read()
    {
        var key = Object.World.Input.Reel;
        var button = GetComponent<Button>()!;
        if (key.Began && IsInReach) button.HoldDown();
        if (key.Ended) button.LetGo(click: IsInReach);               // something may have opened over the play meanwhile
    }
}
