/*
 * Defines the messages for aquariums, the fish in them and the fish collection. Tanks are bought,
 * extended and switched under /aquarium, fish are locked, moved and sold under /fishTank, and
 * collections are read and rewarded under /clctn. Requests name a player's fish by user_fish_idx
 * and a tank by aquarium_idx. Replies bring back the objects concerned, from which the client can
 * refresh its copies.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

/// <summary>
/// Besides the Player and the new aquarium, the reply has a list of fish, which the extension below
/// doesn't return.
/// </summary>
public class BuyAquariumService() : ProtocolService<BuyAquariumService.RequestContext, BuyAquariumService.ResponseContext>("/aquarium/buy")
{
    public class RequestContext : RequestContextBase { public int aquarium_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public string nickname; public Aquarium aquarium; public List<Fish> fishes;
    }
}

/// <summary>
/// Has the same request as buying, so the path alone tells the server that a tank is to be
/// extended.
/// </summary>
public class BuyAquariumSlotService()
    : ProtocolService<BuyAquariumSlotService.RequestContext, BuyAquariumSlotService.ResponseContext>("/aquarium/extend")
{
    public class RequestContext : RequestContextBase { public int aquarium_idx; }
    public class ResponseContext : ResponseContextBase { public Player player; public string nickname; public Aquarium aquarium; }
}

/// <summary>
/// Returns the aquarium but no Player, unlike the two purchases.
/// </summary>
public class SwitchingAquariumService()
    : ProtocolService<SwitchingAquariumService.RequestContext, SwitchingAquariumService.ResponseContext>("/aquarium/changeaquariums")
{
    public class RequestContext : RequestContextBase { public int aquarium_idx; }
    public class ResponseContext : ResponseContextBase { public Aquarium aquarium; }
}

/// <summary>
/// Locks a fish, not a tank. The request doesn't say whether to lock or unlock, so read the
/// resulting state from the returned Fish.
/// </summary>
public class LockFishTankService() : ProtocolService<LockFishTankService.RequestContext, LockFishTankService.ResponseContext>("/fishTank/lock")
{
    public class RequestContext : RequestContextBase { public int user_fish_idx; }
    public class ResponseContext : ResponseContextBase { public Fish fish; }
}

/// <summary>
/// Names both the old and the new tank. A move touches two of them, so the reply has a list of
/// aquariums.
/// </summary>
public class MoveFishService() : ProtocolService<MoveFishService.RequestContext, MoveFishService.ResponseContext>("/fishTank/moveFish")
{
    public class RequestContext : RequestContextBase { public int user_fish_idx, cur_aquarium_idx, new_aquarium_idx; }
    public class ResponseContext : ResponseContextBase { public Fish fish; public List<Aquarium> aquariums; }
}

/// <summary>
/// Sells one fish despite the name: the request holds a user_fish_idx and no tank.
/// </summary>
public class SellFishTankService() : ProtocolService<SellFishTankService.RequestContext, SellFishTankService.ResponseContext>("/fishTank/sell")
{
    public class RequestContext : RequestContextBase { public int user_fish_idx; }
    public class ResponseContext : ResponseContextBase { public Player player; public Aquarium aquarium; }
}

/// <summary>
/// Sells several fish in one call. Unlike the single sale, its reply also has a list of fish.
/// </summary>
public class SellFishTanksService() : ProtocolService<SellFishTanksService.RequestContext, SellFishTanksService.ResponseContext>("/fishTank/sells")
{
    public class RequestContext : RequestContextBase { public List<int> user_fish_idxes; }
    public class ResponseContext : ResponseContextBase { public Player player; public Aquarium aquarium; public List<Fish> fishes; }
}

/// <summary>
/// Reads the catches, the fish_wrps and the collections together; the request needs no fields of
/// its own.
/// </summary>
public class CollectionInfoService() : ProtocolService<CollectionInfoService.RequestContext, CollectionInfoService.ResponseContext>("/clctn")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        public List<CaughtFish> caught_fishes; public List<FishWRPInfo> fish_wrps; public List<FishCollection> collections;
    }
}

/// <summary>
/// The reply has just the collection, without a Player or items, so it doesn't show the new
/// balance.
/// </summary>
public class CollectionRewardService()
    : ProtocolService<CollectionRewardService.RequestContext, CollectionRewardService.ResponseContext>("/clctn/reward")
{
    public class RequestContext : RequestContextBase { public int collection_idx; }
    public class ResponseContext : ResponseContextBase { public FishCollection collection; }
}
