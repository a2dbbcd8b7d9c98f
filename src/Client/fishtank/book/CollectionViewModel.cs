/*
 * Keeps the last reply about the fish book in two dictionaries, one by fish index and one by
 * collection index, and answers the book's questions from them. RequestCollectionInfo fetches the
 * data and hands the reply to Update, which replaces the content of both. An index that is not in
 * them gives null, false or the dashed date, so the questions can also be asked before anything
 * has loaded.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The fish book: which fishes the player has caught, their records, and the rewards for complete sets.</summary>
public class CollectionViewModel
{
    readonly Dictionary<int, FishWRPInfo> _fishWorldRecordList = [];
    readonly Dictionary<int, FishCollection> _achievementList = [];

    static CollectionViewModel Current => GameIoc.CollectionViewModel;

    /// <summary>The navigation asks for the newest records before it opens the book.</summary>
    public static void Register() => FlowNavigationHelper.RegisterPrefetch(
        nameof(ePageUi.Collection_Ui), static ready => Current.RequestCollectionInfo().OnSuccessContinueWith(ready));

    public WaitForResponse RequestCollectionInfo() => CollectionInfoService.Spawn().Request().OnSuccess(Update);

    public void Update(CollectionInfoService.ResponseContext reply)
    {
        // Emptied first, so that an entry missing from the new reply does not live on from an
        // older one.
        _fishWorldRecordList.Clear();
        _achievementList.Clear();
        foreach (var fish in reply.fish_wrps) _fishWorldRecordList[fish.fish_idx] = fish;
        foreach (var set in reply.collections) _achievementList[set.index] = set;
    }

    /// <summary>Asks for the reward of a complete set. It comes by mail.</summary>
    public WaitForResponse RequestAchievementReward(int collectionIndex)
    {
        var service = CollectionRewardService.Spawn();
        service.Context.collection_idx = collectionIndex;
        // Replaces just this set's entry, so the reward questions below give the new state without
        // another request for the whole book.
        return service.Request().OnSuccess(reply => _achievementList[collectionIndex] = reply.collection);
    }

    public FishWRPInfo? GetFishInfoWR(int fishIndex) => _fishWorldRecordList.GetValueOrDefault(fishIndex);
    /// <summary>
    /// An entry alone is not enough: with a player_max_length of 0 the fish counts as not caught.
    /// </summary>
    public bool HasFish(int fishIndex) => GetFishInfoWR(fishIndex) is { player_max_length: > 0 };
    public bool IsReceivableCollectionReward(int collectionIndex) =>
        _achievementList.GetValueOrDefault(collectionIndex) is { complete: true, rewarded: false };
    public bool IsReceiveCompleteAchievementReward(int collectionIndex) => _achievementList.GetValueOrDefault(collectionIndex) is { rewarded: true };

    /// <summary>
    /// A rewarded set shows its date even when complete is false.
    /// </summary>
    public string GetCollectionCompletedTime(int collectionIndex) =>
        _achievementList.GetValueOrDefault(collectionIndex) is { } set && (set.complete || set.rewarded) ? set.GetCompletedDate() : "----/--/--";
}
