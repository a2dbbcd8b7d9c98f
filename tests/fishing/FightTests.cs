/*
 * Plays single fights on the real fishing page and checks tension, damage, fever, fish events,
 * partner skills, camera and sound. The constructor runs Begin, which loads the tables, opens a
 * stage and hooks a fish, so a test starts with a fish on the line. From there a test acts through
 * the reel, the input or the buttons, or writes values straight into Page and Data, and lets time
 * pass with Host.Run or WaitFor. Conditions passed to WaitFor often change the fight as well as
 * watch it, because they are evaluated while the game runs. Calling Hook again starts afresh with
 * another fish.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// Tests of the fight alone: there is no server, and the test chooses the fish that is on the hook.
public sealed class FightTests : GameTest
{
    /// <summary>
    /// Indexes of rows in the fish table. Hook takes them, and some tests write them into the fish
    /// data or compare them with tbFish.Index.
    /// </summary>
    const int Anchovy = 50101, Barracuda = 50105, Ray = 50406, EmberMarlin = 50906, OldThursday = 51206;

    /// <summary>
    /// Null until the constructor has called Begin. Page goes through this field at each use, so
    /// after another Begin it means the page of the new world.
    /// </summary>
    FightTrials _trials = null!;
    LW_InGame_Ui Page => _trials.Page;
    static CV_DataManager Data => CV_DataManager.Instance;

    public FightTests()
    {
        Art.ArtBook.Register();
        Art.SoundBook.Register();
        Begin(World);
    }

    /// <summary>
    /// The order matters: the stage comes out of the tables, so they are loaded before Open, and a
    /// fish can be hooked once the page is open. The test that compares windows calls this again
    /// for worlds of its own, which replaces the trials made by the constructor.
    /// </summary>
    void Begin(World world, int fish = Anchovy)
    {
        Interface.Load();
        _trials = new(world);
        _trials.LoadTables();
        _trials.Open(TableData.Instance.GetStage(501)!);
        _trials.Hook(fish);
    }

    /// <summary>
    /// The message is put together after the run has ended, so it names the status and the event in
    /// which the fight got stuck, not those at the start of the wait.
    /// </summary>
    void WaitFor(string what, Func<bool> condition, float limit = 30) =>
        Assert.True(Host.RunUntil(condition, limit), $"No {what}: {Page.nowStatus}, {Page.nowFightingEvent}");

    // Holds or releases the reel until the tension has that value, and returns how often the fish was hit on the way.
    int HitsUntil(float tension)
    {
        // The damage so far is the baseline, so hits from before the call don't count.
        var (hits, damage) = (0, Page.totalFishDamage);
        // The present tension decides the direction: a higher target needs a held reel, a lower or
        // equal one a released reel. The reel stays that way after the return, and callers rely on
        // it.
        if (tension > Page.tensionBar.nowTensionValue) Page.reel.Hold();
        else Page.reel.TakeAway();
        WaitFor("tension", () =>
        {
            // A hit is recognised by a rise of the total damage since the last look. Two blows
            // between two looks would therefore count as one.
            if (Page.totalFishDamage > damage)
            {
                hits++;
                damage = Page.totalFishDamage;
            }
            // Tension moves in steps and may jump over the exact number, so reaching or passing it
            // is enough. Which side counts as passed depends on whether the reel is held.
            return Page.isReelPress ? Page.tensionBar.nowTensionValue >= tension : Page.tensionBar.nowTensionValue <= tension;
        });
        return hits;
    }

    /// <summary>
    /// The fish is exhausted by setting its strength to zero, and the line is then let down to
    /// tension 0, the slackest state there is to warn of.
    /// </summary>
    [Fact]
    public void No_sound_warns_of_a_slack_line_while_an_exhausted_fish_is_reeled_in()
    {
        Host.Run(0.4f);                                          // the fish comes down from its leap
        Data.fight.Hp = 0;
        HitsUntil(0);
        Page.reel.Hold();
        Host.Run(0.5f);
        // Listening starts after the reel has been held for half a second, so a sound noted before
        // that doesn't fail the test. From here on each noted sound is compared until the fish is
        // caught.
        World.Get<Mixer>().Noted += what => Assert.NotEqual("play FX_UI_Count", what);
        WaitFor("catch", () => Page.nowStatus == eInGameStatus.Fish_catch);
    }

    /// <summary>
    /// A line that has just hit stays dead until another line has hit. Tension 550 is below the
    /// line at 60 %, but going back up to 700 meets just that line again and gives 0 hits. Tension
    /// 350 is below the line at 40 % too, so that one hits first and frees the one at 60 %, which
    /// makes 2.
    /// </summary>
    [Fact]
    public void Each_line_hits_on_the_way_up_but_none_twice_in_a_row()
    {
        Host.Run(0.4f);                                          // the fish comes down from its leap
        HitsUntil(150);
        // Getting to 150 passes no damage line, so the fever is still empty. The three hits that
        // follow are what begins to fill it.
        Assert.Equal(0, Data.fight.Fever);
        Assert.Equal(3, HitsUntil(700));                         // the damage lines at 20, 40 and 60 % of the bar
        Assert.True(Data.fight.Fever > 0);
        Assert.Equal(0, HitsUntil(550));
        Assert.Equal(0, HitsUntil(700));
        Assert.Equal(0, HitsUntil(350));
        Assert.Equal(2, HitsUntil(700));                         // the line at 40 %, and after it the one at 60 % may hit again
    }

    /// <summary>
    /// The reel stays pressed while the time scale is 0, so tension would rise if anything still
    /// ran. The values are compared exactly, without tolerance.
    /// </summary>
    [Fact]
    public void Nothing_of_the_fight_passes_while_the_game_is_held()
    {
        Host.Run(1);
        World.Input.Reel.Press();
        Host.Run(0.5f);
        var before = (Page.tensionBar.nowTensionValue, Page.fish!.nowDistance, Page.fish.fishParent.Position);
        Time.Scale = 0;
        Host.Run(20);
        Assert.Equal(before, (Page.tensionBar.nowTensionValue, Page.fish.nowDistance, Page.fish.fishParent.Position));
        Time.Scale = 1;
        Host.Run(0.1f);
        // The tension has to move again once time does. Otherwise a fight that had come to a
        // standstill by itself would pass as well.
        Assert.NotEqual(before.nowTensionValue, Page.tensionBar.nowTensionValue);
    }

    /// <summary>
    /// Both fights share the starting time, the random seed and the rule by which the reel is used.
    /// The size of the window is the one difference, so the two records must match to the last
    /// digit.
    /// </summary>
    [Fact]
    public void The_same_play_gives_the_same_fight_in_any_window()
    {
        Assert.Equal(Fight(720, 1280), Fight(1600, 900));

        string Fight(int width, int height)
        {
            using var world = new World(new GameClock(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero))) { Random = new(7) };
            world.Set(Profile);
            // The size is set before Begin opens the page, so the whole fight, including its
            // layout, takes place in that window.
            Screen.Current.Resize(width, height);
            Begin(world, Barracuda);
            var (host, seen) = (new HeadlessHost(world), new List<string>());
            // At most 150 rounds of 0.1 make up to 15 seconds of fight. The loop ends sooner if
            // the fight does.
            for (int i = 0; i < 150 && Page.nowStatus == eInGameStatus.Fighting; i++)
            {
                seen.Add($"{Page.fish!.nowHp} {Page.fish.nowDistance} {Page.fish.fishParent.Position} {Page.tensionBar.nowTensionValue}");
                // Between 45 % and 80 % the reel is left as it is, so the tension swings between
                // the two marks. As the play reacts to the tension, a small difference between the
                // windows would soon change the input too.
                if (Page.tensionBar.FillAmount > 0.8f) world.Input.Reel.Release();
                else if (Page.tensionBar.FillAmount < 0.45f) world.Input.Reel.Press();
                host.Run(0.1f);
            }
            // Two records that broke off early could be equal and prove little, so a good part of
            // the fight is demanded.
            Assert.True(seen.Count > 100);
            return string.Join("\n", seen);
        }
    }

    /// <summary>
    /// Seven judgements are made in a row at tension 870, each one a Perfect. The damage of each is
    /// kept in blows, to compare how it grows with the length of the row.
    /// </summary>
    [Fact]
    public void Perfects_in_a_row_count_on_while_their_level_has_an_end()
    {
        var (bar, blows) = (Page.tensionBar, new List<float>());
        var labels = bar.Object.GetComponentsInChildren<Label>();
        Data.fishData.tbFish.Ability[(int)CV_Enum.eFishAbilityType.CriRateDec] = 1;          // no hit on this fish is critical
        for (int perfects = 1; perfects <= 7; perfects++)
        {
            // Set anew in each round, since the blows before have taken some of it. In the sixth
            // round the loop below adds hits by damage lines until three are counted, which is
            // what makes that blow harder than the fifth.
            Page.fish!.nowHp = Data.fight.MaxHp = 1e6f;          // no blow takes more than a part of that
            while (perfects == 6 && Data.fight.LinesPassed < 3) Assert.False(Data.fight.HitByLine().IsCritical);
            // Clears what the line hits have done, so that the sum afterwards is the blow of this
            // judgement alone.
            Page.totalFishDamage = 0;
            bar.nowTensionValue = 870;
            bar.CheckFinalPin();
            // The first six blows have to rise strictly. The seventh equals the fifth, so Distinct
            // leaves six values, and in sorted order these must be the first six as they were
            // dealt.
            blows.Add(Page.totalFishDamage);
            Assert.True(bar.nowTensionValue < 700);              // it sinks at once
            // The tension is put back to the place of a Perfect, so the second call fails to count
            // because of the time and not because of the aim. The label therefore still shows the
            // number of this round and not one more.
            bar.nowTensionValue = 870;
            bar.CheckFinalPin();                                 // too soon to count
            Assert.Contains(labels, label => label.Text == $"{perfects}");
            WaitFor("next judgement", () =>
            {
                // Holding the tension in the middle keeps the line from snapping or going slack
                // while the bar gets ready for the next judgement.
                bar.nowTensionValue = 500;
                return bar.IsFinalPinReady;
            });
        }
        // Each is harder than the one before, up to the fifth. After that only damage lines make one harder, as they did with the sixth.
        Assert.Equal(blows.Distinct().Order(), blows[..6]);
        // The seventh has no line hits to help it, so it falls back to the strength of the fifth.
        // That shows both that the level has its end there and that the sixth used up its three
        // lines.
        Assert.Equal(blows[4], blows[6]);
        // Seven Perfects are more than the table has levels for, so the lines stand where the rows
        // of the last level put them. A PositionRate of 40 becomes a share of 0.4.
        Assert.Equal(
            TableData.Instance.GetTbTensionDamageList(TableData.Instance.GetFinalPinComboCount()).Select(row => row.PositionRate / 100f),
            Page.tensionBar.tensionDamageLinePosionRate);

        // A judgement at 550 breaks the row, and the damage lines go back to their places for a
        // combo of 0.
        bar.nowTensionValue = 550;
        bar.CheckFinalPin();
        Assert.Equal(
            TableData.Instance.GetTbTensionDamageList(0).Select(row => row.PositionRate / 100f),
            Page.tensionBar.tensionDamageLinePosionRate);
    }

    /// <summary>
    /// Moving the rows after the second to group 99 leaves a combo of one without a place for the
    /// third line. This is done before the Perfect, because that is when the rows for the new combo
    /// are looked up.
    /// </summary>
    [Fact]
    public void A_damage_line_without_a_row_for_the_combo_stays_where_it_was()
    {
        foreach (var row in TableData.Instance.TensionDamage)
            if (row is { DamagePinGroup: 1, PositionOrder: > 2 }) row.DamagePinGroup = 99;
        Host.Run(0.4f);                                          // the fish comes down from its leap
        HitsUntil(870);
        Page.tensionBar.CheckFinalPin();
        Assert.Equal(1, Data.fight.Perfects);
        HitsUntil(150);
        // Three hits between 150 and 700 mean that the third line is still there, although the
        // table has no place for it at this combo.
        Assert.Equal(3, HitsUntil(700));
    }

    /// <summary>
    /// The shares are walked from left to right with the reel held, and at each line exactly one
    /// light may be on. The light of the line before has to be out by then.
    /// </summary>
    [Fact]
    public void Each_damage_line_lights_up_where_the_tension_passes_it()
    {
        Host.Run(0.4f);                                          // the fish comes down from its leap
        Page.tensionBar.nowTensionValue = 0;
        Host.Run(0.1f);                                          // the lines below the tension wait for it again
        var bar = Page.tensionBar.Object.GetComponentInChildren<Bar>()!;
        foreach (float share in Page.tensionBar.tensionDamageLinePosionRate)
        {
            // Aims 5 units past the line, so that the line has surely been crossed when the wait
            // ends.
            HitsUntil(share * Fight.MaxTension + 5);
            var light = Assert.Single(bar.Object.GetComponentsInChildren<Panel>(includeInactive: false), part => part.Object.Name == "Light");
            // Positions are measured from the middle of a bar 520 units wide. A share of 0.2 gives
            // (0.2 - 0.5) * 520 = -156, left of the middle, and 0.6 gives 52, right of it.
            Assert.Equal((share - 0.5f) * 520, light.Object.Position.X - bar.Object.Position.X, 1f);         // in units on the bar
        }
    }

    // A full fever can be spent on the partner's skill, or on tapping. The fight has to go on after both.
    [Theory]
    [InlineData(eFightingEvent.RunAway_pinMove, false)]
    [InlineData(eFightingEvent.Fever_start, false)]
    [InlineData(eFightingEvent.Fever_start, true)]
    public void Fever_is_spent_on_hits_and_leads_back_to_the_fight(eFightingEvent heart, bool isAutoPlay)
    {
        Host.Run(1);
        Data.SetAutoPlay(isAutoPlay);
        Page.tensionBar.nowTensionValue = 900;
        Page.tensionBar.AddFeverValue(CV_Define.MAX_FEVER);
        string button = heart == eFightingEvent.Fever_start ? "OnBtnActiveFever" : "OnBtnActiveSkill";
        // A full fever doesn't make the button usable at once, so it gets a moment. Pressing it
        // earlier would not test what a player can do.
        WaitFor("button", IsOffered, 1.5f);
        StartEvent(eFishEventType.Angry);
        Press(Page, button);
        WaitFor("interruption", () => Page.nowFightingEvent == heart);
        Assert.Equal(eFishEventType.None, Data.fishEventData.fishEventType);       // either calms an angry fish, as the help says
        // Taken once the interruption has reached its main part, so the loss of strength below is
        // due to the fever or the skill.
        float hp = Page.fish!.nowHp, distance = Page.fish.nowDistance;
        Host.Run(0.5f);
        // A tap of a single step. In the skill it stops the moving pin, and in the fever it is a
        // blow.
        World.Input.Reel.Press();
        Host.Step();
        World.Input.Reel.Release();
        WaitFor("end", () => Page.nowFightingEvent == eFightingEvent.None);
        Assert.True(Page.fish.nowHp < hp);
        // The fish must neither come closer nor get away during the interruption, apart from a
        // small tolerance for the moments around it.
        Assert.Equal(distance, Page.fish.nowDistance, 0.5f);
        Assert.True(Page.tensionBar.Active);
        Assert.Single(Page.Buttons()["OnBtnPause"]);
        // The fever has been spent, so the button that was used may not be offered again.
        Assert.False(IsOffered());

        // Buttons can list several with this name or none. One that can be pressed is enough, and
        // an empty list counts as not offered.
        bool IsOffered() => Page.Buttons()[button].Any(shown => shown.IsInteractable);
    }

    [Fact]
    public void Auto_play_leaves_a_full_skill_to_the_player()
    {
        Data.SetAutoPlay(true);
        Page.autoPlayer.Follow();
        Page.tensionBar.AddFeverValue(CV_Define.MAX_FEVER);
        // Here the wait has to run out: for 5 seconds auto play must not start anything with the
        // full fever.
        Assert.False(Host.RunUntil(() => Page.nowFightingEvent != eFightingEvent.None, 5));
        Press(Page, "OnBtnActiveSkill");
        // The test doesn't touch the reel after pressing the button, so the pin has to stop
        // without the player's help.
        WaitFor("stopped pin", () => Page.nowFightingEvent == eFightingEvent.RunAway_pinStop, 1.2f);
    }

    // After the warning comes the partner's skill, unless the fish has given up in the meantime.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_warning_leads_to_the_skill(bool isBeatenMeanwhile)
    {
        Page.SetFightingEvent(eFightingEvent.RunAway_warning);
        // The reel is held and released during the warning, which must not keep the skill from
        // starting.
        Page.reel.Hold();
        Host.Run(1);
        Page.reel.TakeAway();
        if (isBeatenMeanwhile) Page.fish!.SetFishDie();
        // One assertion serves both cases. An unbeaten fish must bring the skill within 2.2
        // seconds, and for a beaten one the whole time must pass without it.
        Assert.Equal(!isBeatenMeanwhile, Host.RunUntil(() => Page.nowFightingEvent == eFightingEvent.RunAway_start, 2.2f));
        if (isBeatenMeanwhile)
        {
            // A beaten fish can still be landed after the warning, so the fight isn't stuck in an
            // event that leads nowhere.
            Page.reel.Hold();
            WaitFor("catch", () => Page.nowStatus == eInGameStatus.Fish_catch);
        }
        else WaitFor("shot", () => Page.nowFightingEvent == eFightingEvent.None);
    }

    /// <summary>
    /// Offered looks at three things in turn: the button on the tension bar, the fever's info and
    /// the partner's button. They must vanish and come back together.
    /// </summary>
    [Fact]
    public void A_full_fever_is_offered_only_while_the_fish_can_be_hit()
    {
        (bool, bool, bool) Offered() => (
            Page.tensionBar.Object.GetComponentInChildren<Button>()!.Object.IsActive,
            Page.Object.GetComponentInChildren<LW_InGameFeverInfo>()!.Object.IsActive,
            Page.partnerInfo.Object.GetComponentInChildren<Button>()!.IsInteractable);
        Host.Run(0.5f);
        Page.tensionBar.AddFeverValue(CV_Define.MAX_FEVER);
        Page.fish!.SetFishDie();
        Host.Run(1.2f);                                          // the ring around the skill's button needs a moment to fill
        Assert.Equal((false, false, false), Offered());
        // No time passes between the revival and the check, so all three have to be offered again
        // at once and not with some later step.
        Page.fish.SetResurrection(100);
        Assert.Equal((true, true, true), Offered());
    }

    /// <summary>
    /// The pause comes while the pin is moving. The wait has to run out, because a single buzz
    /// during its 5 seconds would end it and fail the test.
    /// </summary>
    [Fact]
    public void Nothing_goes_on_buzzing_in_a_pause_at_the_brake()
    {
        Host.Run(1);
        Page.SetFightingEvent(eFightingEvent.RunAway_start);
        WaitFor("pin", () => Page.nowFightingEvent == eFightingEvent.RunAway_pinMove);
        Page.OnBtnPause();
        Host.Run(1);
        Assert.False(Host.RunUntil(() => Vibrator.Current.BuzzedFor != null, 5));
    }

    /// <summary>
    /// The press falls into the strike, when there is no fight yet, and isn't repeated. The fight
    /// has to look at whether the input is held when it begins, and must still notice the release
    /// afterwards.
    /// </summary>
    [Fact]
    public void Whoever_grasps_the_reel_during_the_strike_reels_as_soon_as_the_fight_begins()
    {
        Page.SetStatus(eInGameStatus.Biting);
        World.Input.Reel.Press();
        WaitFor("fight", () => Page.nowStatus == eInGameStatus.Fighting);
        Assert.True(Page.isReelPress);
        World.Input.Reel.Release();
        Host.Run(0.1f);
        Assert.False(Page.isReelPress);
    }

    /// <summary>
    /// The sound follows the state of the fish and isn't started just once: it stops when the fish
    /// is exhausted and comes back when the fish revives, without a new touch of the reel.
    /// </summary>
    [Fact]
    public void One_hears_line_run_out_unless_the_fish_is_exhausted()
    {
        Page.reel.Hold();
        Page.reel.LetGo();
        Host.Run(1);
        Assert.True(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Unwind));
        Page.fish!.SetFishDie();
        Host.Run(0.1f);
        Assert.False(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Unwind));
        Page.fish.SetResurrection(100);
        Host.Run(0.1f);
        Assert.True(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Unwind));
    }

    // Auto play may grasp the reel once more while the pause opens.
    [Fact]
    public void The_reel_is_silent_in_a_pause_during_auto_play()
    {
        Data.SetAutoPlay(true);
        // The fish is hooked anew with auto play already on, so that auto play handles this fight
        // from its start.
        _trials.Hook(Anchovy);
        WaitFor("reeling", () => Page.isReelPress);
        Page.OnBtnPause();
        // The pause takes a while to open, and time runs on until the scale is 0. The sounds are
        // checked after that.
        WaitFor("pause", () => Time.Scale == 0);
        Assert.DoesNotContain([CV_Enum.eSound.FX_Rod_Spool, CV_Enum.eSound.FX_Rod_Unwind], CV_Sound.Instance.IsPlaying);
    }

    // A long pull shakes the camera, and the game may be held in the middle of that. Behind the guide of a lesson one would see it.
    [Fact]
    public void The_picture_does_not_tremble_while_the_game_is_held()
    {
        // The reel is neither released here nor before the pause, so the shaking is under way when
        // time stops.
        World.Input.Reel.Press();
        Host.Run(2);
        Page.OnBtnPause();
        WaitFor("pause", () => Time.Scale == 0);
        var lens = CV_Camera.Instance.MainCamera.Object;
        var place = lens.LocalPosition;
        // The local position is the camera's place relative to its parent, which is where a
        // tremble would show. The wait must run out without any change.
        Assert.False(Host.RunUntil(() => lens.LocalPosition != place, 1));
    }

    // The camera looks higher the longer the player reels.
    [Fact]
    public void Each_fight_begins_with_the_same_view()
    {
        float first = Tilt();
        World.Input.Reel.Press();
        Host.Run(2);
        Assert.NotEqual(first, Tilt(), 0.01);
        World.Input.Reel.Release();
        // The second fight follows a catch and a restart on the same page, so a tilt left over
        // from the long pull would show in the comparison.
        Page.SetStatus(eInGameStatus.Fish_catch);
        Page.Restart(eInGameStatus.Cast_ready, fromFail: false);
        _trials.Hook(Anchovy);
        Assert.Equal(first, Tilt(), 0.01);

        float Tilt()
        {
            Host.Run(0.25f);                                     // the camera turns to the fish
            return CV_Camera.Instance.Object.Forward.Y;
        }
    }

    [Fact]
    public void A_fish_that_got_away_in_anger_shows_its_own_colours_again()
    {
        Host.Run(1);
        StartEvent(eFishEventType.Angry);
        Host.Run(1);
        bool IsRed() => Page.fish!.Object.GetComponentsInChildren<MeshRenderer>().Any(skin => skin.Tint.G < 200);
        // Without this check the test would also pass if anger never coloured the fish.
        Assert.True(IsRed());
        Page.SetStatus(eInGameStatus.Fish_escape);
        WaitFor("the end", () => Page.nowStatus == eInGameStatus.Fail);
        Host.Run(0.5f);
        Assert.False(IsRed());
    }

    // An interruption has to release the reel, or rod, camera and sounds would go on as if the player still reeled.
    [Fact]
    public void What_interrupts_the_fight_takes_the_reel_with_all_that_hangs_on_it()
    {
        var sound = CV_Sound.Instance;
        Host.Run(1);
        World.Input.Reel.Press();
        Host.Run(1);
        Assert.True(sound.IsPlaying(CV_Enum.eSound.FX_Rod_Spool));
        // Taken while the reel is held. The later value has to be smaller, because the view
        // narrows again after the reel is taken away.
        float wide = CV_Camera.Instance.MainCamera.FieldOfView;
        Page.SetFightingEvent(eFightingEvent.Fever_notice);
        // No time has passed since the event was set, so the sound must stop in that very call.
        Assert.False(sound.IsPlaying(CV_Enum.eSound.FX_Rod_Spool));
        WaitFor("end", () => Page.nowFightingEvent == eFightingEvent.None);
        Host.Run(2);
        Assert.True(CV_Camera.Instance.MainCamera.FieldOfView < wide);
        // The test has not released the input, and yet the reel counts as free. After an
        // interruption the player has to grasp it anew.
        Assert.False(Page.isReelPress);
    }

    // Otherwise whoever hammers the reel would win every fight.
    [Theory]
    [InlineData(0.25, 0.05)]
    [InlineData(0.13, 0.04)]
    public void A_full_line_snaps_also_when_it_is_let_go_for_an_instant_now_and_then(double held, double free)
    {
        WaitFor("escape", () =>
        {
            // Time is cut into cycles of held + free. With 0.25 and 0.05 the reel is held for 0.25
            // of each 0.3 seconds, about 83 %, and with 0.13 and 0.04 for about 76 %. Such short
            // breaks must not save the line.
            if (Time.Now % (held + free) < held) Page.reel.Hold();
            else Page.reel.TakeAway();
            return Page.nowStatus == eInGameStatus.Fish_escape;
        }, 10);
    }

    // Whoever only taps would go on for minutes without knowing why nothing happens, and whoever lets go of a reversed line tightens it.
    [Fact]
    public void The_reel_asks_to_be_held_when_the_line_stays_slack_and_while_only_that_loosens_it()
    {
        var word = Page.Object.GetComponentInChildren<ReelFace>()!.Object.GetComponentInChildren<Label>()!;
        Host.Run(0.5f);
        HitsUntil(100);
        HitsUntil(300);
        Assert.Equal("Reel", word.Text);                         // it was slack only for a moment, as it often is for beginners
        WaitFor("word", () =>
        {
            // Holding for 0.12 of each 0.3 seconds is 40 % of the time, which is too little to
            // tighten the line, so the word has to change.
            if (Time.Now % 0.3 < 0.12) Page.reel.Hold();
            else Page.reel.TakeAway();
            return word.Text == "Hold!";
        });
        (Data.fishEventData.fishEventType, Data.fishEventData.maxEventTime) = (eFishEventType.Reverse, 5);
        Host.Run(0.1f);
        // The fish has just turned the effect of the reel round, so the advice to hold it has to
        // go until it applies again.
        Assert.Equal("Reel", word.Text);
        Page.reel.TakeAway();
        WaitFor("word", () => word.Text == "Hold!");
        // With the reel free, the reversed line tightens. The word appears when the bar is a fifth
        // to under a third full, long before the line is overstrained.
        Assert.InRange(Page.tensionBar.FillAmount, 0.2f, 0.3f);
    }

    [Fact]
    public void A_topsy_turvy_fish_loosens_the_held_line_and_comes_no_faster()
    {
        Host.Run(1);
        Page.reel.Hold();
        (Data.fishEventData.fishEventType, Data.fishEventData.maxEventTime) = (eFishEventType.Reverse, 5);
        var (tension, distance) = (Page.tensionBar.nowTensionValue, Page.fish!.nowDistance);
        Host.Run(1);
        Assert.True(Page.tensionBar.nowTensionValue < tension);
        // The difference is how much closer the fish has come in that second. It may not have
        // moved away, nor have come more than 4 closer.
        Assert.InRange(distance - Page.fish.nowDistance, 0, 4);
    }

    [Fact]
    public void A_topsy_turvy_fish_tightens_the_released_line_beyond_its_limit_without_breaking_it()
    {
        (Data.fishEventData.fishEventType, Data.fishEventData.maxEventTime) = (eFishEventType.Reverse, 10);
        // The tension at which a line may snap is the maximum plus the tolerated share on top. The
        // wait goes 20 % beyond that, so a fight that broke off at the limit would fail here.
        float limit = CV_App.Instance.GetGlobal(CV_Enum.eGlobal.MAX_TENSION) * (1 + CV_App.Instance.GetGlobal(CV_Enum.eGlobal.FAIL_MAX_TENSION_RATE));
        WaitFor("overstrain", () => Page.tensionBar.nowTensionValue > 1.2f * limit, 8);
        // The reel hasn't been touched, so the reversed fish alone has tightened the line. The
        // fight must go on, and the sound of FX_Rod_Draw must not play.
        Assert.Equal((eInGameStatus.Fighting, false), (Page.nowStatus, CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Draw)));
    }

    // The fish had reversed the tension when the reel was held last. That must not count any more once the fish is beaten.
    [Fact]
    public void A_fish_that_the_fever_has_beaten_is_soon_at_the_boat()
    {
        Host.Run(1);
        Page.reel.Hold();
        (Data.fishEventData.fishEventType, Data.fishEventData.maxEventTime) = (eFishEventType.Reverse, 5);
        Host.Run(0.5f);
        Page.SetFightingEvent(eFightingEvent.Fever_notice);
        WaitFor("fever", () => Page.nowFightingEvent == eFightingEvent.Fever_start, 3);
        // Twice its full strength is taken, so the fish is beaten whatever it had left.
        Page.fish!.AddHp(-2 * Page.fish.maxHp);
        // A beaten fish doesn't cut the fever short: it has to last at least another 3.8 seconds.
        Assert.False(Host.RunUntil(() => Page.nowFightingEvent != eFightingEvent.Fever_start, 3.8f));
        WaitFor("fight", () => Page.nowFightingEvent == eFightingEvent.None);
        Page.reel.Hold();
        WaitFor("catch", () => Page.nowStatus == eInGameStatus.Fish_catch, 10);
    }

    [Fact]
    public void The_fifth_Perfect_in_a_row_is_cheered_until_the_row_breaks()
    {
        var cheer = Page.highComboEffect;
        for (int perfects = 1; perfects <= 5; perfects++)
        {
            // Checked before the count goes up, so the last round proves that four Perfects don't
            // show the effect yet.
            Assert.Equal(0, cheer.Alpha);
            Page.tensionBar.SetComboCount(perfects);
        }
        Assert.Equal((true, 1), (cheer.Object.IsActive, cheer.Alpha));
        Page.tensionBar.SetComboCount(0);
        Assert.Equal(0, cheer.Alpha);
    }

    // The red warning covers much of the window. If it flashed, it could set off an epileptic fit.
    [Fact]
    public void The_warning_stays_on_while_the_tension_swings_around_its_edge()
    {
        var warning = Page.Object.Find("Warning")!;
        for (int step = 0; step < 90; step++)
        {
            // In a cycle of nine steps the tension is 840 for five and 760 for four, beginning
            // with 840. The warning has to stay on through the lower ones as well.
            Page.tensionBar.nowTensionValue = step % 9 < 5 ? 840 : 760;         // as if somebody taps
            Host.Step();
            Assert.True(warning.IsActive);
        }
        // Clearly below the edge for more than half a second, the warning does go out. So it is
        // delayed and not stuck.
        Page.tensionBar.nowTensionValue = 700;
        Host.Run(0.6f);
        Assert.False(warning.IsActive);
    }

    [Theory]
    [InlineData(Anchovy, 10000, 720, 1280)]                      // in a lesson, the fish looks as long as this
    [InlineData(OldThursday, 300000, 1600, 900)]
    [InlineData(OldThursday, 300000, 400, 900)]
    [InlineData(EmberMarlin, 45000, 720, 1280)]
    public void A_fish_that_leaps_is_seen_whole(int fish, int length, int width, int height)
    {
        World.Get<Screen>().Resize(width, height);
        // Starts the page over in the new window, so the strike below is played with the chosen
        // fish and its length.
        Page.Init(eInGameStatus.Cast_ready);
        (Data.fishData.serverBait_FishIndex, Data.fishData.serverBitingFishSize) = (fish, length);
        Page.SetStatus(eInGameStatus.Bite_action);
        Host.Run(1.8f);
        AssertIsSeen("strike");
        WaitFor("fight", () => Page.nowStatus == eInGameStatus.Fighting);
        Host.Run(1);
        // A distance of 0 brings the fish to the boat at once, so the scene of the catch can be
        // looked at without winning the fight.
        Page.fish!.nowDistance = 0;
        WaitFor("catch", () => Page.nowStatus == eInGameStatus.Fish_catch);
        Host.Run(1.5f);
        AssertIsSeen("catch");

        void AssertIsSeen(string when)
        {
            var camera = CV_Camera.Instance.MainCamera;
            // In the viewport both axes run from 0 to 1 across the picture, so a head between the
            // margins lies inside the window.
            var head = camera.ToViewport(Page.fish!.GetFishMouthObj()!.Position);
            float edge = fish == EmberMarlin ? 0.1f : 0.01f;         // its bill reaches far beyond its mouth
            Assert.True(head.X > edge && head is { X: < 0.99f, Y: > 0.01f and < 0.99f }, $"{when}: the head is at {head}");
            Assert.True(camera.Object.Position.Y > 2, $"{when}: the boat stands before a camera at {camera.Object.Position}");
        }
    }

    [Fact]
    public void A_fish_whose_leap_the_skill_breaks_off_swims_as_high_as_before()
    {
        Host.Run(1.5f);
        float Height() => Page.fish!.Object.Position.Y;
        float before = Height();
        Data.fishEventData.Cheat_SetFishEvent(1);
        Host.Run(0.5f);
        // Makes sure that the fish is really in the air, since otherwise there would be no leap
        // for the skill to break off.
        Assert.True(Height() > before + 1);
        Page.SetFightingEvent(eFightingEvent.RunAway_start);
        Host.Run(0.5f);
        Assert.Equal(before, Height(), 0.01f);
    }

    [Fact]
    public void A_fish_never_turns_round_at_once()
    {
        Host.Run(1.5f);
        // The starting direction is that of the parent, which gives the course, while the turning
        // itself is followed on the body of the fish.
        var (first, before) = (Page.fish!.fishParent.Forward, Page.fish.Object.Forward);
        WaitFor("turn", () =>
        {
            Data.fishEventData.InitFishEvent();                  // it doesn't leap,
            Page.tensionBar.nowTensionValue = 500;               // nor get away
            var now = Page.fish.Object.Forward;
            // A dot product of 0.95 is an angle of about 18 degrees, the most the body may turn
            // between two looks. The wait ends below -0.95, when the fish faces nearly the
            // opposite way.
            Assert.True(Vector3.Dot(before, now) > 0.95f);
            before = now;
            return Vector3.Dot(first, now) < -0.95f;
        }, 12);
    }

    [Fact]
    public void A_mark_on_the_water_shows_one_of_its_forms_for_a_second()
    {
        var mark = CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.Effect, "Effect_DamageWater");
        mark.GetOrAddComponent<LW_InGame_EffectDamageWater>().Init(new(1, 0, 20), _isCri: true);
        Host.Run(0.9f);
        // A critical hit shows the form "cri" and hides "normal". At 0.9 seconds the mark is still
        // there, and at 1.1 it has switched itself off.
        Assert.Equal((false, true), (mark.Find("normal")!.IsActive, mark.Find("cri")!.IsActive));
        Host.Run(0.2f);
        Assert.False(mark.IsActive);
    }

    [Fact]
    public void A_winded_fish_is_hurt_again_and_again_until_it_has_its_breath_back()
    {
        const int Winded = 1;
        Host.Run(1);
        // One attempt needn't take effect, so the loop below repeats it until the fish is really
        // bleeding.
        var (fish, effects) = (Page.fish!, Data.fishStatusData);
        while (!effects.IsPlayFishStatusType(eFishStatusType.Bleeding)) effects.SetReserveFishStatus(Winded, eFishStatusBuffType.None);
        var (hits, before) = (0, fish.nowHp);
        WaitFor("breath", () =>
        {
            Data.fishEventData.InitFishEvent();                  // it doesn't recover,
            Page.tensionBar.nowTensionValue = 500;               // nor get away
            // Each drop in strength counts as one hit. Nothing else hurts the fish here, because
            // the tension is held in place and passes no damage line.
            if (fish.nowHp < before) hits++;
            before = fish.nowHp;
            return !effects.IsPlayFishStatusType(eFishStatusType.Bleeding);
        });
        Assert.True(hits > 2, $"{hits} hits");
    }

    [Fact]
    public void The_partners_shot_hits_harder_the_better_it_was_aimed_and_the_more_was_learned()
    {
        const int SharperFold = 112, ExtraSpin = 113;
        Host.Run(1);
        // Each shot stuns, and only the shot itself does any damage.
        foreach (var effect in TableData.Instance.StatusEffectDef) (effect.Ratio, effect.Damage) = (100, 0);
        float miss = Shoot(eBrakeResult.Miss);
        Assert.False(Fight.IsStunned);
        float good = Shoot(eBrakeResult.Good), perfect = Shoot(eBrakeResult.Perfect);
        Assert.True(0 < miss && miss < good && good < perfect, $"{miss} {good} {perfect}");
        Assert.True(Fight.IsStunned);

        // The distance must stay exactly the same while the fish is stunned. Hooking another one
        // afterwards has to end the stun, or it would carry over.
        float distance = Page.fish!.nowDistance;
        Host.Run(0.5f);
        Assert.Equal(distance, Page.fish.nowDistance);           // a dizzy fish doesn't swim off
        _trials.Hook(Anchovy);
        Assert.False(Fight.IsStunned);

        Learn(SharperFold);
        Assert.True(Shoot(eBrakeResult.Perfect) > perfect);
        // Measured with the first skill already learned, so the 1.5 seconds more that follow come
        // from the second skill alone.
        float dizzy = SecondsOfStun();
        Learn(ExtraSpin);
        Assert.Equal(dizzy + 1.5f, SecondsOfStun(), 0.1f);

        float SecondsOfStun()
        {
            // A new fish has no stun left from an earlier shot, so the time counts from this one.
            _trials.Hook(Anchovy);
            Shoot(eBrakeResult.Perfect);
            double start = Time.Now;
            WaitFor("end of the stun", () =>
            {
                Page.tensionBar.nowTensionValue = 500;               // or the fish might get away meanwhile
                return !Fight.IsStunned;
            });
            return (float)(Time.Now - start);
        }

        float Shoot(eBrakeResult result)
        {
            // With that much strength no shot can beat the fish, and with the total cleared the
            // return value is the damage of this shot alone. It is read right after the call, so
            // the damage has to be done within it.
            Page.fish!.nowHp = Data.fight.MaxHp = 1e6f;
            Page.totalFishDamage = 0;
            Page.partnerSkills.HitWithActiveSkill(result);
            return Page.totalFishDamage;
        }
    }

    [Fact]
    public void The_partner_shoots_now_and_then_once_that_is_learned()
    {
        const int PaperBoat = 121;
        Host.Run(1);
        // The same 19 seconds have to pass without a shot before the skill is learned, or the shot
        // later would prove nothing.
        Assert.False(IsShot());
        Learn(PaperBoat);
        Assert.True(IsShot());
        // Taken when the arrow appears, before it arrives. The damage must come with the hit,
        // within a second.
        float damage = Page.totalFishDamage;
        WaitFor("hit", () => Page.totalFishDamage > damage, 1);

        // Events are cleared, and tension and distance held, so the fight can't end before the
        // partner gets to shoot.
        bool IsShot() => Host.RunUntil(() =>
        {
            Data.fishEventData.InitFishEvent();
            (Page.tensionBar.nowTensionValue, Page.fish!.nowDistance) = (500, 50);
            return Page.partnerSkills.Arrow.IsActive;
        }, 19);
    }

    [Fact]
    public void What_the_partner_shoots_flies_over_the_water()
    {
        Host.Run(1);                                             // the fish comes down from its leap
        var flying = Page.partnerSkills.Arrow.Children[0];
        bool hasArrived = false;
        Page.partnerSkills.Shoot(() => hasArrived = true);
        WaitFor("hit", () =>
        {
            // The water lies at height 0. The check runs throughout the flight, up to the moment
            // when the callback reports the hit.
            Assert.True(flying.Position.Y > 0);
            return hasArrived;
        }, 1);
    }

    /// <summary>
    /// Gives partner 70001 the skill at its first level. Init then has to run again, so that the
    /// page takes up what was learned.
    /// </summary>
    void Learn(int skill)
    {
        GameIoc.PartnerViewModel.UpdateSkill([new() { partner_idx = 70001, skill_id = skill, skill_reinforce_lv = 1 }]);
        Page.partnerSkills.Init();
    }

    [Fact]
    public void A_cheer_and_a_partner_who_has_grown_make_the_player_stronger()
    {
        float alone = Data.fight.TapDamage, accuracy = Data.fight.Player(CV_Enum.eAbilityType.AccuracyRate);
        Page.StartCastReady();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerCheer); // here the player chooses a cheer before the cast
        Host.Run(1);
        // A partner cheers in one way at a time: the second one, for accuracy, doesn't count.
        GameIoc.PartnerViewModel.UpdateCheer(
            [.. new[] { 151, 154 }.Select(id => new UserPartnerCheer { partner_idx = 70001, cheer_id = id, cheer_lv = 1, selected_cheer = true })]);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        float cheered = Data.fight.TapDamage;
        Assert.Equal(accuracy, Data.fight.Player(CV_Enum.eAbilityType.AccuracyRate));
        GameIoc.PartnerViewModel.UpdatePartnerList([new() { partner_idx = 70001, level = 20, selected = true }]);
        // The partner's new level shows in the player's strength when the next fish is hooked, so
        // the last comparison reads the value after this.
        _trials.Hook(Anchovy);
        Assert.True(alone < cheered && cheered < Data.fight.TapDamage, $"{alone} {cheered} {Data.fight.TapDamage}");
    }

    [Theory]
    [InlineData(eFishEventType.HpRecovery, 1)]
    [InlineData(eFishEventType.Runaway, -1)]
    public void A_meal_strengthens_the_fish_and_a_dash_tires_it(eFishEventType type, int change)
    {
        _trials.Hook(Ray);
        Host.Run(1);
        // Half the strength leaves room to recover. A fish at full strength could not show that
        // the meal does anything.
        float before = Page.fish!.nowHp /= 2;
        StartEvent(type);
        Host.Run(1.5f);
        // Just the direction counts: 1 for strength gained, -1 for strength lost. An event without
        // effect gives 0 and fails both cases.
        Assert.Equal(change, MathF.Sign(Page.fish.nowHp - before));
    }

    [Fact]
    public void A_fish_that_has_been_angry_remembers_it_and_one_that_shakes_itself_ends_the_combo()
    {
        _trials.Hook(Barracuda);
        Host.Run(1);
        // The speed is read at the start of a dash, first for a fish that has not been angry and
        // then after its first fit. The second fit must not add to it.
        float calm = SpeedOfDash(), once = SpeedAfterAnger();
        Assert.True(once > calm);
        Assert.Equal(once, SpeedAfterAnger());                   // this fish only remembers one fit

        Page.tensionBar.SetComboCount(2);
        StartEvent(eFishEventType.ResetCombo);
        Assert.Equal(0, Data.fight.Perfects);

        float SpeedAfterAnger()
        {
            Page.tensionBar.nowTensionValue = 500;                   // or the fish might get away meanwhile
            StartEvent(eFishEventType.Angry);
            Host.Run(2.5f);
            return SpeedOfDash();
        }

        float SpeedOfDash()
        {
            StartEvent(eFishEventType.Runaway);
            return Data.fishData.GetTotalFishAbility(CV_Enum.eFishAbilityType.MoveSpeed);
        }
    }

    /// <summary>
    /// Clears a running event first, so that the new one starts from a clean state. The cheat wants
    /// the index of a row and not a type, so the first row of that type is looked up. A type
    /// without a row makes First throw.
    /// </summary>
    static void StartEvent(eFishEventType type)
    {
        Data.fishEventData.InitFishEvent();
        Data.fishEventData.Cheat_SetFishEvent(tb_FishEventList.Manager.Objects.First(row => row.EventType == (int)type).Index);
    }

    [Fact]
    public void Auto_play_wins_a_common_fish()
    {
        Data.SetAutoPlay(true);
        _trials.Hook(Anchovy);
        WaitFor("catch", () => Page.nowStatus == eInGameStatus.Fish_catch, 90);
        Assert.True(Page.fish!.IsDie());                         // by hits, and not only by pulling
    }

    [Fact]
    public void A_fish_that_is_caught_right_after_a_leap_hangs_where_the_camera_looks()
    {
        // The catch follows right after the leap ends. Height left over from it would leave the
        // fish off its place below its parent.
        WaitFor("splash", () => Page.fish!.moveDirect != LW_Fish.eFishMoveDirect.Jump);
        Page.SetStatus(eInGameStatus.Fish_catch);
        Host.Run(1);
        Assert.Equal(0, Page.fish!.Object.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void No_blow_beats_a_fresh_fish()
    {
        Page.fish!.TakeDamage(2 * Page.fish.maxHp);
        // The blow would take twice what the fish has. At least 1 has to remain, but the blow must
        // also cost it at least 1.
        Assert.InRange(Page.fish.nowHp, 1, Page.fish.maxHp - 1);
    }

    // The second number of hits is that of a player who taps very quickly during the fever.
    [Theory, InlineData(4), InlineData(12)]
    public void No_two_hits_stand_on_one_line_and_none_above_the_page(int hits)
    {
        for (int i = 0; i < hits; i++) Page.fishInfo.SetDamageEffect(1000, 85, 5, false);
        // Sorted from lowest to highest, so that neighbours can be compared in pairs and the last
        // one is the top.
        var heights = Page.fishDamageParent.Object.GetComponentsInChildren<LW_InGame_EffectDamage>().Select(number => number.At.Y).Order().ToList();
        // At least four numbers stay visible however quickly the hits come. With twelve hits there
        // may be fewer numbers than hits.
        Assert.InRange(heights.Count, 4, hits);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > 50));
        // Heights count from the middle of the page, so half its height is the upper edge. The top
        // number has to keep 25 units below that.
        Assert.InRange(Page.fishDamageParent.At.Y + heights[^1], 0, Page.Extent.Y / 2 - 25);
    }

    [Fact]
    public void A_fever_opens_with_a_card_and_ends_with_what_it_did()
    {
        bool IsShown<T>() where T : View => Page.Object.GetComponentInChildren<T>() is { Object.IsActive: true };
        Host.Run(1);
        float damage = Page.totalFishDamage;
        Page.SetFightingEvent(eFightingEvent.Fever_notice);
        Assert.True(IsShown<LW_InGameNotice_FeverTime>());
        WaitFor("fever", () => !IsShown<LW_InGameNotice_FeverTime>(), 2);
        Assert.Equal(eFightingEvent.Fever_start, Page.nowFightingEvent);

        World.Input.Reel.Press();
        Host.Step();
        World.Input.Reel.Release();
        WaitFor("result", IsShown<LW_InGameNotice_FeverResult>, 5);
        Assert.False(IsShown<LW_InGameFeverActiveInfo>());
        string shown = Page.Object.GetComponentInChildren<LW_InGameNotice_FeverResult>()!.totalDamage.Text;
        Assert.NotEqual("0", shown);
        // The card shows a whole number while the damage has fractions, so a difference of up to 1
        // is allowed.
        Assert.Equal(Page.totalFishDamage - damage, int.Parse(shown), 1f);
        WaitFor("end", () => !IsShown<LW_InGameNotice_FeverResult>(), 2);
        WaitFor("fight", () => Page.nowFightingEvent == eFightingEvent.None, 0.1f);
    }

    [Fact]
    public void A_beaten_fish_may_get_its_second_wind_once_before_it_is_reeled_in()
    {
        // Whether a fish revives is left to chance, so up to twenty are tried and one that does is
        // enough. It stays on the hook for the part that follows.
        Assert.Contains(Enumerable.Range(0, 20), _ =>
        {
            _trials.Hook(Ray);
            Page.reel.Hold();
            Host.Run(1);
            Page.fish!.nowDistance = 60;
            Page.fish.AddHp(-2 * Page.fish.maxHp);
            // The second wind may not come before the time between two checks for events has
            // nearly passed, so a beaten fish stays beaten for a while.
            Assert.False(Host.RunUntil(() => !Page.fish.IsDie(), CV_App.Instance.GetGlobal(CV_Enum.eGlobal.FISH_EVENT_CHECK_TIME) - 0.1f));
            WaitFor("end", () => Page.nowStatus != eInGameStatus.Fighting || !Page.fish.IsDie());
            return Page.nowStatus == eInGameStatus.Fighting;
        });

        // There is no second one for this fish, however likely it was, but there is for the next.
        tb_FishEventCondition.Manager.GetItemByIndex(3)!.FishEventRate = 1;
        // Beats the same fish that has already revived. Even with the rate raised to 1 it has to
        // stay beaten until it is caught.
        Beat();
        WaitFor("catch", () =>
        {
            Assert.True(Page.fish!.IsDie());
            return Page.nowStatus == eInGameStatus.Fish_catch;
        });
        _trials.Hook(Ray);
        Beat();
        WaitFor("second wind", () => !Page.fish!.IsDie());

        void Beat()
        {
            Page.reel.Hold();
            // The condition is never true, so this runs for the full 10 seconds. Meanwhile the
            // fish is kept at full strength and at distance 60, so that it is neither caught nor
            // beaten early.
            Host.RunUntil(() =>
            {
                (Page.tensionBar.nowTensionValue, Page.fish!.nowDistance, Page.fish.nowHp) = (500, 60, Page.fish.maxHp);
                return false;
            }, 10);
            Data.fishEventData.InitFishEvent();                  // one that is beaten while topsy-turvy is at the boat before its second wind
            Host.Step();
            Page.fish!.AddHp(-2 * Page.fish.maxHp);
        }
    }

    [Fact]
    public void A_predator_takes_the_weakened_fish_and_its_place()
    {
        (Data.fishData.IsReservePredator, Data.fishData.serverBitingFishIndex) = (true, Barracuda);
        Host.Run(0.5f);
        // Kept aside, because Page.fish will be the predator later and the prey has to be checked
        // after that.
        var prey = Page.fish!;
        prey.nowDistance = 0;
        Host.Run(0.1f);
        Assert.Equal(eInGameStatus.Fighting, Page.nowStatus);  // the prey can't be landed before the predator comes
        // Five Perfects bring up the cheer, and the tension of 900 the red warning, so that the
        // predator's scene has something to hide.
        for (int perfects = 1; perfects <= 5; perfects++) Page.tensionBar.SetComboCount(perfects);
        Page.tensionBar.nowTensionValue = 900;
        prey.AddHp(-2 * prey.maxHp);                             // nor can it be beaten
        Assert.False(prey.IsDie());
        WaitFor("predator", () => Page.nowStatus == eInGameStatus.Predation, 2);
        // Neither the warning nor the combo covers the predator's scene.
        Assert.Equal((false, 0), (Page.Object.Find("Warning")!.IsActive, Page.highComboEffect.Alpha));
        // The new fish has taken the prey's place on the hook once it hangs below Fish_root.
        WaitFor("bite", () => Page.fish!.Object.Parent?.Name == "Fish_root", 3);
        WaitFor("fight", () => Page.nowStatus == eInGameStatus.Fighting);
        // Page and fish data have to name the same fish, or the fight would go on with the values
        // of the prey. It starts at full strength, without the damage done to the prey.
        Assert.Equal((Barracuda, Barracuda), (Page.fish!.tbFish.Index, Data.fishData.tbFish.Index));
        Assert.Equal(Page.fish.maxHp, Page.fish.nowHp);
        Assert.True(prey.IsDestroyed);
        // The scene must leave time running at its normal speed.
        Assert.Equal(1, Time.Scale);
        Host.Run(1.5f);
        Assert.Equal(-1, Page.fish.fishParent.Position.Y);       // the predator swims no deeper than other fishes
    }
}
