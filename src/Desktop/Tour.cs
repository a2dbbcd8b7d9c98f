using System.Collections;
using System.Diagnostics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>
/// Visits every page, popup, water and tank over and over, as fast as the machine can. It uses the same navigation as players, and so finds memory
/// that the game never gives back.
/// </summary>
sealed class Tour : Component
{
    const int MostMegabytes = 500;
    const int Waters = 3;                                            // how many waters are visited in a round
    const int StepsInPicture = 6;                                    // how many steps the game makes for each picture that is drawn
    const float Look = 0.4f, LongestWay = 60, LongestPlay = 600;     // seconds; Look is how long each place stays open

    // The pages that belong to a scene, which opens them by itself.
    static readonly ePageUi[] Scenes = [ePageUi.Title_Ui, ePageUi.Lobby_Ui, ePageUi.FishTank_Ui, ePageUi.InGame_Ui];

    string _place = "";                                              // where the tour is, for the message when something fails
    bool _isDone;

    /// <summary>True when nothing failed and the memory stayed below its limit after each round.</summary>
    public static bool Run(World world, WindowHost window, int minutes)
    {
        int errors = 0;
        Log.Written += (level, _) => errors += level == LogLevel.Error ? 1 : 0;
        var home = new SceneObject(nameof(Tour));
        world.Scenes.KeepOnLoad(home);
        var tour = home.AddComponent<Tour>();
        var host = new HeadlessHost(world);
        var begin = Stopwatch.StartNew();
        Console.WriteLine("round  minutes  played  managed  resident  highest on the way  MB");
        for (int round = 1; begin.Elapsed.TotalMinutes < minutes; round++)
        {
            tour._isDone = false;
            long highest = 0;
            var way = tour.StartRoutine(tour.GoRound(round));
            while (!way.IsDone)
            {
                for (int i = 0; i < StepsInPicture; i++) host.Step();
                window.Draw();
                highest = Math.Max(highest, Environment.WorkingSet >> 20);
            }
            long managed = GC.GetTotalMemory(forceFullCollection: true) >> 20, resident = Environment.WorkingSet >> 20;
            Console.WriteLine(FormattableString.Invariant(
                $"{round,5}{begin.Elapsed.TotalMinutes,9:0.0}{world.RealTime / 60,8:0}{managed,9}{resident,10}{highest,20}"));
            if (!tour._isDone || errors > 0 || resident > MostMegabytes)
            {
                Console.Error.WriteLine(resident > MostMegabytes ? $"That is more than {MostMegabytes} MB." : $"Something failed at {tour._place}.");
                return false;
            }
        }
        return true;
    }

    IEnumerator GoRound(int round)
    {
        yield return Reach(ePageUi.Lobby_Ui);
        foreach (var page in ScreenNames.Pages.Except(Scenes))
        {
            FlowNavigationHelper.Push(
                page.ToString(), page == ePageUi.Partner_Ui ? FlowNavigation.UiLayer.Custom : FlowNavigation.UiLayer.Page);
            yield return Reach(page);
            yield return Leave(page.ToString());
        }
        foreach (var popup in ScreenNames.Popups)
            if (!IsOfPlay(popup)) yield return Show(popup);
        yield return SeeTanks();
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        yield return Reach(ePageUi.Lobby_Ui);
        var waters = TableData.Instance.Stage.Where(stage => stage.UpdateType == 0 && stage.Index != CV_Define.TUTORIAL_STAGE_INDEX).ToArray();
        for (int i = 0; i < Waters; i++)
        {
            yield return Fish(waters[(round * Waters + i) % waters.Length], showsBoxes: i == 0);
            FlowNavigationHelper.ChangeScene(eScene.Lobby);
            yield return Reach(ePageUi.Lobby_Ui);
        }
        _isDone = true;
    }

    IEnumerator Fish(tb_Stage water, bool showsBoxes)
    {
        yield return AutoCasts.Provide(water, casts: 1);
        yield return DirectPlay.Leave(water.Index);
        yield return Reach(ePageUi.InGame_Ui);
        var page = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)!;
        yield return Until(() => page.nowStatus == eInGameStatus.Cast_ready, LongestWay);
        if (showsBoxes)
            foreach (var popup in ScreenNames.Popups)
                if (IsOfPlay(popup)) yield return Show(popup);
        CV_DataManager.Instance.SetAutoPlay(true);
        page.autoPlayer.Follow();
        yield return Until(() => HasEnded(page), LongestPlay);
        yield return Wait.RealSeconds(3);
        CV_DataManager.Instance.SetAutoPlay(false);
    }

    // Whether the fish is landed or lost. Closes what opens on the way, such as a talk with the villagers, because auto play waits for that.
    static bool HasEnded(LW_InGame_Ui page)
    {
        if (FlowNavigation.Instance.History[^1].uiEntity is PopupViewController) FlowNavigationHelper.BackKey();
        return page.nowStatus is eInGameStatus.Landing or eInGameStatus.Fail;
    }

    IEnumerator SeeTanks()
    {
        GameIoc.FishTankViewModel.UpdateHaveFishes([.. TableData.Instance.Fish.Select((fish, i) => new Fish
        {
            idx = i + 1, aquarium_idx = 1 + i % 5, fish_idx = fish.Index, fish_length = fish.MaxLength,
        })]);
        FlowNavigationHelper.ChangeScene(eScene.FishTank);
        yield return Reach(ePageUi.FishTank_Ui);
        foreach (var tank in GameIoc.FishTankViewModel.GetFishTankInfoList())
        {
            _place = $"tank {tank.index}";
            FlowNavigationHelper.GetPageViewController<FishTank_Ui>(ePageUi.FishTank_Ui)!.EnterFishTank(tank);
            yield return Wait.RealSeconds(Look);
        }
    }

    IEnumerator Show(ePopupUi popup)
    {
        _place = popup.ToString();
        // Without a feature that was just unlocked, the guides have nothing to show.
        CV_DataManager.Instance.unlockContentsType = (int)CV_Enum.eContentsUnlockCode.GradeShop;
        var view = FlowNavigationHelper.PushPopup<ViewController>(popup, Wishes());
        if (!view.IsVisible) throw new InvalidOperationException("It has closed itself.");
        view.ShowSample();
        yield return Wait.RealSeconds(Look);
        yield return Until(() => Stage.Current.IsComplete, LongestWay);
        yield return Leave(_place);
        CV_DataManager.Instance.unlockContentsType = 0;
    }

    static bool IsOfPlay(ePopupUi popup)
    {
        string name = popup.ToString();
        return name.Contains("InGame") || name.StartsWith("Popup_Landing");
    }

    // The parameters for all popups that need some. Each popup takes those that it knows.
    static Parameters Wishes()
    {
        var play = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui);
        return new()
        {
            IsForAny = true,
            ["ingame_ui"] = play,
            ["lw_ingame_fishingresult"] = play?.fishingResult,
            ["biting"] = new PartnerBitingInfo { partner_idx = 70001, fish_index = 50101 },
            ["equip_item_list"] = Enumerable.Range((int)CV_Enum.eItemType.Rod, 4)
                .Select(GameIoc.InventoryViewModel.GetEquipItemByType)
                .OfType<ItemInfo>()
                .ToList(),
            ["price"] = 0,
            ["item_info"] = new ItemInfo
            {
                itemIndex = 1006, itemType = 1, itemRarity = 2, durability = 37, maxDurability = 180, reinforceCount = 2, reinforceType = 2,
            },
            ["success"] = true,
            ["fish"] = TableData.Instance.Fish.First(),
            ["currency_index"] = 6101,
            ["currency_amount"] = 100,
            ["Currencies"] = new Currency { pearl = 5 },
        };
    }

    // Waits until a page is open and complete.
    IEnumerator Reach(ePageUi page)
    {
        _place = page.ToString();
        yield return Until(() => !FlowNavigation.Instance.IsChangingScene && FlowNavigationHelper.HasPage(page), LongestWay);
        yield return Wait.RealSeconds(Look);
        yield return Until(() => Stage.Current.IsComplete, LongestWay);
    }

    // Closes a page or popup, with all that has opened above it.
    static IEnumerator Leave(string name)
    {
        var navigation = FlowNavigation.Instance;
        while (navigation.HasHistory(name)) navigation.Pop();
        yield return Wait.RealSeconds(Look);
    }

    static IEnumerator Until(Func<bool> condition, float limit)
    {
        double end = Time.RealNow + limit;
        yield return Wait.Until(() => condition() || Time.RealNow > end);
        if (!condition()) throw new TimeoutException();
    }
}
