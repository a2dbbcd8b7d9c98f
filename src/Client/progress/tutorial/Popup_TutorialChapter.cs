using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Shows what the guide says in one step group of a lesson, line by line. A line may light something in the game, and may want it pressed.
/// </summary>
public sealed class Popup_TutorialChapter : PopupViewController
{
    readonly Spotlight _light;
    readonly StoryDialogue _dialogue;

    List<tb_TutorialChapter> tbTutorialChapterList = [];
    int storyProgressIndex;
    IDisposable? _standstill;                            // holds a fight until the player has read

    public void Open(List<tb_TutorialChapter> rows, bool isHeld)
    {
        tbTutorialChapterList = rows;
        storyProgressIndex = 0;
        if (isHeld) _standstill ??= Time.StandStill();
        _dialogue.Begin();
        SetNextStory();
    }

    // Runs however the popup is closed, also by a change of the scene, so that the fight always goes on.
    public override void Hide()
    {
        _standstill?.Dispose();
        _standstill = null;
        _light.PointAt(null, isPressed: false);
        base.Hide();
        Touchable = false;                               // the player can reel at once, while this still fades out
    }

    void SetNextStory()
    {
        if (storyProgressIndex >= tbTutorialChapterList.Count)
        {
            TutorialManager.Instance.EndStepGroup(tbTutorialChapterList[^1]);
            return;
        }
        var row = tbTutorialChapterList[storyProgressIndex];
        if (row.TutorialChapterIndex == TutorialManager.Instance.lastChapterIndex)
            FacebookWrapper.Instance.LogEvent(
                eFacebookEventType.Tutorial, $"{eFacebookEventParam.Progress_Tutorial} {row.TutorialChapterIndex}", storyProgressIndex);
        if (row.ChatImageId > 0) storyProgressIndex++;   // a touch can't lead on from a line without words
        _light.PointAt(
            row.TutorialObjectType == (int)eTutorialObjectType.None ? null : row.TutorialObjectName, WaitsForItsObject(row), row.TutorialObjectAni);
        _dialogue.Say(TutorialGuide.Line(row));
    }

    // Buttons always have to be pressed. Lists and the guide's own buttons have to be used where a step ends with them.
    bool WaitsForItsObject(tb_TutorialChapter row) => (eTutorialObjectType)row.TutorialObjectType switch
    {
        eTutorialObjectType.Game_Button or eTutorialObjectType.Game_List_Button => true,
        eTutorialObjectType.Game_List_Ui or eTutorialObjectType.Tutorial_Button => row == tbTutorialChapterList[^1] && row.LastStory != 1,
        _ => false,
    };

    // The dialogue doesn't move any more while it fades out.
    protected override void OnLateUpdate()
    {
        if (IsVisible) _dialogue.MakeWayFor(_light);
    }

    void OnBtnNext()
    {
        if (!_dialogue.Advance()) return;
        if (_light.WantsPress) _light.Hint();
        else SetNextStory();
    }

    public override void OnBackKey() => OnBtnNext();
    public override void OnEnterKey() => OnBtnNext();

    public override void ShowSample() => Open([TableData.Instance.TutorialChapter.GetItemByIndex(1010021)!], isHeld: false);
}
