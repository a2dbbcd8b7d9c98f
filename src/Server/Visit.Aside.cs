using Brinecast.Contract;

namespace Brinecast.Server;

// Things of the player for which the tables have no row can't be shown or used. They are put aside, not deleted, as the row may only be misspelt. The
// game goes on without them, and they come back as soon as the tables have their row again.
sealed partial class Visit
{
    // Gives the field that tells whether a thing is worn or chosen.
    delegate ref bool Mark<T>(T thing);

    // The order matters: what belongs to a partner comes after the partners, and fish come after their tanks.
    void PutAside()
    {
        Keep(all => all.Partners, partner => Tables.GetPartner(partner.partner_idx) != null, partner => ref partner.selected, _ => 0);
        Crew.FindCompany(this);
        Keep(all => all.PartnerItems, item => Tables.GetPartnerItem(item.item_idx) != null);
        Keep(all => all.Costumes,
            costume => IsAboard(costume.partner_idx) && Tables.GetPartnerItem(costume.item_idx) != null,
            costume => ref costume.equip,
            costume => (costume.partner_idx, costume.item_type));
        Keep(all => all.Skills, skill => IsAboard(skill.partner_idx));
        Keep(all => all.Cheers, cheer => IsAboard(cheer.partner_idx));
        Keep(all => all.Bowls,
            bowl => IsAboard(bowl.partner_idx) && PartnerRules.FishBowl(Tables, bowl.fish_bowl_id, Player.level) != null,
            bowl => ref bowl.selected,
            bowl => bowl.partner_idx);
        Keep(all => all.Trips,
            trip => IsAboard(trip.Info.partner_idx) && Tables.GetStage(trip.Info.stage_idx) != null && Tables.GetFish(trip.Fish.fish_idx) != null);

        Keep(all => all.Aquariums, tank => Tables.GetFishTank(tank.aquarium_idx) != null, tank => ref tank.selected, _ => 0);
        Keep(all => all.Fishes,
            fish => Account.Aquariums.Exists(tank => tank.aquarium_idx == fish.aquarium_idx) && Tables.GetFish(fish.fish_idx) != null);

        Keep(all => all.Items,
            item => Tables.GetItem(item.item_idx) != null,
            item => ref item.is_equip,
            item => ItemRules.IsGear(item.item_type) ? item.item_type : null);
        Keep(all => all.Boxes, box => Tables.GetItem(box.item_idx) != null);
        Keep(all => all.Missions, mission => MissionRules.Row(Tables, mission) != null);

        // Mail that comes back can be opened for as long as new mail.
        foreach (var gift in Keep(all => all.Gifts, gift => IsKnown(gift.item_idx)))
        {
            gift.item_type = KindOf(gift.item_idx);
            gift.exp_time = WireTime.Write(Now.AddDays(MailDays));
        }

        // A fish that still fights is forgotten, not put aside: it is nobody's yet.
        if (Account.Bite is { } bite && !IsThere(bite)) Account.Bite = null;
        foreach (var state in Account.Stages.Values)
            if (state.Lost is { } lost && !IsThere(lost)) state.ForgetLost();

        bool IsThere(Bite bite) => Tables.GetFish(bite.Fish.bite_fish.fish_idx) != null && Tables.GetStage(bite.Stage) != null;
    }

    /// <summary>
    /// All things of a kind, also those that are put aside. Where the player chooses one of them, such as the gear to wear, the marks of all others
    /// have to be cleared, or an earlier choice would come back with its row.
    /// </summary>
    public IEnumerable<T> AllOf<T>(Func<Belongings, List<T>> kind) => kind(Account).Concat(kind(Account.Aside));

    // Puts aside what has no row, and takes back what has one again. Returns what was taken back.
    List<T> Keep<T>(Func<Belongings, List<T>> kind, Predicate<T> hasRow)
    {
        var (here, aside) = (kind(Account), kind(Account.Aside));
        var back = aside.FindAll(hasRow);
        var gone = here.FindAll(thing => !hasRow(thing));
        here.RemoveAll(gone.Contains);
        aside.RemoveAll(back.Contains);
        here.AddRange(back);
        aside.AddRange(gone);
        if (gone.Count > 0)
            ServerLog.Write($"The tables lack rows for {gone.Count} {typeof(T).Name} of account {Id}. Until they have them, these are put aside.");
        return back;
    }

    // The same for things of which the player wears or chooses one in each group. Those for which `likeness` gives the same value are a group. While
    // the chosen one is put aside, the first of the others stands in for it. Things for which `likeness` gives null have no group: when they are put
    // aside, they are simply taken off.
    void Keep<T>(Func<Belongings, List<T>> kind, Predicate<T> hasRow, Mark<T> mark, Func<T, object?> likeness)
    {
        var (here, aside) = (kind(Account), kind(Account.Aside));
        // A marked thing that has to leave loses its mark if a marked one of its group is aside already: it only stood in for that one.
        foreach (var thing in here.FindAll(thing => mark(thing) && !hasRow(thing)))
            if (likeness(thing) == null || aside.Exists(chosen => mark(chosen) && AreAlike(chosen, thing))) mark(thing) = false;
        // A chosen thing that is back takes the mark from the one that stood in for it.
        foreach (var thing in Keep(kind, hasRow).FindAll(thing => mark(thing)))
            foreach (var other in here.Where(other => AreAlike(thing, other))) mark(other) = ReferenceEquals(other, thing);
        // While a chosen thing is aside, the first of its group gets a mark too.
        foreach (var thing in aside.Where(thing => mark(thing)))
        {
            var others = here.FindAll(other => AreAlike(thing, other));
            if (others.Count > 0 && !others.Exists(other => mark(other))) mark(others[0]) = true;
        }

        bool AreAlike(T one, T other) => likeness(one)!.Equals(likeness(other));
    }
}
