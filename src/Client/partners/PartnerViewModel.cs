/*
 * Turns server replies into the list of partners and publishes the selected partner's level and
 * experience to the screens. Each request changes nothing until its reply arrives, and then hands
 * the parts of the reply to the update methods. Those that touch the list build fresh entries with
 * Describe and end in SetSelectedPartner, which picks the selected entry again and refreshes the
 * reactive values. The "new" marks live in the entries, while PartnerChangeNewIcon is a summary
 * that is right only after CheckNewPartner has run.
 */
using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

/// <summary>
/// The player's partners, with their skills, cheers, costumes, fish bowls and bag. The server sends everything at each login, and later most of what
/// changes. The "new" marks are made here.
/// </summary>
public partial class PartnerViewModel
{
    /// <summary>
    /// Kept in the order of arrival, and ReplacePartner moves an entry to the end, so methods that
    /// need a steady order sort by PartnerIndex.
    /// </summary>
    readonly List<PartnerDesc> _partners = [];
    /// <summary>
    /// Refers to an object in the list, so code that swaps entries must call SetSelectedPartner, or
    /// this one keeps showing the old level and name.
    /// </summary>
    PartnerDesc _selectedPartner = new();                // an empty one until the login

    readonly ReactiveProperty<float> _selectedPartnerExp = new();
    readonly ReactiveProperty<int> _selectedPartnerLevel = new(1);
    readonly ReactiveProperty<bool> _partnerChangeNewIcon = new();

    public ReadOnlyReactiveProperty<float> SelectedPartnerExp => _selectedPartnerExp;        // percent of the current level
    public ReadOnlyReactiveProperty<int> SelectedPartnerLevel => _selectedPartnerLevel;
    public ReadOnlyReactiveProperty<bool> PartnerChangeNewIcon => _partnerChangeNewIcon;

    static void LogEvent(eFacebookEventParam param, object value) => FacebookWrapper.Instance.LogEvent(eFacebookEventType.Partner, param, value);

    // ---- the player's partners ----

    public PartnerDesc GetSelectedPartner() => _selectedPartner;
    /// <summary>
    /// The array is new at each call, but its elements are the live entries of the list.
    /// </summary>
    public PartnerDesc[] GetPartners() => [.. _partners.OrderBy(partner => partner.PartnerIndex)];
    public bool IshavePartnerCheck(int partnerIndex) => Find(partnerIndex) != null;
    public int GetPartnerLevel() => _selectedPartner.Level;

    /// <summary>
    /// A partner's own name, also for one whom the player doesn't have yet. PartnerDesc.Name is the one that the player gave, if any.
    /// </summary>
    public static string GetPartnerName(int partnerIndex) => TableData.Instance.GetPartner(partnerIndex)?.GetName() ?? "";

    /// <summary>All partners with their skills, the selected partner first.</summary>
    public PartnerProfileDesc[] GetPartnerProfile() =>
    [
        .. _partners
            .OrderByDescending(partner => partner == _selectedPartner)
            .ThenBy(partner => partner.PartnerIndex)
            .Select(partner => new PartnerProfileDesc
            {
                PartnerIndex = partner.PartnerIndex,
                PartnerLevel = partner.Level,
                PartnerNickName = partner.NickName,
                Selected = partner.Selected,
                Skill = SkillOf(partner.PartnerIndex),
            }),
    ];

    PartnerDesc? Find(int partnerIndex) => _partners.Find(partner => partner.PartnerIndex == partnerIndex);

    // ---- news from the server ----

    public void UpdatePartnerList(List<Partner>? partners)
    {
        // The whole list is replaced. A null list counts as empty, and a partner without a table
        // row is left out.
        _partners.Clear();
        foreach (var partner in partners ?? [])
            if (Describe(partner) is { } desc) _partners.Add(desc);
        SetSelectedPartner();
    }

    /// <summary>
    /// Replaces a known partner in place. One who isn't in the list is ignored here; ReplacePartner
    /// is the method that adds.
    /// </summary>
    public void UpdatePartnerInfo(Partner partner)
    {
        int position = _partners.FindIndex(known => known.PartnerIndex == partner.partner_idx);
        if (position < 0 || Describe(partner) is not { } desc) return;
        _partners[position] = desc;
        SetSelectedPartner();
    }

    public void ReplacePartner(Partner partner, bool isNew)
    {
        // Describe comes before the removal, so a partner without a table row leaves the list as
        // it was.
        if (Describe(partner) is not { } desc) return;
        desc.IsNew = isNew;
        _partners.RemoveAll(known => known.PartnerIndex == desc.PartnerIndex);
        _partners.Add(desc);
        SetSelectedPartner();
    }

    /// <summary>
    /// Joins the server's record with its table row, or gives null and a warning if there is no
    /// row. It doesn't fill IsNew; ReplacePartner sets that afterwards.
    /// </summary>
    static PartnerDesc? Describe(Partner partner)
    {
        if (TableData.Instance.GetPartner(partner.partner_idx) is not { } row)
        {
            GameLog.Warning(GameLog.Category.Partner, $"Partner: no row {partner.partner_idx}");
            return null;
        }
        return new()
        {
            PartnerIndex = row.Index, Level = partner.level, Exp = partner.exp, Item = row,
            Selected = partner.selected, NickName = partner.name ?? "", NameCheck = partner.name_check,
        };
    }

    /// <summary>
    /// Callers must be ready for null, which is logged as a warning.
    /// </summary>
    static tb_PartnerStatusEx? StatusOf(int partnerIndex, int level)
    {
        var row = tb_PartnerStatus.Manager.GetItem(partnerIndex, level);
        if (row == null)
            GameLog.Warning(GameLog.Category.Partner, $"PartnerStatus: no row for partner {partnerIndex} at level {level}");
        return row;
    }

    void SetSelectedPartner()
    {
        // If the server marked nobody as selected, the first of the list is taken. With an empty
        // list the former selection and its values stay.
        if ((_partners.Find(partner => partner.Selected) ?? _partners.FirstOrDefault()) is not { } selected) return;
        _selectedPartner = selected;
        _selectedPartnerExp.Value = ExpPercent(selected);
        _selectedPartnerLevel.Value = selected.Level;
    }

    /// <summary>
    /// Exp counts from the partner's beginning, so the total at which this level starts is
    /// subtracted first. With TotalExp 300, a level of 200 and Exp 350, gained is 50 and the result
    /// 25.
    /// </summary>
    static float ExpPercent(PartnerDesc partner)
    {
        if (StatusOf(partner.PartnerIndex, partner.Level) is not { } row) return 0;
        int gained = partner.Exp - row.TotalExp;
        // At the highest level experience can run past the end of the level: 250 gained of 200
        // would give 125, so it is held at 100. A level without a length also counts as full,
        // because dividing by 0 would give no usable number.
        bool isFull = gained >= row.Exp && partner.Level == tb_PartnerStatus.Manager.GetMaxLevel(partner.PartnerIndex);
        return isFull || row.Exp <= 0 ? 100 : gained * 100f / row.Exp;
    }

    // ---- requests ----

    /// <summary>Asks for everything, at each login. The partners come first, because UpdateSkill looks at them.</summary>
    public WaitForResponse<ReadPartnerInfoAllService.ResponseContext> RequestPartnerRoom() =>
        ReadPartnerInfoAllService.Spawn().Request().OnSuccess(reply =>
        {
            UpdatePartnerList(reply.partner_status);
            UpdateItems(reply.partner_inven);
            UpdateSkill(reply.user_skill);
            UpdateCostume(reply.user_costume);
            // The reply holds all bowls, so those from an earlier login must go before the new
            // ones are added.
            _fishBowls.Clear();
            AddFishbowles(reply.user_fishbowl);
            UpdateCheer(reply.user_cheer);
        });

    public WaitForResponse RequestChangeName(string nickname, int partnerIdx)
    {
        var service = PartnerNameChangeService.Spawn();
        service.Context.partner_idx = partnerIdx;
        service.Context.change_name = nickname;
        // The new name is taken from the reply and not from the argument, so the list shows what
        // the server has stored.
        return service.Request().OnSuccess(reply =>
        {
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Partner, $"{eFacebookEventParam.Partner_NickName_Edit} {partnerIdx}", "Success");
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            UpdatePartnerInfo(reply.partner_status);
        });
    }

    /// <summary>
    /// The server is told only the item's index. itemUId serves to take the used item out of the
    /// local bag once the server has agreed.
    /// </summary>
    public WaitForResponse RequestUnlockPartner(int itemUId, int itemIndex, int partnerIndex)
    {
        var service = AddPartnerService.Spawn();
        service.Context.partner_idx = partnerIndex;
        service.Context.item_idx = itemIndex;
        return service.Request().OnSuccess(reply =>
        {
            RemoveItem(itemUId);
            // Must come before UpdateSkill, which looks at the partners and would otherwise miss
            // the new one.
            ReplacePartner(reply.partner_status, isNew: true);
            ReplaceCostumes(reply.cur_costum);
            UpdateSkill(reply.user_skill);
            UpdateCheer(reply.user_cheer);
            AddFishbowles(reply.user_fishbowl);
        });
    }

    public WaitForResponse RequestPartnerChange(int partnerIndex)
    {
        var service = ChangePartnerService.Spawn();
        service.Context.partner_idx = partnerIndex;
        return service.Request().OnSuccess(reply =>
        {
            // The reply brings the whole list with its Selected flags, so the former and the new
            // partner change together. The bowls are refreshed after that, when the new selection
            // is in place.
            UpdatePartnerList(reply.parner_info);
            RefreshFishbowlPointNormalize();
        });
    }

    // ---- new marks ----

    public void CheckNewPartner() => _partnerChangeNewIcon.Value = _partners.Exists(partner => partner.IsNew);
    /// <summary>
    /// False also for a partner whom the player doesn't have.
    /// </summary>
    public bool CheckNextNewPartner(int partnerIndex) => Find(partnerIndex) is { IsNew: true };

    public void SetPartnerDisableNewIcon(int partnerIndex)
    {
        if (Find(partnerIndex) is { } partner) partner.IsNew = false;
        // The icon is worked out again instead of being switched off, because another partner may
        // still be new.
        CheckNewPartner();
    }

    /// <summary>True when the partner buttons in the harbour and in a play show a "new" mark.</summary>
    public bool CheckPartnerAllNewMark()
    {
        // Both checks run before the icons are read, because a mark set since the last check
        // wouldn't show in them yet.
        CheckNewItemInBag();
        CheckNewPartner();
        return _partnerInventoryNewIcon.Value || _partnerChangeNewIcon.Value || HasSomethingToLearn;
    }

    /// <summary>True when the partner who is aboard can learn a cheer or a skill now.</summary>
    public bool HasSomethingToLearn => IsItCheerUpgradeable() || IsItAllSkillUpUpgradeable();
}
