/*
 * Numbers the lesson buttons and starts the chosen lesson with the water that SetActive kept.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The lessons of the first water, in place of its fishes.</summary>
public sealed class SelectMapTutorialInfo : View
{
    readonly List<SelectMapTutorilInfo_ButtonListUnit> btnListUnit = [];
    tb_Stage _stage = null!;

    public void SetActive(bool isActive, tb_Stage _tbStage)
    {
        Active = isActive;
        if (!isActive) return;
        _stage = _tbStage;
        // Lessons count from 1, so the button at index 0 gets chapter 1.
        for (int i = 0; i < btnListUnit.Count; i++) btnListUnit[i].SetData(i + 1);
    }

    public void OnBtnStartTutorial(int _chapterIndex)
    {
        // The chapter is set going first, because StartTutorial already changes to the game scene.
        TutorialManager.Instance.BeginPlay(_chapterIndex);
        Object.GetComponentInParents<SelectMap_Ui>()!.StartTutorial(_stage);
    }

    public override void ShowSample() => SetActive(true, TableData.Instance.GetStage(CV_Define.TUTORIAL_STAGE_INDEX)!);
}
