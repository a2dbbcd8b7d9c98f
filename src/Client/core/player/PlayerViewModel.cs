using Brinecast.Contract;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The player's purse, hooks and news, for all screens to watch.</summary>
public class PlayerViewModel
{
    readonly Dictionary<eConsumeItem, ReactiveProperty<int>> _consumeDict =
        Enum.GetValues<eConsumeItem>().Where(item => item != eConsumeItem.None).ToDictionary(item => item, _ => new ReactiveProperty<int>());

    public readonly ReactiveProperty<int> WatchIndex = new();

    /// <summary>How much news there is. Above 0, a button of the harbour has a mark. Each reply of the server brings these numbers.</summary>
    public readonly ReactiveProperty<int>
        MailCount = new(),
        MissionRewardCount = new(),
        PartnerFishingResultCount = new(),
        FishCollectionRewardCount = new();

    public ReadOnlyReactiveProperty<int> MaxHook => CV_DataManager.Instance.playerData.MaxHook;
    public readonly ReactiveProperty<bool> stageTierLock = new();    // true while there is a newly opened water that the player hasn't seen
    DateTime _nextFreeGift;                              // when watching a video pays again
    public int hookChargeRemainTime;                     // seconds until the next hook has grown back

    /// <summary>Takes over the player record of a reply.</summary>
    public void UpdatePlayer(Player player)
    {
        var data = CV_DataManager.Instance.playerData;
        data.SetPlayerLevel(player.level);
        data.SetPlayerTotalExp(player.exp);
        data.SetPlayerTier(player.tier);
        data.SetUserNickName(player.nickname);
        data.SetPlayerNameCheck(player.name_check);
        var profile = GameIoc.MyProfileViewModel;
        profile.SetGradeLevel(player.grade);
        profile.SetGradeTotalExp(player.grade_exp);
        data.SetInventorySlotCount(player.bag_size);
        data.SetInventorySlotAddTimes(player.bag_count);
        hookChargeRemainTime = player.hook_charge_remain;
        SetConsumeItem(eConsumeItem.Coin, player.coin);
        SetConsumeItem(eConsumeItem.Pearl, player.pearl);
        SetConsumeItem(eConsumeItem.Coral, player.coral);
        SetConsumeItem(eConsumeItem.Hook, player.hook);
        RemindOfFullHooks(player);
    }

    void RemindOfFullHooks(Player player)
    {
        int seconds = IsMaxHook() ? 0 : player.hook_charge_remain + (MaxHook.CurrentValue - player.hook - 1) * CV_Define.HOOK_CHARGE_TIME;
        LiveOpsWrapper.Instance.RegisterLocalPush("Push/Push_Hook_Full", seconds, ePushId.FullHook);
    }

    /// <summary>Adds the hooks that came back in so many seconds during which the countdown stood still.</summary>
    public void ChargeHooks(int seconds)
    {
        int period = CV_Define.HOOK_CHARGE_TIME;
        if (seconds < 1 || period < 1 || IsMaxHook()) return;
        hookChargeRemainTime -= seconds;
        if (hookChargeRemainTime >= 0) return;
        int late = -hookChargeRemainTime;
        hookChargeRemainTime = period - late % period;
        AddConsumeItem(eConsumeItem.Hook, Math.Min(late / period + 1, MaxHook.CurrentValue - GetHook()));
    }

    // ---- currencies. Items that are no currency are ignored, and their count is 0. ----

    public void SetConsumeItem(eConsumeItem item, int amount)
    {
        if (_consumeDict.TryGetValue(item, out var count)) count.Value = amount;
    }

    public void AddConsumeItem(eConsumeItem item, int amount) => SetConsumeItem(item, GetConsumeItemCount(item) + amount);
    public int GetConsumeItemCount(eConsumeItem item) => _consumeDict.GetValueOrDefault(item)?.Value ?? 0;
    public bool CompareConsumeItemCount(eConsumeItem item, int amount) => GetConsumeItemCount(item) >= amount;
    public ReadOnlyReactiveProperty<int>? GetConsumeItemReactive(eConsumeItem item) => _consumeDict.GetValueOrDefault(item);

    /// <summary>The same for callers that have the item index of a table.</summary>
    public void AddConsumeItem(int itemIndex, int amount) => AddConsumeItem((eConsumeItem)itemIndex, amount);
    public int GetConsumeItemCount(int itemIndex) => GetConsumeItemCount((eConsumeItem)itemIndex);
    public bool CompareConsumeItemCount(int itemIndex, int amount) => CompareConsumeItemCount((eConsumeItem)itemIndex, amount);

    public int GetCoin() => GetConsumeItemCount(eConsumeItem.Coin);
    public int GetHook() => GetConsumeItemCount(eConsumeItem.Hook);
    public bool IsMaxHook() => GetHook() >= MaxHook.CurrentValue;

    public void SetMailCount(int count) => MailCount.Value = count;
    public void SetMissionRewardCount(int count) => MissionRewardCount.Value = count;
    public void SetFishCollectionRewardCount(int count) => FishCollectionRewardCount.Value = count;
    public void SetPartnerFishingResultCount(int count) => PartnerFishingResultCount.Value = count;
    public TimeSpan FreeGiftWait => _nextFreeGift - CV_Util.GetNowDateTime();
    public void SetNextFreeGift(int seconds) => _nextFreeGift = CV_Util.GetNowDateTime().AddSeconds(seconds);
    public void SetWatchIndex(int index) => WatchIndex.Value = index;
    public void SetStageTierLock(bool locked) => stageTierLock.Value = locked;
}
