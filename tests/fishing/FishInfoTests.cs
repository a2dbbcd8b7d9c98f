using Brinecast.Client;
using Brinecast.Contract;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

public sealed class FishInfoTests : FishingTest
{
    // The length of line that is out counts in metres, whatever unit the player sees.
    [Theory]
    [InlineData(CV_Enum.eInGameType.Stage, CV_Enum.eUnitType.cm, 0.999f, Fighting)]
    [InlineData(CV_Enum.eInGameType.Stage, CV_Enum.eUnitType.ft, 0.999f, Fighting)]
    [InlineData(CV_Enum.eInGameType.Stage, CV_Enum.eUnitType.ft, 1, Fish_escape)]
    // In this cup only damage counts, and no fish is lost by a long line.
    [InlineData(CV_Enum.eInGameType.MasterCup, CV_Enum.eUnitType.cm, 1.2f, Fighting)]
    public void A_fish_that_has_pulled_out_the_whole_line_is_gone(
        CV_Enum.eInGameType play, CV_Enum.eUnitType unit, float share, eInGameStatus expected)
    {
        Open();
        _page.SetStatus(Cast_pinMove);
        _page.castBar.SetActive(true);
        _page.castBar.StopMovePin();
        WaitFor("the fight", () => _page.fishInfo is { Active: true } && _page.nowStatus == Fighting);
        var data = CV_DataManager.Instance;
        data.inGameType = play;
        data.masterCupType = CV_Enum.eMasterCupType.QKX;
        data.distanceUnitType = unit;
        _page.fish!.nowDistance = share * _page.partnerInfo.GetTotalPlayerAbility(CV_Enum.eAbilityType.LineLength);
        _page.fishInfo.UpdateInfo();
        Assert.Equal(expected, _page.nowStatus);
    }
}
