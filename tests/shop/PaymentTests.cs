using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// The game ends again and again while the player buys coral for real money.
public class PaymentTests : GameTest
{
    const int Payments = 20, Sprig = 20041, InSprig = 50, LongestPayment = 60;

    enum Death { AtAnyStep, AtTheStoresYes, WhenTheStoreForgets, Never }

    // The test store, which knows when the end has come.
    sealed class LastStore(IInAppPurchaser store, Death death) : IInAppPurchaser
    {
        public bool IsPaid, IsEnd;
        public Action? Undo;

        public IReadOnlyList<ProductDesc> Products => store.Products;
        public IReadOnlyList<string> OpenReceipts => store.OpenReceipts;
        public void ConnectBilling(IEnumerable<string> productIds, Action<bool> callback) => store.ConnectBilling(productIds, callback);

        public void BuyProductId(string productId, Action<eStoreAnswer, string> callback) => store.BuyProductId(productId, (answer, receipt) =>
        {
            (IsPaid, IsEnd) = (answer == eStoreAnswer.Paid, death == Death.AtTheStoresYes);
            if (!IsEnd) callback(answer, receipt);
        });

        public void Finish(string receipt)
        {
            store.Finish(receipt);
            if (death != Death.WhenTheStoreForgets) return;
            const string openPayments = "OPEN_PAYMENTS";
            var written = CV_PlayerPrefs.GetString(openPayments);
            (IsEnd, Undo) = (true, () => CV_PlayerPrefs.SetString(openPayments, written));       // what the game still does in this step it did not do
        }
    }

    [Fact]
    public void Whenever_the_game_ends_what_was_paid_arrives_once()
    {
        var random = new Random(5);
        var server = StartServer();
        int coral = 50, paid = 0;
        for (var i = 0; ; i++)
        {
            using var world = new World(new GameClock(World.Clock.GetUtcNow())) { Random = new(i) };
            world.Set(Profile);
            var host = new HeadlessHost(world);
            Art.ArtBook.Register();
            Interface.Load();
            Array.Fill(NetworkService.Instance._serverUrl, server.Address);
            EntrySceneController.Start();
            Assert.True(host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
            Assert.Equal(coral, GameIoc.PlayerViewModel.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral));
            if (paid == Payments) return;

            var store = new LastStore(PlatformService.Instance.Iap, (Death)random.Next(4));
            PlatformService.Instance.Iap = store;
            var isDone = false;
            GameIoc.ShopViewModel.Purchase(TableData.Instance.GetProductList(Sprig)!, () => isDone = true);
            Assert.True(host.RunUntil(() => FlowNavigation.Instance.History is [.., { uiEntity: Popup_TestStore }]));
            host.Run(0.5f);
            ((Button)world.FindObject("Button_Pay")!.Widget!).Tap();
            for (var steps = random.Next(LongestPayment); !isDone && !store.IsEnd && steps > 0; steps--) host.Step();
            store.Undo?.Invoke();
            if (!store.IsPaid) continue;
            (coral, paid) = (coral + InSprig, paid + 1);
        }
    }
}
