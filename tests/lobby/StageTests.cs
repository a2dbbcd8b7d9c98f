using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The player chooses a water.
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

    static Button Named(View view, string name) => view.Object.Find(name)!.GetComponent<Button>()!;

    [Fact]
    public void The_intro_comes_only_in_another_water_than_last_time_and_the_list_opens_where_the_player_was()
    {
        List<(int Stage, bool Intro, int Opened)> plays = [];
        foreach (int choice in new[] { 2, 2, 1 })
        {
            var page = Open();
            int opened = page.nowSelectStageListIndex;
            page.OnBtnStageInfoFromSlot(choice);
            Named(page, "Button_GameStart").Tap();
            plays.Add((Data.playerData.GetTbStage()!.Index, Data.isInGameStartSunglasses, opened));
            Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.InGame_Ui)));
            Host.Run(1);
            Assert.Equal(plays[^1].Intro ? CV_Enum.eSound.BGM_Enter : CV_Enum.eSound.None, CV_Sound.Instance.nowBgm);
        }
        Assert.Equal([(502, true, 0), (502, false, 2), (501, true, 2)], plays);
    }

    [Theory]
    [InlineData(99)]                                                 // the table was longer once
    [InlineData(-1)]
    [InlineData(9)]                                                  // needs a higher tier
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
        Button choose = reef.Object.GetComponentsInChildren<Button>()[0], unlock = reef.Object.GetComponentsInChildren<Button>()[1];
        Assert.Equal((false, true), (choose.IsInteractable, unlock.Object.IsActive));

        unlock.Tap();
        WaitFor<Popup_ConfirmConsumption>(ePopupUi.Popup_ConfirmConsumption).Object.GetComponentsInChildren<Button>().Last().Tap();
        WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        Assert.Equal((true, false, 10), (choose.IsInteractable, unlock.Object.IsActive, GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral)));
    }
}
