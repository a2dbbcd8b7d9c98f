/*
 * Brings a new player into the lobby before each test, with a server of its own to answer the
 * client. The constructor points the client at that server, starts the game and clears the
 * calendar away, so a test begins with the harbour uncovered. The helpers build on the running
 * host: WaitFor and Press deal with popups, and CatchFish plays a whole catch through requests.
 * AssertThatTheServerAgrees can end a test by comparing what the client has kept with a fresh
 * login.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Server;

namespace Brinecast.Tests;

// For tests with a new player in the lobby, with the real server.
public abstract class LobbyTest : GameTest
{
    readonly GameServer _server;

    protected LobbyTest()
    {
        _server = StartServer(isDeveloper: true);
        Art.ArtBook.Register();
        Interface.Load();
        // Replaces each server address before the game starts, as the entry scene already sends
        // requests.
        Array.Fill(NetworkService.Instance._serverUrl, _server.Address);
        EntrySceneController.Start("Robin");
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);
        FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);      // closes the calendar, which opens on the first visit of a day
        Host.Run(1);
    }

    // Lands a fish of the first water, and sells it.
    protected FishingSuccService.ResponseContext CatchFish(int fish = 50101)
    {
        FishingSuccService.ResponseContext landing = null!;
        var bite = new CheatBitingFishService { Context = { fish_index = fish, fish_size = 1000, stage_idx = 501 } };
        // These are functions and not requests already under way, because each step needs the one
        // before: the fish has to bite before it is landed, and be landed before it is sold.
        foreach (var request in new Func<WaitForResponse>[]
        {
            () => bite.Request(),
            () => new FishingSuccService().Request().OnSuccess(landed => landing = landed),
            () => new CaughtFishSellService().Request().OnSuccess(sold => GameIoc.PlayerViewModel.UpdatePlayer(sold.player)),
        })
        {
            var reply = request();
            Assert.True(Host.RunUntil(() => reply.IsSuccess));
        }
        return landing;
    }

    protected T WaitFor<T>(ePopupUi popup) where T : ViewController
    {
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPopup(popup)), $"{popup} does not open.");
        // The popup counts as open before it has settled, so it gets another second before anyone
        // uses it.
        Host.Run(1);
        return FlowNavigationHelper.GetPopupViewController<T>(popup)!;
    }

    protected void Press(ePopupUi popup, string name) => Press(WaitFor<ViewController>(popup), name);

    // Checks that the game shows what the player has: after each action it has to know what a fresh login would tell.
    protected void AssertThatTheServerAgrees()
    {
        // Has to be noted before the requests, since their replies overwrite the view models it is
        // read from.
        string shown = Things();
        WaitForResponse[] login =
        [
            LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply),
            GameIoc.PartnerViewModel.RequestPartnerRoom(),
            GameIoc.SupplyBoxViewModel.RequestSupplyBoxInfo(),
        ];
        Assert.True(Host.RunUntil(() => login.All(request => request.IsSuccess)));
        Assert.Equal(Things(), shown);

        // Writes one line for each thing that the player has, and leaves out those with a count of
        // zero. Two plain pieces of 5101 could read "2 of 5101 +0, lasts 0 +0, lasts 0". As text,
        // a difference is easy to find in the failure message.
        static string Things() => string.Join('\n', TableData.Instance.Item.Select(row => row.Index)
            .Concat(TableData.Instance.PartnerItem.Select(row => row.Index))
            .Where(index => Possessions.Count(index) > 0)
            .Select(index => $"{Possessions.Count(index)} of {index} {string.Join(' ', Pieces(index).Order())}")
            .Concat(GameIoc.FishTankViewModel.GetHaveFishList().Select(fish => $"fish no. {fish.id} in tank {fish.fishTankIndex}")));
        // The caller sorts these, so the order in which the inventory holds equal things doesn't
        // matter.
        static IEnumerable<string> Pieces(int index) => GameIoc.InventoryViewModel.GetHaveItemList(index)
            .Select(item => $"+{item.reinforceCount}, lasts {item.durability}{(item.isEquipment ? ", worn" : "")}");
    }
}
