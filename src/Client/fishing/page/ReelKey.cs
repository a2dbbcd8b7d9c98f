using Brinecast.Engine;

namespace Brinecast.Client;

// The space bar holds the reel, unless something lies over the play.
public sealed class ReelKey : Component
{
    protected override void OnEnable() => Object.World.InputRead += Read;
    protected override void OnDisable() => Object.World.InputRead -= Read;

    void Read()
    {
        var (key, reel) = (Object.World.Input.Reel, GetComponent<Button>()!);
        if (key.Began && !Stage.Current.IsBlocked && FlowNavigation.Instance.History is [.., { uiEntity: LW_InGame_Ui }]) reel.HoldDown();
        if (key.Ended) reel.LetGo();
    }
}
