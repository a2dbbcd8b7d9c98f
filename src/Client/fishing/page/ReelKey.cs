using Brinecast.Engine;

namespace Brinecast.Client;

// The space bar holds the button that it is on, unless something lies over the play.
public sealed class ReelKey : Component
{
    static bool IsInReach => FlowNavigationHelper.InReach is LW_InGame_Ui;

    protected override void OnEnable() => Object.World.InputRead += Read;
    protected override void OnDisable() => Object.World.InputRead -= Read;

    void Read()
    {
        var (key, button) = (Object.World.Input.Reel, GetComponent<Button>()!);
        if (key.Began && IsInReach) button.HoldDown();
        if (key.Ended) button.LetGo(click: IsInReach);           // something may have opened meanwhile
    }
}
