using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// The player with rod and reel.
public sealed class LW_Rod : Component
{
    public readonly LW_Lure lure = null!;
    public readonly InGame_LineRender rodLine = null!;
    public readonly LW_ReelDistanceInfo reelDistanceInfo = null!;

    public void Init(LW_InGame_Ui page) { }
    public void RefreshAll() { }
    public void SetStatus(eInGameStatus status) { }
    public void SetFightingEvent(eFightingEvent fightingEvent) { }
    public void SetActiveSkinnedMeshRenderers(bool isActive) { }
    public void SetLineTarget(SceneObject _pos) { }
    public void InvokeBiteReady(float _delayTime) { }
}
