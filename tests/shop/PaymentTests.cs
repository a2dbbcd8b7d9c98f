using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// The game ends again and again while the player buys coral for real money.
public class PaymentTests : GameTest
{
    const int Payments = 20;
    const int Sprig = 20041, InSprig = 50;               // a product of the shop, and the coral that it brings
    const int LongestPayment = 10;                       // steps of the game; most payments take six
    const string OpenPayments = "OPEN_PAYMENTS";

    enum Death { AtAnyStep, AtTheStoresYes, WhenTheStoreForgets, Never }

    // Passes everything on to the test store, and tells the test when the game has to end.
    sealed class LastStore(IInAppPurchaser store, Death death) : IInAppPurchaser
    {
        public bool IsPaid, IsEnd;
        public Action? Undo;

        public IReadOnlyList<ProductDesc> Products => store.Products;
        public IReadOnlyList<string> OpenReceipts => store.OpenReceipts;
        public void ConnectBilling(IEnumerable<string> productIds, Action<bool> callback) => store.ConnectBilling(productIds, callback);

        public void BuyProductId(string productId, Action<bool, string> callback) => store.BuyProductId(productId, (isPaid, receipt) =>
        {
            IsPaid = isPaid;
            IsEnd = death == Death.AtTheStoresYes;
            if (!IsEnd) callback(isPaid, receipt);
        });

        public void Finish(string receipt)
        {
            store.Finish(receipt);
            if (death != Death.WhenTheStoreForgets) return;
            string written = CV_PlayerPrefs.GetString(OpenPayments);
            // The game has ended at this moment, so the test undoes what it still writes in this step.
            IsEnd = true;
            Undo = () => CV_PlayerPrefs.SetString(OpenPayments, written);
        }
    }

    [Fact]
    public void Whenever_the_game_ends_what_was_paid_arrives_once()
    {
        var random = new Random(5);
        var server = StartServer();
        int coral = 50, paid = 0;
        for (int i = 0; ; i++)
        {
            using var world = Begin(server, i, out var host);
            Assert.Equal(coral, GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral));
            if (paid == Payments) return;

            bool isDone = false;
            var death = (Death)random.Next(4);
            var store = Pay(host, death, () => isDone = true);
            int steps = death == Death.Never ? LongestPayment : random.Next(LongestPayment);
            for (; !isDone && !store.IsEnd && steps > 0; steps--) host.Step();
            store.Undo?.Invoke();
            if (!store.IsPaid) continue;
            coral += InSprig;
            paid++;
        }
    }

    // Either the game has lost its list of open payments, or the server has lost its data and doesn't know the order any more.
    [Theory, InlineData(true), InlineData(false)]
    public void What_was_paid_arrives_though_its_record_is_lost(bool isGameWrong)
    {
        var server = StartServer();
        using (Begin(server, 1, out var host))
        {
            var store = Pay(host, isGameWrong ? Death.AtTheStoresYes : Death.AtAnyStep, () => { });
            Assert.True(host.RunUntil(() => store.IsPaid));
            if (isGameWrong) CV_PlayerPrefs.SetString(OpenPayments, "");
        }
        if (!isGameWrong)
        {
            server.Dispose();
            File.Delete(Profile.PathOf("server.db"));
            server = StartServer(port: new Uri(server.Address).Port);
        }
        for (int i = 2; i < 4; i++)                                  // the payment arrives at the first start, and not again at the second
        {
            using var world = Begin(server, i, out _);
            Assert.Equal(50 + InSprig, GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral));
            Assert.Empty(PlatformService.Instance.Iap.OpenReceipts);
        }
    }

    [Fact]
    public void What_was_paid_on_one_server_waits_while_the_player_is_on_another()
    {
        GameServer here = StartServer(), elsewhere = StartServer(dataFile: "elsewhere.db");
        using (Begin(here, 1, out var host))
        {
            var store = Pay(host, Death.AtTheStoresYes, () => { });
            Assert.True(host.RunUntil(() => store.IsPaid));
        }
        int[] coral = [.. new[] { elsewhere, elsewhere, here }.Select((server, i) =>
        {
            using var world = Begin(server, 2 + i, out _);
            int found = GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral);
            if (i == 0) PlatformService.Instance.DeleteAccountForGDPR();       // that ends with the account there, and not with what was paid here
            return found;
        })];
        Assert.Equal([50, 50, 50 + InSprig], coral);
    }

    // Starts the game with the test's profile, and goes on to the harbour.
    World Begin(GameServer server, int seed, out HeadlessHost host)
    {
        var world = new World(new GameClock(World.Clock.GetUtcNow())) { Random = new(seed) };
        world.Set(Profile);
        host = new HeadlessHost(world);
        Art.ArtBook.Register();
        Interface.Load();
        Array.Fill(NetworkService.Instance._serverUrl, server.Address);
        EntrySceneController.Start("Robin");
        Assert.True(host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        return world;
    }

    // Buys coral, and answers the store's question with yes.
    static LastStore Pay(HeadlessHost host, Death death, Action succeeded)
    {
        var store = new LastStore(PlatformService.Instance.Iap, death);
        PlatformService.Instance.Iap = store;
        GameIoc.ShopViewModel.Purchase(TableData.Instance.GetProductList(Sprig)!, succeeded);
        Assert.True(host.RunUntil(() => FlowNavigation.Instance.History is [.., { uiEntity: Popup_TestStore }]));
        host.Run(0.5f);
        FlowNavigation.Instance.History[^1].uiEntity!.Buttons()["Pay"].Single().Tap();
        return store;
    }
}
