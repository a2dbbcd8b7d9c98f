/*
 * Works out the state of a lesson by comparing its chapter with lastChapterIndex, and passes a tap
 * up to the SelectMapTutorialInfo that holds it.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One lesson: done, next, or still to come.</summary>
public sealed class SelectMapTutorilInfo_ButtonListUnit : View
{
    readonly Label textChapter, textTitle;
    readonly Widget textClear;
    readonly Button btnSelect, btnReward;

    int _chapter;

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Tutorial);

    public void SetData(int _chapterIndex)
    {
        _chapter = _chapterIndex;
        int last = TutorialManager.Instance.lastChapterIndex;
        textChapter.Text = CV_Localization.Format("Tutorial_Chapter", eTextCategory.Tutorial, _chapter);
        textTitle.Text = Text($"Tutorial_Chapter_Name_{_chapter}");
        btnSelect.Name = $"Button_Chapter_{_chapter}";
        // With a last chapter of 3, lessons 1 and 2 are cleared but can be played again, 3 is
        // next, and 4 can't be chosen.
        btnSelect.Interactable = _chapter <= last;
        // In that case lessons 3 and 4 offer a look at their reward; lesson 1 never does.
        btnReward.Active = _chapter >= last && _chapter != 1;
        textClear.Active = _chapter < last;
    }

    void OnBtnSelect() => Object.GetComponentInParents<SelectMapTutorialInfo>()!.OnBtnStartTutorial(_chapter);

    void OnBtnReward() =>
        FlowNavigationHelper.PushPopup<Popup_TutorialReward>(ePopupUi.Popup_TutorialReward).Open(_chapter, Text("Tutorial_Popup_RewardInfo"));

    public override void ShowSample() => SetData(2);
}
