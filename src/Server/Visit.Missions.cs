using Brinecast.Contract;
using static Brinecast.Contract.MissionActionType;

namespace Brinecast.Server;

// The player's missions: what they count, and where they come from. Also writes the mail with which the server sends things.
sealed partial class Visit
{
    const int MailDays = 30;
    const int MissionItemRate = 60;                      // percent of the catches that bring what a mission looks for

    // What the player can do with a landed fish.
    static readonly MissionActionType[] Settling = [FishSellFishAnyNoneNone, FishPutFishAnyNoneNone, FishPresentFishAnyNoneNone];

    /// <summary>The missions that this request moved on. Every reply brings them.</summary>
    public List<Mission> Performed { get; } = [];

    /// <summary>
    /// Counts something that the player did, for missions and for the player's grade. `which` is the stage, fish, partner, mission item or type of
    /// gear with which it was done; `rarity` is only needed for gear. The action is the general one ("any fish"): missions that ask for a certain
    /// fish, a boss or a rare one count it too. Pay and Give call this for money and things. What can be read off the player's state, such as a
    /// level, is counted without a call.
    /// </summary>
    public void Did(MissionActionType action, int times = 1, int which = 0, int rarity = 0)
    {
        foreach (var mission in Account.Missions)
            if (Tables.GetMissionGroup(mission.group_idx) is { } group && Counts(group, action, which, rarity))
                Reach(mission, (int)Math.Min((long)mission.count + times, int.MaxValue));
        foreach (var row in Tables.UserGradeExpList)
            if (Enum.TryParse<MissionActionType>(row.Action, out var deed) && Counts(new() { ActionIndex = (int)deed }, action, which, rarity))
                AddGradeExp(row.Exp * times);
    }

    // Whether a mission of this group counts what was done.
    bool Counts(tb_MissionGroup group, MissionActionType done, int which, int rarity)
    {
        var (deed, kind) = MissionRules.DeedOf((MissionActionType)group.ActionIndex);
        if (deed != done) return false;
        var fish = done is FishCaughtFishAnyNoneNone or FishSellFishAnyNoneNone or FishPutFishAnyNoneNone or FishPresentFishAnyNoneNone
            ? Tables.GetFish(which)
            : null;
        return kind switch
        {
            MissionKind.Certain => which == group.Attr1Value,
            MissionKind.RarityIs => (fish?.Rarity ?? rarity) == group.Attr2Value,
            MissionKind.RarityFrom => (fish?.Rarity ?? rarity) >= group.Attr2Value,
            MissionKind.Boss => fish?.Boss == 1,
            MissionKind.Predator => fish?.Predator == 1,
            MissionKind.Rod => which == (int)CV_Enum.eItemType.Rod,
            MissionKind.Reel => which == (int)CV_Enum.eItemType.Reel,
            MissionKind.Lure => which == (int)CV_Enum.eItemType.Lure,
            MissionKind.Line => which == (int)CV_Enum.eItemType.Line,
            _ => true,
        };
    }

    // Called at the end of each request. Some missions ask how things stand, such as for a level, and not how often something was done. The others
    // are looked at too, as newer tables may ask for less than they have counted already.
    void CountMissions()
    {
        foreach (var mission in Account.Missions)
            if (Tables.GetMissionGroup(mission.group_idx) is { } group)
                Reach(mission, Standing((MissionActionType)group.ActionIndex, group.Attr1Value) ?? mission.count);
    }

    int? Standing(MissionActionType action, int which) => action switch
    {
        // The daily mission that pays for completing all others counts those.
        NoneNoneNoneNoneNone => Account.Missions.Count(mission => mission.Is(eMissionType.Daily) && mission.Is(eMissionStatus.Complete)),
        UserLevelNoneNoneNoneNone => Player.level,
        UserGradeNoneNoneNoneNone => Player.grade,
        StageStar3ClearStageAnyNoneNone => Tables.Stage.Count(IsStarred),
        StageStar3ClearStageCertainNoneNone => Tables.GetStage(which) is { } stage && IsStarred(stage) ? 1 : 0,
        PartnerUnlockPartnerAnyNoneNone => Account.Partners.Count,
        PartnerUnlockPartnerCertainNoneNone => Account.Partners.Count(partner => partner.partner_idx == which),
        PartnerLevelPartnerAnyNoneNone or PartnerLevelPartnerCertainNoneNone =>
            Account.Partners.Where(partner => which == 0 || partner.partner_idx == which).Max(partner => (int?)partner.level),
        PartnerPassiveSkillLevelPartnerAnyNoneNone or PartnerPassiveSkillLevelPartnerCertainNoneNone =>
            BestSkill(CV_Enum.ePartnerSkillType.Passive, which),
        PartnerActiveSkillLevelPartnerAnyNoneNone or PartnerActiveSkillLevelPartnerCertainNoneNone =>
            BestSkill(CV_Enum.ePartnerSkillType.ActiveSkill, which),
        CollectionStageCompleteStageAllNoneNone => Complete(CV_Enum.CollectionType.Region),
        CollectionRarityCompleteRarityAllNoneNone => Complete(CV_Enum.CollectionType.Rarity),
        ContentsTutorialTutorialAnyNoneNone => Account.SeenTutorials.Count,
        _ => null,
    };

    int? BestSkill(CV_Enum.ePartnerSkillType type, int partner) =>
        Account.Skills.Where(skill => skill.skill_type == (int)type && (partner == 0 || skill.partner_idx == partner))
            .Max(skill => (int?)skill.skill_reinforce_lv);

    bool IsStarred(tb_Stage stage) => FishingRules.Stars(Tables, stage, Account.BestLengths.ContainsKey) >= 3;
    int Complete(CV_Enum.CollectionType type) =>
        Tables.Collection.Count(row => row.CollectionType == (int)type && Account.Sets.ContainsKey(row.Index));

    // Raises what a mission has counted. Once that is enough, its reward waits.
    void Reach(Mission mission, int count)
    {
        if (mission.Is(eMissionStatus.Wait) || MissionRules.Row(Tables, mission) is not { } row) return;
        count = Math.Max(count, mission.count);
        bool isDone = mission.Is(eMissionStatus.Progress) && count >= row.TargetCount;
        if (count == mission.count && !isDone) return;
        // Achievements count on while their reward waits, since the next one of their chain begins with this count.
        mission.count = mission.Is(eMissionType.Achieve) ? count : Math.Min(count, row.TargetCount);
        if (!mission.Is(eMissionStatus.Progress)) return;
        if (isDone) mission.state = (int)eMissionStatus.Reward;
        if (!Performed.Contains(mission)) Performed.Add(mission);
    }

    /// <summary>For developers: lets the mission's reward wait, as if everything for it had been done.</summary>
    public void Clear(Mission mission)
    {
        if (mission.Is(eMissionStatus.Wait)) mission.state = (int)eMissionStatus.Progress;
        if (MissionRules.Row(Tables, mission) is { } row) Reach(mission, row.TargetCount);
    }

    // ---- where missions come from ----

    // On the first request of a day the daily missions begin anew, and missions that are new in the tables are added. The rewards of yesterday's
    // daily missions that were not taken come by mail, and so do the prizes of old seasons.
    void BeginDay()
    {
        if (Account.MissionDay == Now.Date) return;
        // Mail is kept for MailDays. Days on which the player stayed away don't count. The limit matters after the clock was wrong for a while.
        int daysAway = Math.Max(0, (Now.Date - Account.MissionDay).Days - 1);
        var latest = Now.AddDays(MailDays);
        foreach (var gift in Account.Gifts)
        {
            var end = WireTime.Read(gift.exp_time).AddDays(daysAway);
            gift.exp_time = WireTime.Write(end < latest ? end : latest);
        }
        Account.MissionDay = Now.Date;
        SeasonEndpoints.SendLatePrizes(this);
        // One at a time, as paying for the last one may complete the mission that rewards for all others.
        while (Account.Missions.Find(mission => mission.Is(eMissionType.Daily) && mission.Is(eMissionStatus.Reward)) is { } late)
        {
            late.state = (int)eMissionStatus.Complete;
            foreach (var (index, count) in MissionRules.Row(Tables, late)!.Rewards) Post(index, count, MailTitle.LeftBehind);
            CountMissions();
        }
        Account.Missions.RemoveAll(mission => mission.Is(eMissionType.Daily));
        Performed.RemoveAll(mission => mission.Is(eMissionType.Daily));
        // Whoever got help yesterday may call out to the boat again.
        Account.Missions.RemoveAll(mission => mission.Is(eMissionType.Sudden) && mission.Is(eMissionStatus.Complete));

        foreach (var row in Tables.MissionDaily.Where(row => CanCount(row.GroupIndex)))
            Begin(eMissionType.Daily, row.Index, row.GroupIndex, eMissionStatus.Progress);
        foreach (var row in Tables.MissionStage.Where(row => CanCount(row.GroupIndex)))
            if (FindMission(row.Index) == null) Begin(eMissionType.Stage, row.Index, row.GroupIndex, eMissionStatus.Wait);
        // The chain of a completed achievement may have got a further step.
        foreach (var done in Account.Missions.FindAll(mission => mission.Is(eMissionType.Achieve) && mission.Is(eMissionStatus.Complete))) GoOn(done);
        foreach (var chain in Tables.MissionAchieve.Where(row => CanCount(row.GroupIndex)).ToLookup(row => row.GroupIndex))
            if (!Account.Missions.Exists(mission => IsOf(chain.Key, mission))) BeginChain(chain);
    }

    bool CanCount(int group) => Tables.GetMissionGroup(group) != null;
    static bool IsOf(int chain, Mission mission) => mission.Is(eMissionType.Achieve) && mission.group_idx == chain;

    // Begins a chain of achievements with its first step. When the player's step is put aside, as the tables lack it, the chain goes on with the step
    // after it.
    void BeginChain(IGrouping<int, tb_MissionAchieve> chain)
    {
        var last = Account.Aside.Missions.Where(mission => IsOf(chain.Key, mission)).MaxBy(mission => mission.mission_idx);
        if (chain.FirstOrDefault(row => last == null ? row.SequenceValue == 1 : row.Index > last.mission_idx) is { } step)
            BeginStep(step, last?.count ?? 0);
    }

    Mission BeginStep(tb_MissionAchieve step, int count)
    {
        var mission = Begin(eMissionType.Achieve, step.Index, step.GroupIndex,
            count < step.TargetCount ? eMissionStatus.Progress : eMissionStatus.Reward);
        mission.count = count;
        return mission;
    }

    /// <summary>
    /// Puts the next achievement of a chain in the place of the one that was paid, and returns it. It goes on with the same count. Null when the
    /// chain ends here, or when the player has a later step already, since the tables lacked this one for a while.
    /// </summary>
    public Mission? GoOn(Mission paid)
    {
        if (Tables.GetMissionAchieve(paid.mission_idx) is not { } row) return null;
        var step = Tables.MissionAchieve
            .FirstOrDefault(next => next.GroupIndex == row.GroupIndex && next.SequenceValue == row.SequenceValue + 1);
        if (step == null) return null;
        Account.Missions.Remove(paid);
        bool isFurther = AllOf(all => all.Missions)
            .Any(mission => IsOf(row.GroupIndex, mission) && mission.mission_idx > paid.mission_idx);
        return isFurther ? null : BeginStep(step, paid.count);
    }

    public Mission? FindMission(int index) => Account.Missions.Find(mission => mission.mission_idx == index);

    public Mission Begin(eMissionType type, int index, int group, eMissionStatus state)
    {
        var mission = new Mission { type = (int)type, mission_idx = index, group_idx = group, state = (int)state };
        Account.Missions.Add(mission);
        return mission;
    }

    /// <summary>Some catches bring a thing for which only a mission of this stage asks. The mission counts it; the player never has it.</summary>
    public void FindMissionItems(int stage)
    {
        var wanted = Account.Missions
            .Where(mission => mission.Is(eMissionStatus.Progress) && Tables.GetMissionStage(mission.mission_idx)?.StageIndex == stage)
            .Select(mission => Tables.GetMissionGroup(mission.group_idx))
            .Where(group => group?.ActionIndex == (int)ItemGetMissionitemCertainNoneNone)
            .ToList();
        foreach (var group in wanted)
            if (Random.Next(100) < MissionItemRate) Did(ItemGetMissionitemCertainNoneNone, which: group!.Attr1Value);
    }

    /// <summary>
    /// Now and then somebody calls out to the boat with a sudden mission. There is no call while another mission of this stage waits to be paid, or
    /// will wait once this fish is sold, kept or given away: the client would tell of the call first. Nor is there one until the middle story of a
    /// mission has been told, as the client skips that story while somebody has called. A sudden mission that was declined is removed with the next
    /// catch, which brings no new one. One that was paid stays until the next day, as nobody wants to hear the same story again on the same evening.
    /// </summary>
    public Mission? OfferSuddenMission(int stage, int fish)
    {
        if (Account.Missions.Find(mission =>
            mission.Is(eMissionType.Sudden) && Tables.GetMissionSudden(mission.mission_idx)?.StageIndex == stage) is { } last)
        {
            if (last.Is(eMissionStatus.Wait)) Account.Missions.Remove(last);
            return null;
        }
        bool isStoryNear = Account.Missions.Exists(mission =>
            Tables.GetMissionStage(mission.mission_idx) is { } row && row.StageIndex == stage
            && (mission.Is(eMissionStatus.Reward) || CanBeLastOf(mission, fish)
                || (mission.Is(eMissionStatus.Progress) && mission.count <= row.MiddleStoryTargetCount)));
        if (isStoryNear) return null;

        int percent = Tables.MissionSuddenFirstRate.FirstOrDefault(row => row.StageIndex == stage)?.DefaultRate ?? 0;
        if (Random.Next(100) >= percent) return null;
        var row = Random.Draw(Tables.MissionSudden.Where(row => row.StageIndex == stage && CanCount(row.GroupIndex)), _ => 1);
        return row == null ? null : Begin(eMissionType.Sudden, row.Index, row.GroupIndex, eMissionStatus.Wait);
    }

    // Whether the mission lacks nothing but this fish, should the player sell it, keep it or give it away.
    bool CanBeLastOf(Mission mission, int fish)
    {
        if (!mission.Is(eMissionStatus.Progress)) return false;
        if (MissionRules.Row(Tables, mission) is not { } row || mission.count < row.TargetCount - 1) return false;
        return Tables.GetMissionGroup(mission.group_idx) is { } group && Settling.Any(deed => Counts(group, deed, fish, 0));
    }

    /// <summary>Sends the player a present from one of the villagers. The title is the number of a text.</summary>
    public void Post(int itemIndex, int count, int title, int sender = MailSender.TheVillage) =>
        (IsKnown(itemIndex) ? Account : Account.Aside).Gifts.Add(new()
        {
            idx = NextId(), sender_idx = sender, sender_name = "", sender_img = "", title_code = title,
            item_idx = itemIndex, item_count = count, item_type = KindOf(itemIndex),
            recv_time = WireTime.Write(Now), exp_time = WireTime.Write(Now.AddDays(MailDays)),
        });
}
