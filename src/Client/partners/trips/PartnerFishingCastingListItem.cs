using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The trip that the player is about to send somebody on.
public sealed class PartnerFishingPlan(PartnerFishingStageDesc stage)
{
    public readonly PartnerFishingStageDesc Stage = stage;
    int _wished = GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex;

    // Nobody is in two places: while the one whom the player wants is away, somebody else goes. 0 when all are out.
    public int PartnerIndex
    {
        get => GameIoc.PartnerFishingViewModel.GetPartnersAtHome() is [var first, ..] home ? (Array.Find(home, partner => partner.PartnerIndex == _wished) ?? first).PartnerIndex : 0;
        set => _wished = value;
    }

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
    readonly Button ChangePartner, UpNeedle, DownNeedle, _start;

    PartnerFishingPlan _plan;
    int _partner;

    protected override void Show(PartnerFishingPlan plan)
    {
        (_plan, _partner) = (plan, plan.PartnerIndex);
        var home = GameIoc.PartnerFishingViewModel.GetPartnersAtHome();
        var partner = Array.Find(home, partner => partner.PartnerIndex == _partner);
        Thumbnail.Source = partner == null ? "storyCharacter_8" : ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, _partner);
        PartnerName.Text = partner?.Item.GetName() ?? CV_Localization.GetText("PartnerFishing_AllAway", eTextCategory.PartnerFishing);
        PartnerBuffDesc.Text = partner != null && tb_PartnerStatus.Manager.GetItem(_partner, partner.Level) is { } row
            ? Effect(row.PartnerFishingEffect1Type, row.PartnerFishingEffect1Per) + Effect(row.PartnerFishingEffect2Type, row.PartnerFishingEffect2Per) : "";
        (ChangePartner.Active, _start.Interactable) = (home.Length > 1, partner != null);
        NeedleAmount.Text = $"{plan.Hooks}";
        (UpNeedle.Interactable, DownNeedle.Interactable) = (partner != null && plan.HookMultiple < plan.Stage.HookMaxMultiple, partner != null && plan.HookMultiple > 1);
    }

    // Somebody may come home meanwhile.
    protected override void OnUpdate()
    {
        if (_plan != null && _plan.PartnerIndex != _partner) Show(_plan);
    }

    static string Effect(int type, int percent) => type > 0 ? CV_Localization.Format($"PartnerFishingEffect_{type}", eTextCategory.Partner, percent) : "";

    void OnChangePartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var partners = GameIoc.PartnerFishingViewModel.GetPartnersAtHome();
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
