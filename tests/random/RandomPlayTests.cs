using System.Text.Json;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Microsoft.Data.Sqlite;
using static Brinecast.Client.eInGameStatus;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

// Plays the real game with the real server by pressing anything at random, as a toddler would. For a longer search:
// RANDOM_SEEDS=100-199 ./test --filter RandomPlay
public class RandomPlayTests : StartTest
{
    public enum Place { Lessons, Harbour, Sea }

    const int Minutes = 8;

    public static TheoryData<int, Place> Seeds()
    {
        int[] range = (Environment.GetEnvironmentVariable("RANDOM_SEEDS") ?? "1-6").Split('-').Select(int.Parse).ToArray();
        var seeds = new TheoryData<int, Place>();
        for (int seed = range[0]; seed <= range[^1]; seed++) seeds.Add(seed, (Place)(seed % 3));
        return seeds;
    }

    [Theory, MemberData(nameof(Seeds))]
    public void NothingBreaksWhateverIsPressed(int seed, Place place)
    {
        Arrive(place);
        var toddler = new Toddler(World, seed);
        var (covered, blocked, rested) = (0f, 0f, 0f);   // for how many seconds each of these has lasted by now
        foreach (object? _ in toddler.Play().Take((int)(Minutes * 60 / Time.Step)))
        {
            Host.Step();
            covered = IsPlayRunningCovered ? covered + Time.Step : 0;
            blocked = IsBusy ? blocked + Time.Step : 0;
            rested = IsAtRest ? rested + Time.Step : 0;
            string? fault = HasErrors ? "An error was logged."
                : covered > 0.5f ? $"The play runs on under {Top?.Name}."
                : blocked > 20 ? "Nothing can be pressed any more."
                // After a short rest, as the game shows a few steps later what the server has done.
                : World.Frame % 15 == 0 && rested > 0.2f ? Disagreement() : null;
            if (fault != null) Assert.Fail($"{fault} Before that:\n{string.Join('\n', toddler.Deeds.TakeLast(20))}");
            if (World.IsQuitting) break;
        }
    }

    // Starts the game. For all places but the lessons the player gets enough to afford most things.
    void Arrive(Place place)
    {
        Begin(StartServer(skipsTutorial: place != Place.Lessons, isDeveloper: true).Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        if (place == Place.Lessons) return;

        var gifts = CheatService.Spawn();
        var wish = gifts.Context;
        (wish.level, wish.grade, wish.coin) = (22, 10, 500_000);
        (wish.coral, wish.pearl) = (3000, 3000);
        (wish.hook, wish.material) = (60, 40);
        var giving = gifts.Request();
        Assert.True(Host.RunUntil(() => giving.GetResponseContext() != null));
        Restart();
        if (place == Place.Sea) CV_App.Instance.StartRoutine(DirectPlay.Leave(501));
    }

    static LW_InGame_Ui? Play => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui);
    static ViewController? Top => Toddler.Top;

    // True when something lies over a play that runs on. Only the guide of a lesson may do that.
    static bool IsPlayRunningCovered =>
        Play is { nowStatus: >= Cast_pinMove and <= Fighting } play
        && Time.Scale > 0
        && Top != play
        && Top is not Popup_TutorialChapter
        && !IsCupOver(play);

    // A cup may end before the fish bites. The play then waits for the player to read that, and leads back to the cups.
    static bool IsCupOver(LW_InGame_Ui play) =>
        play.nowStatus == Bite_ready && Top is BasePopup box && box.Info == CV_Localization.GetProtocolResult(ResultCode.CupIsOver);

    static bool IsBusy => Stage.Current.IsBlocked || FlowNavigation.Instance.IsChangingScene;

    // True on a page on which nothing is under way, so that game and server must agree.
    static bool IsAtRest =>
        !IsBusy
        && Top is LobbyViewController or Inventory_Ui or ShopViewController or PartnerViewController or FishTank_Ui
            or LW_InGame_Ui { nowStatus: Cast_ready };

    // ---- what the player has, by the game and by the server's file ----
    // Supply boxes are left out, as the game asks the server for them each time that it shows them.

    sealed record Stored(Player player, List<Item> Items, List<PartnerInven> PartnerItems, List<Fish> Fishes);

    string? Disagreement()
    {
        var (shown, stored) = (Shown().ToList(), Kept().ToList());
        return shown.Order().SequenceEqual(stored.Order()) ? null
            : $"The game shows {string.Join("; ", shown.Except(stored))}\nThe server has {string.Join("; ", stored.Except(shown))}";
    }

    static IEnumerable<string> Shown()
    {
        var purse = GameIoc.PlayerViewModel;
        return
        [
            Purse(purse.GetCoin(), purse.GetConsumeItemCount(eConsumeItem.Coral), purse.GetConsumeItemCount(eConsumeItem.Pearl)),
            .. TableData.Instance.Item.SelectMany(row => GameIoc.InventoryViewModel.GetHaveItemList(row.Index))
                .Select(item =>
                    item.stack > 0
                        ? Goods(item.itemIndex, item.haveCount)
                        : Gear(item.itemIndex, item.itemUId, item.isEquipment, item.reinforceCount, item.durability)),
            .. Enum.GetValues<PartnerInventoryCategory>()
                .SelectMany(GameIoc.PartnerViewModel.GetPartnerItems)
                .Select(slot => Goods(slot.Item.Index, slot.HaveAmount)),
            .. GameIoc.FishTankViewModel.GetHaveFishList().Select(fish => Fish(fish.id, fish.fishTankIndex, fish.isLock)),
        ];
    }

    IEnumerable<string> Kept()
    {
        using var file = new SqliteConnection($"Data Source={Profile.PathOf("server.db")};Mode=ReadOnly;Pooling=False");
        file.Open();
        using var query = new SqliteCommand("SELECT state FROM account", file);
        var has = JsonSerializer.Deserialize<Stored>((string)query.ExecuteScalar()!, Json)!;
        return
        [
            Purse(has.player.coin, has.player.coral, has.player.pearl),
            .. has.Items.Select(item =>
                CV_DataManager.Instance.itemData.IsStackItem(item.item_type)
                    ? Goods(item.item_idx, item.count)
                    : Gear(item.item_idx, item.idx, item.is_equip, item.reinforce, item.durability)),
            .. has.PartnerItems.Select(item => Goods(item.item_idx, item.count)),
            .. has.Fishes.Select(fish => Fish(fish.idx, fish.aquarium_idx, fish.is_lock)),
        ];
    }

    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    static string Purse(int coins, int coral, int pearls) => $"{coins} coins, {coral} coral, {pearls} pearls";
    static string Goods(int item, int count) => $"{count} of {item}";
    static string Gear(int item, int id, bool isWorn, int reinforced, int durability) =>
        $"{item} no. {id} +{reinforced}, lasts {durability}{(isWorn ? ", worn" : "")}";
    static string Fish(int id, int tank, bool isLocked) => $"fish no. {id} in tank {tank}{(isLocked ? ", locked" : "")}";
}
