/*
 * Leads through the rows of one contents tutorial. Open loads them and SetNextStory shows one per
 * call, driven by OnBtnNext, until the rows run out and the tutorial is marked as seen.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Explains a screen when the player sees it for the first time.</summary>
public sealed class Popup_ContentsTutorial : PopupViewController
{
    readonly StoryDialogue _dialogue;

    List<tb_ContentstutorialContents> tbContentsTuto = [];
    eContentsTutorialType contentsType;
    int storyProgressIndex;

    public void Open(eContentsTutorialType type)
    {
        contentsType = type;
        storyProgressIndex = 0;
        tbContentsTuto = TableData.Instance.ContentstutorialContents.GetContents((int)type);
        _dialogue.Begin();
        SetNextStory();
    }

    void SetNextStory()
    {
        if (storyProgressIndex >= tbContentsTuto.Count)
        {
            // The popup goes on only through this callback. A type without rows comes here at
            // once.
            TutorialManager.Instance.SetContentsTutorialSeen(contentsType, GoOn);
            return;
        }
        var row = tbContentsTuto[storyProgressIndex++];
        _dialogue.Say(TutorialGuide.Line($"TutorialStory_Contents_{(int)contentsType}", row.StoryId, row.NpcAni, row.NpcFace));
    }

    void OnBtnNext()
    {
        // A press moves on only if Advance allows it; otherwise the same row stays.
        if (_dialogue.Advance()) SetNextStory();
    }

    void OnBtnClose() => GoOn();

    public override void OnBackKey() => OnBtnNext();
    public override void OnEnterKey() => OnBtnNext();
    public override void ShowSample() => Open(eContentsTutorialType.AquaRoom);
}
