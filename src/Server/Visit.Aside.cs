using Brinecast.Contract;

namespace Brinecast.Server;

// What the tables have no row for can't be shown, used or counted, and takes nobody's place. It stays the player's all the same, for the row may only be
// misspelt: everything else sees just what has a row, and when a row is back, so is what it tells of.
sealed partial class Visit
{
    delegate ref bool Mark<T>(T thing);

    void PutAside()
    {
        Sort(all => all.Partners, partner => Tables.GetPartner(partner.partner_idx) != null, partner => ref partner.selected, _ => 0);
        Crew.FindCompany(this);
        Sort(all => all.PartnerItems, item => Tables.GetPartnerItem(item.item_idx) != null);
        Sort(all => all.Costumes, costume => IsAboard(costume.partner_idx) && Tables.GetPartnerItem(costume.item_idx) != null, costume => ref costume.equip, costume => (costume.partner_idx, costume.item_type));
        Sort(all => all.Skills, skill => IsAboard(skill.partner_idx));
        Sort(all => all.Cheers, cheer => IsAboard(cheer.partner_idx));
        Sort(all => all.Bowls, bowl => IsAboard(bowl.partner_idx) && PartnerRules.FishBowl(Tables, bowl.fish_bowl_id, Player.level) != null, bowl => ref bowl.selected, bowl => bowl.partner_idx);
        Sort(all => all.Trips, trip => IsAboard(trip.Info.partner_idx) && Tables.GetStage(trip.Info.stage_idx) != null && Tables.GetFish(trip.Fish.fish_idx) != null);

        Sort(all => all.Aquariums, tank => Tables.GetFishTank(tank.aquarium_idx) != null, tank => ref tank.selected, _ => 0);
        Sort(all => all.Fishes, fish => Account.Aquariums.Exists(tank => tank.aquarium_idx == fish.aquarium_idx) && Tables.GetFish(fish.fish_idx) != null);

        Sort(all => all.Items, item => Tables.GetItem(item.item_idx) != null, item => ref item.is_equip, item => ItemRules.IsGear(item.item_type) ? item.item_type : null);
        Sort(all => all.Boxes, box => Tables.GetItem(box.item_idx) != null);
        Sort(all => all.Missions, mission => MissionRules.Row(Tables, mission) != null);

        foreach (var gift in Sort(all => all.Gifts, gift => IsKnown(gift.item_idx))) (gift.item_type, gift.exp_time) = (KindOf(gift.item_idx), WireTime.Write(Now.AddDays(MailDays)));

        // Fish that still fight are nobody's yet.
        if (Account.Bite is { } bite && !IsThere(bite)) Account.Bite = null;
        foreach (var state in Account.Stages.Values)
            if (state.Lost is { } lost && !IsThere(lost)) (state.Lost, state.IsRetryPaid, state.Retries) = (null, false, 0);

        bool IsThere(Bite bite) => Tables.GetFish(bite.Fish.bite_fish.fish_idx) != null && Tables.GetStage(bite.Stage) != null;
    }

    /// <summary>With what is put aside. Whatever the player chooses is chosen from all of it, or an earlier choice would be back with its row.</summary>
    public IEnumerable<T> AllOf<T>(Func<Belongings, List<T>> kind) => kind(Account).Concat(kind(Account.Aside));

    // Gives what is back.
    List<T> Sort<T>(Func<Belongings, List<T>> kind, Predicate<T> hasRow)
    {
        var (here, aside) = (kind(Account), kind(Account.Aside));
        var (back, gone) = (aside.FindAll(hasRow), here.FindAll(thing => !hasRow(thing)));
        here.RemoveAll(gone.Contains);
        aside.RemoveAll(back.Contains);
        here.AddRange(back);
        aside.AddRange(gone);
        if (gone.Count > 0) ServerLog.Write($"The tables lack rows for {gone.Count} {typeof(T).Name} of account {Id}. Until they have them, these are put aside.");
        return back;
    }

    // Of those that are alike one is marked, as worn or chosen. While that is gone, the first of the others stands in for it.
    void Sort<T>(Func<Belongings, List<T>> kind, Predicate<T> hasRow, Mark<T> mark, Func<T, object?> likeness)
    {
        var (here, aside) = (kind(Account), kind(Account.Aside));
        foreach (var thing in here.FindAll(thing => mark(thing) && !hasRow(thing)))
            if (likeness(thing) == null || aside.Exists(chosen => mark(chosen) && AreAlike(chosen, thing))) mark(thing) = false;         // it only stood in
        foreach (var thing in Sort(kind, hasRow).FindAll(thing => mark(thing)))
            foreach (var other in here.Where(other => AreAlike(thing, other))) mark(other) = ReferenceEquals(other, thing);
        foreach (var thing in aside.Where(thing => mark(thing)))
            if (here.FindAll(other => AreAlike(thing, other)) is [var first, ..] others && !others.Exists(other => mark(other))) mark(first) = true;

        bool AreAlike(T one, T other) => likeness(one)!.Equals(likeness(other));
    }
}
