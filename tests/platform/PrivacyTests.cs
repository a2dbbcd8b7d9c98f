/*
 * Checks the questions about privacy: who is asked, and what happens when a player reads the text
 * again, agrees, or takes the consent back. Open goes to the panels as the options would, and the
 * tests then press their buttons. Taking consent back also deletes the account, first on the
 * server and then on this computer, so one test lets the server refuse.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class PrivacyTests : LobbyTest
{
    /// <summary>
    /// Looks the panels up at each use, as every visit opens them anew. It is null until Open has
    /// brought them up.
    /// </summary>
    static GDPRViewController Panels => FlowNavigation.Instance.GetHistoryUiEntity<GDPRViewController>(GDPRManager.PanelsName)!;

    [Fact]
    public void Players_in_Europe_are_asked_until_they_agree()
    {
        // Upper and lower case count alike, and a code that is no country, such as "3", isn't
        // asked.
        Assert.Equal(
            (true, true, false, false),
            (GDPRManager.HasToAsk("de"), GDPRManager.HasToAsk("GB"), GDPRManager.HasToAsk("us"), GDPRManager.HasToAsk("3")));
        GDPRManager.IsAgreed = true;
        Assert.False(GDPRManager.HasToAsk("de"));
    }

    [Fact]
    public void Who_reads_it_again_comes_back_to_the_options_and_who_takes_it_back_loses_the_account()
    {
        GDPRManager.IsAgreed = true;
        new GameAccount { Name = "Robin" }.Write();
        PlatformService.Instance.Game.SetGuestUser(false);
        PlatformService.Instance.Game.Login(Assert.True);
        CV_DataManager.Instance.missionData.SaveMiddleStoryInfo(30101, true);
        CV_PlayerPrefs.SetBool(CV_Define.KEY_SETTING_SOUND_BGM, true);
        Open();
        Press(Panels, "I agree");
        WaitFor<OptionViewController>(ePopupUi.Popup_Option);

        Open();
        Press(Panels, "I don't agree");
        Press(Panels, "Delete it");
        // The button wakes up only for the exact words, capitals included.
        var remove = Panels.Buttons()["Delete"].Single();
        Assert.False(remove.Interactable);
        World.FindComponent<InputField>()!.Text = "goodbye brinecast";
        Assert.False(remove.Interactable);
        World.FindComponent<InputField>()!.Text = "Goodbye Brinecast";
        Assert.True(remove.Interactable);
        Press(Panels, "Delete");
        Assert.True(Host.RunUntil(() => World.IsQuitting));
        Assert.Equal(("", false), (PlatformService.Instance.UID, GDPRManager.IsAgreed));
        Assert.Equal((null, false), (GameAccount.Read(), File.Exists(Profile.PathOf("events.log"))));
        // The progress of the story goes with the account, but the sound setting belongs to the
        // computer and stays.
        Assert.Equal(
            (false, true),
            (CV_PlayerPrefs.GetBool($"{CV_Define.KEY_MISSION_MIDDLE_STORY_INFO}30101"), CV_PlayerPrefs.GetBool(CV_Define.KEY_SETTING_SOUND_BGM)));
    }

    [Fact]
    public void Consent_that_is_taken_back_stays_so_when_the_server_refuses()
    {
        GDPRManager.IsAgreed = true;
        Open();
        // Refuses the deletion once and passes everything else on to the real server.
        using var moody = new MoodyServer(NetworkService.Instance.BaseUrl, "/user/at/wd", "{\"code\":2004}", times: 1);
        CV_App.Instance.serverUrl = moody.Address;
        Press(Panels, "I don't agree");
        Press(Panels, "Delete it");
        World.FindComponent<InputField>()!.Text = "Goodbye Brinecast";
        Press(Panels, "Delete");
        WaitFor<BasePopup>(ePopupUi.Popup);
        // The consent is gone although the account is still there and the game goes on.
        Assert.Equal((false, true, false), (GDPRManager.IsAgreed, PlatformService.Instance.UID != "", World.IsQuitting));
        for (int i = 0; i < 4; i++) FlowNavigationHelper.BackKey();  // closes the notice, and goes back through three panels
        WaitFor<OptionViewController>(ePopupUi.Popup_Option);
        Assert.False(GDPRManager.IsAgreed);
    }

    void Open()
    {
        FlowNavigationHelper.ChangeScene(eScene.Gdpr, new() { ["from_option"] = true });
        // The panels can be in the history while the scene is still changing, so both conditions
        // are needed before a button is pressed.
        Assert.True(Host.RunUntil(() => FlowNavigation.Instance.HasHistory(GDPRManager.PanelsName) && !FlowNavigation.Instance.IsChangingScene));
    }
}
