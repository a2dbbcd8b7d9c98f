/*
 * Plays a short session against a real server, shuts the server down, starts a second one on the
 * same data file and compares the player's state. Start and EnterLobby are used for both sessions,
 * and Ask sends the requests that have to succeed. Describe turns the client's view models into
 * one line of text, so the two states can be compared as strings.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

// What the game and its server have saved is there again after a new start. They speak over HTTP, as in the real game.
public class SavedStateTests : GameTest
{
    /// <summary>
    /// The data file lies in the test's profile, so a second call finds what the first server
    /// stored. Port 0 lets the system choose a free port.
    /// </summary>
    GameServer Start(World world, int port = 0) => GameServer.Start(new()
    {
        DataFile = Profile.PathOf("game.db"), Tables = ServerTables.Read(), Clock = world.Clock, Seed = 1, Developer = true, Port = port,
    });

    /// <summary>
    /// An answer arrives only while the host is stepped, so this runs frames until the request is
    /// finished. It then asserts success, with the address and code in the message, before the
    /// response is used.
    /// </summary>
    static TResponse Ask<TRequest, TResponse>(HeadlessHost host, ProtocolService<TRequest, TResponse> service)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        var answer = service.Request();
        Assert.True(host.RunUntil(() => !answer.KeepWaiting));
        Assert.True(answer.IsSuccess, $"{service.Url} gave {answer.code}");
        return answer.GetResponseContext()!;
    }

    /// <summary>
    /// The tables and the server's address must be set before the first request. The snapshot
    /// applied at the end fills the view models that Describe reads.
    /// </summary>
    static void EnterLobby(HeadlessHost host, GameServer server)
    {
        Interface.Load();
        TableSet.Published = ServerTables.Read();
        CV_App.Instance.serverUrl = server.Address;
        string id = CV_SystemInformation.USER_ID;
        // This login doesn't go through Ask, because at the first start the answer UnknownAccount
        // is expected and Ask would fail on it. The account is then made under the same id, so the
        // second start can log in.
        var login = new GameRunService { Context = { id = id } }.Request().OnError(_ => { });
        Assert.True(host.RunUntil(() => !login.KeepWaiting));
        if (login.code == ResultCode.UnknownAccount) Ask(host, new NewAccountService { Context = { id = id, nickname = NameRules.MakeUp() } });
        LobbySnapshot.Apply(Ask(host, new LobbyService()));
    }

    static string Describe()
    {
        var (player, bag) = (GameIoc.PlayerViewModel, GameIoc.InventoryViewModel);
        // Carried and equipped items are joined and sorted, so their order in the bag doesn't
        // matter. A rod with durability 9 that is in use reads like "17:1002/9*".
        var items = bag.GetHaveItemList(1002)
            .Concat(bag.GetEquipItemList())
            .Select(item => $"{item.itemUId}:{item.itemIndex}/{item.durability}{(item.isEquipment ? "*" : "")}")
            .Order();
        return $"{player.GetCoin()} coins, {player.GetHook()} hooks, "
            + $"{CV_DataManager.Instance.playerData.GetInventorySlotCount()} slots, {string.Join(' ', items)}";
    }

    [Fact]
    public void Changed_and_repaired_gear_is_the_same_after_a_restart()
    {
        string before;
        int port;
        using (var server = Start(World))
        {
            // The port is kept so that the second server can listen at the same address.
            port = new Uri(server.Address).Port;
            EnterLobby(Host, server);
            var (player, bag) = (GameIoc.PlayerViewModel, GameIoc.InventoryViewModel);
            bag.AddItem(Ask(Host, new CheatItemInsertService { Context = { item_idx = 1002, item_count = 1 } }).item, 1);
            var rod = bag.GetHaveItemList(1002)[0];
            // The request changes the server's state and the next call changes the client's copy.
            // Both are needed here and below, or the text taken before the restart would differ
            // from the server's data.
            Ask(Host, new ChangeItemService { Context = { user_item_idx_1 = rod.itemUId } });
            bag.SetEquipItem(rod.itemType, rod.itemUId);

            // Each bite wears the rod by one, so four bites take it from 10 to 6.
            for (int i = 0; i < 4; i++)
            {
                player.UpdatePlayer(Ask(Host, new BitingFishService { Context = { ig_type = (int)eInGameType.Stage, stage_idx = 501 } }).player);
                bag.UseEquipedItem();
            }
            int coins = player.GetCoin();
            Assert.Equal(6, rod.durability);
            player.UpdatePlayer(Ask(Host, new RepairService { Context = { user_item_idx = rod.itemUId } }).player);
            bag.SetRepairItem(rod);
            // Four lost points at 3 coins each cost 12. The repair brings the rod back to 10, and
            // one more bite leaves the 9 that is looked for below.
            Assert.Equal(coins - 4 * 3, player.GetCoin());
            player.UpdatePlayer(Ask(Host, new BitingFishService { Context = { ig_type = (int)eInGameType.Stage, stage_idx = 501 } }).player);
            bag.UseEquipedItem();
            player.UpdatePlayer(Ask(Host, new ExtendBagService()).player);
            before = Describe();
            Assert.Contains($"{rod.itemUId}:1002/9*", before);
        }

        // Only the time and the profile pass to the new world, so the player's state has to come
        // from the server's data file. The first server is already disposed and has let go of the
        // file and port.
        using var world = new World(new GameClock(World.Clock.GetUtcNow()));
        world.Set(Profile);
        using var again = Start(world, port);
        EnterLobby(new(world), again);
        Assert.Equal(before, Describe());
    }
}
