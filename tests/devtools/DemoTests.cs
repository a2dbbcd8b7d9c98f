/*
 * Drives the demo views as a player would, with taps, drags and keys, and checks what they show.
 * The constructor sets up art, sounds, templates and a stage; Show opens a view there with its
 * sample content. Touch makes one whole gesture, and Texts reads the labels. Time passes only
 * through Host, so the waits in the tests are exact game time.
 */
using System.Numerics;
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class DemoTests : GameTest
{
    readonly SceneObject _stage;

    public DemoTests()
    {
        ArtBook.Register();
        SoundBook.Register();
        Interface.Load();
        // The pointer positions in the tests are meant for this size, with the centre at (360,
        // 640).
        World.Get<Screen>().Resize(720, 1280);
        _stage = new SceneObject("Views").AddComponent<Overlay>().Object;
    }

    T Show<T>() where T : View
    {
        var view = Templates.Current.Open<T>(_stage);
        view.ShowSample();
        // The view gets a few frames to build its scene before a test looks for objects in it.
        Host.Run(0.1f);
        return view;
    }

    [Fact]
    public void Five_arrows_fly_each_after_the_bow_was_drawn()
    {
        var bow = Show<BSAnimations1>();
        var fire = bow.Object.GetComponentInChildren<Button>()!;
        int[] left = [.. Enumerable.Range(0, 7).Select(_ =>
        {
            fire.Tap();
            Host.Run(4);
            fire.Tap();                                              // too soon: the bow isn't drawn again yet
            Host.Run(2);
            fire.Tap();
            Host.Run(0.1f);
            // The last word of the first label is the number of arrows left.
            return int.Parse(bow.Object.GetComponentsInChildren<Label>().First().Text.Split(' ')[^1]);
        })];
        // A round uses up one arrow in spite of its three taps. After five rounds the count stays
        // at 0, and only five arrows lie in the scene.
        Assert.Equal([4, 3, 2, 1, 0, 0, 0], left);
        Host.Run(5);
        Assert.Equal(5, World.FindObject("Shot arrows")!.Children.Count);
    }

    /// <summary>
    /// A step follows each change, so that the view sees the pointer arrive, press, move and let go
    /// in separate frames.
    /// </summary>
    void Touch(Vector2 from, Vector2 to)
    {
        World.Input.MoveTo(from);
        Host.Step();
        World.Input.Finger.Press();
        Host.Step();
        World.Input.MoveTo(to);
        Host.Run(0.5f);
        World.Input.Finger.Release();
        Host.Step();
    }

    static string[] Texts(View view) => [.. view.Object.GetComponentsInChildren<Label>().Select(label => label.Text)];

    [Fact]
    public void The_stick_steers_the_boat_and_springs_back()
    {
        var demo = Show<JoystickInput_Sample>();
        var (stick, boat) = (demo.Object.GetComponentInChildren<Joystick>()!, World.FindObject("Boat")!);
        var (place, turn) = (boat.LocalPosition, boat.LocalAngles.Y);
        // Pushes the stick 90 to the right and 100 up, since the pointer's y grows downwards.
        Touch(new(550, 1110), new(640, 1010));
        Assert.True(boat.LocalAngles.Y > turn + 10 && Vector3.Distance(place, boat.LocalPosition) > 0.5f);
        // The finger is already up, so after this step the stick must be back at 0.
        Host.Step();
        Assert.Equal(
            (false, 0f, 1, stick.Name),
            (CV_Input.Instance.isJoyStick(), CV_Input.Instance.GetAxisUp("Vertical"),
                CV_Input.Instance.GetJoyStickCount(), CV_Input.Instance.GetJoyStickName()));
    }

    [Fact]
    public void Taps_are_counted_and_drags_are_not()
    {
        var demo = Show<TapGestureTest>();
        Touch(new(100, 300), new(102, 300));
        Touch(new(100, 300), new(400, 300));
        Touch(new(500, 1000), new(500, 1000));
        // The first touch moves by only 2 and counts as a tap, the second moves by 300 and
        // doesn't. The last one was at y = 1000, which is shown as 1280 - 1000 = 280.
        Assert.Equal(["2", "500, 280"], Texts(demo)[1..3]);          // y is counted from the bottom up
    }

    [Fact]
    public void A_partner_who_sits_stirs_within_eight_seconds_and_does_what_is_chosen()
    {
        var demo = Show<LW_NPCLobbyTest>();
        var wren = World.FindObject("Wren")!.GetComponentInChildren<Animator>()!;
        Assert.Equal("w_sit_standby", wren.State);
        // The moment of the change is not fixed, so the test waits for it, up to just over eight
        // seconds.
        Assert.True(Host.RunUntil(() => wren.State == "w_sit_idle", 8.1f));
        Press(demo, "w_joy");
        Assert.Equal("w_joy", wren.State);
    }

    [Fact]
    public void A_leaping_fish_is_caught_in_the_ring()
    {
        var demo = Show<QM_Fishing>();
        var (message, ring) = (demo.Object.GetComponentInChildren<Label>()!, demo.Object.GetComponentsInChildren<Panel>().Last());
        World.Input.MoveTo(new(360, 700));
        // Up to five throws make a run without a fish very unlikely: 0.1 to the fifth power, or 1
        // in 100,000.
        for (int i = 0; i < 5 && !ring.Active; i++)                  // one throw in ten finds no fish
        {
            World.Input.Type("f");
            Host.RunUntil(() => ring.Active, 11);
        }
        // The ring's place is counted from the centre of the screen with y upwards, the pointer's
        // from the top left with y downwards. A ring at (50, 100) is therefore met at (410, 540).
        World.Input.MoveTo(new Vector2(360 + ring.At.X, 640 - ring.At.Y));
        Host.Step();
        World.Input.Type("g");
        Host.Run(0.1f);
        Assert.Equal(("You caught a nice fish", false), (message.Text, ring.Active));
        // The message is still there 2.3 seconds after the catch and gone at 2.7.
        Host.Run(2.2f);
        Assert.True(message.Object.IsActive);
        Host.Run(0.4f);
        Assert.False(message.Object.IsActive);
    }

    [Theory]
    [InlineData("d", 700, "You stop fishing.")]
    [InlineData("f", 1270, "You scare away the fish; try casting further away.")]
    [InlineData("f", 500, "Out of range.")]
    public void A_step_or_a_refused_cast_ends_the_one_before(string key, int y, string reason)
    {
        Show<QM_Fishing>();
        var (cast, log) = (World.FindComponent<QM_Cast>()!, new List<string>());
        void Note(LogLevel _, string text) => log.Add(text);
        Type("f", 700);
        Assert.NotNull(cast.OnLine);
        // Listening starts only after the first cast, so the log holds just the line that the
        // second action causes.
        Log.Written += Note;
        Type(key, y);
        Log.Written -= Note;
        Assert.EndsWith(reason, Assert.Single(log));
        // The wait would end at once if something were still on the line. Running the full 11
        // seconds shows that the first cast is over and the refused one brought nothing.
        Assert.False(Host.RunUntil(() => cast.OnLine != null, 11));

        void Type(string key, int y)
        {
            // The cast goes to where the pointer is, so the pointer must be moved before the key
            // is typed.
            World.Input.MoveTo(new(360, y));
            World.Input.Type(key);
            Host.Run(0.5f);
        }
    }
}
