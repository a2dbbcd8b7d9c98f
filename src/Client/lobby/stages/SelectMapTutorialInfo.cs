using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The lessons of the first water, in place of its fishes.
public sealed class SelectMapTutorialInfo : View
{
    readonly List<SelectMapTutorilInfo_ButtonListUnit> btnListUnit = [];
    tb_Stage _stage;

    public void SetActive(bool isActive, tb_Stage _tbStage)
    {
        Active = isActive;
        if (!isActive) return;
        _stage = _tbStage;
        for (int i = 0; i < btnListUnit.Count; i++) btnListUnit[i].SetData(i + 1);
    }

    public void OnBtnStartTutorial(int _chapterIndex)
    {
        if (!Templates.Current.Has(nameof(ePopupUi.Popup_TutorialChapter)))
        {
            FlowNavigationHelper.SayNotYet();                        // a play without its teacher would end nowhere
            return;
        }
        var tutorial = TutorialManager.Instance;
        if (tutorial.isTutorial) tutorial.OnClickTutorialObject();
        else
        {
            int group = _chapterIndex == 1 ? 2 : 1;                  // the first lesson has begun in the lobby
            (tutorial.isTutorial, tutorial.nowChapterIndex, tutorial.nowStepGroupIndex) = (true, _chapterIndex, group);
            var last = TableData.Instance.TutorialChapter.LastOrDefault(row => row.TutorialChapterIndex == _chapterIndex && row.StepGroupIndex == group);
            if (last is { NextStepConditionType: not 0 }) tutorial.nextTbTutorialChapter = last;
        }
        Object.GetComponentInParents<SelectMap_Ui>()!.StartTutorial(_stage);
    }
}
