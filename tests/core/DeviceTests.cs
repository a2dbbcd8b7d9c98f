using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class DeviceTests : GameTest
{
    [Theory, InlineData(0, "Ver 1.2.3.45.D"), InlineData(2, "Ver 1.2.3.45.L"), InlineData(5, "Ver 1.2.3.45.")]
    public void The_version_tells_the_server_type(int serverType, string text) =>
        Assert.Equal(text, new CV_ProjectInformation { BundleVersion = "1.2.3", BundleCode = 45, ServerType = serverType }.GetDisplayBuildVersion());

    [Fact]
    public void The_game_knows_its_version_and_its_installation()
    {
        Assert.NotEqual("0.0.0", CV_ProjectInformation.Load().BundleVersion);
        var id = CV_SystemInformation.USER_ID;
        Assert.Matches("^[0-9A-F]{12}$", id);
        Assert.Equal(id, CV_SystemInformation.USER_ID);
        Assert.DoesNotContain(' ', CV_SystemInformation.DeviceModel);
    }

    // Either file is enough, and the player's settings have nothing to do with it.
    [Theory, InlineData("installation"), InlineData("installation.copy"), InlineData("settings.key")]
    public void An_installation_survives_a_damaged_file(string file)
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        string Who() => CV_SystemInformation.GetUUID() + CV_SystemInformation.GetInstallSecret();
        string who = Who(), text = File.ReadAllText(Profile.PathOf(file));
        foreach (string damaged in new[] { "", text[..50], text.Replace(text[3], text[3] == '0' ? '1' : '0') })
        {
            File.WriteAllText(Profile.PathOf(file), damaged);
            using var world = new World(new GameClock(World.Clock.GetUtcNow()));
            world.Set(Profile);
            Assert.Equal(who, Who());
        }
    }

    [Fact]
    public void The_finger_is_read_with_y_upwards_and_only_while_it_touches()
    {
        Touch(new(10, 1000));
        Assert.Equal((default, default), (InputHelper.GetPosition(), InputHelper.GetAxis()));
        World.Input.Finger.Press();
        Touch(new(60, 975));
        Assert.Equal((new Vector2(60, 305), new Vector2(0.5f, 0.25f)), (InputHelper.GetPosition(), InputHelper.GetAxis()));
        Assert.True(InputHelper.GetDown() && InputHelper.GetPress() && !InputHelper.GetUp());

        void Touch(Vector2 position)
        {
            World.Input.MoveTo(position);
            Host.Step();
        }
    }

    [Fact]
    public void A_joystick_follows_the_finger_to_its_rim_and_springs_back()
    {
        World.Get<Screen>().Resize(720, 1280);
        var joystick = new SceneObject("Page").AddComponent<Overlay>().Add<Joystick>("Helm");
        joystick.Size = new(200, 200);
        Host.Step();
        World.Input.MoveTo(new(360, 640 + 50));
        World.Input.Finger.Press();
        Host.Step();
        Assert.Equal((true, -0.5f, 0f), (CV_Input.Instance.isJoyStick("Helm"), CV_Input.Instance.GetAxisDown(), CV_Input.Instance.GetAxisUp("Vertical")));
        World.Input.MoveTo(new(360, 640 + 300));
        Host.Step();
        Assert.Equal(-1, CV_Input.Instance.GetAxisDown("Vertical"));
        World.Input.Finger.Release();
        Host.Step();
        Assert.Equal((false, 0f), (CV_Input.Instance.isJoyStick(), CV_Input.Instance.GetAxisDown()));
    }

    [Fact]
    public void Handlers_hear_the_events_of_the_models_animations()
    {
        var heard = new List<string>();
        var model = new SceneObject("partner");
        var observer = model.AddComponent<AnimationEventObserver>();
        new SceneObject("body", model).AddComponent<Animator>().States = new(new Clip("gift", 1, Loop: true) { Events = [(0.5f, "gift starts")] });
        observer.Register("gift starts", () => heard.Add("first"));
        observer.Register("gift starts", () => heard.Add("second"));
        Host.Run(1);
        observer.Unregister("gift starts");
        Host.Run(1);
        Assert.Equal(["first"], heard);
    }
}
