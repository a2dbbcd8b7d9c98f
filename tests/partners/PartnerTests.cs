/*
 * Runs the client's partner view model against a GameServer that the test starts itself, with its
 * database file in the profile folder. The constructor starts the server, creates the account and
 * logs in, and LogIn installs the view models and fills them from the server. Do runs the host
 * until a request is answered, and insists on success. Known puts the client's state into one
 * text, which the long test compares before and after a new login. The other tests feed the view
 * model by hand and check what it works out from that.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Server;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

// The client's partners against a real server. After each action the client has to know what a fresh login would tell.
public sealed class PartnerTests : GameTest
{
    const int Wren = 70001, Tamsin = 70002, Gift = 7301, Material = 5101;

    /// <summary>
    /// Read once and shared by the tests of this class, as both the client's side and each server
    /// that is started use the same set.
    /// </summary>
    static readonly TableSet Tables = ServerTables.Read();

    /// <summary>
    /// The long test puts a second server here, so Dispose ends whichever one is current.
    /// </summary>
    GameServer _server;

    /// <summary>
    /// Looked up at each use, because LogIn installs the view models anew and a kept reference
    /// would go on showing the old state.
    /// </summary>
    static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    public PartnerTests()
    {
        Interface.Load();
        TableSet.Published = Tables;
        _server = StartServer();
        // The account has to exist before LogIn, which starts the game with the same id.
        Do(new NewAccountService { Context = { id = "ANGLER000001", nickname = NameRules.MakeUp() } }.Request());
        LogIn();
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Port 0 lets the system pick a free port, while a restart passes the former one. As the data
    /// file stays the same, a second server goes on with what the first one stored. The client's
    /// address is set here too, so requests can be sent right after the call.
    /// </summary>
    GameServer StartServer(int port = 0)
    {
        var server = GameServer.Start(new()
        {
            DataFile = Path.Combine(Profile.Folder, "game.db"),
            Tables = Tables,
            Clock = World.Clock,
            Seed = 1,
            SkipsTutorial = true,
            Developer = true,
            Port = port,
        });
        CV_App.Instance.serverUrl = server.Address;
        return server;
    }

    void LogIn()
    {
        // This comes first, so that what the client shows afterwards stems from the replies below
        // and not from earlier actions.
        GameIoc.InstallViewModel();
        Do(new GameRunService { Context = { id = "ANGLER000001" } }.Request());
        Do(new LobbyService().Request().OnSuccess(LobbySnapshot.Apply));
        Do(Partners.RequestPartnerRoom());
    }

    T Do<T>(T task) where T : WaitForResponse
    {
        // Two checks keep two failures apart: no answer within the limit, and an answer that
        // refuses, whose code goes into the message.
        Assert.True(Host.RunUntil(() => !task.KeepWaiting, 30));
        Assert.True(task.IsSuccess, $"The server refused: {task.code}");
        return task;
    }

    /// <summary>
    /// No handler takes the reply, so the client doesn't know of the items until the next LogIn.
    /// </summary>
    void Insert(int index, int count) => Do(new CheatItemInsertService { Context = { item_idx = index, item_count = count } }.Request());

    /// <summary>
    /// The requests name a bag entry by its idx and not by its item index. This takes the first
    /// entry of the item and fails if the bag has none.
    /// </summary>
    static int UId(int index) => Partners.GetPartnerItems(index)[0].Item.idx;

    // All that the client knows of the partners, without the marks on new things: those are the client's own.
    static string Known()
    {
        var (partners, player) = (Partners, GameIoc.PlayerViewModel);
        var lines = partners.GetPartnerProfile().Select(profile =>
        {
            // Profile and partner are matched by their index, and Single fails if the partner is
            // missing or there twice.
            var (partner, skill) = (partners.GetPartners().Single(partner => partner.PartnerIndex == profile.PartnerIndex), profile.Skill);
            // Serves the active and the auto skill alike. At the last step there is no next item,
            // and its cost is then left empty in the text.
            string Common(PartnerCommonSkillDesc skill) =>
                $"{skill.SkillId}/{skill.Level}/{skill.Unlocked}/{skill.SkillIndex}/{skill.Item.SkillIndex}/"
                + $"{skill.NextItem?.Step?.CostCount}/{string.Concat(skill.Buffs.Select(buff => buff.Unlocked))}";
            // Asks for each type of item in turn, so a costume that ends up in the wrong place
            // makes a difference too.
            var worn = Enum.GetValues<PartnerItemType>().Select(type => partners.GetEquipCostumeIndex(type, partner.PartnerIndex));
            var passive = skill.Passive.Select(skill => $"{skill.SkillIndex}/{skill.Level}/{skill.Item.Index}/{skill.NextItem?.Index}");
            return $"{partner.PartnerIndex} '{partner.NickName}' {partner.NameCheck} {partner.Selected} {partner.Level} {partner.Exp} "
                + $"wears {string.Join(' ', worn)} passive {string.Join(' ', passive)} active {Common(skill.Active)} auto {Common(skill.Auto)}";
        });
        // Coins, corals, hooks and materials belong to the text, so a price that the client
        // doesn't deduct is noticed at the next login.
        return string.Join('\n', lines) + $"""

            costumes {string.Join(' ', tb_PartnerItem.Objects.Where(row => partners.IsUnlockedPartnerItem(row.Index)).Select(row => row.Index))}
            bag {string.Join(' ', tb_PartnerItem.Objects.SelectMany(row => partners.GetPartnerItems(row.Index)).Select(entry => $"{entry.Item.idx}:{entry.Record.Index}x{entry.Item.count}"))}
            cheers {string.Join(' ', partners.GetPartnerCheerData().Select(cheer => $"{cheer.Item.Index}/{cheer.NextItem?.Index}/{cheer.Selected}"))}
            bowls {string.Join(' ', partners.GetFishBowls().Select(bowl => $"{bowl.FishBowlId}/{bowl.Point}/{bowl.Selected.Value}"))} {partners.SelectedFishbowlPointNormalize.CurrentValue}
            exp {partners.SelectedPartnerLevel.CurrentValue} {partners.SelectedPartnerExp.CurrentValue}
            {player.GetCoin()} coins, {player.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral)} corals, {player.GetHook()} hooks, {GameIoc.InventoryViewModel.GetStackItemCount(Material)} materials
            """;
    }

    [Fact]
    public void What_is_done_for_partners_is_known_at_once_and_after_a_restart()
    {
        foreach (var (index, count) in new[] { (7003, 1), (7004, 1), (7012, 1), (Gift, 5), (Material, 10) }) Insert(index, count);
        // The items were given to the server only, and this login brings them to the client.
        LogIn();
        PartnerItemSlotDesc[] Gifts(int count)
        {
            var slots = Partners.GetPartnerItems(PartnerInventoryCategory.Gift);
            // Only the first slot gets an amount, but the request is given the whole category.
            slots[0].GiftAmount.Value = count;
            return slots;
        }

        // Each request is a function, so that its arguments are read when its turn comes. The two
        // steps of the auto skill show why: they are the same call, but NextItem has moved on in
        // between. The order counts: a fish is hooked, landed and given away before the bowl gives
        // thanks, and cheer 7 is used before 6, because going to the one in use would change
        // nothing.
        var steps = new (string What, Func<WaitForResponse> Request)[]
        {
            ("name", () => Partners.RequestChangeName("Birdie", Wren)),
            ("gifts", () => Partners.RequestGiveToGift(Gifts(3))),
            ("a costume from the bag", () => Partners.RequestUnlockCostume(UId(7003))),
            ("to wear it", () => Partners.RequestChnageCostume(7003, PartnerItemType.Clothes)),
            ("a sale", () => Partners.RequestSellPartnerItem(UId(7004))),
            ("a passive skill", () => Partners.RequestPassiveSkillEnhance(Partners.GetPartnerSkill().Passive[0].NextItem!.Index)),
            ("the active skill", () => Partners.RequestActiveSkillEnhance(Partners.GetPartnerSkill().Active.NextItem!.SkillIndex)),
            ("its buff", () => Partners.RequestActiveSkillBuffEnhance(1, 3)),
            ("the auto skill", () => Partners.RequestAutoSkillEnhance(Partners.GetPartnerSkill().Auto.NextItem!.SkillIndex)),
            ("its next step", () => Partners.RequestAutoSkillEnhance(Partners.GetPartnerSkill().Auto.NextItem!.SkillIndex)),
            ("its buff", () => Partners.RequestAutoSkillBuffEnhance(4, 5)),
            ("a cheer", () => Partners.RequestCheerEnhance(Partners.GetPartnerCheerData()[0])),
            ("another", () => Partners.RequestCheerEnhance(Partners.GetPartnerCheerData()[1])),
            ("to use the other", () => Partners.RequestChangeCheer(7)),
            ("to use the first", () => Partners.RequestChangeCheer(6)),
            ("a bowl", () => Partners.RequestChangeFishBowl(2)),
            ("a fish", () => new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } }.Request()
                .OnSuccess(reply => GameIoc.PlayerViewModel.UpdatePlayer(reply.player))),
            ("to land it", () => new FishingSuccService().Request().OnSuccess(reply => Partners.UpdatePartnerInfo(reply.partner_status))),
            ("to give it away", () => new PresentPartnerFishService { Context = { partner_idx = Wren, fishbowl_id = 2 } }.Request().OnSuccess(reply =>
            {
                // The reply changes both the partner and the bowl, so both have to be passed on,
                // or the next login would tell more than the client knew.
                Partners.UpdatePartnerInfo(reply.partner_status);
                Partners.ReplaceFishbowl(reply.user_fishbowl);
            })),
            ("the thanks for it", () => Partners.RequestFishBowlGift(2)),
            ("a new partner", () => Partners.RequestUnlockPartner(UId(7012), 7012, Tamsin)),
            ("a change of partner", () => Partners.RequestPartnerChange(Tamsin)),
        };
        string before = Known();
        foreach (var (what, request) in steps)
        {
            Do(request());
            string known = Known();
            // A step that changes nothing would pass the comparison below without testing
            // anything.
            Assert.True(known != before, $"Nothing changed with {what}");
            LogIn();
            before = Known();
            // The left side was built from the reply to one action, the right side from a complete
            // login. The right side is then the starting point for the next step.
            Assert.Equal(known, before);
        }

        // The old server has to let go of the port and the data file before the new one takes them
        // over.
        _server.Dispose();
        _server = StartServer(new Uri(_server.Address).Port);
        LogIn();
        Assert.Equal(before, Known());
        // The last step left Tamsin in use, so Wren is chosen again to show that her level,
        // costume and name were stored.
        Do(Partners.RequestPartnerChange(Wren));
        Assert.Equal(
            (3, 7003, "Birdie"),
            (Partners.GetPartnerLevel(), Partners.GetEquipCostumeIndex(PartnerItemType.Clothes), Partners.GetSelectedPartner().NickName));
    }

    /// <summary>
    /// The experience is a total over the levels, and the percentage is the share within the
    /// present one. The first three rows fit steps of 100: 225 at level 3 is 25 past 200, and 950
    /// at level 10 is 50 past 900. A total far beyond that, such as 4000, stops at 100.
    /// </summary>
    [Theory]
    [InlineData(1, 50, 50)]
    [InlineData(3, 225, 25)]
    [InlineData(10, 950, 50)]
    [InlineData(10, 4000, 100)]
    public void Experience_is_counted_within_the_level(int level, int exp, float percent)
    {
        // The server selects no partner, so the first one counts.
        Partners.UpdatePartnerList([new() { partner_idx = Tamsin, level = level, exp = exp }, new() { partner_idx = Wren, level = 1 }]);
        Assert.Equal(
            (Tamsin, level, percent),
            (Partners.GetSelectedPartner().PartnerIndex, Partners.SelectedPartnerLevel.CurrentValue, Partners.SelectedPartnerExp.CurrentValue));
    }

    [Fact]
    public void All_partners_add_abilities_with_all_costumes_they_own()
    {
        Partners.ReplacePartner(new() { partner_idx = Tamsin, level = 1 }, isNew: true);
        Partners.ReplaceCostumes([new() { item_idx = 7003 }, new() { item_idx = 7011, equip = true }]);
        (float, float) Attack(PartnerStatusFilter filter) =>
            Partners.GetStatus(filter, all: false).Where(row => row.Type == eAbilityType.Atk).Select(row => (row.Value, row.ExtraValue)).Single();
        // Both partners and their costumes count here, while the next line counts the partner in
        // use. The other one thus adds 32 - 15 = 17 to the value and 15 - 5 = 10 to the extra
        // value.
        Assert.Equal((32, 15), Attack(PartnerStatusFilter.AllPartner));
        Assert.Equal((15, 5), Attack(PartnerStatusFilter.SelectedPartner));
        // This 32 is the number of rows and has nothing to do with the attack above: with all set,
        // the list is no longer the short one.
        Assert.Equal(32, Partners.GetStatus(PartnerStatusFilter.AllPartner, all: true).Length);
    }

    [Fact]
    public void New_things_are_marked_until_the_player_looks_at_them()
    {
        Partners.CheckNewItemInBag();
        // Everything was there at the login, so nothing is new.
        Assert.False(Partners.InventoryNewIcon.CurrentValue);
        int gifts = UId(Gift);
        // The presents join the stack that is there already: 3 + 2 = 5 under the old idx, and 900
        // is not used. The stack is marked as new all the same.
        Partners.AddItems([new() { idx = 900, item_idx = Gift, count = 2 }, new() { idx = 901, item_idx = 7004, count = 1 }], isNew: true);
        Assert.Equal([(gifts, 5, true)], Partners.GetPartnerItems(Gift).Select(entry => (entry.Item.idx, entry.Item.count, entry.IsNew)));
        Partners.SetPartenrInvenDisableNewIcon(PartnerInventoryCategory.Gift);
        // The gifts have been looked at, but the clothes have not, so the icon for the whole bag
        // stays.
        Assert.True(Partners.InventoryNewIcon.CurrentValue);
        // An update sets the count and neither brings back a mark that was removed nor removes one
        // that is still there.
        Partners.UpdateItems([new() { idx = gifts, item_idx = Gift, count = 9 }, new() { idx = 901, item_idx = 7004, count = 1 }]);
        Assert.Equal(
            (false, true),
            (Partners.IsNewItemInBag(PartnerInventoryCategory.Gift), Partners.IsNewItemInBag(PartnerInventoryCategory.Clothes)));
    }

    // To learn the skill, the player needs materials from the own bag and from the partners' bag.
    [Fact]
    public void A_skill_calls_for_attention_once_it_can_be_paid()
    {
        Partners.UpdateSkill([new() { partner_idx = Wren, skill_id = 2, skill_reinforce_lv = 1 }]);
        var skill = Partners.GetPartnerSkill().Passive[0];
        // Plenty of gifts alone don't suffice, as the materials are still missing.
        Partners.AddItem(new() { item_idx = Gift, count = 99 }, isNew: false);
        Assert.False(Partners.IsPassiveSkillNotifications(2, skill));
        GameIoc.InventoryViewModel.AddStackItemCount(1, Material, 3, 0);
        Assert.True(Partners.IsPassiveSkillNotifications(2, skill));
        // Now the materials are there and the gifts fall short, so the mark goes out again.
        Partners.RemoveStackItem(Gift, 50);
        Assert.False(Partners.IsPassiveSkillNotifications(2, skill));
    }

    [Fact]
    public void Bowls_follow_the_players_level_and_the_gauge_the_partner()
    {
        Partners.ReplaceFishbowl(new() { fish_bowl_id = 1, partner_idx = Wren, cur_point = 6, selected = true });
        // The gauge may go beyond 1: with 6 points, 1.5 means that the bowl asks for 4.
        Assert.Equal(1.5f, Partners.SelectedFishbowlPointNormalize.CurrentValue);
        // The higher level makes the bowl ask for more: 6 points are now 0.6 of 10. The second
        // round shows that a further rise to 45 leaves this gauge alone.
        foreach (int level in (int[])[25, 45])
        {
            CV_DataManager.Instance.playerData.SetPlayerLevel(level);
            Partners.CheckLevelUpFishbowles();
            Assert.Equal(0.6f, Partners.SelectedFishbowlPointNormalize.CurrentValue);
        }
        // Wren, who owns the bowl with the points, is no longer in the list. Tamsin has no bowl in
        // use, so the gauge must fall to 0 instead of keeping the last value.
        Partners.UpdatePartnerList([new() { partner_idx = Tamsin, level = 1 }]);
        Partners.RefreshFishbowlPointNormalize();
        Assert.Equal(
            (0, "", null),
            (Partners.SelectedFishbowlPointNormalize.CurrentValue, Partners.GetFishBowlName(), Partners.GetFishBowlByPartnerIndex()));
    }
}
