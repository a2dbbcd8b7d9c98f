/*
 * Tests the fish tank in two ways: through its page and view model with the server answering, and
 * as a bare SchoolController whose fishes only swim. The page tests mostly call Fill to stock the
 * tanks, then Enter to open the scene, and then act through Page or by pressing named buttons;
 * afterwards they compare the records in Model with the page or the school. The school tests add
 * fishes to a controller on an empty object, run the host and read the positions of _roamers.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The aquarium as the player uses it, with the real server.
public sealed class AquariumTests : LobbyTest
{
    static FishTankViewModel Model => GameIoc.FishTankViewModel;
    /// <summary>
    /// Looked up at each use, so it follows the page when the scene is entered again. It can only
    /// be used after Enter has waited for the page.
    /// </summary>
    FishTank_Ui Page => FlowNavigationHelper.GetPageViewController<FishTank_Ui>(ePageUi.FishTank_Ui)!;

    /// <summary>
    /// Runs the host until the request has been answered, and fails the test if the answer isn't a
    /// success.
    /// </summary>
    T Answer<T>(WaitForResponse<T> request) where T : ResponseContextBase, new()
    {
        // The message is built even on success, so T has to be nested in a service class:
        // DeclaringType is null for a type that isn't nested.
        Assert.True(Host.RunUntil(() => !request.KeepWaiting) && request.IsSuccess, $"{typeof(T).DeclaringType!.Name}: {request.code}");
        return request.GetResponseContext()!;
    }

    // Catches and keeps fishes until no tank has room.
    void Fill()
    {
        // The condition asks Model and not the server, so each fish that is kept must be given to
        // AddHaveFish, or the loop would not see the tank fill up.
        while (Model.CheckExistEmptyFishTank())
        {
            var bite = BitingFishService.Spawn();
            (bite.Context.ig_type, bite.Context.stage_idx) = (1, 501);
            Answer(bite.Request());
            var landed = Answer(FishingSuccService.Spawn().Request());
            Possessions.Receive(landed.drop_items, landed.drop_partner_invens, landed.drop_supply_boxes);
            Model.AddHaveFish(Answer(CaughtFishPutService.Spawn().Request()).fish);
        }
    }

    /// <summary>
    /// Takes the active labels only and drops empty texts and "!", so that a test can compare all
    /// that a cell says, such as "Bathtub" and "0/8".
    /// </summary>
    static string[] TextsOf(View view) =>
        [.. view.Object.GetComponentsInChildren<Label>(includeInactive: false)
            .Select(label => label.Text)
            .Where(text => text is not ("" or "!"))];

    /// <summary>
    /// A label has to equal the tank's name as a whole. Single throws if no active cell or more
    /// than one shows it.
    /// </summary>
    static T CellOf<T>(View view, string tank) where T : View =>
        view.Object.GetComponentsInChildren<T>(includeInactive: false).Single(cell => TextsOf(cell).Contains(tank));

    /// <summary>
    /// The exit is the scene to which the last back key leads. The extra second lets the page
    /// settle after it has appeared.
    /// </summary>
    void Enter(eScene exit = eScene.Lobby)
    {
        FlowNavigationHelper.ChangeScene(eScene.FishTank, new() { ["exit"] = exit });
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.FishTank_Ui)));
        Host.Run(1);
    }

    [Fact]
    public void Selling_makes_room_and_spares_the_locked_and_those_that_grew_up_meanwhile()
    {
        Fill();
        // A copy of the list but not of the fishes: it still holds those that are sold later,
        // while a change to one of them is seen by Model too.
        var fishes = Model.GetHaveFishList().ToList();
        Answer(LockFish(fishes[0]));
        fishes[1].maxGrowthTime = CV_Util.GetNowDateTime();
        Enter();
        Assert.Equal(fishes.Count, World.FindComponent<SchoolController>()!._roamers.Count);
        Page.SellFishes(eFishTankSellType.AllMaxFish);
        // This one is fully grown only while the player reads the price, so it isn't sold.
        fishes[2].maxGrowthTime = CV_Util.GetNowDateTime();
        Press(ePopupUi.Popup_FishTankSellFish, "Sell");
        Assert.True(Host.RunUntil(Model.CheckExistEmptyFishTank));
        // Only the grown fish 1 is gone. Fish 0 is locked, and fish 2 grew up after the popup had
        // opened.
        Assert.Equal(fishes.Where(fish => fish != fishes[1]), Model.GetHaveFishList());
        Assert.Equal(fishes.Count - 1, World.FindComponent<SchoolController>()!._roamers.Count);

        Press(ePopupUi.Popup, "BtnOk");
        Page.SellFishes(eFishTankSellType.AllFish);
        Press(ePopupUi.Popup_FishTankSellFish, "Sell");
        Assert.True(Host.RunUntil(() => Model.GetHaveFishList().Count == 1));
        Assert.Equal(fishes[0], Model.GetHaveFishList()[0]);

        // The request is returned as a wider type, and Answer needs the cast to know which
        // response to read.
        static WaitForResponse<LockFishTankService.ResponseContext> LockFish(HaveFishInfo fish) =>
            (WaitForResponse<LockFishTankService.ResponseContext>)Model.RequestLockFish(fish);
    }

    // When a tank is bought, the server sends all fishes again, while the page still shows the old record of one.
    [Fact]
    public void A_fish_that_is_shown_can_be_locked_after_the_server_has_told_of_all_again()
    {
        Fill();
        var shown = Model.GetHaveFishList()[0];
        // Tells of a single fish with the same id, so Model must drop the others and hold a new
        // record, while the test keeps the old one in hand.
        Model.UpdateHaveFishes([new() { idx = shown.id, fish_idx = shown.fishIndex, aquarium_idx = shown.fishTankIndex }]);
        Answer((WaitForResponse<LockFishTankService.ResponseContext>)Model.RequestLockFish(shown));
        // The lock was asked for with the old record but has to show on the one Model holds now.
        Assert.True(Assert.Single(Model.GetHaveFishList()).isLock);
    }

    [Fact]
    public void The_back_key_closes_one_thing_at_a_time_and_leads_back_to_the_play_once()
    {
        Fill();
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        // Leaves in three steps: the first back key closes the detail, the second ends the view
        // without the bar, and only the third leads to the play. The second visit names no exit,
        // so it must end in the lobby and not in the play again.
        Enter(exit: eScene.InGame);
        var (detail, bar) = (Page.Object.GetComponentInChildren<FishTank_FishDetailViewController>()!, CV_UiManager.Instance.topInfo);
        Page.SelectFishSlot(1);
        Assert.True(detail.IsShown);
        Page.OnBackKey();
        Assert.False(detail.IsShown);
        Page.OnBtnEnjoy();
        Assert.False(bar.Active);
        Page.OnBackKey();
        Assert.True(bar.Active);
        Page.OnBackKey();
        Assert.True(Host.RunUntil(() => World.Scenes.Active.Name == nameof(eScene.InGame)));
        Host.Run(1);
        Enter();
        Page.OnBackKey();
        Assert.True(Host.RunUntil(() => World.Scenes.Active.Name == nameof(eScene.Lobby)));
    }

    [Fact]
    public void A_drag_leads_along_the_glass_and_a_tap_does_not()
    {
        Screen.Current.Resize(720, 1280);
        Enter();
        Page.OnBtnEnjoy();
        var view = World.FindComponent<FishTankCamMove>()!;
        // The two taps start and end at the same place near the right and the left edge of the 720
        // wide window. The drag goes 300 to the left, which must move the view towards greater X.
        foreach (var (from, to, moves) in new[] { (600, 600, false), (100, 100, false), (600, 300, true) })
        {
            float before = view.Object.LocalPosition.X;
            World.Input.MoveTo(new(from, 640));
            World.Input.Finger.Press();
            Host.Run(0.1f);
            World.Input.MoveTo(new(to, 640));
            // The finger has to stay down while the host runs, so that the movement is seen before
            // the release.
            Host.Run(0.1f);
            World.Input.Finger.Release();
            Host.Run(1);
            Assert.Equal(moves, view.Object.LocalPosition.X > before + 0.1f);
        }
    }

    [Fact]
    public void A_tank_is_bought_widened_and_put_first_from_its_cell_without_entering_it()
    {
        Screen.Current.Resize(720, 1280);
        Grant(new() { Context = { coin = 100_000 } });
        Enter();
        var (barrel, tub) = (Page.Tank, Model.GetFishTankInfo(2)!);
        Assert.Contains("Fish grow 15% faster", TextsOf(Tub()));

        Press(Tub(), "OnBtnSelect");
        Press(ePopupUi.Popup_FishTankBuy, "OnBtnOk");
        Dismiss();
        Press(Tub(), "plus");
        Press(ePopupUi.Popup_FishTankSlotBuy, "OnBtnOk");
        Dismiss();
        Press(Tub(), "star-off");
        // Both records were fetched before the purchase, so the change of the first tank must
        // reach these same objects. Page.Tank is still the barrel, as pressing buttons in a cell
        // doesn't enter its tank.
        Assert.Equal((barrel, false, true), (Page.Tank, barrel.isRepresent, tub.isRepresent));
        Assert.Equal(["Bathtub", "0/8"], TextsOf(Tub()));

        FishTankListUnit Tub() => CellOf<FishTankListUnit>(Page, "Bathtub");

        // Checks that the notice stays until the player closes it.
        void Dismiss()
        {
            var notice = WaitFor<BasePopup>(ePopupUi.Popup);
            Host.Run(5);
            Assert.True(notice.IsVisible);
            notice.BtnOk();
            Host.Run(1);
        }
    }

    [Fact]
    public void A_fish_is_moved_to_the_tank_that_is_chosen_and_sold_there_at_the_price_that_is_shown()
    {
        Fill();
        Grant(new() { Context = { coin = 100_000 } });
        // Bought only after Fill, which would otherwise have filled this tank too and left no room
        // for the move.
        Answer((WaitForResponse<BuyAquariumService.ResponseContext>)Model.RequestBuyAquarium(2));
        World.Clock.Advance(TimeSpan.FromDays(1));                   // all fishes are grown up
        Enter();
        var (fish, others) = (Model.GetHaveFishList()[1], Model.GetHaveFishList().Count - 1);
        Page.SelectFishSlot(1);
        Press(Page, "OnBtnChangeFishTank");
        Press(CellOf<FishTankChangeListUnit>(WaitFor<ViewController>(ePopupUi.Popup_FishTankChange), "Bathtub"), "Move");
        Assert.Equal([fish], Model.GetFishListForFishTank(2));

        Press(ePopupUi.Popup, "BtnOk");
        // The page still shows the first tank after the move. In the second one the fish is alone
        // and so has slot 0.
        Page.EnterFishTank(Model.GetFishTankInfo(2)!);
        Page.SelectFishSlot(0);
        Press(Page, "OnBtnSellFish");
        int coins = GameIoc.PlayerViewModel.GetCoin();
        // Read before the sale, to be compared with the coins that really arrive: a gain of 1234
        // must have been shown as "1,234".
        string[] shown = TextsOf(WaitFor<ViewController>(ePopupUi.Popup_FishTankSellFish));
        Press(ePopupUi.Popup_FishTankSellFish, "Sell");
        Assert.Contains(CV_Util.GetThousandCommaText(GameIoc.PlayerViewModel.GetCoin() - coins), shown);
        Assert.Equal(others, Model.GetFishCountForFishTank(1));
        AssertThatTheServerAgrees();
    }

    // Fishes of all sizes are startled now and then. None may leave the water, stand on its tail or jump from place to place.
    [Fact]
    public void A_school_keeps_to_its_room_and_gives_its_fishes_back()
    {
        var school = new SceneObject("Bowl").AddComponent<SchoolController>();
        school.Room = new(2, 1.5f, 1);
        int[] fishes = [50101, 50101, 50101, 50303, 50706, 51206];
        for (int i = 0; i < fishes.Length; i++) school.FHAddFish(i, fishes[i], new(0.3f + 0.4f * i));
        var before = school._roamers.ToDictionary(fish => fish, fish => fish.Object.LocalPosition);
        for (int step = 0; step < 45 * 60; step++)
        {
            // Startles come at steps 0, 500 and so on to 2500, which makes six, one beside each
            // fish in turn.
            if (step % 500 == 0) school.Startle(school._roamers[step / 500 % fishes.Length].Object.Position, 3);
            Host.Run(Time.Step);
            foreach (var fish in school._roamers)
            {
                var at = fish.Object.LocalPosition;
                // Room gives the distance from the middle to each side, and 0.2 more is allowed: 2
                // becomes 2.2 along X.
                Assert.True(MathF.Abs(at.X) < 2.2f && MathF.Abs(at.Y) < 1.7f && MathF.Abs(at.Z) < 1.2f, $"{fish} is at {at}");
                Assert.InRange((at - before[fish]).Length(), 0, 0.12f);
                // A forward Y of 0.45 is a slope of about 27 degrees.
                Assert.InRange(fish.Object.Forward.Y, -0.45f, 0.45f);
                before[fish] = at;
            }
        }
        school.Middle = 4;                                           // the room is moved, and the fishes have to come along
        Host.Run(15);
        // The room now reaches from 4 - 2 to 4 + 2 along X, with 0.5 to spare on both sides.
        Assert.All(school._roamers, fish => Assert.InRange(fish.Object.LocalPosition.X, 1.5f, 6.5f));
        var model = school._roamers[0].Object.Children[0];
        school.FHAllRemoveFish();
        Host.Run(0.1f);
        // The model is switched off but not destroyed, so it can be used again.
        Assert.Equal((0, false, false), (school._roamers.Count, model.IsDestroyed, model.IsActive));
    }

    // Whales are longer than an upright window is wide. They pressed their faces against its sides for up to a minute.
    [Fact]
    public void Whales_swim_to_and_fro_among_other_fishes()
    {
        var school = new SceneObject("Tank").AddComponent<SchoolController>();
        // The room is 2 * 1.85 = 3.7 wide, which leaves a whale of 3.25 only 0.45 when it lies
        // along X.
        school.Room = new(1.85f, 2.1f, 1.9f);
        foreach (var (fish, length) in new[] { (51106, 3.25f), (51206, 3.25f), (51105, 2.25f), (50101, 0.5f) })
            school.FHAddFish(school._roamers.Count, fish, new(length));
        for (int turn = 0; turn < 10; turn++)
        {
            var places = new List<float[]>();
            for (int second = 0; second < 20; second++)
            {
                Host.Run(1);
                places.Add([.. school._roamers.Select(fish => fish.Object.LocalPosition.X)]);
            }
            // Within each 20 seconds every fish must cover at least 0.6 along X, so one that is
            // stuck for a whole turn fails.
            Assert.All(school._roamers, (_, i) => Assert.InRange(places.Max(at => at[i]) - places.Min(at => at[i]), 0.6f, 4));
        }
    }

    [Fact]
    public void Fishes_that_meet_give_way_without_a_jerk()
    {
        var school = new SceneObject("Tank").AddComponent<SchoolController>();
        for (int slot = 0; slot < 12; slot++) school.FHAddFish(slot, 50106, new(1.4f));
        Vector3[] Places() => [.. school._roamers.Select(fish => fish.Object.LocalPosition)];
        var (before, now) = (Places(), Places());
        for (int step = 0; step < 3000; step++)
        {
            Host.Step();
            var next = Places();
            // This is the change of speed from one step to the next: moves of 0.010 and then 0.012
            // give 0.002. The first step is left out, as before and now are still the same places.
            if (step > 0) Assert.All(next, (place, i) => Assert.InRange((place - 2 * now[i] + before[i]).Length(), 0, 0.003f));
            (before, now) = (now, next);
        }
    }

    [Fact]
    public void When_one_fish_leaves_the_others_swim_on_where_they_are()
    {
        Fill();
        Enter();
        var school = World.FindComponent<SchoolController>()!;
        var before = school._roamers.ConvertAll(fish => fish.Object.LocalPosition);
        Model.GetHaveFishList().RemoveAt(0);
        Page.RefreshList();
        // No time has run since the places were noted, so they must be equal exactly. Fishes that
        // were put in anew would show here.
        Assert.Equal(before.Skip(1), school._roamers.Select(fish => fish.Object.LocalPosition));
    }

    [Fact]
    public void Fishes_to_which_a_server_gave_the_same_number_can_be_looked_at_again_and_again()
    {
        Enter();
        Fish fish = new() { idx = 1, fish_idx = 50101, aquarium_idx = Page.Tank.index };
        Model.UpdateHaveFishes([fish, fish]);
        // The second visit must first clear both fishes of the first, though they share a number.
        // Any left over would raise the count above 2.
        for (int times = 0; times < 2; times++) Page.EnterFishTank(Page.Tank);
        Assert.Equal(2, World.FindComponent<SchoolController>()!._roamers.Count);
    }

    // From beside one would see no more than the edge of a plaice or a ray. The player looks along z.
    [Theory, InlineData(50204, true), InlineData(51203, true), InlineData(50102, false)]
    public void Flatfishes_swim_past_with_their_upper_side_to_the_player(int fish, bool isFlat)
    {
        var school = new SceneObject("Tank").AddComponent<SchoolController>();
        school.FHAddFish(0, fish, new(1));
        var swimmer = school._roamers[0].Object;
        var tilts = new List<float>();
        for (int second = 0; second < 60; second++)
        {
            Host.Run(1);
            // Measures only while the fish swims across the view. The value is 0 for an upright
            // fish and 1 for one whose upper side faces the player fully.
            if (MathF.Abs(swimmer.Forward.X) > 0.9f) tilts.Add(-Vector3.Transform(Vector3.UnitY, swimmer.Rotation).Z);
        }
        Assert.Equal(isFlat, tilts.Average() > 0.4f);
    }

    [Fact]
    public void A_new_tank_that_nobody_has_modelled_looks_like_the_first_one()
    {
        FishTankSceneController.Build().ShowTank(99);
        // No model belongs to number 99, so the object of tank 1 must be there instead.
        Assert.NotNull(World.FindObject("FishTank_1"));
    }
}
