/*
 * Drives the sea chart page through the running game and checks what it shows, opens and pays.
 * Open leads from any scene to the lobby, fetches the player's stage records and pushes the page,
 * and the tests then press its buttons or read its state. Two tests go in by SelectMap_Ui.GoTo
 * instead, and one compares star counts without a page. List positions and stage numbers differ:
 * here position 1 is stage 501 and position 2 is stage 502.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The chart on which the player chooses a water.
public class StageTests : LobbyTest
{
    static CV_DataManager Data => CV_DataManager.Instance;

    /// <summary>
    /// Takes the same steps at each call, so a test can come back to the chart after a trip. The
    /// records must be stored before the push, and the final run gives the page time to set itself
    /// up before a test reads it.
    /// </summary>
    SelectMap_Ui Open()
    {
        // After a trip the play scene is active and has no lobby page, so the way back is a scene
        // change. At a call from the lobby this is skipped.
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
        // Each round notes the stage, the music and the position at which the list opened before
        // the choice. Choosing 2, 2, 1 gives openings at 0, 2, 2: the list shows the choice of the
        // round before. The second trip goes to 502 again and so has no intro music.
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
    [InlineData(2)]                                                  // this one has been closed since
    public void A_place_that_the_player_cannot_visit_opens_the_first_one(int saved)
    {
        // Closes position 2 for all four cases, though only the case that saves 2 depends on it.
        TableData.Instance.GetStage(502)!.UpdateType = 1;
        Data.playerData.SaveLastPlayStageListIndex(saved);
        Assert.Equal(0, Open().nowSelectStageListIndex);
    }

    [Fact]
    public void Another_screen_can_ask_for_a_water_before_the_first_trip()
    {
        // The mark is set by hand so that its clearing at the end can only come from the visit to
        // the chart.
        var isNewWaterMarked = GameIoc.PlayerViewModel.stageTierLock;
        isNewWaterMarked.Value = true;
        SelectMap_Ui.GoTo(502);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.SelectMap_Ui)));
        Host.Run(1);
        Assert.Equal(2, FlowNavigationHelper.GetPageViewController<SelectMap_Ui>(ePageUi.SelectMap_Ui)!.nowSelectStageListIndex);
        Assert.False(isNewWaterMarked.Value);
    }

    [Fact]
    public void A_locked_water_that_another_screen_asks_for_is_shown_with_its_lock()
    {
        // Stage 512 has a button on the page, found by its name, while the selection stays at
        // position 0. Being shown and being selected are separate here.
        const int Locked = 512;
        SelectMap_Ui.GoTo(Locked);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.SelectMap_Ui)));
        Host.Run(1);
        var page = FlowNavigationHelper.GetPageViewController<SelectMap_Ui>(ePageUi.SelectMap_Ui)!;
        Assert.Equal(0, page.nowSelectStageListIndex);
        Assert.Contains(page.Buttons(), button => button.Key == TableData.Instance.GetStage(Locked)!.GetName());
    }

    [Fact]
    public void The_pin_is_on_the_chart_in_every_water()
    {
        var page = Open();
        var chart = page.Object.GetComponentInChildren<StageChart>()!;
        var pin = chart.Object.Find("Map_Point")!.GetComponent<Widget>()!;
        for (int i = 1; i < TableData.Instance.Stage.Count; i++)
        {
            page.OnBtnStageInfoFromSlot(i);
            Press(page, "Sea chart");
            // The pin's place is read from its transform, so the layout has to be brought up to
            // date after each choice.
            Stage.Current.Layout();
            // Two opposite corners are taken from the pin to the screen and from there into the
            // chart's own coordinates. If both lie within the chart's extent, the whole upright
            // rectangle does.
            foreach (var corner in new[] { Vector2.Zero, pin.Extent })
            {
                var place = chart.FromScreen(Vector2.Transform(corner, pin.ToScreen));
                Assert.True(place.X >= 0 && place.Y >= 0 && place.X <= chart.Extent.X && place.Y <= chart.Extent.Y, $"{i}: {place} of {chart.Extent}");
            }
        }
    }

    [Fact]
    public void The_chart_counts_the_stars_as_the_server_does()
    {
        var water = TableData.Instance.GetStage(501)!;
        // Runs from no fish caught to all of them, both ends included. The records name each fish
        // of the water in each round, with length 900 for a caught one and 0 for the others, so no
        // round depends on the last.
        for (int kinds = 0; kinds <= water.FishIndex.Length; kinds++)
        {
            var caught = water.FishIndex.TakeLast(kinds).ToHashSet();
            var records = water.FishIndex.Select(fish => new FishWRPInfo { fish_idx = fish, player_max_length = caught.Contains(fish) ? 900 : 0 });
            Data.playerData.UpdateStageExtra(new() { stage_extras = [new() { stage_idx = 501, fish_wrps = [.. records] }] });
            Assert.Equal(FishingRules.Stars(TableData.Instance, water, caught.Contains), StageStars.Of(water).Count);
        }
    }

    [Fact]
    public void A_water_whose_fishes_are_all_caught_pays_once()
    {
        var water = TableData.Instance.GetStage(501)!;
        // The fishes are caught before Open, because Open fetches the records that decide whether
        // the reward can be taken.
        foreach (int fish in water.FishIndex) CatchFish(fish);
        var page = Open();
        page.OnBtnStageInfoFromSlot(1);
        int before = GameIoc.PlayerViewModel.GetConsumeItemCount(water.RewardIndex);
        var reward = page.Object.GetComponentInChildren<SelectMapRewardInfo>()!;
        Press(reward, "OnBtnSelect");
        WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        // The amount must have grown by exactly one reward, and the button must be dead
        // afterwards, which keeps a second press from paying again.
        Assert.Equal(
            (before + water.RewardCount, false),
            (GameIoc.PlayerViewModel.GetConsumeItemCount(water.RewardIndex), reward.Buttons()["OnBtnSelect"].Single().Interactable));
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
        // The cell found before the purchase is checked again without reopening the page. The 10
        // coral left over are the balance for the prices below.
        Assert.Equal(
            (true, false, 10),
            (choose.IsInteractable,
                reef.Buttons().Contains("OnClickUnlock"),
                GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral)));

        // With 10 coral a price of 10 can still be paid and 11 cannot, which tests the limit from
        // both sides.
        foreach (int price in new[] { 10, 11 })
        {
            CV_PopupManager.AskToPay((int)CV_Enum.eConsumeItem.Coral, price, null, "?", "Yes", () => { });
            var question = WaitFor<ViewController>(ePopupUi.Popup_ConfirmConsumption);
            Assert.Equal(price == 10, question.Buttons()["Yes"].Single().Interactable);
            // Closes the question, so that the next round finds its own box and not this one.
            FlowNavigationHelper.BackKey();
            Host.Run(1);
        }
    }
}
