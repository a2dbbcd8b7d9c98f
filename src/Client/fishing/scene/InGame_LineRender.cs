using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The fishing line. It runs through the rod's rings, and from there to whatever hangs on it.
/// When it is cast, it flies out in an arch, straightens and sinks.
/// </summary>
public sealed class InGame_LineRender : Component
{
    const float INIT_WIRE_CATENARY = 5;

    public bool isFallDownWater;                         // true from the lure's fall into the water until the wait for a bite begins
    public bool isLineStateCurveDown;                    // the cast line has been straight, and sags
    bool isStartStraightLine, isStartCurveDownLine;      // the cast line is being straightened; it is still sinking
    float wireCatenary = INIT_WIRE_CATENARY;             // the line's curve: an arch above 0, a sag below 0; the nearer to 0, the more it bends

    SceneObject[] guidePositions = [];
    SceneObject? endPosition;
    LineRenderer lineRender = null!;
    LW_Rod rod = null!;

    public Paint From { get; private set; } = Paint.White;
    public Paint To { get; private set; } = Paint.White;
    public Vector3 Tip => guidePositions[^1].Position;

    /// <summary>
    /// Called again with each new rod. The last rod's model may still be there until the end of the step, so the newest one counts.
    /// </summary>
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

    /// <summary>Gives the line the colours of that item. A colour that can't be read changes nothing.</summary>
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

    public void SetEndPosition(SceneObject thing)
    {
        endPosition = thing;
        SetEndPosition(thing.Position);
    }

    public void SetEndPosition(Vector3 point) => lineRender[lineRender.Count - 1] = point;

    /// <summary>
    /// Moves the cast line on by a step: it arches first, then straightens and at last sags.
    /// When it has settled, the wait for a bite begins.
    /// </summary>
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
            isStartStraightLine = false;
            isStartCurveDownLine = true;
            isLineStateCurveDown = true;
        }
        ComputeLine(lure);
    }

    // Brings the curve nearer to the target, by that part of what is left, and returns it.
    float Approach(float target, float part) => wireCatenary = float.Lerp(wireCatenary, target, Math.Clamp(part, 0, 1));

    void InvokeBiteReady() => rod.InvokeBiteReady(0);

    // Draws the line from the rod's tip to the lure as a catenary, the curve in which a chain hangs.
    void ComputeLine(Vector3 end)
    {
        var start = Tip;
        float length = Vector3.Distance(start, end);
        float a = wireCatenary;
        float atEnds = MathF.Cosh(length / (2 * a));
        int pieces = Math.Max(1, (int)length);
        int rings = guidePositions.Length;
        lineRender.SetCount(rings + pieces);
        for (int i = 0; i < rings; i++) lineRender[i] = guidePositions[i].Position;
        for (int i = 1; i <= pieces; i++)
        {
            float way = length * i / pieces;
            lineRender[rings - 1 + i] = Vector3.Lerp(start, end, way / MathF.Max(length, 1e-3f))
                + new Vector3(0, a * (atEnds - MathF.Cosh((way - length / 2) / a)), 0);
        }
    }
}
