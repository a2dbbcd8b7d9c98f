using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// Options, the player's name and his accounts.
public class SettingsTests : LobbyTest
{
    static Button[] ButtonsOf(ViewController view) => [.. view.Object.GetComponentsInChildren<Button>(includeInactive: false)];
    static string TextOf(Button button) => button.Object.GetComponentInChildren<Label>()?.Text ?? "";

    [Fact]
    public void A_language_is_spoken_at_once_and_after_the_next_start()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Option);
        var options = WaitFor<OptionViewController>(ePopupUi.Popup_Option);
        Array.Find(ButtonsOf(options), button => TextOf(button) == "English")!.Tap();
        var languages = ButtonsOf(WaitFor<ViewController>(ePopupUi.Popup_Language)).Where(button => CV_Define.aLanguageName.Contains(TextOf(button))).ToArray();
        Assert.Equal(["English"], languages.Where(button => !button.Interactable).Select(TextOf));
        languages[5].Tap();
        Host.Run(1);
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_Language));
        Assert.Contains("Deutsch", ButtonsOf(options).Select(TextOf));
        Assert.Equal(("Abbrechen", 5), (CV_Localization.GetTextCommon("Common_Cancel"), CV_App.Instance.LoadLanguage()));
    }

    [Fact]
    public void A_switch_of_the_short_settings_is_stored_and_the_back_key_first_folds_the_languages()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_SettingUi);
        var settings = WaitFor<Popup_SettingUi>(ePopupUi.Popup_SettingUi);
        var switches = settings.Object.GetComponentsInChildren<Toggle>().FindAll(toggle => toggle.Frame == "switch-off");
        Func<bool>[] stored = [CV_Sound.Instance.LoadBGMOnOff, CV_Sound.Instance.LoadEffectOnOff, CV_Vibration.LoadOnOff, CV_Platform.Instance.LoadPushOnOff];
        for (int i = 0; i < stored.Length; i++)
            foreach (var isOn in new[] { false, true })
            {
                switches[i].Tap();
                Assert.Equal(isOn, stored[i]());
            }
        Array.Find(ButtonsOf(settings), button => TextOf(button) == "Language")!.Tap();
        Host.Run(0.1f);
        Array.Find(ButtonsOf(settings), button => TextOf(button) == "Deutsch")!.Tap();
        Array.Find(ButtonsOf(settings), button => TextOf(button) == "Sprache")!.Tap();
        foreach (var isOpen in new[] { true, false })
        {
            FlowNavigationHelper.BackKey();
            Host.Run(1);
            Assert.Equal(isOpen, FlowNavigationHelper.HasPopup(ePopupUi.Popup_SettingUi));
        }
    }

    [Theory]
    [InlineData("A", "At least 2")]
    [InlineData("Grandpa Moss#", "At most 12")]
    [InlineData("Moss_", "a sign in it")]
    [InlineData("   ", "a sign in it")]
    [InlineData("\u3131\u3131", "a sign in it")]
    public void A_name_that_breaks_a_rule_stays_in_its_field(string name, string refusal)
    {
        string? accepted = null;
        var popup = Ask(name, given => accepted = given);
        Assert.Contains(refusal, string.Concat(WaitFor<ViewController>(ePopupUi.Popup).Object.GetComponentsInChildren<Label>().Select(label => label.Text)));
        Assert.Equal((null, name), (accepted, popup.Object.GetComponentInChildren<InputField>()!.Text));
    }

    [Fact]
    public void The_first_change_of_name_is_free_and_the_next_one_costs()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_MyProfile);
        var profile = WaitFor<MyProfileViewController>(ePopupUi.Popup_MyProfile);
        var rename = profile.Object.GetComponentsInChildren<Button>().Single(button => button.Object.GetComponentInChildren<Picture>()?.Source == "pen");
        int coral = GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral), price = TableData.Instance.GetDefinedvalue(16)!.Field2;
        foreach (var (name, paid) in new[] { ("Grandpa Moss", 0), ("모스 할아버지", price) })
        {
            rename.Tap();
            var popup = WaitFor<Popup_InputNickName>(ePopupUi.Popup_InputNickName);
            popup.Object.GetComponentInChildren<InputField>()!.Text = name;
            ButtonsOf(popup).Last().Tap();
            Assert.True(Host.RunUntil(() => CV_DataManager.Instance.playerData.nickName == name, 5));
            Assert.Equal(coral -= paid, GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral));
            FlowNavigationHelper.Pop(FlowNavigation.UiLayer.System);
            Host.Run(1);
        }
        string[] noted = [.. File.ReadLines(Profile.PathOf("events.log")).Where(line => line.Contains("NickName") && line.Contains("Success")).Select(line => line.Split('\t')[2])];
        Assert.Equal(["Player_NickName_Create", "Player_NickName_Edit", "Player_NickName_Edit"], noted);
    }

    Popup_InputNickName Ask(string name, Action<string> accepted)
    {
        var popup = FlowNavigationHelper.PushPopup<Popup_InputNickName>(ePopupUi.Popup_InputNickName);
        popup.Open(false, accepted);
        popup.Object.GetComponentInChildren<InputField>()!.Text = name;
        Host.Run(1);
        ButtonsOf(popup).Last().Tap();
        return popup;
    }
}
