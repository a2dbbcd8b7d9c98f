/*
 * Drives FlowNavigation through opening, covering, closing and scene changes, and checks which
 * views are awake, what they are told and which one takes touches. The constructor puts a small
 * pool in place of the game's views: OnUiSpawn hands out a Screen, OnUiDespawn takes it back, and
 * both they and the Screens write to one log, which Heard reads and empties. Fades and preparation
 * only move on while Host runs, so tests step it to look at a state halfway or wait until things
 * settle. The message box tests remove the spawn hook and use the real popups.
 */
using System.Collections;
using Brinecast.Client;
using Brinecast.Engine;
using static Brinecast.Client.FlowNavigation;

namespace Brinecast.Tests;

public class NavigationTests : GameTest
{
    readonly List<string> _log = [];
    /// <summary>
    /// Views that were given back, the latest on top. Closing a view and opening another therefore
    /// yields the same object, whatever name it had.
    /// </summary>
    readonly Stack<Screen> _idle = [];
    readonly FlowNavigation _navigation;

    /// <summary>A view that writes down what happens to it. It is used again each time that it is opened, as views are in the game.</summary>
    sealed class Screen : ViewController
    {
        public List<string> Log = [];
        /// <summary>
        /// While this is false the view stays in preparation, and Show is not called.
        /// </summary>
        public bool IsReady = true;
        protected override IEnumerator OnPrepareShow() { while (!IsReady) yield return null; }
        public override void Show(Parameters parameters)
        {
            Log.Add($"{Name} shown {parameters.GetValueOrDefault("fish", "")}".Trim());
            base.Show(parameters);
        }

        public override void OnForeground(string closedName) => Log.Add($"{Name} is on top after {closedName}");
        public override void OnBackground(string foregroundName) => Log.Add($"{Name} lies below {foregroundName}");
    }

    public NavigationTests()
    {
        _navigation = FlowNavigation.Instance;
        _navigation.OnUiSpawn = name =>
        {
            // A view from the pool still has the Effect and IsReady of its last use; only its
            // name, log and waking are set anew. Tests rely on this when they set a value before
            // the view opens again.
            if (!_idle.TryPop(out var view)) view = new SceneObject(name).AddComponent<Screen>();
            view.Name = name;
            view.Log = _log;
            view.Active = true;
            view.BeginLife();
            return view;
        };
        _navigation.OnUiDespawn = view =>
        {
            _log.Add($"{view.Name} given back");
            view.Active = false;
            _idle.Push((Screen)view);
        };
    }

    /// <summary>
    /// The fish travels as a parameter and is logged by Show, which tells two openings of the same
    /// view apart.
    /// </summary>
    static FlowNavigationConfiguration Ask(string name, UiLayer layer = UiLayer.Page, string fish = "") =>
        new FlowNavigationConfiguration.Builder().SetName(name).SetLayer(layer).SetParameters(new() { ["fish"] = fish }).Build();

    Screen Push(string name, UiLayer layer = UiLayer.Page) => _navigation.PushUi<Screen>(Ask(name, layer));

    /// <summary>
    /// Empties the log, so a check sees only what has happened since the last call. Some tests call
    /// it just for that.
    /// </summary>
    string Heard()
    {
        string heard = string.Join(", ", _log);
        _log.Clear();
        return heard;
    }

    [Fact]
    public void Layers_cover_and_uncover_each_other()
    {
        var harbour = Push("harbour");
        var shop = Push("shop");
        Assert.Equal("harbour shown, harbour lies below shop, shop shown", Heard());
        var price = Push("price", UiLayer.Popup);
        var sure = Push("sure", UiLayer.System);
        // A page puts the page below it to sleep, but a popup leaves it awake, and a system box
        // leaves both awake.
        Assert.Equal((false, true, true), (harbour.Active, shop.Active, price.Active));
        Heard();
        _navigation.Pop(sure);
        _navigation.Pop(price);
        Assert.Equal("sure given back, price is on top after sure, price given back, shop is on top after price", Heard());

        // The Custom layer covers like a page: it puts the shop to sleep and is itself put to
        // sleep by the shelf.
        var room = Push("room", UiLayer.Custom);
        Assert.False(shop.Active);
        // The room is open but is no BasePopup, so asking for it by that type gives null.
        Assert.Null(_navigation.GetHistoryUiEntity<BasePopup>("room"));
        Push("shelf");
        Assert.False(room.Active);
        _navigation.Pop();
        Assert.True(room.Active);
        _navigation.Pop();
        Assert.True(shop.Active);
        _navigation.Pop();
        Assert.True(harbour.Active);
        // This box was closed long ago. Closing it again must not take away the harbour, which is
        // now on top.
        _navigation.Pop(sure);
        Assert.Equal(["harbour"], _navigation.History.Select(e => e.name));
    }

    [Fact]
    public void A_view_closed_while_it_prepares_is_never_shown_and_can_be_opened_again()
    {
        Push("harbour");
        _navigation.PushUiAsync(Ask("chart", UiLayer.Popup, "cod"));
        // The entry is in the history at once, long before the view is shown, so it can be found
        // and closed while it prepares.
        Assert.True(_navigation.HasHistory("chart"));
        var chart = _navigation.GetHistoryUiEntity<Screen>("chart")!;
        chart.IsReady = false;
        Host.Run(1);
        Assert.Equal((0, true), (chart.Alpha, chart.Frozen));
        _navigation.Pop(chart);
        Heard();
        _navigation.PushUiAsync(Ask("chart", UiLayer.Popup, "eel"));
        // The pool handed the same object to the second opening, so this also releases that one.
        // Only eel may be logged: the preparation for cod must not go on and show the view.
        chart.IsReady = true;
        Host.Run(1);
        Assert.Equal("harbour lies below chart, chart shown eel", Heard());
        Assert.Equal((1, true), (chart.Alpha, chart.IsVisible));
    }

    [Fact]
    public void A_closing_view_fades_first_and_its_answer_belongs_to_one_opening()
    {
        var box = Push("box", UiLayer.System);
        box.Effect = ViewControllerEffector.Style.Pop;
        _navigation.Pop();
        Host.Run(0.3f);
        box = Push("box", UiLayer.System);
        Assert.True(box.Frozen);                                     // the box takes no taps before it has opened fully
        Host.Run(0.25f);
        Assert.False(box.Frozen);
        // Kept for the end of the test: the wait belongs to this opening, and the view has a new
        // one by then.
        var (first, hidden) = (box.WaitForRun, 0);
        // Opens the box again at the very moment it closes, when a mix-up of the two openings is
        // most likely.
        box.AddHideComplete(() =>
        {
            hidden++;
            Push("box", UiLayer.System);
        });
        // The answer is set before the fade, but whoever waits for it goes on only when the box is
        // gone: still waiting after 0.1 seconds, done after 0.6.
        first.SetReturnValue(1);
        Time.Scale = 0;                                              // a pause stops game time, but popups still open and close
        _navigation.Pop(box);
        Host.Run(0.1f);
        Assert.True(first.KeepWaiting);
        Host.Run(0.5f);
        Assert.Equal((1, false, 1), (hidden, first.KeepWaiting, first.ReturnValue));
        Assert.True(_navigation.GetHistoryUiEntity<Screen>("box")!.WaitForRun is { KeepWaiting: true, ReturnValue: 0 });
    }

    [Fact]
    public void The_screen_does_not_flash_up_between_a_popup_and_the_next()
    {
        // The first box is closed before the next is asked for, so it must stay nearly opaque
        // until the other has taken over.
        var first = Push("first", UiLayer.Popup);
        first.Effect = ViewControllerEffector.Style.None;
        _navigation.Pop();
        _navigation.PushUiAsync(Ask("next", UiLayer.Popup));
        var next = _navigation.GetHistoryUiEntity<Screen>("next")!;
        next.Effect = ViewControllerEffector.Style.None;
        for (int i = 0; i < 15; i++)
        {
            Host.Step();
            Assert.InRange(first.Alpha + next.Alpha, 0.95f, 2);      // their veils add up
        }
    }

    [Fact]
    public void A_page_is_seen_below_one_that_fades_but_takes_no_touches()
    {
        var bag = Push("bag");
        // The style is set after the push, so opening happens without it and the bag sleeps at
        // once; only the closing below fades.
        Push("shop").Effect = ViewControllerEffector.Style.None;
        Assert.False(bag.Active);
        _navigation.Pop();
        Host.Step();
        // The bag is awake again to be seen through the fading shop, but until the fade ends
        // nothing is in reach.
        Assert.Equal((true, null), (bag.Active, FlowNavigationHelper.InReach));
        Host.Run(0.3f);
        Assert.Equal(bag, FlowNavigationHelper.InReach);
        // The pooled view now has its style from the start. The bag must stay awake until the shop
        // covers it fully, and sleep after that.
        Push("shop");                                                // this page fades in
        Host.Run(0.1f);
        Assert.True(bag.Active);
        Host.Run(0.2f);
        Assert.False(bag.Active);
    }

    [Fact]
    public void The_second_half_of_a_double_click_that_closes_a_box_does_nothing_below_it()
    {
        var bag = Push("bag");
        var box = Push("box", UiLayer.Popup);
        bag.Anchor = Anchor.Fill;
        bag.Solid = true;
        box.Anchor = Anchor.Fill;
        box.Effect = ViewControllerEffector.Style.None;
        _navigation.Pop();
        Host.Run(0.1f);
        // Nothing is drawn in a test, so the places of the views have to be worked out before Hit
        // can find them.
        Stage.Current.Layout();
        // The closing box still catches the touch after 0.1 seconds; 0.2 seconds later the touch
        // goes to the bag.
        Assert.Equal(box, Stage.Current.Hit(new(100, 100)));
        Host.Run(0.2f);
        Assert.Equal(bag, Stage.Current.Hit(new(100, 100)));
    }

    [Fact]
    public void Whatever_opens_and_closes_in_whatever_order_the_uppermost_page_is_awake_in_the_end()
    {
        // The fixed seed makes a failing sequence come back on the next run.
        var random = new Random(1);
        // Page stands here twice to be drawn twice as often as the others.
        UiLayer[] layers = [UiLayer.Page, UiLayer.Page, UiLayer.Custom, UiLayer.Popup];
        for (int round = 0; round < 300; round++)
        {
            for (int deeds = random.Next(1, 8); deeds > 0; deeds--)
            {
                var open = _navigation.History;
                // Closes any open view, not just the top one. With nothing open it never closes,
                // and with six or more it always does, so the pile stays small.
                if (open.Count > random.Next(6)) _navigation.Pop(open[random.Next(open.Count)].uiEntity!);
                else if (random.Next(2) == 0) _navigation.PushUiAsync(Ask($"{round}", layers[random.Next(layers.Length)]));
                else Push($"{round}", layers[random.Next(layers.Length)]).Effect = ViewControllerEffector.Style.None;
                // Up to 11 steps, often too few for a fade to end, so the next deed falls into the
                // middle of it.
                for (int steps = random.Next(12); steps > 0; steps--) Host.Step();
            }
            Host.Run(0.5f);
            var pages = _navigation.History.Where(entry => entry.layer != UiLayer.Popup).Select(entry => entry.uiEntity!).ToList();
            // TakeLast gives an empty list when no page is open, and then none may be awake.
            // Popups are left out, since they do not put pages to sleep.
            Assert.Equal(pages.TakeLast(1), pages.Where(page => page.Active));
            Assert.All(
                _navigation.History,
                entry => Assert.Equal((1, true, false), (entry.uiEntity!.Alpha, entry.uiEntity.Touchable, entry.uiEntity.Frozen)));
            Assert.Equal(_navigation.History.LastOrDefault()?.uiEntity, FlowNavigationHelper.InReach);
        }
    }

    [Fact]
    public void A_scene_change_closes_everything_and_hands_the_new_scene_its_arguments()
    {
        World.Scenes.Register("sea", () => new SceneObject("controller").AddComponent<Sea>());
        Push("harbour");
        Push("sure", UiLayer.System);
        World.Input.Back.Press();
        _navigation.ChangeScene(Ask("sea", UiLayer.None, "cod"));
        Host.Step();
        Assert.True(_navigation.HasHistory("harbour"));              // the back key does nothing while the scene changes
        World.Input.Back.Release();
        Heard();
        Host.Run(2);
        // The scene has an entry of its own, below the page that its controller opened with the
        // argument it got.
        Assert.Equal(["sea", "cod"], _navigation.History.Select(e => e.name));
        Assert.Equal("sure given back, harbour is on top after sure, harbour given back, cod shown", Heard());
        // Closing everything includes the scene's entry, which is what ends its controller.
        _navigation.PopAll();
        Assert.True(World.FindComponent<Sea>()!.IsFinal);
    }

    sealed class Sea : SceneController
    {
        /// <summary>
        /// Set when the navigation ends the scene.
        /// </summary>
        public bool IsFinal;
        public override void Initialize(Parameters parameters) => FlowNavigation.Instance.PushUi(Ask(parameters.GetValue<string>("fish")!));
        public override void Finalized() => IsFinal = true;
    }

    [Theory]
    [InlineData(ePopupType.ButtonType0, false, 0)]
    [InlineData(ePopupType.ButtonType1, false, 1)]
    [InlineData(ePopupType.ButtonType2, false, 1)]
    [InlineData(ePopupType.ButtonType0, true, null)]
    [InlineData(ePopupType.ButtonType2, true, null)]
    public void The_back_key_answers_a_message_box_by_its_type(ePopupType type, bool isLocked, int? answer)
    {
        Interface.Load();
        _navigation.OnUiSpawn = null;                                // without one the game's own views are opened
        var told = new List<string>();
        CV_PopupManager.Open(type, "Tea?", () => told.Add("ok"), () => told.Add("cancel"), isLockBackKey: isLocked);
        var box = FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup")!;
        var run = box.WaitForRun;
        // The box has to be fully open before the key counts.
        Host.Run(0.5f);
        World.Input.Back.Press();
        Host.Run(0.5f);
        Assert.Equal(answer == null, run.KeepWaiting);
        Assert.Equal(answer switch { 0 => ["ok"], 1 => ["cancel"], _ => [] }, told);
        // An unanswered box also reads 0, the same as ok, so only KeepWaiting above tells the two
        // apart.
        Assert.Equal(answer ?? 0, run.ReturnValue);
    }

    [Fact]
    public void Enter_confirms_a_box_that_is_all_there_and_the_next_one_owes_it_nothing()
    {
        Interface.Load();
        _navigation.OnUiSpawn = null;
        string answers = "";
        // This handler must never run. The back key at the end cancels a box that has no handlers,
        // and would call this one or the "ok" one if a box kept those of an earlier opening.
        CV_PopupManager.Open(ePopupType.ButtonType2, "?", didCancel: () => answers += "old ");
        FlowNavigationHelper.Pop(UiLayer.System);                    // closes the box without an answer, as a change of the scene does
        Host.Run(1);
        CV_PopupManager.Open(ePopupType.ButtonType2, "?", didOk: () => answers += "ok ");
        Enter();                                                     // too soon: the same press of the key may have opened the box
        Assert.Equal("", answers);
        Host.Run(1);
        Enter();
        Host.Run(1);
        CV_PopupManager.Open(ePopupType.ButtonType2, "?");
        Host.Run(1);
        FlowNavigationHelper.BackKey();
        Assert.Equal("ok ", answers);

        void Enter()
        {
            // Typing only queues the key; the step lets the box deal with it.
            World.Input.Type("\n");
            Host.Step();
        }
    }
}
