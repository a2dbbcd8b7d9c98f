/*
 * Keeps the cheers of all partners in one list and filters it by partner when asked. UpdateCheer
 * joins the table with the server's list, and SetLevel moves a cheer to a level together with its
 * rows. Prices are checked and booked by CanPay and Step, which the skills use as well. Both
 * requests change the cheers after the server's reply.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

partial class PartnerViewModel
{
    readonly List<PartnerCheerDesc> _cheers = [];

    public PartnerCheerDesc[] GetPartnerCheerData() => [.. CheersOf(_selectedPartner.PartnerIndex)];
    IEnumerable<PartnerCheerDesc> CheersOf(int partnerIndex) => _cheers.Where(cheer => cheer.PartnerIndex == partnerIndex);

    /// <summary>Replaces all cheers. Those that the server's list lacks are still to be learned.</summary>
    public void UpdateCheer(List<UserPartnerCheer>? cheers)
    {
        _cheers.Clear();
        // Each cheer has a row of level 0, so these rows give one entry per cheer. SetLevel then
        // swaps in the row of the level reached.
        foreach (var row in tb_PartnerCheer.Objects.Where(row => row.CheerLv == 0))
        {
            var cheer = new PartnerCheerDesc(row);
            var learned = cheers?.Find(known => known.cheer_id == row.CheerId);
            SetLevel(cheer, learned?.cheer_lv ?? 0);
            cheer.Selected = learned is { selected_cheer: true };
            _cheers.Add(cheer);
        }
    }

    /// <summary>
    /// At level 2, Item is the row of level 2 and NextItem that of level 3. If the table lacks the
    /// current level, Item stays as it was; at the top level NextItem is null.
    /// </summary>
    static void SetLevel(PartnerCheerDesc cheer, int level)
    {
        cheer.CheerLv = level;
        cheer.Unlocked = level > 0;
        cheer.NextItem = tb_PartnerCheer.Manager.GetItem(cheer.CheerId, level + 1);
        cheer.Item = tb_PartnerCheer.Manager.GetItem(cheer.CheerId, level) ?? cheer.Item;
    }

    /// <summary>
    /// CanPay is false for null, so a cheer at its top level gets no mark.
    /// </summary>
    public bool CheckCheerNotifications(PartnerCheerDesc cheer) => CanPay(cheer.NextItem?.Step);
    public bool IsItCheerUpgradeable() => CheersOf(_selectedPartner.PartnerIndex).Any(CheckCheerNotifications);

    /// <summary>The pictures of what the selected partner does for the player: the cheer in use and the passive skills.</summary>
    public string[] GetBuffSpriteIdList() =>
    [
        .. CheersOf(_selectedPartner.PartnerIndex).Where(cheer => cheer.Selected).Select(cheer => ResourceHelper.GetPartnerBuffName(cheer.CheerId)),
        .. GetPartnerSkill().Passive.Where(skill => skill.Level > 0).Select(skill => ResourceHelper.GetPartnerPassiveSkillName(skill.SkillId)),
    ];

    public WaitForResponse RequestCheerEnhance(PartnerCheerDesc cheer)
    {
        var service = CheerUpService.Spawn();
        service.Context.cheer_idx = cheer.NextItem?.Index ?? 0;
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        return service.Request().OnSuccess(reply =>
        {
            // The price is read from NextItem before SetLevel moves it on. Going from level 1 to 2
            // must take the materials of row 2, not of row 3.
            Step(cheer.NextItem?.Step, () => SetLevel(cheer, reply.user_cheer.cheer_lv), reply.partner_inven, reply.player);
            cheer.Selected = reply.user_cheer.selected_cheer;
            // CheerLv is the new level by now. Level 1 means that the cheer was just learned,
            // which is not logged as a reinforcement.
            if (cheer.CheerLv > 1)
                LogEvent(eFacebookEventParam.Partner_Cheer_Reinforce, tb_PartnerCheer.Manager.GetItem(cheer.CheerId, 0)!.EventName);
        });
    }

    public WaitForResponse RequestChangeCheer(int cheerId)
    {
        var service = CheerUseService.Spawn();
        // Kept for the reply, as the player may have selected another partner by then.
        int partner = _selectedPartner.PartnerIndex;
        service.Context.cheer_id = cheerId;
        service.Context.partner_idx = partner;
        return service.Request().OnSuccess(reply =>
        {
            // Goes through all cheers of the partner, so the one used before is switched off in
            // the same pass.
            foreach (var cheer in CheersOf(partner)) cheer.Selected = cheer.CheerId == reply.user_cheer.cheer_id;
        });
    }
}
