using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The chart on which the player chooses a water.
public class StageTests : LobbyTest
{
    static CV_DataManager Data => CV_DataManager.Instance;

    SelectMap_Ui Open()
    {
        if (!FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui))
        {
            FlowNavigationHelper.ChangeScene(eScene.Lobby);
            Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        }
        var stages = StageSelectService.Spawn().Request();
        Assert.True(Host.RunUntil(() => !stages.KeepWaiting));
        Data.playerData.UpdateStageExtra(stages.GetResponseContext()!);
        var page = FlowNavigationHelper.PushPage<SelectMap_Ui>(ePageUi.SelectMap_Ui);
        Host.Run(1);
        return page;
    }

    [Fact]
    public void The_intro_comes_only_in_another_water_than_last_time_and_the_list_opens_where_the_player_was()
    {
        List<(int Stage, CV_Enum.eSound Music, int Opened)> plays = [];
        foreach (int choice in new[] { 2, 2, 1 })
        {
            var page = Open();
            int opened = page.nowSelectStageListIndex;
            page.OnBtnStageInfoFromSlot(choice);
            Press(page, "Set sail!");
            Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.InGame_Ui)));
            Host.Run(1);
            plays.Add((Data.playerData.GetTbStage()!.Index, CV_Sound.Instance.nowBgm, opened));
        }
        Assert.Equal([(502, CV_Enum.eSound.BGM_Enter, 0), (502, CV_Enum.eSound.None, 2), (501, CV_Enum.eSound.BGM_Enter, 2)], plays);
    }

    [Theory]
    [InlineData(99)]                                                 // as after the table has become shorter
    [InlineData(-1)]
    [InlineData(9)]                                                  // this one needs a higher tier
    public void A_place_that_the_player_cannot_visit_opens_the_first_one(int saved)
    {
        Data.playerData.SaveLastPlayStageListIndex(saved);
        Assert.Equal(0, Open().nowSelectStageListIndex);
    }

    [Fact]
    public void Another_screen_can_ask_for_a_water_before_the_first_trip()
    {
        SelectMap_Ui.GoTo(502);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.SelectMap_Ui)));
        Host.Run(1);
        Assert.Equal(2, FlowNavigationHelper.GetPageViewController<SelectMap_Ui>(ePageUi.SelectMap_Ui)!.nowSelectStageListIndex);
    }

    [Fact]
    public void A_tier_that_the_player_buys_opens_its_waters_at_once()
    {
        var page = Open();
        var reef = page.Object.GetComponentsInChildren<SelectMapListUnit>(includeInactive: false)
            .Single(cell => cell.Object.GetComponentsInChildren<Label>().Exists(label => label.Text == "Lantern Reef"));
        var choose = reef.Buttons()["OnBtnSelect"].Single();
        Assert.False(choose.IsInteractable);

        Press(reef, "OnClickUnlock");
        Press(ePopupUi.Popup_ConfirmConsumption, "OnClickOk");
        WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        Assert.Equal(
            (true, false, 10),
            (choose.IsInteractable,
                reef.Buttons().Contains("OnClickUnlock"),
                GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral)));
    }
}
