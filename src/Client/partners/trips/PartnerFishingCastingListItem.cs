/*
 * Holds a trip in preparation and the cell that edits it. The cell's handlers change the plan in
 * place and then call Show again, because the plan itself reports no changes.
 * PartnerFishingViewController keeps the same plan object as the last row of its trips, and reads
 * stage, partner and hooks from it when the trip begins.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The fishing trip that the player is about to begin. At first it is for the selected partner. "hookMultiple" is lowered when the player
/// doesn't have enough hooks.
/// </summary>
public sealed class PartnerFishingPlan(PartnerFishingStageDesc stage, int hookMultiple = 1)
{
    public readonly PartnerFishingStageDesc Stage = stage;
    public PartnerDesc Partner { get; private set; } = GameIoc.PartnerViewModel.GetSelectedPartner();
    /// <summary>
    /// The division rounds down: with 10 hooks, a cost of 3 and a wish for 5, the multiple becomes
    /// 3.
    /// </summary>
    public int HookMultiple { get; private set; } = Math.Min(hookMultiple, GameIoc.PlayerViewModel.GetHook() / stage.CostHook);
    public int Hooks => HookMultiple * Stage.CostHook;

    /// <summary>
    /// Stays between 1 and the maximum, so a step beyond either end changes nothing.
    /// </summary>
    public void ChangeHooks(int by) => HookMultiple = Math.Clamp(HookMultiple + by, 1, Stage.HookMaxMultiple);

    public void ChangePartner()
    {
        // Takes the first partner with a higher index, or the first of all when there is none: 1,
        // 2, 4, then 1 again. This reaches each partner only if the array is sorted by index. The
        // partner selected elsewhere stays the same.
        var partners = GameIoc.PartnerViewModel.GetPartners();
        Partner = Array.Find(partners, next => next.PartnerIndex > Partner.PartnerIndex) ?? partners[0];
    }
}

public sealed class PartnerFishingCastingListItem : Cell<PartnerFishingPlan>
{
    readonly Picture Thumbnail;
    readonly Label PartnerName, PartnerBuffDesc, NeedleAmount;

    protected override void Show(PartnerFishingPlan plan)
    {
        var partner = plan.Partner;
        Thumbnail.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner.PartnerIndex);
        PartnerName.Text = partner.Item.GetName();
        PartnerBuffDesc.Text = tb_PartnerStatus.Manager.GetItem(partner.PartnerIndex, partner.Level) is { } row
            ? Effect(row.PartnerFishingEffect1Type, row.PartnerFishingEffect1Per)
                + Effect(row.PartnerFishingEffect2Type, row.PartnerFishingEffect2Per)
            : "";
        NeedleAmount.Text = $"{plan.Hooks}";
    }

    static string Effect(int type, int percent) =>
        type > 0 ? CV_Localization.Format($"PartnerFishingEffect_{type}", eTextCategory.Partner, percent) : "";

    void OnChangePartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Shown.ChangePartner();
        Show(Shown);
    }

    void OnChangeValueNeedle(int by)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tok);
        Shown.ChangeHooks(by);
        Show(Shown);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill(level: 20);
        Shown = new(GameIoc.PartnerFishingViewModel.GetFishingStages()[0]);
    }
}
