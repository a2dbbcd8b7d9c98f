using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Counts the seconds until a fish bites and shows a mark for each. When all marks are there, the last one wobbles with every further second.
/// </summary>
public sealed class LW_InGameBiteTime : View
{
    readonly List<Widget> checkCount = [];
    float flowTime;                                      // seconds since the last mark
    int nextMark;

    public void SetActive(bool isActive) => Active = isActive;

    public void StartTime()
    {
        flowTime = 0;
        nextMark = 0;
        foreach (var mark in checkCount) mark.Active = false;
        SetActive(true);
    }

    protected override void OnFixedUpdate()
    {
        flowTime += Time.Delta;
        if (flowTime < 1 - 1e-4f) return;                // the steps of a second may add up to a little less than 1
        flowTime = 0;
        var mark = checkCount[nextMark];
        mark.Active = true;
        Tween.Kill(mark.Object);
        Tween.Punch(mark.Object, new(0.5f, 0.5f, 0), 0.4f);
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Bite_Count);
        nextMark = Math.Min(nextMark + 1, checkCount.Count - 1);
    }

    public override void ShowSample() => checkCount[^1].Active = false;
}
