/*
 * Keeps the partners' fish bowls, each joined with the table row for the player's level.
 * AddFishbowles appends bowls, ReplaceFishbowl updates one from a reply, and
 * CheckLevelUpFishbowles builds all of them anew. SelectedFishbowlPointNormalize is a copy of the
 * value of the bowl in use, so RefreshFishbowlPointNormalize must follow each change to the bowls
 * or to the selected partner.
 */
using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

partial class PartnerViewModel
{
    readonly List<PartnerFishBowlDesc> _fishBowls = [];
    readonly ReactiveProperty<float> _selectedFishbowlPointNormalize = new();

    /// <summary>How full the bowl is that the selected partner uses (see PartnerFishBowlDesc.PointNormalize).</summary>
    public ReadOnlyReactiveProperty<float> SelectedFishbowlPointNormalize => _selectedFishbowlPointNormalize;

    public PartnerFishBowlDesc[] GetFishBowls() => [.. BowlsOf(_selectedPartner.PartnerIndex)];
    /// <summary>The bowl that a partner uses, or null. Without a partnerIndex it asks for the selected partner.</summary>
    public PartnerFishBowlDesc? GetFishBowlByPartnerIndex(int? partnerIndex = null) =>
        BowlsOf(partnerIndex ?? _selectedPartner.PartnerIndex).FirstOrDefault(bowl => bowl.Selected.Value);
    public string GetFishBowlName() => GetFishBowlByPartnerIndex() is { } bowl ? CV_Localization.GetFishbowlName(bowl.Item.Index) : "";

    IEnumerable<PartnerFishBowlDesc> BowlsOf(int partnerIndex) => _fishBowls.Where(bowl => bowl.PartnerIndex == partnerIndex);

    /// <summary>
    /// Appends without looking for bowls that are already there. For a bowl that may be known, use
    /// ReplaceFishbowl.
    /// </summary>
    public void AddFishbowles(List<UserPartnerFishBowl>? fishBowls)
    {
        foreach (var bowl in fishBowls ?? [])
            AddBowl(bowl.fish_bowl_id, bowl.partner_idx, bowl.cur_point, bowl.selected);
        RefreshFishbowlPointNormalize();
    }

    /// <summary>
    /// The row is that of the player's present level. Without one the bowl is logged and left out.
    /// Callers refresh the selected value themselves, once after all their bowls.
    /// </summary>
    void AddBowl(int id, int partnerIndex, int point, bool selected)
    {
        if (PartnerRules.FishBowl(TableData.Instance, id, CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue) is not { } row)
        {
            GameLog.Warning(GameLog.Category.Partner, $"PartnerFishBowl: no row for bowl {id}");
            return;
        }
        var bowl = new PartnerFishBowlDesc(row) { PartnerIndex = partnerIndex };
        bowl.Set(point, selected);
        _fishBowls.Add(bowl);
    }

    /// <summary>
    /// Gives 0 when the selected partner uses no bowl.
    /// </summary>
    public void RefreshFishbowlPointNormalize() => _selectedFishbowlPointNormalize.Value = GetFishBowlByPartnerIndex()?.PointNormalize.Value ?? 0;

    /// <summary>Looks up the bowls' rows again. To be called when the player has reached a new level.</summary>
    public void CheckLevelUpFishbowles()
    {
        var old = _fishBowls.ToList();
        _fishBowls.Clear();
        // The points stay and the gauge is worked out again: 150 points are 1.5 at a price of 100,
        // but 0.75 if the new row asks for 200.
        foreach (var bowl in old) AddBowl(bowl.FishBowlId, bowl.PartnerIndex, bowl.Point, bowl.Selected.Value);
        RefreshFishbowlPointNormalize();
    }

    /// <summary>
    /// A bowl is known by partner and id together. A known one is changed in place, so those who
    /// watch its reactive values stay connected.
    /// </summary>
    public void ReplaceFishbowl(UserPartnerFishBowl fishBowl)
    {
        if (BowlsOf(fishBowl.partner_idx).FirstOrDefault(bowl => bowl.FishBowlId == fishBowl.fish_bowl_id) is { } known)
            known.Set(fishBowl.cur_point, fishBowl.selected);
        else
            AddBowl(fishBowl.fish_bowl_id, fishBowl.partner_idx, fishBowl.cur_point, fishBowl.selected);
        RefreshFishbowlPointNormalize();
    }

    public WaitForResponse RequestChangeFishBowl(int fishBowlId)
    {
        var service = PartenrFishBowlChangeService.Spawn();
        service.Context.fishbowl_id = fishBowlId;
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        // ReplaceFishbowl touches one bowl and does not deselect the others, so the reply has to
        // list the bowl that is no longer used as well as the new one.
        return service.Request(showIndicator: false).OnSuccess(reply => Array.ForEach(reply.user_fishbowl ?? [], ReplaceFishbowl));
    }

    /// <summary>Takes the reward of a full bowl. The caller shows the rewards from the reply.</summary>
    public WaitForResponse<PartnerFishBowlRewardService.ResponseContext> RequestFishBowlGift(int fishBowlId)
    {
        var service = PartnerFishBowlRewardService.Spawn();
        service.Context.fishbowl_id = fishBowlId;
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        return service.Request().OnSuccess(reply =>
        {
            Possessions.Receive(reply.player, reply.drop_items, reply.drop_partner_invens);
            // The points that are left come from the server; nothing is subtracted here.
            ReplaceFishbowl(reply.user_fishbowl);
            LogEvent(eFacebookEventParam.Partner_Fishbowl_Reward, 0);
        });
    }
}
