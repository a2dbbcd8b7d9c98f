/*
 * Shows the selected partner's portrait and name with a line picked by level. The button, the back
 * key and PressUnattended share OnBtnNext as the way on.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// What the partner says about her new level.
public sealed class Popup_PartnerLevelUpNoti : PopupViewController
{
    readonly Picture _portrait;
    readonly Label textNpcName, textStory;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var partner = GameIoc.PartnerViewModel.GetSelectedPartner();
        // Both bounds are inclusive, and the first fitting row wins. Without one, story and face
        // fall back to 0.
        var line = TableData.Instance.Partnerlevelupnoti.FirstOrDefault(row => row.Minlevel <= partner.Level && partner.Level <= row.Maxlevel);
        Say(partner.PartnerIndex, line?.StoryId ?? 0, line?.NpcFace ?? 0);
        this.PressUnattended(OnBtnNext, CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    void Say(int partner, int story, int face)
    {
        _portrait.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner, face);
        textNpcName.Text = GameIoc.PartnerViewModel.GetPartnerName(partner);
        // A story below 1 leaves the text empty, though portrait and name still appear. Each '|'
        // in the translation becomes a line break.
        textStory.Text = story < 1 ? "" : CV_Localization.GetText($"Partner_LevelUp_Dialogue_{partner}_{story}", eTextCategory.Partner).Replace('|', '\n');
    }

    void OnBtnNext() => GoOn();

    public override void OnBackKey() => OnBtnNext();

    public override void ShowSample()
    {
        Say(70001, 1, 2);
    }
}
