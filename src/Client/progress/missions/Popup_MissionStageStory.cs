/*
 * Plays a list of story lines, one at a time, from Open to SetEndStory. SetNextStory ends the old
 * line, shows the next one and plans its sound, its portraits and, where wanted, its own end.
 * These plans run through Invoke, so EndLine has to cancel them before another line starts or the
 * popup hides. storyProgressIndex already counts the line being shown, which is why Current looks
 * one back.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Tells a mission's story line by line. What a line has planned, such as its sound, is cancelled when it ends.</summary>
public sealed class Popup_MissionStageStory : PopupViewController
{
    const float UnattendedTime = 2;                      // seconds for which auto play shows a line at least
    const float SettleTime = 0.6f;                       // seconds in which the portraits of a new line move

    readonly StoryPicture _picture;
    readonly StoryDialogue _dialogue;

    List<MissionStoryData> missionStoryDataList = [];
    int storyProgressIndex;
    bool isReplay;

    /// <summary>
    /// Null before the first line, when the index is 0 and position -1 is asked for.
    /// </summary>
    MissionStoryData? Current => missionStoryDataList.ElementAtOrDefault(storyProgressIndex - 1);

    public void Open(List<MissionStoryData> lines, Action? end)
    {
        missionStoryDataList = lines;
        storyProgressIndex = 0;
        // A story without an action to follow counts as a replay, and the back key leaves it at
        // once instead of leading to the next line.
        isReplay = end == null;
        Next = end;
        _picture.Clear();
        _dialogue.Begin();
        SetNextStory();
    }

    void SetNextStory()
    {
        // Has to run before the index moves on, or Current would name the new line and the old
        // sound would go on.
        EndLine();
        if (storyProgressIndex >= missionStoryDataList.Count)
        {
            SetEndStory();
            return;
        }
        var line = missionStoryDataList[storyProgressIndex++];
        _dialogue.Say(line.Line);
        // A line with its own waiting time moves on by itself, also without auto play, and
        // OnBtnNext can't cut it short.
        if (line.AutoProgressWaitTime > 0) Invoke(SetNextStory, line.AutoProgressWaitTime);
        else this.PressUnattended(SetNextStory, MathF.Max(UnattendedTime, _dialogue.TimeToRead));
        if (line.Sound != eSound.None) Invoke(PlaySound, line.SoundWaitTime);
        _picture.Show(line.ExtraImageId);
        Invoke(ExpectNext, SettleTime);
    }

    /// <summary>
    /// The index already points at the line after the one shown; after the last line there is
    /// nothing to prepare.
    /// </summary>
    void ExpectNext()
    {
        if (storyProgressIndex < missionStoryDataList.Count) _dialogue.Expect(missionStoryDataList[storyProgressIndex].Line);
    }

    void EndLine()
    {
        CancelInvoke();
        if (Current is { Sound: not eSound.None and var sound }) CV_Sound.Instance.StopEffect(sound);
    }

    void PlaySound() => CV_Sound.Instance.PlayEffect(Current!.Sound);

    void OnBtnNext()
    {
        if (_dialogue.Advance() && Current is not { AutoProgressWaitTime: > 0 }) SetNextStory();
    }

    void SetEndStory() => GoOn();

    public override void OnBackKey()
    {
        if (isReplay) SetEndStory();
        else OnBtnNext();
    }

    public override void Hide()
    {
        EndLine();
        base.Hide();
    }

    // The picture stays until the popup has faded out.
    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        _picture.Clear();
    }

    public override void ShowSample()
    {
        var mission = MissionDataInfo.From(new() { mission_idx = 30515 }, 0)!;
        Open([.. MissionStoryData.Of(mission, eStageMissionStoryStartType.Reward)], null);
    }
}
