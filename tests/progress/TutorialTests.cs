/*
 * Plays the tutorial against a running test server, with a simulated player who acts on what the
 * screen shows. Begin starts server and client and comes before anything else in most tests.
 * FollowTheGuide then repeats GoOn, which looks at Top and does one thing, such as reading,
 * tapping or reeling, until the test's condition holds or its time is up. From there a test acts
 * by hand: it errs, restarts, pauses or presses the back key, and checks where the lesson goes on.
 * The tests steer this through two fields, _server and _holdsTooLong.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

// Plays the lessons as somebody who has never seen the game: reads at a usual pace, and does only what the game asks for.
public sealed class TutorialTests : GameTest
{
    const float ReadingSpeed = 18;                       // letters a second

    /// <summary>
    /// Begin fills this, unless a test has started the server itself because it needs the address
    /// earlier.
    /// </summary>
    GameServer _server = null!;

    /// <summary>
    /// The client talks to the address in through, or directly to the server if it is null. The
    /// addresses must be in place before the entry scene starts with the name Robin.
    /// </summary>
    void Begin(string? through = null)
    {
        _server ??= StartServer(skipsTutorial: false);
        Art.ArtBook.Register();
        Interface.Load();
        Array.Fill(NetworkService.Instance._serverUrl, through ?? _server.Address);
        EntrySceneController.Start("Robin");
    }

    /// <summary>
    /// The view that the player faces. It is null while the history is empty or its last entry has
    /// no view, so callers have to allow for that during a change of scene.
    /// </summary>
    static ViewController? Top => FlowNavigation.Instance.History is [.., { uiEntity: { } top }] ? top : null;
    /// <summary>
    /// Finds the fishing page even when the guide's window lies over it, where Top would give that
    /// window.
    /// </summary>
    static LW_InGame_Ui? Play => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui);

    /// <summary>
    /// The lobby on top is not enough: it may still be loading, or its menu may not be active yet.
    /// A test that went on too early would act on a half-open screen.
    /// </summary>
    static bool IsLobbyOpen => Top is LobbyViewController && World.Current.FindObject("Button_Menu") is { IsActive: true }
        && GameIoc.AttendanceViewModel.IsFirstAttendance && !FlowNavigation.Instance.IsChangingScene;

    /// <summary>
    /// Takes a place in stage units and scales it to the units of the input.
    /// </summary>
    void Tap(Vector2 place)
    {
        World.Input.MoveTo(place * Stage.Current.Scale);
        Click(0.1f, 0.3f);
    }

    /// <summary>
    /// Middle is in scaled units already, so the scale is divided out before the other Tap
    /// multiplies by it again.
    /// </summary>
    void Tap(Widget widget) => Tap(widget.Middle() / Stage.Current.Scale);

    /// <summary>
    /// Waits as long as a person needs for the text, for example 5 seconds for 90 letters, and then
    /// taps where the spotlight wants it, or else at a neutral place.
    /// </summary>
    void Read(ViewController view)
    {
        var text = view.Object.GetComponentInChildren<StoryText>()!;
        Host.Run(text.Text.Length / ReadingSpeed);
        var light = view.Object.GetComponentInChildren<Spotlight>();
        // Finds the row of the lesson by its text. If that row points at an object, the light must
        // be on, and otherwise off. A text that belongs to no such row isn't checked.
        if (TableData.Instance.TutorialChapter.FirstOrDefault(row =>
            row.StoryId > 0 && CV_Localization.GetText($"TutorialStory_{row.StoryId}", eTextCategory.TutorialStory) == text.Text) is { } said)
            Assert.True(light!.IsLit == (said.TutorialObjectType > 0), $"What '{text.Text}' points at isn't there.");
        if (light is { WantsPress: true }) Tap((light.Light.Min + light.Light.Max) / 2);
        else Tap(new Vector2(660, 1200));
    }

    // Does the next thing that the screen asks for.
    void GoOn()
    {
        // Does at most one thing and then lets 0.2 seconds pass. If no case fits, as during
        // loading or an animation, it only waits, and the caller asks again.
        switch (Top)
        {
            case Popup_TutorialIntro or Popup_TutorialChapter or Popup_ContentsTutorial:
                Read(Top);
                break;
            case BasePopup box:
                box.BtnOk();
                break;
            case Popup_TutorialReward:
                Tap(Top.Buttons()["OK"].Single());
                break;
            case AttendanceViewController:
                FlowNavigationHelper.BackKey();
                break;
            // During a lesson the chart must stay open, because the guide needs it. Afterwards the
            // player goes back to the harbour.
            case SelectMap_Ui when !TutorialManager.Instance.isTutorial:
                FlowNavigationHelper.BackKey();
                break;
            // The status alone doesn't do: the cast can only be tapped once its buttons are there.
            case LW_InGame_Ui play when play.nowStatus == Cast_ready && play.uiButtons_Ready.Active:
                Tap(new Vector2(360, 1140));
                break;
            case LW_InGame_Ui play when play.nowStatus == Cast_pinMove:
                Host.Run(1);
                Tap(new Vector2(360, 1140));
                break;
            // While a fighting event runs, the player keeps the finger off and waits.
            case LW_InGame_Ui play when play.nowStatus == Fighting && play.nowFightingEvent == eFightingEvent.None:
                Reel(play);
                break;
        }
        Host.Run(0.2f);
    }

    bool _holdsTooLong;                                  // makes the player hold the reel too long, once

    /// <summary>
    /// Holds until the tension passes 0.85 and then rests until it is below 0.52. Both waits also
    /// end when another view comes up, so that the guide is answered at once. With _holdsTooLong
    /// the upper bound is ignored and only the guide, or the time limit, ends the hold.
    /// </summary>
    void Reel(LW_InGame_Ui play)
    {
        World.Input.MoveTo(new Vector2(360, 1140) * Stage.Current.Scale);
        World.Input.Finger.Press();
        Host.RunUntil(() => (play.tensionBar.FillAmount > 0.85f && !_holdsTooLong) || Top != play, 20);
        // Cleared after one hold, so that the next one is played well again.
        _holdsTooLong = false;
        World.Input.Finger.Release();
        Host.RunUntil(() => play.tensionBar.FillAmount < 0.52f || Top != play, 5);
    }

    /// <summary>
    /// Asks the condition before each action, so nothing more is done once it holds. The limit
    /// counts real time, since the lessons may stop the game time. On failure the message tells
    /// where the player got stuck.
    /// </summary>
    void FollowTheGuide(Func<bool> until, float limit = 400)
    {
        double end = World.RealTime + limit;
        while (!until())
        {
            Assert.True(World.RealTime < end, $"Nothing goes on at {Top} {(Top as BasePopup)?.Info}, {Play?.nowStatus}, "
                + $"lesson {TutorialManager.Instance.nowChapterIndex}, step {TutorialManager.Instance.nowStepGroupIndex}.");
            GoOn();
        }
    }

    [Fact]
    public void A_new_player_has_a_fish_on_the_hook_within_a_minute_and_lands_it_and_finds_the_harbour_open()
    {
        Begin();
        FollowTheGuide(() => Top is Popup_TutorialIntro);
        // From the letter on, the first fish must be on the hook within 10 to 60 seconds. Less
        // than 10 would mean that the guide's words were skipped.
        double named = World.RealTime;
        FollowTheGuide(() => Play?.nowStatus == Fighting);
        Assert.InRange(World.RealTime - named, 10, 60);
        int coins = GameIoc.PlayerViewModel.GetCoin();
        FollowTheGuide(() => TutorialManager.Instance.IsAbout(eTutorialNextConditionType.InGame_Success));
        // Set only now, when the lesson asks for the catch itself, so that the long hold provokes
        // the warning there and not in an earlier step.
        _holdsTooLong = true;
        // In step group 100 the guide warns that the line is about to snap.
        FollowTheGuide(() => TutorialManager.Instance.nowStepGroupIndex == 100, limit: 30);
        FollowTheGuide(() => Top is Popup_TutorialReward);
        Assert.Equal(
            ["x 500", "x 10"],
            Top!.Object.GetComponentsInChildren<Label>(includeInactive: false).Select(label => label.Text).Where(text => text.StartsWith("x ")));
        // The lesson counts as done, and the coins are there, while the reward window is still
        // open. The index names the next lesson, hence 2 after the first.
        Assert.Equal((2, coins + 500), (TutorialManager.Instance.lastChapterIndex, GameIoc.PlayerViewModel.GetCoin()));
        FollowTheGuide(() => IsLobbyOpen);
        Assert.False(TutorialManager.Instance.isTutorial);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_letter_comes_first_and_alone()
    {
        Begin();
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialIntro));
        Assert.False(CV_UiManager.Instance.topInfo.Active);          // the harbour shows the bar with coins and hooks only after the first lesson
    }

    [Fact]
    public void The_harbour_is_never_open_between_the_letter_and_the_guide()
    {
        Begin();
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialIntro));
        // Presses the back key at each check until the letter is gone and stops at the very first
        // view after it, so that even a harbour that flashes up briefly would be caught.
        Assert.True(Host.RunUntil(() =>
        {
            if (Top is not Popup_TutorialIntro) return true;
            FlowNavigationHelper.BackKey();
            return false;
        }));
        Assert.IsType<Popup_TutorialChapter>(Top);
    }

    [Fact]
    public void Whoever_has_read_the_guide_can_reel_at_once()
    {
        Begin();
        FollowTheGuide(() => Top is Popup_TutorialChapter && Play?.nowStatus == Fighting);
        Assert.True(Host.RunUntil(() =>
        {
            if (Top is LW_InGame_Ui) return true;
            FlowNavigationHelper.BackKey();
            return false;
        }));
        World.Input.MoveTo(new Vector2(360, 1140) * Stage.Current.Scale);
        World.Input.Finger.Press();
        // Two steps are all that the press gets to take effect. A longer run would hide a delay
        // after the guide's window closes.
        Host.Run(Time.Step * 2);
        Assert.True(Play!.isReelPress);
    }

    [Fact]
    public void A_pause_still_holds_the_fight_after_the_guide_has_spoken_in_the_same_moment()
    {
        Begin();
        FollowTheGuide(() => Top is LW_InGame_Ui { nowStatus: Fighting });
        Play!.OnBtnPause();
        // Reports the condition by hand while the pause is opening, so that both want to stop the
        // time. When the guide has finished, the pause must still hold it at 0, and only closing
        // the pause may set it back to 1.
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_TensionLimit, 1);
        FollowTheGuide(() => Top is InGame_PopupPause);
        Assert.Equal(0, Time.Scale);
        FlowNavigationHelper.BackKey();
        Assert.Equal(1, Time.Scale);
    }

    // At each step the player once taps where nothing is lit, leaves the window and comes back, and has to start the game again.
    [Fact]
    public void Whoever_is_interrupted_at_any_step_goes_on_from_there()
    {
        Begin();
        // Remembers the steps already interrupted. Add returns false for a known one, so each is
        // interrupted once and the lesson can go on after the restart. The reward window has its
        // own mark because it can share its numbers with a step.
        HashSet<(int, int, bool)> left = [];
        FollowTheGuide(() =>
        {
            var tutorial = TutorialManager.Instance;
            if (Top is Popup_TutorialChapter or Popup_TutorialIntro or Popup_TutorialReward
                && left.Add((tutorial.nowChapterIndex, tutorial.nowStepGroupIndex, Top is Popup_TutorialReward)))
            {
                for (int i = 0; i < 3; i++) Tap(new Vector2(20, 660));
                World.SetPaused(true);
                World.SetPaused(false);
                CV_App.Instance.RestartApp();
                Assert.True(Host.RunUntil(() => !FlowNavigation.Instance.IsChangingScene && Top != null));
                // A lesson may have stopped the time before the restart, and the new start must
                // not inherit that.
                Assert.Equal(1, Time.Scale);
            }
            return IsLobbyOpen;
        }, 2000);
        // Makes sure that the interruptions took place. Without any, reaching the harbour would
        // prove nothing.
        Assert.InRange(left.Count, 7, 9);
    }

    [Theory]
    [InlineData("/tutorialstepup")]
    [InlineData("/contentstutoriastate")]
    public void The_last_line_stays_until_the_server_has_heard_of_it(string path)
    {
        _server = StartServer(skipsTutorial: false);
        // Stands between client and server and answers this path once with an error code. The
        // server has to run first to give its address, and Begin then keeps it.
        using var moody = new MoodyServer(_server.Address, path, "{\"code\":1006}", times: 1);
        Begin(moody.Address);
        // The explanation of a screen only comes after the first lesson, when a page such as the
        // inventory is opened.
        if (path != "/tutorialstepup")
        {
            FollowTheGuide(() => IsLobbyOpen);
            FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        }
        FollowTheGuide(() => Top is Popup_TutorialIntro or Popup_ContentsTutorial);
        var talk = Top!;
        // Reading the last line sends the report, and the refusal puts a message box over the
        // talk. After OK the same talk must be there again, and reading it once more sends the
        // report that succeeds.
        FollowTheGuide(() => Top != talk);
        Assert.IsType<BasePopup>(Top).BtnOk();
        Host.Run(1);
        Assert.Same(talk, Top);
        GoOn();
        Assert.False(talk.IsVisible);
    }

    [Theory]
    [InlineData("/tutorialstepup", "")]
    [InlineData("/tutorialstepup", "{\"code\":1006}")]
    [InlineData("/stage/select", "")]
    [InlineData("/stage/select", "{\"code\":1006}")]
    public void A_server_that_does_not_answer_ends_no_lesson(string path, string answer)
    {
        _server = StartServer(skipsTutorial: false);
        // Four bad answers in a row, either empty or with an error code. GoOn confirms the message
        // boxes, and the longer limit below leaves time for the repeated attempts.
        using var moody = new MoodyServer(_server.Address, path, answer, times: 4);
        Begin(moody.Address);
        FollowTheGuide(() => IsLobbyOpen, 1000);
        Assert.Equal(2, TutorialManager.Instance.lastChapterIndex);
    }

    [Fact]
    public void A_lesson_that_is_only_tried_out_is_not_told_to_the_server()
    {
        Begin();
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialIntro));
        // Set after the start, since a restart clears it, as the last line checks.
        CV_App.Instance.isTutorialTest = true;
        FollowTheGuide(() => IsLobbyOpen);
        // The client counts the lesson as done, but after the restart the letter comes again,
        // because the server knows nothing of it.
        Assert.Equal(2, TutorialManager.Instance.lastChapterIndex);
        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialIntro));
        Assert.False(CV_App.Instance.isTutorialTest);
    }

    /// <summary>
    /// Opens the chart from the harbour if it isn't open, then the first place on it, and taps the
    /// lesson there. The short runs let each window open before the next tap.
    /// </summary>
    void Choose(int lesson)
    {
        if (!FlowNavigationHelper.HasPage(ePageUi.SelectMap_Ui))
        {
            Tap(World.FindObject("Button_Fishing")!.Widget!);
            Assert.True(Host.RunUntil(() => Top is SelectMap_Ui));
        }
        Host.Run(0.5f);
        ((SelectMap_Ui)Top!).OnBtnStageInfoFromSlot(0);
        Host.Run(0.5f);
        Tap(World.FindObject($"Button_Chapter_{lesson}")!.Widget!);
    }

    // The second and third lesson are chosen on the chart. In the second no fish can get away, as in the first; in the third it can.
    [Fact]
    public void The_later_lessons_are_chosen_on_the_chart_and_pay_once()
    {
        Begin();
        FollowTheGuide(() => IsLobbyOpen);
        // Lesson 3 is played twice: the second time it must end just as well but bring no coins.
        foreach (int lesson in new[] { 2, 3, 3 })
        {
            int coins = GameIoc.PlayerViewModel.GetCoin();
            _holdsTooLong = true;
            // Read before playing, because finishing the lesson raises the index. In the three
            // rounds it gives true, true and false.
            bool isFirst = lesson == TutorialManager.Instance.lastChapterIndex;
            Choose(lesson);
            FollowTheGuide(() => Top is SelectMap_Ui && !FlowNavigation.Instance.IsChangingScene && !TutorialManager.Instance.isTutorial);
            Assert.Equal(isFirst, GameIoc.PlayerViewModel.GetCoin() > coins);
        }
    }

    /// <summary>
    /// The ways to play a fight wrongly. Err turns each into rules for when the finger goes down
    /// and up.
    /// </summary>
    public enum Mistake { NeverPresses, AlwaysHolds, LetsGoTooSoon, LetsGoTooLate, OnlyTaps }

    // The player makes the mistake each time that the guide asks for something new in a fight, until she speaks again or it is done all the same.
    // Then the player does as told, and the lesson has to end well. In the third lesson she keeps silent.
    [Theory]
    [InlineData(Mistake.NeverPresses)]
    [InlineData(Mistake.AlwaysHolds)]
    [InlineData(Mistake.LetsGoTooSoon)]
    [InlineData(Mistake.LetsGoTooLate)]
    [InlineData(Mistake.OnlyTaps)]
    public void No_mistake_keeps_a_lesson_from_its_end(Mistake mistake)
    {
        var (tutorial, finger) = (TutorialManager.Instance, World.Input.Finger);
        // The steps at which the mistake was made, so that each is spoiled once only, and the step
        // groups with which the guide answered.
        HashSet<(int Lesson, int Step)> erred = [], comforted = [];
        Begin();
        for (int lesson = 1; lesson <= 3; lesson++)
        {
            if (lesson > 1) Choose(lesson);
            FollowTheGuide(() =>
            {
                // Step groups from 100 on answer a mistake: 100 when the line is about to snap or nothing hits, 110 when the fish got away.
                var step = (tutorial.nowChapterIndex, tutorial.nowStepGroupIndex);
                if (step.nowStepGroupIndex >= 100) comforted.Add(step);
                else if (Top is LW_InGame_Ui { IsReeling: true } play && erred.Add(step)) Err(play, lesson);
                // In the first two lessons the fish must keep its full strength however badly the
                // player does.
                if (lesson < 3 && Play is { nowStatus: Fighting, fish: { } fish }) Assert.Equal(fish.maxHp, fish.nowHp);
                // A lesson is over when the next one is open and the player stands in the harbour
                // or on the chart. The index alone would change too early, with the reward still
                // on the screen.
                return tutorial.lastChapterIndex > lesson
                    && !tutorial.isTutorial
                    && !FlowNavigation.Instance.IsChangingScene
                    && (IsLobbyOpen || Top is SelectMap_Ui);
            });
        }
        // Each lesson must have offered a moment to err, or the expected answers would say little.
        Assert.Equal([1, 2, 3], erred.Select(step => step.Lesson).Distinct());
        Assert.Equal(
            mistake switch
            {
                Mistake.NeverPresses or Mistake.AlwaysHolds => [(1, 100), (2, 100), (3, 110)],
                Mistake.LetsGoTooLate => [(2, 100)],
                _ => [(1, 100), (2, 100)],
            },
            comforted);

        void Err(LW_InGame_Ui play, int lesson)
        {
            // The tension at which the finger lets go: just above the low range, or shortly before
            // the line snaps. A full bar is 1, so 2 leaves the other mistakes without such a
            // bound.
            float limit = mistake switch { Mistake.LetsGoTooSoon => 0.55f, Mistake.LetsGoTooLate => 0.95f, _ => 2 };
            World.Input.MoveTo(new Vector2(360, 1140) * Stage.Current.Scale);
            // Below 0.45 the finger goes down, above the limit up. Whoever only taps lets go at
            // the next check after each press, and whoever never presses gets into none of the
            // branches.
            bool isAnswered = Host.RunUntil(() =>
            {
                if (play.tensionBar.FillAmount > limit) finger.Release();
                else if (mistake == Mistake.OnlyTaps && finger.Held) finger.Release();
                else if (mistake != Mistake.NeverPresses && play.tensionBar.FillAmount < 0.45f && !finger.Held) finger.Press();
                return Top != play || !play.IsReeling;
            }, 40);
            // In lesson 3 the guide may keep silent, so there the time may run out without an
            // answer.
            Assert.True(isAnswered || lesson == 3, $"Nobody says what to do in lesson {lesson}, step {tutorial.nowStepGroupIndex}.");
            // The finger must be up before the guide is followed again, or the mistake would run
            // on into the next step.
            finger.Release();
            Host.Run(0.2f);
        }
    }

    // As a child may play who can't read. At first the tension stays between two damage lines, and then it is so low that the fish doesn't come in.
    [Fact]
    public void Whoever_only_taps_gets_on_with_the_first_lesson_and_hears_the_guide_again()
    {
        Begin();
        FollowTheGuide(() => Play is { IsReeling: true });
        // Held for 0.2 of every 0.35 seconds, the tension stays up. With 0.1 of every second,
        // below, it sinks until the guide has to speak again.
        TapUntil(() => TutorialManager.Instance.IsAbout(eTutorialNextConditionType.InGame_Success), held: 0.2f, free: 0.15f);
        TapUntil(() => Top is Popup_TutorialChapter, held: 0.1f, free: 0.9f);

        void TapUntil(Func<bool> isReached, float held, float free)
        {
            // The pause between two taps is the last part of the loop, so the condition is asked
            // after each full tap. Where the guide speaks, she is read first.
            for (double end = World.RealTime + 60; !isReached(); Host.Run(free))
            {
                Assert.True(World.RealTime < end);
                if (Top is Popup_TutorialChapter) GoOn();
                World.Input.Finger.Press();
                Host.Run(held);
                World.Input.Finger.Release();
            }
        }
    }

    // Lets the first lesson ask for something that no lesson of the game asks for, but a designer's may.
    tb_TutorialChapter AskFor(eTutorialNextConditionType condition)
    {
        Begin();
        // The row has to be changed before the lesson gets to step group 4, and the bite comes
        // early enough for that.
        FollowTheGuide(() => Play?.nowStatus == Biting);
        var step = TableData.Instance.TutorialChapter.First(row => row is { TutorialChapterIndex: 1, StepGroupIndex: 4 });
        step.NextStepConditionType = (int)condition;
        step.NextStepConditionCount = 1;
        FollowTheGuide(() => TutorialManager.Instance.IsAbout(condition));
        // The tests compare the lesson's progress with the next group that this row names.
        return step;
    }

    [Fact]
    public void The_tension_waits_for_the_player_on_the_way_to_the_fifth_damage_line()
    {
        var step = AskFor(eTutorialNextConditionType.InGame_Up_5thDamagePin);
        World.Input.Finger.Press();
        Host.Run(0.5f);
        World.Input.Finger.Release();
        // Lets the bar settle after the release. From then on it must not move at all for 3
        // seconds, so the values are compared exactly.
        Host.Run(0.1f);
        float reached = Play!.tensionBar.FillAmount;
        Host.Run(3);
        Assert.Equal(reached, Play.tensionBar.FillAmount);
        World.Input.Finger.Press();
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialChapter));
        Assert.Equal(step.NextStepGroupIndex, TutorialManager.Instance.nowStepGroupIndex);
    }

    [Fact]
    public void Whoever_nearly_snaps_the_line_and_then_lets_go_as_told_gets_on()
    {
        var step = AskFor(eTutorialNextConditionType.InGame_Down_1stDamagePin);
        World.Input.Finger.Press();
        // Holds on until the guide warns. The finger is up before her words are read, so the
        // tension falls as soon as the fight goes on, and the next window must belong to the
        // following step, not to another warning.
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialChapter));
        World.Input.Finger.Release();
        Read(Top!);
        Assert.True(Host.RunUntil(() => Top is Popup_TutorialChapter));
        Assert.Equal(step.NextStepGroupIndex, TutorialManager.Instance.nowStepGroupIndex);
    }

    [Fact]
    public void A_screen_explains_itself_the_first_time_that_it_opens()
    {
        Begin();
        FollowTheGuide(() => IsLobbyOpen);
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        Assert.True(Host.RunUntil(() => Top is Popup_ContentsTutorial));
        FollowTheGuide(() => Top is Inventory_Ui);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        // Checked twice: now the client itself remembers the explanation, and after the restart it
        // can only know of it from the server.
        AssertIsKnown();
        CV_App.Instance.RestartApp();
        // The old harbour is still open right after the restart. Without this wait the next
        // condition would hold at once.
        Assert.True(Host.RunUntil(() => !IsLobbyOpen));
        FollowTheGuide(() => IsLobbyOpen);
        AssertIsKnown();

        void AssertIsKnown()
        {
            FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
            Host.Run(2);
            Assert.True(Top is Inventory_Ui);
        }
    }

    [Fact]
    public void The_radar_is_explained_between_two_casts_and_a_real_fish_bites_afterwards()
    {
        // Begin isn't used, because this player has the tutorial behind them and starts directly
        // on a stage.
        _server = StartServer();
        Array.Fill(NetworkService.Instance._serverUrl, _server.Address);
        Art.ArtBook.Register();
        Interface.Load();
        DirectPlay.Start(501, isIntro: false);
        Assert.True(Host.RunUntil(() => Play?.nowStatus == Cast_ready && !FlowNavigation.Instance.IsChangingScene));
        TutorialManager.Instance.SetTutorialPredatorRadar(1);
        FollowTheGuide(() => !TutorialManager.Instance.isTutorial);
        // The guide spoke over the radar window, which must still be there when she is done.
        Assert.True(Top is InGame_PopupRadar);
        FlowNavigationHelper.BackKey();
        Host.Run(0.5f);
        // Counted after the explanation, so that the difference is the one hook that the following
        // cast costs.
        int hooks = GameIoc.PlayerViewModel.GetHook();
        Play!.OnBtnStartFishing();
        FollowTheGuide(() => Play?.nowStatus == Fighting);
        Assert.Equal(hooks - 1, GameIoc.PlayerViewModel.GetHook());
    }
}
