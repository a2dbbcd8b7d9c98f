/*
 * Drives the developer tools through the running game's own interface, pressing buttons and
 * filling fields, then reads the result from the game's managers and view models. One class picks
 * a fish in a popup and follows a real cast until it fights, the next changes account values
 * through the same popup, and the last filters logged messages. The opened game, the page and
 * helpers such as Press and WaitFor come from the base classes. Applying a setting closes the
 * popup, so it has to be opened again for each change.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class ChosenBiteTests : FishingTest
{
    [Fact]
    public void The_chosen_fish_bites_next()
    {
        Open();
        Host.Run(1);
        Press(CV_CheatKey.Instance, "Tools");
        // The popup that was just opened is the last entry of the history.
        var tools = (Popup_DeviceBiteCheat)FlowNavigation.Instance.History[^1].uiEntity!;
        Press(tools, "선택한 물고기가 없다.");
        var list = tools.Object.GetComponentInChildren<ScrollList>()!;
        // The row is found by the fish's place in the table, so this holds only while the list
        // keeps the table's order.
        list.ScrollTo(TableData.Instance.Fish.ToList().FindIndex(fish => fish.Index == 50106));
        Host.Run(0.1f);
        Press(tools, "Marmalade Grouper");
        Press(tools, "Select");
        // Single throws unless exactly one slider is active. The far end, 1, must give the fish's
        // MaxLength, as checked below.
        tools.Object.GetComponentsInChildren<Slider>(includeInactive: false).Single().Value = 1;
        Press(tools, "Bites next");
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
        // Both must stay as they are: pearls are set with their switch off, and the level gets no
        // number.
        var (pearls, level) = (
            GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl),
            CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue);
        Set("Coins", "77777");
        Set("Pearls", "88888", isOn: false);
        Set("Materials", "5");
        Assert.Equal(
            (77777, pearls, level),
            (GameIoc.PlayerViewModel.GetCoin(),
                GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl),
                CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue));
        Assert.Equal(5, GameIoc.InventoryViewModel.GetStackItemCount(5101));
    }

    void Set(string name, string number, bool isOn = true)
    {
        Press(CV_CheatKey.Instance, "Tools");
        var tools = (Popup_DeviceBiteCheat)FlowNavigation.Instance.History[^1].uiEntity!;
        // The field is known by a label among its children, but its switch hangs beside it, so
        // that is searched from the parent.
        var field = tools.Object.GetComponentsInChildren<InputField>()
            .First(field => field.Object.GetComponentsInChildren<Label>().Any(label => label.Text == name));
        field.Text = number;
        field.Object.Parent!.GetComponentInChildren<Toggle>()!.On = isOn;
        Press(tools, "OnClickPlayerSetting");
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
        foreach (string text in new[] { "A", "A", "B", "A" }) Log.Warning(text);
        Host.Run(0.1f);
        Assert.Equal("AABA", string.Concat(console.Shown.Select(entry => entry.Message)));
        console.Object.GetComponentInChildren<Toggle>()!.On = true;
        // Only neighbours are merged: the second A goes, while the last one stays because B came
        // between.
        Assert.Equal("ABA", string.Concat(console.Shown.Select(entry => entry.Message)));
    }
}
