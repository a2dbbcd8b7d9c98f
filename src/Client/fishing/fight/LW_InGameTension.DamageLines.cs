using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The damage lines on the bar. Each line that the rising tension passes hurts the fish, and makes the next Perfect stronger.
partial class LW_InGameTension
{
    const float LineLightTime = 0.2f;

    readonly List<Widget> tensionDamageBaseLine = [], tensionDamageLine = [];    // each line, and its light
    readonly Widget textStackInfoObj;
    readonly Label textDamageLineStackCount;

    int checkedTensionDamageArr = -1;                    // the line that hit last
    int litDamageLine, damageLineStackCount;

    public float[] tensionDamageLinePosionRate { get; private set; } = [];       // where the lines are on the bar, from 0 to 1
    public int nextTensionDamageArr { get; private set; }                        // the first line above the tension

    void InitDamageLines()
    {
        int lines = TableData.Instance.GetTbTensionDamageLineCount();
        for (int i = 0; i < tensionDamageBaseLine.Count; i++) tensionDamageBaseLine[i].Active = i < lines;
    }

    void ForgetDamageLines()
    {
        foreach (var light in tensionDamageLine) light.Active = false;
        checkedTensionDamageArr = -1;
        FindNextDamageLine();
    }

    void FindNextDamageLine() =>
        nextTensionDamageArr = Array.FindLastIndex(tensionDamageLinePosionRate, rate => rate <= nowTensionValue / G_MAX_TENSION) + 1;

    // Returns the line that hits in this step, if any. No line hits twice in a row, or the player could win by swinging to and fro around one.
    public int? PassDamageLine()
    {
        float[] lines = tensionDamageLinePosionRate;
        if (inGame.isReelPress)
        {
            if (nextTensionDamageArr >= lines.Length || FillAmount < lines[nextTensionDamageArr]) return null;
            int line = nextTensionDamageArr;
            nextTensionDamageArr++;
            if (line == checkedTensionDamageArr) return null;
            checkedTensionDamageArr = line;
            CheckedDamageLineEffect(line);
            return line;
        }
        if (nextTensionDamageArr >= 1 && FillAmount < lines[nextTensionDamageArr - 1])
        {
            nextTensionDamageArr--;
            if (nextTensionDamageArr == 0)
                TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Down_1stDamagePin, 1);
        }
        return null;
    }

    void SetDamageLinePosition(int combo)
    {
        var rows = TableData.Instance.GetTbTensionDamageList(combo);
        tensionDamageLinePosionRate = [.. rows.Select(row => row.PositionRate / 100f)];
        foreach (var (row, i) in rows.Take(tensionDamageBaseLine.Count).Select((row, i) => (row, i)))
            foreach (var line in new[] { tensionDamageBaseLine[i], tensionDamageLine[i] })
            {
                Tween.Kill(line.Object);
                Tween.LocalMove(line.Object, new Vector3(row.LinePositionX, row.LinePositionY, 0), Object.IsActive ? 0.3f : 0, Ease.OutBack);
                line.Turn = row.LineRotationZ;
            }
    }

    void CheckedDamageLineEffect(int line)
    {
        CancelInvoke(UnCheckDamageLineEffect);
        UnCheckDamageLineEffect();
        if (line >= tensionDamageLine.Count) return;
        litDamageLine = line;
        tensionDamageLine[line].Active = true;
        Invoke(UnCheckDamageLineEffect, LineLightTime);
    }

    void UnCheckDamageLineEffect()
    {
        if (litDamageLine < tensionDamageLine.Count) tensionDamageLine[litDamageLine].Active = false;
    }

    public void AddDamageLineStackCount()
    {
        SetDamageLineStackCount(damageLineStackCount + 1);
        Bump(textDamageLineStackCount);
    }

    void SetDamageLineStackCount(int count)
    {
        damageLineStackCount = count;
        textDamageLineStackCount.Text = $"{count}";
    }
}
