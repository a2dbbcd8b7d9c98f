/*
 * Works the option screens and the profile as a player would, and checks that a choice takes
 * effect at once and is also stored. Stored values are read back through the Load methods, or
 * through a second data manager that stands for the next start. Names go through the input popup:
 * Ask enters one and confirms it, and the tests look at what was accepted, shown or paid. The
 * remaining tests cover the ends of the level tables and a gift popup with most of its lists
 * missing.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// Options, and the player's name and profile.
public class SettingsTests : LobbyTest
{
    [Fact]
    public void A_language_is_spoken_at_once_and_after_the_next_start()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Option);
        var options = WaitFor<OptionViewController>(ePopupUi.Popup_Option);
        Press(options, "English");
        var languages = WaitFor<ViewController>(ePopupUi.Popup_Language).Buttons();
        // The language in use is the one whose button can't be pressed, and no other may be
        // disabled.
        Assert.Equal(["English"], CV_Define.aLanguageName.Where(name => languages[name].Any(button => !button.Interactable)));
        Press(ePopupUi.Popup_Language, "Deutsch");
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_Language));
        Assert.True(options.Buttons().Contains("Deutsch"));
        // The text shows that the language has changed at once, and the stored number 5 that it
        // will be there after a restart.
        Assert.Equal(("Abbrechen", 5), (CV_Localization.GetTextCommon("Common_Cancel"), CV_App.Instance.LoadLanguage()));
    }

    [Fact]
    public void A_switch_is_stored_and_the_back_key_first_folds_the_languages()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Option);
        Press(ePopupUi.Popup_Option, "OnBtnPush");
        Assert.False(CV_Platform.Instance.LoadPushOnOff());
        // Switches it on again, because the loop below expects each switch to be on at first.
        Press(ePopupUi.Popup_Option, "OnBtnPush");
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_SettingUi);
        var settings = WaitFor<Popup_SettingUi>(ePopupUi.Popup_SettingUi);
        // Pairs each switch with the method that reads its stored value, which is called afresh
        // after each press. Two presses take a switch off and on again.
        foreach (var (name, isStored) in new (string, Func<bool>)[]
        {
            ("OnBtnSoundBgm", CV_Sound.Instance.LoadBGMOnOff),
            ("OnBtnSoundEffect", CV_Sound.Instance.LoadEffectOnOff),
            ("OnBtnVibration", CV_Vibration.LoadOnOff),
            ("OnBtnPush", CV_Platform.Instance.LoadPushOnOff),
        })
            foreach (bool isOn in new[] { false, true })
            {
                Press(settings, name);
                Assert.Equal(isOn, isStored());
            }
        foreach (var (name, unit) in new[] { ("Yards", CV_Enum.eUnitType.ft), ("Metres", CV_Enum.eUnitType.cm) })
        {
            Press(settings, name);
            // A new manager reads the unit from storage, so it can't pass on the strength of a
            // value that the running one holds in memory.
            using var nextStart = new CV_DataManager();
            Assert.Equal(unit, nextStart.distanceUnitType);
        }
        // Opens the list, chooses German and opens the list again, whose button is called
        // "Sprache" by then. The languages are thus unfolded when the back key comes.
        foreach (string name in new[] { "Language", "Deutsch", "Sprache" }) Press(settings, name);
        // The first press only folds the list, so the popup is still there. The second closes it.
        foreach (bool isOpen in new[] { true, false })
        {
            FlowNavigationHelper.BackKey();
            Host.Run(1);
            Assert.Equal(isOpen, FlowNavigationHelper.HasPopup(ePopupUi.Popup_SettingUi));
        }
    }

    /// <summary>
    /// Each rule has its own message. "Grandpa Moss" has exactly 12 characters and is accepted in
    /// the next test, so the one added here makes 13 and is refused for its length.
    /// </summary>
    [Theory]
    [InlineData("A", "At least 2")]
    [InlineData("A ", "At least 2")]
    [InlineData("Grandpa Moss#", "At most 12")]
    [InlineData("Moss_", "a character in this name")]
    [InlineData("   ", "a character in this name")]
    [InlineData("\u3131\u3131", "a character in this name")]
    public void A_name_that_breaks_a_rule_stays_in_its_field(string name, string refusal)
    {
        string? accepted = null;
        var popup = Ask(name, given => accepted = given);
        Assert.Contains(
            refusal,
            string.Concat(WaitFor<ViewController>(ePopupUi.Popup).Object.GetComponentsInChildren<Label>().Select(label => label.Text)));
        // The callback hasn't run, and the field keeps the name in its tidied form for the player
        // to correct.
        Assert.Equal((null, NameRules.Tidy(name)), (accepted, popup.Object.GetComponentInChildren<InputField>()!.Text));
    }

    [Fact]
    public void The_first_change_of_name_is_free_and_the_next_one_costs()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_MyProfile);
        var profile = WaitFor<MyProfileViewController>(ePopupUi.Popup_MyProfile);
        // The price comes from the table, so the test holds when it changes.
        int coral = GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral), price = TableData.Instance.GetDefinedvalue(16)!.Field2;
        foreach (var (name, paid) in new[] { ("Grandpa Moss", 0), ("모스 할아버지", price) })
        {
            Press(profile, "pen");
            var popup = WaitFor<Popup_InputNickName>(ePopupUi.Popup_InputNickName);
            // The popup has to name the price before the player confirms, and it shows 0 for the
            // free change.
            Assert.Contains(popup.Object.GetComponentsInChildren<Label>(), label => label.Text == $"{paid}");
            popup.Object.GetComponentInChildren<InputField>()!.Text = name;
            Press(popup, "OnBtnOk");
            Assert.True(Host.RunUntil(() => CV_DataManager.Instance.playerData.nickName == name, 5));
            // The assignment lowers the expected balance as it compares, so coral carries the
            // right amount into the next round.
            Assert.Equal(coral -= paid, GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral));
            // Closes what the change has left on the system layer, so that the pen can be pressed
            // again.
            FlowNavigationHelper.Pop(FlowNavigation.UiLayer.System);
            Host.Run(1);
        }
        // The fields of a log line are separated by tabs, and the third holds the name of the
        // event.
        string[] noted = [.. File.ReadLines(Profile.PathOf("events.log"))
            .Where(line => line.Contains("NickName") && line.Contains("Success"))
            .Select(line => line.Split('\t')[2])];
        // The first entry was written when the player was created during the setup, the other two
        // by the changes above.
        Assert.Equal(["Player_NickName_Create", "Player_NickName_Edit", "Player_NickName_Edit"], noted);
    }

    [Fact]
    public void The_last_level_and_grade_lead_nowhere_and_allow_any_watch()
    {
        // The table's counts serve as the highest level and grade. With the largest possible
        // experience on top, the profile has to stop there and not look for a next row.
        int level = TableData.Instance.GetCharacterInfoCount(), grade = TableData.Instance.UserGradeLevel.Objects.Count;
        GameIoc.PlayerViewModel.UpdatePlayer(new()
        {
            nickname = "Odile", level = level, exp = int.MaxValue, grade = grade, grade_exp = int.MaxValue
        });
        var profile = FlowNavigationHelper.PushPopup<MyProfileViewController>(ePopupUi.Popup_MyProfile);
        Host.Run(1);
        // One "MAX" stands for the level and one for the grade.
        Assert.Equal(2, profile.Object.GetComponentsInChildren<Label>().Count(label => label.Text == "MAX"));

        var watch = TableData.Instance.UserGradeModelMatch.Objects[1];
        Press(profile, watch.GetUserGradeTitleName());
        Assert.Equal(watch.Index, GameIoc.MyProfileViewModel.GetSelectWatchIndex());
    }

    [Fact]
    public void A_gift_that_is_a_thing_is_shown()
    {
        // Only the list of items is filled. The popup has to take null for the other three kinds,
        // and show the count of 3 as "x3".
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerlReward, new()
        {
            ["PartnerItems"] = null, ["Items"] = new List<Item> { new() { item_idx = 5101, count = 3 } }, ["Gifts"] = null, ["Currencies"] = null
        });
        Assert.Contains(
            "x3",
            WaitFor<ViewController>(ePopupUi.Popup_PartnerlReward).Object.GetComponentsInChildren<Label>().Select(label => label.Text));
    }

    Popup_InputNickName Ask(string name, Action<string> accepted)
    {
        var popup = FlowNavigationHelper.PushPopup<Popup_InputNickName>(ePopupUi.Popup_InputNickName);
        // Opened before the text is set, so that the given name is what the field holds when OK is
        // pressed. The popup is returned because a refused name leaves it open.
        popup.Open(false, accepted);
        popup.Object.GetComponentInChildren<InputField>()!.Text = name;
        Host.Run(1);
        Press(popup, "OnBtnOk");
        return popup;
    }
}
