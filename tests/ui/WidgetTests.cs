/*
 * Opens views from XML templates, lays them out, feeds them pointer and key input, and compares
 * positions, logs and check messages with expected values. A test writes its templates into a
 * temporary folder, and Open builds the view on an overlay and runs a step. Board, Net and Form
 * give the templates fields to bind and operations that log each call. After input the tests step
 * the host before they look at the outcome. Tap positions are worked out from the template sizes
 * and the screen size set in the constructor, so a change to either must be carried over to the
 * numbers.
 */
#pragma warning disable CS0649, CS8618 // fields of views are set by their templates
using System.Numerics;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

/// <summary>Views from templates that the test writes, laid out and touched without a window.</summary>
public class WidgetTests : GameTest
{
    /// <summary>
    /// The label test relies on both numbers of 'big', and the check test on 'popop' and 'huge'
    /// being absent here.
    /// </summary>
    const string Styles = """<styles><frame name="box"/><style name="big" font="40" minFont="30"/></styles>""";

    /// <summary>
    /// xUnit makes a new instance for each test case, also for each InlineData row, so cases can
    /// reuse file names such as Board.xml.
    /// </summary>
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();
    readonly Overlay _overlay;

    public WidgetTests()
    {
        // At this size one template unit is one pixel, and a widget without an anchor is centred
        // on (360, 640).
        World.Get<Screen>().Resize(720, 1280);
        _overlay = new SceneObject("overlay").AddComponent<Overlay>();
    }

    public override void Dispose()
    {
        _folder.Delete(recursive: true);
        base.Dispose();
    }

    void Write(string name, string text)
    {
        string path = Path.Combine(_folder.FullName, $"{name}.xml");
        // A name may contain a subfolder, as 'shared/Sign' does. CreateDirectory does nothing if
        // the folder is there already.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// The class name of T is the file name and the name given to the loader, so a second Open of
    /// the same view in one test would overwrite the first template. Templates that this one refers
    /// to, such as CatchCell, are written before the call.
    /// </summary>
    T Open<T>(string template) where T : View
    {
        Write("styles", Styles);
        Write(typeof(T).Name, template);
        var view = (T)new Templates(_folder.FullName, typeof(WidgetTests).Assembly, typeof(CV_App).Assembly).Open(typeof(T).Name, _overlay.Object);
        // Callers read positions right after Open, so the layout has to be done by then.
        Host.Step();
        return view;
    }

    /// <summary>
    /// In screen pixels from the top left, y growing downwards, whereas y of 'at' in a template
    /// grows upwards.
    /// </summary>
    void MoveTo(float x, float y) => World.Input.MoveTo(new(x, y));

    /// <summary>
    /// Presses and releases with no step in between, so a tap shorter than a frame has to be heard
    /// too. The pointer stays where it is, and some tests press again there without moving.
    /// </summary>
    void Tap(float x, float y)
    {
        MoveTo(x, y);
        World.Input.Finger.Press();
        World.Input.Finger.Release();
        Host.Run(Time.Step * 3);
    }

    sealed class Board : View
    {
        public enum Fish { Cod, Eel }
        /// <summary>
        /// Panels that name this field are appended in template order, nested ones included, so
        /// tests can address them by index. Boxes and Button are nullable, and many templates here
        /// bind neither.
        /// </summary>
        public readonly List<Panel>? Boxes = [];
        public readonly Button? Button;
        public readonly List<string> Log = [];
        void OnClick() => Log.Add("click");
        void OnPress() => Log.Add("press");
        void OnRelease() => Log.Add("release");
        void OnLost() => Log.Add("lost");
        void OnFish(Fish fish) => Log.Add($"{fish}");
    }

    [Fact]
    public void Widgets_stand_where_anchors_insets_stacks_and_turns_put_them()
    {
        var board = Open<Board>("""
            <Board anchor="fill">
              <Panel field="Boxes" size="100 40"/>
              <Panel field="Boxes" size="100 40" anchor="top right" at="-16 -20"/>
              <Panel field="Boxes" size="0 40" anchor="bottom fill" inset="10 0 30 6" narrow="true"/>
              <Panel field="Boxes" size="100 40" anchor="0.25 0.5" pivot="0 0"/>
              <Column anchor="top left" padding="5" gap="10"><Panel size="70 20"/><Panel size="10 20" active="false"/><Panel field="Boxes" size="30 20" anchor="right"/></Column>
              <Panel size="200 100" turn="90"><Panel field="Boxes" size="100 40" anchor="top left" scale="0.5"/></Panel>
              <Row anchor="left" size="300 20"><Panel size="50 20"/><Panel field="Boxes" size="0 20" anchor="fill" grow="1"/><Panel size="50 20"/></Row>
            </Board>
            """);
        // The column's box starts at 5 (padding) + 20 (first panel) + 10 (gap) = 35; the inactive
        // panel takes neither height nor gap. Its right edge is 75, that of the 70 wide panel
        // after the padding. The growing panel in the row gets 300 - 50 - 50 = 200.
        Assert.Equal(
            ["310 620 410 660", "604 20 704 60", "10 1234 690 1274", "180 600 280 640", "45 35 75 55", "310 740 330 690", "50 630 250 650"],
            board.Boxes!.Select(Corners));

        World.Get<Screen>().Resize(1280, 640);                       // half as high, and very wide
        Host.Run(Time.Step * 2);
        // Half the height halves each unit, so the first box is 50 by 20 and stands 8 and 10
        // pixels from the corner. The narrow one spreads over the middle 500 pixels, 390 to 890,
        // instead of the whole width; insets of 5 and 15 leave 395 to 875.
        Assert.Equal(["1222 10 1272 30", "395 617 875 637"], board.Boxes![1..3].Select(Corners));

        // Maps the widget's own top left and bottom right corners to the screen without sorting
        // them. The sixth box therefore ends above its start: turned by 90 degrees and halved by
        // its scale, it runs from (310, 740) to (330, 690).
        static string Corners(Widget w)
        {
            Vector2 a = Vector2.Transform(Vector2.Zero, w.ToScreen), b = Vector2.Transform(w.Extent, w.ToScreen);
            return $"{a.X:0} {a.Y:0} {b.X:0} {b.Y:0}";
        }
    }

    [Fact]
    public void A_button_hears_the_finger_and_the_code_and_nothing_while_it_is_covered_or_blocked()
    {
        var board = Open<Board>("""
            <Board anchor="fill">
              <Button field="Button" size="100 100" click="OnClick" press="OnPress" release="OnRelease" lost="OnLost"/>
              <Button size="100 100" anchor="top" click="OnFish(Eel)"/>
              <Button size="50 50" anchor="center"><Panel name="cover" size="500 500" solid="true" active="false"/></Button>
            </Board>
            """);
        var heard = board.Log;
        // x = 315 is on the big button (310 to 410) but left of the small one in its middle (335
        // to 385).
        Tap(315, 640);
        Assert.Equal(["press", "release", "click"], heard);
        Tap(360, 10);
        board.Button!.Tap();
        Assert.Equal(["Eel", "press", "release", "click"], heard.Skip(3));
        heard.Clear();

        MoveTo(315, 640);
        World.Input.Finger.Press();
        Host.Step();
        MoveTo(10, 10);
        World.Input.Finger.Release();
        Host.Run(Time.Step * 2);
        Assert.Equal(["press", "release"], heard);                   // the finger was lifted elsewhere, so that is no click
        heard.Clear();

        // The block lasts until the using statement ends. Then the cover takes over: being solid,
        // it stops the finger although it has no operation of its own.
        using (Stage.Current.Block()) Tap(315, 640);
        board.Object.Find("cover")!.SetActive(true);
        Tap(315, 640);
        Assert.Empty(heard);
        board.Object.Find("cover")!.SetActive(false);

        World.Input.Finger.Press();
        Host.Step();
        // No step runs before the log is read, so 'lost' must be told at the moment the button is
        // switched off.
        board.Button.Active = false;
        // A button that vanishes under the finger tells so, or the player would reel for ever.
        Assert.Equal(["press", "lost"], heard);
        World.Input.Finger.Release();
        Host.Step();
        board.Button.Active = true;
        board.Button.Interactable = false;
        Tap(315, 640);
        // Still 'press' and 'lost': neither the late release nor the tap on a button that isn't
        // interactable adds an entry.
        Assert.Equal(2, heard.Count);
    }

    // A held button sinks, with all that is in it, but nothing may move under the pointer.
    [Theory]
    [InlineData(591, "")]                                                        // on the upper edge
    [InlineData(661, "<Button size='40 40'/>")]                                  // just below another button in it
    public void A_click_counts_although_the_button_sinks(float y, string content)
    {
        // The outer button covers y from 590 to 690 and the inner one 620 to 660, so both rows
        // press one pixel from an edge. If sinking moved the area that is hit, the pointer would
        // end up on something else and the click would be lost.
        var board = Open<Board>($"<Board anchor='fill'><Button size='100 100' click='OnClick'>{content}</Button></Board>");
        MoveTo(360, y);
        Click(0.1f, 0.1f);
        Assert.Equal(["click"], board.Log);
    }

    [Fact]
    public void A_double_click_doesnt_click_what_its_first_half_has_brought_up()
    {
        var board = Open<Board>(
            """
            <Board anchor="fill">
              <Button field="Button" size="100 100" click="OnClick"/>
              <Button name="cover" size="500 500" click="OnFish(Eel)" press="OnPress" active="false"/>
            </Board>
            """);
        // Both clicks count, as they hit the same button. The third tap is as quick, but meets a
        // button that has come up since, so its click is dropped.
        Tap(360, 640);
        Tap(360, 640);
        board.Object.Find("cover")!.SetActive(true);
        Host.Run(Time.Step * 2);
        Tap(360, 640);
        Assert.Equal(["click", "click", "press"], board.Log);       // it may be held at once, as the reel is
        board.Frozen = true;                                         // as a popup is while it opens
        // x = 200 is on the cover but 160 pixels from the earlier clicks, so once Frozen is off, a
        // tap there counts without a pause. The tap back at 360 waits for DoubleClickTime first.
        Tap(200, 640);
        board.Frozen = false;
        Tap(200, 640);
        Host.Run(Widget.DoubleClickTime);
        Tap(360, 640);
        Assert.Equal(["press", "Eel", "press", "Eel"], board.Log.Skip(3));
    }

    [Fact]
    public void Quick_clicks_on_two_small_buttons_side_by_side_both_count()
    {
        var board = Open<Board>(
            """
            <Board anchor="fill"><Row><Button size="30 30" click="OnFish(Cod)"/><Button size="30 30" click="OnFish(Eel)"/></Row></Board>
            """);
        // The buttons cover x from 330 to 360 and from 360 to 390. The taps follow each other at
        // once, so the distance of 30 pixels has to tell them from a double click.
        Tap(345, 640);
        Tap(375, 640);
        Assert.Equal(["Cod", "Eel"], board.Log);
    }

    // Near the time that makes a double click, some pauses are shorter and some are longer.
    [Fact]
    public void Who_clicks_on_loses_only_one_click()
    {
        var board = Open<Board>(
            """
            <Board anchor="fill"><Button size="100 100" click="OnFish(Cod)"/><Button name="cover" size="100 100" click="OnFish(Eel)"/></Board>
            """);
        MoveTo(360, 640);
        for (int i = 0; i < 10; i++)
        {
            // The number of logged clicks, not i, chooses the button, so after a dropped click the
            // same button stays up for the next try.
            board.Object.Find("cover")!.SetActive(board.Log.Count % 2 == 1);         // each click brings up the other button
            // The pause is below the limit for even i and above it for odd i. Five clicks thus
            // come after a short pause, yet just one of the ten may be lost.
            Click(0.1f, Widget.DoubleClickTime + (i % 2 == 0 ? -0.05f : 0.02f));
        }
        Assert.Equal(9, board.Log.Count);
    }

    [Fact]
    public void Who_clicks_on_and_on_clicks_nothing_costly_before_a_pause()
    {
        var board = Open<Board>(
            """
            <Board anchor="fill">
              <Panel solid="true" size="100 100"/>
              <Button name="cover" size="100 100" costly="true" click="OnClick" active="false"/>
            </Board>
            """);
        // Ten taps hit the solid panel and ten the costly button that then appears over it. As
        // long as the breaks are only about 0.2 s, the button logs nothing.
        for (int taps = 0; taps < 20; taps++)
        {
            if (taps == 10) board.Object.Find("cover")!.SetActive(true);
            Tap(360, 640);
            Host.Run(0.2f);
        }
        Assert.Empty(board.Log);
        // Together with the 0.2 s that end the loop, the pause is now at least 0.5 s.
        Host.Run(0.3f);
        Tap(360, 640);
        Assert.Equal(["click"], board.Log);
    }

    /// <summary>
    /// Records compare by value, so a picked item equals a new Catch with the same number.
    /// </summary>
    sealed record Catch(int Number);

    sealed class CatchCell : Cell<Catch>
    {
        public readonly Label Text;
        protected override void Show(Catch item) => Text.Text = $"{item.Number}";
    }

    sealed class Net : View
    {
        public readonly ScrollList List;
        public readonly List<object> Picked = [];
        /// <summary>
        /// Reached through two templates: the button in a cell calls Pick, and the list hands the
        /// cell's item to the operation in its pick attribute.
        /// </summary>
        void OnPick(Catch item) => Picked.Add(item);
    }

    [Fact]
    public void A_long_list_needs_few_cells_and_tells_a_drag_from_a_tap()
    {
        Write(
            "CatchCell",
            """<CatchCell size="200 100"><Button anchor="fill" click="Pick"><Label field="Text" anchor="fill"/></Button></CatchCell>""");
        // Two cells of 200 and a gap of 10 fill the width of 410, so a row holds two items and
        // rows start every 110 units. Counted from 0, item 6 is in row 3; ScrollTo brings it to
        // the middle, which leaves rows 2 to 4, items 4 to 9, in view.
        var net = Open<Net>(
            """
            <Net anchor="fill">
              <ScrollList field="List" active="false" cells="CatchCell" pick="OnPick" anchor="top left" size="410 300" gap="10 10"/>
            </Net>
            """);
        var catches = Enumerable.Range(0, 1000).Select(i => new Catch(i)).ToArray();
        net.List.Show(catches);
        net.List.ScrollTo(6);                                        // the list has no size before it is in view
        net.List.Active = true;
        Host.Step();
        Stage.Current.Layout();
        Assert.Equal("4 5 6 7 8 9", Shown());
        net.List.Show(catches);
        Host.Step();
        Stage.Current.Layout();
        Assert.Equal("0 1 2 3 4 5", Shown());

        MoveTo(100, 250);
        World.Input.Finger.Press();
        // Drags 220 pixels upwards, starting on a cell's button: the list has to follow, and the
        // button must not take it for a tap.
        for (int y = 250; y >= 30; y -= 20)
        {
            Host.Step();
            MoveTo(100, y);
        }
        Host.Run(0.2f);
        float scroll = net.List.Scroll;
        World.Input.Finger.Release();
        Host.Run(1);
        Assert.Empty(net.Picked);
        Assert.True(scroll > 150);
        Assert.Equal(scroll, net.List.Scroll);                       // the finger stood still before it was lifted, so the list doesn't roll on
        net.List.ScrollTo(501);
        Host.Run(Time.Step * 2);
        Assert.Equal("498 499 500 501 502 503", Shown());
        // The right cell of the middle row, which holds 501. Update keeps the scroll position, so
        // without the first two items the same spot holds 503.
        Tap(300, 150);
        Assert.Equal([new Catch(501)], net.Picked);
        net.List.Update([.. catches.Skip(2)]);
        Host.Step();
        Tap(300, 150);                                               // quick players take one thing after the other
        Assert.Equal([new Catch(501), new Catch(503)], net.Picked);
        // Leaves one pick, which the Assert.Single below counts on.
        net.Picked.RemoveAt(1);
        // Six cells are in view; the bound allows some spare ones but fails if cells pile up while
        // scrolling.
        Assert.True(net.List.Object.Children.Count < 12);

        // A list can be scrolled as soon as it is filled, before a layout has found out how long it is now.
        net.List.Show([new Catch(0)]);
        Host.Step();
        Stage.Current.Layout();
        net.List.Show(catches);
        // The last layout saw a single item. If ScrollTo were limited to that length, the list
        // would stay at the top.
        net.List.ScrollTo(6);
        Host.Step();
        Stage.Current.Layout();
        Assert.Equal("4 5 6 7 8 9", Shown());

        // A flung list rolls on, until a finger is put on it or it shows something else.
        Fling();
        scroll = net.List.Scroll;
        Host.Run(0.1f);
        Assert.True(net.List.Scroll > scroll);
        World.Input.Finger.Press();
        Host.Step();
        scroll = net.List.Scroll;
        Host.Run(0.1f);
        Assert.Equal(scroll, net.List.Scroll);
        World.Input.Finger.Release();
        Host.Step();
        Assert.Single(net.Picked);                                   // that touch only stopped the list
        Fling();
        net.List.Show(net.List.Items);
        Host.Run(0.1f);
        Assert.Equal(0, net.List.Scroll);

        // Lets go right after the last move of 30 pixels, without the rest that the drag above
        // has, so the list is left rolling.
        void Fling()
        {
            MoveTo(100, 250);
            World.Input.Finger.Press();
            for (int y = 250; y >= 100; y -= 30)
            {
                Host.Step();
                MoveTo(100, y);
            }
            Host.Step();
            World.Input.Finger.Release();
            Host.Step();
        }

        string Shown() => string.Join(" ", net.List.ShownCells.Select(c => ((CatchCell)c).Text.Text));
    }

    /// <summary>
    /// A scroll of 1 moves the list by 90 units, so 0.5 along its axis gives 45, and the part
    /// across isn't added. With no sideways part, a horizontal list takes the up and down one; an
    /// upright list ignores a purely sideways swipe.
    /// </summary>
    [Theory]
    [InlineData("false", 0.4f, -0.5f, 45)]
    [InlineData("false", -1, 0, 0)]
    [InlineData("true", -0.5f, 0.4f, 45)]
    [InlineData("true", 0, -1, 90)]                                  // most mice have a wheel for up and down only
    public void A_slanted_swipe_moves_a_list_along_itself(string isHorizontal, float x, float y, float expected)
    {
        var board = Open<Board>(
            $"""<Board anchor="fill"><Scroller horizontal="{isHorizontal}" anchor="fill"><Button size="2000 2000" click="OnClick"/></Scroller></Board>""");
        MoveTo(300, 600);
        World.Input.Scroll(new(x, y));
        Host.Step();
        Assert.Equal(expected, board.Object.GetComponentInChildren<Scroller>()!.Scroll);
    }

    /// <summary>
    /// Half a centimetre is density / 2.54 / 2 pixels, that is 18.9 at 96 dots per inch and 63 at
    /// 320. The rows lie just under and just over these limits.
    /// </summary>
    [Theory]
    [InlineData(96, 17, true)]
    [InlineData(96, 20, false)]
    [InlineData(320, 61, true)]
    [InlineData(320, 64, false)]
    public void A_finger_may_slip_half_a_centimetre_on_any_monitor(float density, int pixels, bool isTap)
    {
        World.Get<Screen>().Density = density;
        var board = Open<Board>("""<Board anchor="fill"><Scroller anchor="fill"><Button size="700 2000" click="OnClick"/></Scroller></Board>""");
        MoveTo(300, 600);
        World.Input.Finger.Press();
        Host.Step();
        MoveTo(300, 600 - pixels);
        Host.Step();
        World.Input.Finger.Release();
        Host.Step();
        Assert.Equal(isTap, board.Log.Count == 1);
    }

    [Fact]
    public void A_drop_down_list_makes_its_cells_when_first_opened_and_closes_with_a_choice()
    {
        Write(
            "CatchCell",
            """<CatchCell anchor="top fill" size="0 50"><Button anchor="fill" click="Pick"><Label field="Text" anchor="fill"/></Button></CatchCell>""");
        var net = Open<Net>("""
            <Net anchor="fill">
              <CustomDropDownList anchor="top left"><Button size="200 50"/><ScrollList field="List" cells="CatchCell" pick="OnPick" size="200 150"/></CustomDropDownList>
            </Net>
            """);
        net.List.Show([new Catch(1), new Catch(2)]);
        // When open, the list lies below the button from y = 50 to 200, and this spot is its
        // second cell. Still closed, the tap must pick nothing, and Show alone has made no cells.
        Tap(100, 125);
        Assert.Equal((50, 0), (Height(), net.List.Object.Children.Count));

        Tap(100, 25);
        Assert.Equal(200, Height());
        int cells = net.List.Object.Children.Count;
        Tap(100, 125);
        Assert.Equal([new Catch(2)], net.Picked);
        Assert.Equal(50, Height());

        // Opens and closes with the button. The number of children stays the same, so a second
        // opening adds no cells.
        Tap(100, 25);
        Tap(100, 25);
        Assert.Equal((50, cells), (Height(), net.List.Object.Children.Count));

        // The layout has to run first, as it sets the extent: 50 for the button alone, 200 with
        // the list of 150.
        float Height()
        {
            Stage.Current.Layout();
            return net.List.Parent!.Extent.Y;
        }
    }

    sealed class Form : View
    {
        public readonly InputField Field;
        /// <summary>
        /// The check reports this field if no element binds it; OpenToType has an empty Tabs
        /// element for it.
        /// </summary>
        public readonly Tabs Tabs;
        public readonly List<string> Log = [];
        void OnTab(int index) => Log.Add($"tab {index}");
        void OnDone(string text) => Log.Add(text);
    }

    [Fact]
    public void Typed_text_goes_to_the_touched_field_and_one_tab_is_on()
    {
        var form = Open<Form>("""
            <Form anchor="fill">
              <Tabs field="Tabs" selected="1" change="OnTab" anchor="top left" size="300 50"><Toggle size="100 50"/><Toggle size="100 50"/><Toggle size="100 50"/></Tabs>
              <InputField field="Field" size="300 50" maxLength="5" submit="OnDone"><Label anchor="fill"/></InputField>
            </Form>
            """);
        World.Input.Type("nobody listens");
        Tap(360, 640);
        // The \b deletes the x, which leaves four of the five letters allowed. The fish is a
        // surrogate pair and is dropped whole, not cut in half.
        World.Input.Type("낚시x\b釣り\U0001F41F");                      // the fish counts as two letters, and doesn't fit any more
        Host.Step();
        Assert.Equal("낚시釣り", form.Field.Text);
        World.Input.Type("\b\n");
        Host.Step();
        Assert.False(form.Field.IsFocused);

        // The second tap neither switches the tab off nor logs anything, while the change by code
        // below is logged like a tap.
        Tap(250, 25);
        Tap(250, 25);
        form.Tabs.Selected = 0;
        Assert.Equal(["낚시釣", "tab 2", "tab 0"], form.Log);
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(i => form.Tabs.Tab(i).On));
        // There is no tab 3, so none is on, and the change is logged as -1.
        form.Tabs.Selected = 3;
        Assert.Equal([false, false, false], Enumerable.Range(0, 3).Select(i => form.Tabs.Tab(i).On));
        Tap(50, 25);
        Assert.Equal(["tab -1", "tab 0"], form.Log.Skip(3));
    }

    Form OpenToType()
    {
        var form = Open<Form>("""
            <Form anchor="fill"><Tabs field="Tabs" anchor="top left"/><InputField field="Field" size="300 50"><Label/></InputField></Form>
            """);
        Tap(360, 640);
        return form;
    }

    // An input method for Korean hands over the letter that is still being composed only when it hears of the click elsewhere.
    [Fact]
    public void A_field_hears_letters_until_the_finger_lets_go_elsewhere()
    {
        var form = OpenToType();
        World.Input.Type("김철");
        MoveTo(10, 10);
        World.Input.Finger.Press();
        Host.Step();
        World.Input.Type("수");
        Host.Step();
        World.Input.Finger.Release();
        Host.Step();
        World.Input.Type("!");
        Host.Step();
        Assert.Equal("김철수", form.Field.Text);

        World.Input.Finger.Press();
        Host.Step();
        // The focus comes after the press, so the release of that press must not take it away.
        form.Field.Focus();                                          // as when a popup opens under the finger
        World.Input.Finger.Release();
        Host.Step();
        Assert.True(form.Field.IsFocused);
    }

    [Fact]
    public void Marks_of_colour_that_somebody_types_are_only_letters()
    {
        var form = OpenToType();
        World.Input.Type("<color=gold><color=wrong>");
        Host.Run(0.2f);
        // Read as markup, the tags would leave no letters to show and hardly any width.
        Assert.True(form.Field.Object.GetComponentInChildren<Label>()!.Extent.X > 100);
    }

    [Fact]
    public void A_label_wraps_shrinks_and_follows_the_language()
    {
        var board = Open<Board>("""
            <Board anchor="fill">
              <Panel field="Boxes" anchor="top left"><Label name="wrapped" text="Sea/Greeting" font="20" wrap="true" size="200 0"/></Panel>
              <Label name="shrunk" text="Sea/Greeting" style="big" size="240 0"/>
            </Board>
            """);
        var (wrapped, shrunk) = (board.Object.Find("wrapped")!.GetComponent<Label>()!, board.Object.Find("shrunk")!.GetComponent<Label>()!);
        Texts.Current.Use(key => key == "Sea/Greeting" ? "Good morning, harbour!" : null);
        Stage.Current.Layout();
        Assert.Equal(new(200, 50), wrapped.Extent);                  // the text takes two lines
        // A line is 1.25 times as high as its font: 25 for font 20, and 37.5 for font 30, the
        // smallest that 'big' allows.
        Assert.Equal(37.5f, shrunk.Extent.Y);
        Texts.Current.Use(key => "<color=#ff0000>안녕</color>");
        Stage.Current.Layout();
        Assert.Equal(new(200, 25), wrapped.Extent);
        Assert.Equal(50, shrunk.Extent.Y);
        wrapped.MinFont = 10;
        wrapped.Text = "Harbourmasters\u00ADassistant";
        Stage.Current.Layout();
        Assert.Equal(new(200, 50), wrapped.Extent);                  // the word is broken at its soft hyphen instead of being shrunk
        // With no place to break, the word is shrunk to one line, lower than the 25 of the full
        // font.
        wrapped.Text = "Harbourmastersassistant";
        Stage.Current.Layout();
        Assert.True(wrapped.Extent.Y < 25);
        wrapped.MinFont = 0;
        // Twenty letters would just fill two lines, but that would cut ロッド. So the first line ends
        // after eight letters, the second takes ten and した needs a third.
        wrapped.Text = "あおいうみのうえロッドとあおいそらのした";       // ten letters fit into a line, but a word in other letters isn't broken
        Stage.Current.Layout();
        Assert.Equal(new(200, 75), wrapped.Extent);
        // Filled up, 17 letters would take two lines. The first ends after で, the sixth, and the
        // other eleven need two more.
        wrapped.Text = "あかいふねで港灯台船長釣針海図漁師";           // a line ends after a phrase, even if more letters would fit
        Stage.Current.Layout();
        Assert.Equal(new(200, 75), wrapped.Extent);
    }

    [Fact]
    public void The_check_finds_every_fault_and_names_its_line()
    {
        Write("styles", Styles);
        // Used by its bare name although it lies in a subfolder. Its faults are listed with the
        // place of use, where the parameters come from.
        Write("shared/Sign", """
            <fragment text="">
              <Label text="{text}" font="{size}"/>
            </fragment>
            """);
        Write("Form", """
            <Form>
              <Panel frame="popop" size="wide" at="82,178"/>
              <Label field="_titel" style="huge" colur="#ff0000"/>
              <Button click="OnDnoe" source="x"/>
              <Buton/>
              <InputField field="Field" hint="Sea/Unknown"><Label text="Hello"/></InputField>
              <Sign text="!"/>
              <Picture source="no such picture"/>
              <ScrollList cells="Form"/>
              <Fill colour="#fff"/>
            </Form>
            """);
        Write("Nobody", "<Nobody/>");
        // Not closed on purpose: a file that can't be parsed must not keep the check from
        // reporting on the others.
        Write("Net", "<Net>");
        var found = new Templates(_folder.FullName, typeof(WidgetTests).Assembly).Check();
        // Within a file the messages follow its lines, with the unbound field last. The missing
        // {size} gives two: the parameter itself and the empty font that results. The line breaks
        // of this literal are those of the source file, which must be \n to match the joined text.
        Assert.Equal("""
            Form.xml:2: frame="popop": no frame 'popop'
            Form.xml:2: size="wide": 'wide' is no number
            Form.xml:2: at="82,178": write a blank between two numbers, no comma
            Form.xml:3: no style 'huge'
            Form.xml:3: Form has no field '_titel'
            Form.xml:3: Label has no attribute 'colur'
            Form.xml:4: click="OnDnoe": Form has no operation 'OnDnoe'
            Form.xml:4: Button has no attribute 'source'
            Form.xml:5: no widget, view or fragment 'Buton'
            Form.xml:6: hint="Sea/Unknown": no text 'Sea/Unknown'
            Form.xml:6: text="Hello": words need the key of a text
            Sign.xml:2: no parameter {size}, used in Form.xml:7
            Sign.xml:2: font="": '' is no number, used in Form.xml:7
            Form.xml:8: source="no such picture": no picture 'no such picture'
            Form.xml:9: cells="Form": no cell class 'Form'
            Form.xml:10: colour="#fff": a colour has 6 or 8 digits, unlike '#fff'
            Form.xml:1: field 'Tabs' of Form is not bound
            Net.xml:1: Unexpected end of file has occurred. The following elements are not closed: Net. Line 1, position 6.
            Nobody.xml:1: no view class 'Nobody'
            """, string.Join("\n", found));
    }
}
