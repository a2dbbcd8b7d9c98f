using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

static class Tools
{
    public static Popup_DeviceBiteCheat Open(HeadlessHost host)
    {
        Tap(CV_CheatKey.Instance, "Tools", host);
        return FlowNavigation.Instance.GetHistoryUiEntity<Popup_DeviceBiteCheat>(nameof(Popup_DeviceBiteCheat))!;
    }

    public static void Tap(Component view, string text, HeadlessHost host)
    {
        var button = view.Object.GetComponentsInChildren<Button>(includeInactive: false)
            .First(button => button.IsInteractable && button.Object.GetComponentsInChildren<Label>().Any(label => label.Text == text));
        button.Tap();
        host.Run(1);
    }
}

public class ChosenBiteTests : FishingTest
{
    [Fact]
    public void The_chosen_fish_bites_next()
    {
        Open();
        Host.Run(1);
        var tools = Tools.Open(Host);
        Tools.Tap(tools, "Choose a fish", Host);
        Tools.Tap(tools, "Marmalade Grouper", Host);
        tools.Object.GetComponentsInChildren<Slider>(includeInactive: false).Single().Value = 1;
        Tools.Tap(tools, "Bites next", Host);
        Assert.False(tools.IsVisible);

        _page.OnBtnStartFishing();
        Host.Run(1);
        World.Input.Reel.Press();
        Host.Run(0.1f);
        World.Input.Reel.Release();
        WaitFor("the fight", () => _page.nowStatus == eInGameStatus.Fighting, 40);
        var fish = CV_DataManager.Instance.fishData;
        Assert.Equal((50106, TableData.Instance.GetFish(50106)!.MaxLength), (fish.serverBitingFishIndex, (int)fish.serverBitingFishSize));
    }
}

public class ChangedAccountTests : LobbyTest
{
    [Fact]
    public void Only_what_has_a_number_changes()
    {
        var (pearls, level) = (GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl), CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue);
        Set("Coins", "77777");
        Set("Materials", "5");
        Assert.Equal((77777, pearls, level), (GameIoc.PlayerViewModel.GetCoin(), GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl),
            CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue));
        Assert.Equal(5, GameIoc.InventoryViewModel.GetStackItemCount(5101));
    }

    void Set(string name, string number)
    {
        var tools = Tools.Open(Host);
        tools.Object.GetComponentsInChildren<InputField>().First(field => field.Object.GetComponentsInChildren<Label>().Any(label => label.Text == name)).Text = number;
        Tools.Tap(tools, "Set", Host);
        Assert.False(tools.IsVisible);
    }
}

public class ConsoleDebugTests : GameTest
{
    [Fact]
    public void Repeated_messages_can_be_hidden()
    {
        Interface.Load();
        var console = Templates.Current.Open<ConsoleDebug>(new SceneObject("Tools").AddComponent<Overlay>().Object);
        Host.Run(0.1f);
        foreach (var text in new[] { "A", "A", "B", "A" }) Log.Warning(text);
        Host.Run(0.1f);
        Assert.Equal("AABA", string.Concat(console.Shown.Select(entry => entry.Message)));
        console.Object.GetComponentInChildren<Toggle>()!.On = true;
        Assert.Equal("ABA", string.Concat(console.Shown.Select(entry => entry.Message)));
    }

    [Fact]
    public void A_line_can_be_read_whole_and_the_window_stays_where_it_was_put()
    {
        Interface.Load();
        World.Get<Screen>().Resize(720, 1280);
        var console = Templates.Current.Open<ConsoleDebug>(new SceneObject("Tools").AddComponent<Overlay>().Object);
        console.Toggle();
        Log.Warning("A boot was landed twice");
        Host.Run(0.2f);
        var (window, reader) = (console.Object.GetComponentsInChildren<DragBar>().Single().Parent!, console.Object.GetComponentInChildren<Popup_ScrollInfo>()!);
        console.Object.GetComponentInChildren<ConsoleDebugLine>(includeInactive: false)!.Object.GetComponentInChildren<Button>()!.Tap();
        Host.Run(0.5f);
        Assert.Contains("A boot was landed twice", reader.Object.GetComponentsInChildren<Label>().Select(label => label.Text));
        reader.Object.GetComponentInChildren<Button>(includeInactive: false)!.Tap();
        Host.Run(0.5f);
        Assert.Equal((false, 0f), (reader.IsVisible, reader.Alpha));

        window.At = new(30, -40);
        console.Toggle();
        window.At = default;
        console.Toggle();
        Assert.Equal(new System.Numerics.Vector2(30, -40), window.At);
    }
}
