/*
 * Checks that auto play ends a cast with pins that earn the requested grade, be it Perfect, Good
 * or Miss, and that its stop button switches it off.
 */
using System.Reflection;
using Brinecast.Client;

namespace Brinecast.Tests;

public sealed class AimedCastTests : FishingTest
{
    [Theory]
    [InlineData(eCastResult.Perfect)]
    [InlineData(eCastResult.Good)]
    [InlineData(eCastResult.Miss)]
    public void Auto_play_casts_as_well_as_it_is_asked_to(eCastResult aim)
    {
        Open();
        CV_DataManager.Instance.autoPlayCastResult = aim;
        _page.OnBtnAuto();
        WaitFor("the cast", () => _page.nowStatus == eInGameStatus.Casting, 60);
        var bar = _page.Object.GetComponentInChildren<LW_InGameCast>()!;
        Assert.Equal(aim, LW_InGameCast.Grade(Pin("insidePinValue"), Pin("outsidePinValue")));
        Host.Run(1);
        Press(_page, "OnBtnStopAuto");
        Assert.False(CV_DataManager.Instance.CheckAutoPlay());

        // Reflection reads the private fields of the bar, so renaming one makes GetField return
        // null and breaks this test.
        float Pin(string name) => (float)typeof(LW_InGameCast).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(bar)!;
    }
}
