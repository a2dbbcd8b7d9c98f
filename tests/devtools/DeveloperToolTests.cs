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
        Tools.Tap(tools, "선택한 물고기가 없다.", Host);
        var list = tools.Object.GetComponentInChildren<ScrollList>()!;
        list.ScrollTo(TableData.Instance.Fish.ToList().FindIndex(fish => fish.Index == 50106));
        Host.Run(0.1f);
        Tools.Tap(tools, "Marmalade Grouper", Host);
        Tools.Tap(tools, "Select", Host);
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
    public void Only_what_is_switched_on_and_has_a_number_changes()
    {
        var (pearls, level) = (GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl), CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue);
        Set("Coins", "77777");
        Set("Pearls", "88888", isOn: false);
        Set("Materials", "5");
        Assert.Equal((77777, pearls, level), (GameIoc.PlayerViewModel.GetCoin(), GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl),
            CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue));
        Assert.Equal(5, GameIoc.InventoryViewModel.GetStackItemCount(5101));
    }

    void Set(string name, string number, bool isOn = true)
    {
        var tools = Tools.Open(Host);
        var field = tools.Object.GetComponentsInChildren<InputField>().First(field => field.Object.GetComponentsInChildren<Label>().Any(label => label.Text == name));
        (field.Text, field.Object.Parent!.GetComponentInChildren<Toggle>()!.On) = (number, isOn);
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
}
