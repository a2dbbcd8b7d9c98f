using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// The line: through the rod's rings, and from there to whatever hangs on it. When it is cast it flies out in an arch, straightens and sinks.
public sealed class InGame_LineRender : Component
{
    const float INIT_WIRE_CATENARY = 5;

    public bool isFallDownWater;                         // the lure has reached the water
    public bool isLineStateCurveDown;
    bool isStartStraightLine, isStartCurveDownLine;
    float wireCatenary = INIT_WIRE_CATENARY;             // how taut it is: small arches up, below 0 it sags

    SceneObject[] guidePositions = [];
    SceneObject? endPosition;
    LineRenderer lineRender = null!;
    LW_Rod rod = null!;

    public Paint From { get; private set; } = Paint.White;
    public Paint To { get; private set; } = Paint.White;
    public Vector3 Tip => guidePositions[^1].Position;

    // Again with each new rod. The one before may still hang there until the end of the step.
    public void Init(LW_Rod rod)
    {
        this.rod = rod;
        lineRender = Object.GetOrAddComponent<LineRenderer>();
        var model = rod.Object.Find("Rod")!.Children[^1];
        guidePositions = [.. Enumerable.Range(1, 7).Select(i => model.Find($"Rod_Line_Dummy_{i}")!)];
        ResetLinePositionCount();
    }

    public void ResetLinePositionCount() => lineRender.SetCount(guidePositions.Length + 1);

    public void InitLineInfo()
    {
        wireCatenary = INIT_WIRE_CATENARY;
        isFallDownWater = isLineStateCurveDown = isStartStraightLine = isStartCurveDownLine = false;
    }

    // A colour that can't be read changes nothing.
    public void SetColors(int itemIndex)
    {
        if (TableData.Instance.GetItem(itemIndex)?.LineColor is not [var start, var end, ..]) return;
        From = Paint.Read(start) ?? From;
        To = Paint.Read(end) ?? To;
        (lineRender.From, lineRender.To) = (From.Top, To.Top);
    }

    public void SetUpdateGuidePosition()
    {
        for (int i = 0; i < guidePositions.Length; i++) lineRender[i] = guidePositions[i].Position;
        if (endPosition.IsAlive()) lineRender[lineRender.Count - 1] = endPosition.Position;
    }

    public void SetEndPosition(SceneObject thing) => SetEndPosition((endPosition = thing).Position);
    public void SetEndPosition(Vector3 point) => lineRender[lineRender.Count - 1] = point;

    // Takes the cast line on by a step. When it has settled, the wait for a bite begins.
    public void UpdateLine(Vector3 lure)
    {
        float dt = Time.Delta;
        if (isLineStateCurveDown)
        {
            if (isStartCurveDownLine && Approach(-80, dt * 5) > -100)
            {
                isStartCurveDownLine = false;
                Invoke(InvokeBiteReady, CV_Util.RandomRange(1f, 1.5f));
            }
        }
        else if (!isStartStraightLine) isStartStraightLine = Approach(300, dt / 3) > 200;
        else if (Approach(3500, dt * 5) > 3000)
        {
            wireCatenary = -3000;
            (isStartStraightLine, isStartCurveDownLine, isLineStateCurveDown) = (false, true, true);
        }
        ComputeLine(lure);
    }

    float Approach(float target, float part) => wireCatenary = float.Lerp(wireCatenary, target, Math.Clamp(part, 0, 1));

    void InvokeBiteReady() => rod.InvokeBiteReady(0);

    void ComputeLine(Vector3 end)
    {
        var start = Tip;
        float length = Vector3.Distance(start, end), a = wireCatenary, top = MathF.Cosh(length / (2 * a));
        int last = Math.Max(1, (int)length), rings = guidePositions.Length;
        lineRender.SetCount(rings + last);
        for (int i = 0; i < rings; i++) lineRender[i] = guidePositions[i].Position;
        for (int i = 1; i <= last; i++)
        {
            float way = length * i / last;
            lineRender[rings - 1 + i] = Vector3.Lerp(start, end, way / MathF.Max(length, 1e-3f)) + new Vector3(0, a * (top - MathF.Cosh((way - length / 2) / a)), 0);
        }
    }
}
