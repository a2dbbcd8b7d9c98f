using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The beginning of the game: a letter, and somebody who has been waiting for the player on the pier.</summary>
public sealed class Popup_TutorialIntro : PopupViewController
{
    const float CaptionFadeTime = 0.6f, CaptionTime = 2.5f;          // seconds

    readonly StoryDialogue _dialogue;
    readonly List<Widget> _pictures = [];                // only the one that a page names in BgAni is shown
    readonly Label textMaker;

    int storyProgressIndex;

    static IReadOnlyList<tb_TutorialIntro> Pages => TableData.Instance.TutorialIntro.Objects;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        storyProgressIndex = 0;
        SetNextStory();
    }

    void SetNextStory()
    {
        if (storyProgressIndex >= Pages.Count)
        {
            TutorialManager.Instance.StepUp(SetNextTutorial);
            return;
        }
        var page = Pages[storyProgressIndex++];
        foreach (var picture in _pictures) picture.Active = picture.Name == page.BgAni;
        ShowCaption(page.MakerId);
        _dialogue.Begin();
        if (page.DelayStoryText > 0) Invoke(Speak, page.DelayStoryText);
        else Speak();
    }

    // The guide appears before this popup closes, or the player could press something in the harbour in between.
    void SetNextTutorial()
    {
        TutorialManager.Instance.CheckTutorialChapter(TutorialManager.Instance.lastChapterIndex);
        FlowNavigationHelper.Pop(this);
    }

    void Speak()
    {
        var page = Pages[storyProgressIndex - 1];
        _dialogue.Say(TutorialGuide.Line("TutorialStory_Intro", page.StoryId, page.NpcAni, page.NpcFace));
    }

    void ShowCaption(int maker)
    {
        Tween.Kill(textMaker);
        textMaker.Alpha = 0;
        if (maker == 0) return;
        textMaker.Text = CV_Localization.GetText($"TutorialStory_Maker_{maker}", eTextCategory.TutorialStory);
        Tween.Fade(textMaker, 1, CaptionFadeTime).OnDone(() => Tween.Fade(textMaker, 0, CaptionFadeTime).After(CaptionTime));
    }

    void OnBtnNext()
    {
        if (!IsInvoking(Speak) && _dialogue.Advance()) SetNextStory();
    }

    public override void OnBackKey() => OnBtnNext();
    public override void OnEnterKey() => OnBtnNext();

    public override void ShowSample()
    {
        storyProgressIndex = 0;
        SetNextStory();
    }
}
