using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// How people speak to the player.
public sealed class StoryTests : LobbyTest
{
    static string Shown(string text) => System.Text.RegularExpressions.Regex.Replace(text, "<color=clear>.*?</color>|<[^>]*>", "", System.Text.RegularExpressions.RegexOptions.Singleline);

    [Fact]
    public void Letters_appear_one_by_one_a_name_at_once_and_a_tap_completes_the_line()
    {
        var dialogue = Templates.Current.Open<StoryDialogue>(CV_UiManager.Instance.Object);
        var text = dialogue.Object.GetComponentInChildren<StoryText>()!;
        Time.Scale = 0;                                              // a lesson holds the game while it speaks
        dialogue.Begin();
        dialogue.Say(new("Dear {0},|the weather is wet.", new(9)));
        Assert.Equal("", Shown(text.Text));
        var seen = new List<string>();
        for (int i = 0; i < 12; i++)
        {
            Host.Step();
            seen.Add(Shown(text.Text));
        }
        var greeting = $"Dear {CV_DataManager.Instance.playerData.nickName}";
        Assert.Contains("Dea", seen.Select(part => part[..Math.Min(3, part.Length)]));
        Assert.All(seen, part => Assert.True(part.Length <= 5 || part.StartsWith(greeting), part));
        Assert.False(dialogue.Advance());
        Assert.Equal($"{greeting},\nthe weather is wet.", Shown(text.Text));
        Assert.True(dialogue.Advance());
        Time.Scale = 1;
    }

    [Fact]
    public void A_picture_stays_as_long_as_the_lines_name_one()
    {
        Assert.All(TableData.Instance.MissionStageStory.Select(row => row.ExtraImageId).Concat(TableData.Instance.MissionSuddenStory.Select(row => row.ExtraImageId)).Where(picture => picture > 0).Distinct(),
            picture => Assert.NotNull(Blueprints.Find($"Prefabs/0_Pool/Story/StoryExtraImage_{picture}")));
        var story = FlowNavigationHelper.PushPopup<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        var picture = story.Object.GetComponentInChildren<StoryPicture>()!;
        story.Open([.. new[] { 0, 501, 512, 0, 512 }.Select(image => new MissionStoryData(new("Hronk.", new(2)), image, 0.5f))], null);
        string[] seen = [.. Enumerable.Range(0, 5).Select(_ =>
        {
            Host.Run(0.25f);
            var shown = $"{picture.Active} {picture.Object.GetComponentInChildren<Viewport>()!.Camera?.Object.Parent!.Name}";
            Host.Run(0.25f);
            return shown;
        })];
        Assert.Equal(["False ", "True StoryExtraImage_501", "True StoryExtraImage_501", "False ", "True StoryExtraImage_512"], seen);
    }

    [Fact]
    public void The_back_key_ends_a_replay_and_nothing_of_it_comes_later()
    {
        static MissionStoryData Line(float next) => new(new("Hronk.", new(2)), 0, next, CV_Enum.eSound.FX_Mission_Clap, 1);

        var story = FlowNavigationHelper.PushPopup<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        story.Open([Line(0.5f), Line(0.5f), Line(0)], null);
        Host.Run(0.7f);
        FlowNavigationHelper.BackKey();
        Host.Run(3);
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory) || FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo));
        Assert.False(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Mission_Clap));
        Assert.True(FlowNavigation.Instance.History[^1].uiEntity is LobbyViewController);
    }

    // The gull steals a lunch every few casts. It is told once.
    [Fact]
    public void The_talk_around_a_sudden_mission_is_told_the_first_time_only()
    {
        var mission = MissionDataInfo.From(new() { mission_idx = 31501, type = (int)eMissionType.Sudden, state = (int)eMissionStatus.Wait }, 501)!;
        MissionStageStoryManager.Instance.TellStory(mission, null);
        var story = FlowNavigationHelper.GetPopupViewController<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory)!;
        Assert.True(Host.RunUntil(() =>
        {
            if (FlowNavigation.Instance.History[^1].uiEntity == story) FlowNavigationHelper.BackKey();
            return FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo);
        }));
        FlowNavigation.Instance.Pop();
        Host.Run(1);
        MissionStageStoryManager.Instance.TellStory(mission, null);
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory));
        Assert.True(FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo));
    }
}
