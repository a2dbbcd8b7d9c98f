/*
 * Fills a fixed set of reward slots from the row of a lesson and hides the slots that the row
 * doesn't use. The caller's action is kept in Next for when the player goes on.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows what the player gets for a lesson.</summary>
public sealed class Popup_TutorialReward : PopupViewController
{
    readonly Label textInfo;
    readonly List<Widget> tutorialRewardList = [];
    readonly List<Picture> iconItem = [];
    readonly List<Label> textRewradInfo = [];

    public void Open(int chapterIndex, string info, Action? didOk = null)
    {
        Next = didOk;
        textInfo.Text = CV_Localization.Format("Tutorial_Popup_Reward", eTextCategory.Tutorial,
            CV_Localization.Format("Tutorial_Chapter", eTextCategory.Tutorial, chapterIndex), info);
        var row = TableData.Instance.TutorialReward.GetItemByIndex(chapterIndex);
        for (int i = 0; i < tutorialRewardList.Count; i++)
        {
            // A missing row or a shorter list counts as 0. With counts 100 and 2, the first two
            // slots show x 100 and x 2, and the others are hidden.
            int count = row?.RewardCount.ElementAtOrDefault(i) ?? 0;
            tutorialRewardList[i].Active = count > 0;
            if (count < 1) continue;
            iconItem[i].Source = ItemLook.Of(row!.RewardIndex[i]).Picture;
            textRewradInfo[i].Text = $"x {count}";
        }
    }

    /// <summary>
    /// During the tutorial only the button leads on.
    /// </summary>
    public override bool IsCloseableAsBackKey() => !TutorialManager.Instance.isTutorial;

    void OnBtnOk() => GoOn();

    public override void ShowSample() => Open(3, CV_Localization.GetText("Tutorial_Popup_RewardInfo", eTextCategory.Tutorial));
}
