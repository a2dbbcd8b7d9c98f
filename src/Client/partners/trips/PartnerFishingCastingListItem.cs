using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The trip that the player is about to send somebody on.
public sealed class PartnerFishingPlan(PartnerFishingStageDesc stage)
{
    public readonly PartnerFishingStageDesc Stage = stage;
    public int PartnerIndex = GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex;
    public int HookMultiple { get; private set; } = 1;
    public int Hooks => HookMultiple * Stage.CostHook;

    public void ChangeHooks(int by) => HookMultiple = Math.Clamp(HookMultiple + by, 1, Stage.HookMaxMultiple);

    // Not more than the player still has. What then is still too much is for the shop.
    public void FitHooks() => ChangeHooks(Math.Min(0, GameIoc.PlayerViewModel.GetHook() / Stage.CostHook - HookMultiple));
}

public sealed class PartnerFishingCastingListItem : Cell<PartnerFishingPlan>
{
    readonly Picture Thumbnail;
    readonly Label PartnerName, PartnerBuffDesc, NeedleAmount;
    readonly Button ChangePartner, UpNeedle, DownNeedle;

    PartnerFishingPlan _plan;

    protected override void Show(PartnerFishingPlan plan)
    {
        _plan = plan;
        var partner = GameIoc.PartnerViewModel.GetPartners().First(partner => partner.PartnerIndex == plan.PartnerIndex);
        (Thumbnail.Source, PartnerName.Text) = (ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner.PartnerIndex), partner.Item.GetName());
        PartnerBuffDesc.Text = tb_PartnerStatus.Manager.GetItem(partner.PartnerIndex, partner.Level) is { } row
            ? Effect(row.PartnerFishingEffect1Type, row.PartnerFishingEffect1Per) + Effect(row.PartnerFishingEffect2Type, row.PartnerFishingEffect2Per) : "";
        ChangePartner.Active = GameIoc.PartnerViewModel.GetPartners().Length > 1;
        NeedleAmount.Text = $"{plan.Hooks}";
        (UpNeedle.Interactable, DownNeedle.Interactable) = (plan.HookMultiple < plan.Stage.HookMaxMultiple, plan.HookMultiple > 1);
    }

    static string Effect(int type, int percent) => type > 0 ? CV_Localization.Format($"PartnerFishingEffect_{type}", eTextCategory.Partner, percent) : "";

    void OnChangePartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var partners = GameIoc.PartnerViewModel.GetPartners();
        _plan.PartnerIndex = partners[(Array.FindIndex(partners, partner => partner.PartnerIndex == _plan.PartnerIndex) + 1) % partners.Length].PartnerIndex;
        Show(_plan);
    }

    void OnChangeValueNeedle(int by)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tok);
        _plan.ChangeHooks(by);
        Show(_plan);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill(level: 20);
        Show(new(GameIoc.PartnerFishingViewModel.GetFishingStages()[0]));
    }
}
