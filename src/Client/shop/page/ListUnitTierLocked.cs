/*
 * Covers a cell until the player has the tier given to Setup, and publishes the result as
 * CurrentState. Refresh compares that tier with the player's and works out state, texts and price,
 * both on Setup and on each TierUpMessage. A tap either explains why the tier can't be bought or
 * asks for payment. After a successful purchase the player is updated and the message is sent, so
 * that every registered lock checks itself again.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>Lies over a cell whose content needs a higher tier, and sells the tier when it is the next one.</summary>
public sealed class ListUnitTierLocked : View
{
    public enum OwnerType { Shop, Stage, Supplybox, Itemtrade }
    public enum State { Unlocked, Unlockable, Locked, LastLocked }
    /// <summary>
    /// Carries no data, as each lock reads the player's tier for itself.
    /// </summary>
    public readonly record struct TierUpMessage;

    readonly Picture _currencyIcon;
    readonly Label _currencyAmount, _needLv, _needTier;

    /// <summary>
    /// Starts as Unlocked. Setting an equal value again doesn't notify subscribers, so a cell whose
    /// other conditions have changed must redraw itself after Setup, as BaseShopListUnit does.
    /// </summary>
    readonly ReactiveProperty<State> _state = new();
    tb_Tier? _nextTierRecord;
    OwnerType _ownerType;
    /// <summary>
    /// The price from the last Refresh, kept so that the payment popup asks for the same amount as
    /// the label shows.
    /// </summary>
    int _currencyAmountValue;

    /// <summary>For cells that change with the lock. A product in the shop, for one, can only be touched while the state is Unlocked.</summary>
    public ReadOnlyReactiveProperty<State> CurrentState => _state;

    static PlayerData Player => CV_DataManager.Instance.playerData;

    protected override void OnCreate()
    {
        base.OnCreate();
        GameMessenger.Instance.Register<TierUpMessage>(this, _ => Refresh());
    }

    protected override void OnDestroy() => GameMessenger.Instance.Unregister(this);

    public void Setup(int nextTier, OwnerType ownerType)
    {
        _nextTierRecord = TableData.Instance.GetTier(nextTier);
        _ownerType = ownerType;
        Refresh();
    }

    void Refresh()
    {
        // A tier without a row counts as no lock at all. With a row for tier 5, a player of tier 5
        // is let in and one of tier 4 goes on below.
        if (_nextTierRecord is not { } next || Player.GetPlayerTier() >= next.Index)
        {
            Active = false;
            _state.Value = State.Unlocked;
            return;
        }
        Active = true;
        bool isForSale = TierRules.IsForSale(next);
        // Depends on the player's present tier and level, so it is worked out anew at each
        // Refresh.
        _currencyAmountValue = TierRules.Price(TableData.Instance, next.Index, Player.GetPlayerTier(), Player.PlayerLevel.CurrentValue);
        _needLv.Text = $"Lv {next.UnlockLv}";
        _needTier.Text = CV_Localization.Format("Tier_Needed", eTextCategory.Tier, next.Index);
        _currencyAmount.ShowPrice(_currencyIcon, next.UnlockCostIndex, _currencyAmountValue);
        _currencyIcon.Parent!.Active = isForSale;
        // Only the very next tier can be bought here. For a player of tier 4, tier 5 is Unlockable
        // if it is for sale, while tier 6 stays Locked, though its price is still shown.
        _state.Value = isForSale && Player.GetPlayerTier() + 1 == next.Index ? State.Unlockable : State.Locked;
    }

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Tier);

    void OnClickUnlock()
    {
        if (_nextTierRecord is not { } next) return;
        if (_state.Value != State.Unlockable)
        {
            CV_PopupManager.Open(ePopupType.ButtonType1, Text(TierRules.IsForSale(next) ? "Tier_Error_Unlock_1" : "Tier_Unlock_Ban"));
            return;
        }
        CV_PopupManager.AskToPay(next.UnlockCostIndex, _currencyAmountValue, title: null,
            CV_Localization.Format($"Tier_Unlock_{_ownerType}", eTextCategory.Tier, next.UnlockLv, Text($"Tier_{next.Index}")),
            Text("Tier_Button_Unlock"), OnConfirmConsumption);
    }

    void OnConfirmConsumption()
    {
        // Read before the request, as Setup may give this lock another tier while the reply is on
        // its way.
        int tier = _nextTierRecord!.Index;
        TierUpService.Spawn().Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            // Must follow UpdatePlayer: the locks compare with the player's tier as soon as they
            // get this.
            GameMessenger.Instance.Send(new TierUpMessage());
            FlowNavigationHelper.PushPopup<Popup_MissionRewardReceiveNotify>(ePopupUi.Popup_MissionRewardReceiveNotify)
                .Announce($"<color=amber>{Text($"Tier_Unlock_Popup_Effect_Desc_{tier}")}</color>\n\n{Text($"Tier_Unlock_Popup_Title_{tier}")}");
        });
    }

    public override void ShowSample() => Setup(5, OwnerType.Stage);
}
