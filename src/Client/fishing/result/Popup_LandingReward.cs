/*
 * Lists the drops of a catch under a white flash that fades out. Show takes them from the fishing
 * result passed as a parameter and turns them into item amounts, which List sizes and displays.
 * OnBtnOk goes on to the next step, while OnBtnCancel only pops this popup.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lists all that came up with the fish.</summary>
public sealed class Popup_LandingReward : PopupViewController
{
    readonly ScrollList _rewards;
    readonly Widget whiteFadeEffect;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Pop_Reward);
        List([.. parameters.GetValue<LW_InGame_FishingResult>("lw_ingame_fishingresult")!.landingDropItemList
            .Select(drop => new ItemAmount(drop.dropItemIndex, drop.dropItemCount))]);
        whiteFadeEffect.Active = true;
        // The last fade ended at zero, so the alpha has to be restored.
        whiteFadeEffect.Alpha = 1;
        Tween.Fade(whiteFadeEffect, 0, 0.4f).OnDone(() => whiteFadeEffect.Active = false);
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    // Makes room for one row of rewards or for two. Further rows can be scrolled to.
    void List(ItemAmount[] rewards)
    {
        // Three rewards get a height of 198, a fourth raises it to 400.
        _rewards.Size = new(0, rewards.Length > 3 ? 400 : 198);
        _rewards.Show(rewards);
    }

    void OnBtnOk() => GoOn();

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        // No fade runs here to take the white cover away.
        whiteFadeEffect.Active = false;
        List([new ItemAmount(6101, 1200), new ItemAmount(5101, 3), new ItemAmount(3001, 1), new ItemAmount(7301, 2)]);
    }
}
