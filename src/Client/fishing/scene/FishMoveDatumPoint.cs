using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Tells when a fish swims out of the picture, as seen from this point. With the developers' tools, two lines show where that begins.
/// </summary>
public sealed class FishMoveDatumPoint : Component
{
    const float Far = 400, Height = 0.3f;                // units: how far the border lines reach, and their height above the sea

    public int limitFishMoveAngle = 15;                  // degrees to either side
    public bool isShowLimitLine;

    SceneObject? targetL, targetR;
    LineRenderer lineL = null!, lineR = null!;

    /// <summary>1 when the place is beyond the limit on the right, -1 beyond that on the left, and 0 between them.</summary>
    public int CheckLimitPos(Vector3 _fishPos)
    {
        var seen = Object.ToLocal(_fishPos);
        float angle = MathF.Atan2(seen.X, seen.Z) * 180 / MathF.PI;
        return angle > limitFishMoveAngle ? 1 : angle < -limitFishMoveAngle ? -1 : 0;
    }

    // ---- the border ----

    protected override void OnStart()
    {
        if (!isShowLimitLine) return;
        // How far aside a line at that angle has come at its far end.
        float offset = limitFishMoveAngle switch { 10 => 70, 15 => 107, 20 => 146, 25 => 187, 30 => 230, _ => 0 };
        (targetL, lineL) = Border("L", -offset);
        (targetR, lineR) = Border("R", offset);
    }

    (SceneObject, LineRenderer) Border(string side, float x)
    {
        var line = new SceneObject("line" + side, Object).AddComponent<LineRenderer>();
        line.SetCount(2);
        line[0] = Object.Position with { Y = Height };
        (line.From, line.To) = (new(255, 60, 60, 255), new(255, 60, 60, 120));
        return (new SceneObject("target" + side) { LocalPosition = new(x, 0, Far) }, line);
    }

    protected override void OnUpdate()
    {
        if (targetL == null || targetR == null) return;
        SetLineEnd(lineL, targetL.Position);
        SetLineEnd(lineR, targetR.Position);
    }

    static void SetLineEnd(LineRenderer _line, Vector3 _pos) => _line[1] = _pos with { Y = Height };
}
