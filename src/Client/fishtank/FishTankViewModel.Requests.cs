/*
 * Sends the player's purchases, moves, locks and sales to the server and brings the tank and fish
 * lists up to date from the replies. A request fills the Context of a spawned service and returns
 * the wait object, so a screen can chain its own steps. Local state changes only in the OnSuccess
 * handlers, so nothing has to be undone when a request fails. Where a reply carries the player, it
 * is handed to PlayerViewModel before the lists change.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

// Requests to the server. When the reply comes, this class takes it over first; the callbacks of screens run after that.
partial class FishTankViewModel
{
    /// <summary>
    /// The reply's fishes replace the whole list through UpdateHaveFishes, so a fish missing from
    /// the reply disappears here too. UpdateFishTank is what marks the tank as open.
    /// </summary>
    public WaitForResponse RequestBuyAquarium(int aquariumIndex)
    {
        var service = BuyAquariumService.Spawn();
        service.Context.aquarium_idx = aquariumIndex;
        return service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            UpdateFishTank(reply.aquarium);
            UpdateHaveFishes(reply.fishes);
            Note(eFacebookEventParam.Fishtank_Buy, Tables.GetFishTank(aquariumIndex)!.EventName);
        });
    }

    /// <summary>
    /// The slot extension is copied from the reply, not counted up here, so taking over the same
    /// reply twice gives the same number.
    /// </summary>
    public WaitForResponse RequestBuyAquariumSlot(int aquariumIndex)
    {
        var service = BuyAquariumSlotService.Spawn();
        service.Context.aquarium_idx = aquariumIndex;
        return service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            UpdateFishTank(reply.aquarium);
            Note(eFacebookEventParam.Fishtank_Slot_Buy, reply.aquarium.aquarium_idx);
        });
    }

    public WaitForResponse RequestRepresentFishTank(int aquariumIndex)
    {
        var service = SwitchingAquariumService.Spawn();
        service.Context.aquarium_idx = aquariumIndex;
        // The reply is not read: SetRepresentFishTank marks this tank and clears the mark on the
        // others, which keeps a single favourite.
        return service.Request().OnSuccess(_ => SetRepresentFishTank(aquariumIndex));
    }

    /// <summary>
    /// The lock is written into the object passed in, so pass one from the fish list, not a copy.
    /// </summary>
    public WaitForResponse RequestLockFish(HaveFishInfo fish)
    {
        var service = LockFishTankService.Spawn();
        service.Context.user_fish_idx = fish.id;
        return service.Request().OnSuccess(reply => fish.isLock = reply.fish.is_lock);
    }

    public WaitForResponse RequestMoveFish(int fishIndex, int nowAquariumIndex, int newAquariumIndex)
    {
        var service = MoveFishService.Spawn();
        service.Context.user_fish_idx = fishIndex;
        service.Context.cur_aquarium_idx = nowAquariumIndex;
        service.Context.new_aquarium_idx = newAquariumIndex;
        return service.Request().OnSuccess(reply =>
        {
            // The fish may have left the list while the request was under way; then there is
            // nothing to move.
            if (GetHaveFishInfo(reply.fish.idx) is not { } fish) return;
            fish.fishTankIndex = reply.fish.aquarium_idx;
            // The growth times come with the move, because growth rate and sale price are computed
            // from them.
            fish.startGrowthTime = CV_Util.GetDateTimeCheck(reply.fish.created);
            fish.maxGrowthTime = CV_Util.GetDateTimeCheck(reply.fish.max_time);
        });
    }

    public WaitForResponse RequestSellAquariumFish(long fishId)
    {
        var service = SellFishTankService.Spawn();
        service.Context.user_fish_idx = (int)fishId;
        return service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            _haveFishList.RemoveAll(fish => fish.id == fishId);
            Note(eFacebookEventParam.Fishtank_Sell_Fish, 0);
        });
    }

    public WaitForResponse RequestSellMaxFishTank(List<int> sellFish) => RequestSellFishTank(sellFish, "Max");
    public WaitForResponse RequestSellAllFishTank(List<int> sellFish) => RequestSellFishTank(sellFish, "All");

    /// <summary>
    /// The word in which only goes into the logged event and selects nothing: the caller chooses
    /// the fishes. The list is read again when the reply comes, so it must stay unchanged until
    /// then.
    /// </summary>
    WaitForResponse RequestSellFishTank(List<int> sellFish, string which)
    {
        var service = SellFishTanksService.Spawn();
        service.Context.user_fish_idxes = sellFish;
        return service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            // Only the fishes of the request were sold. Others may have grown up meanwhile.
            _haveFishList.RemoveAll(fish => sellFish.Contains(fish.id));
            Note(eFacebookEventParam.Fishtank_Sell_Fish, which);
        });
    }

    static void Note(eFacebookEventParam what, object value) => FacebookWrapper.Instance.LogEvent(eFacebookEventType.Fishtank, what, value);
}
