using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>A product on a shelf, with its price on a tag, and what keeps the player from buying it.</summary>
public abstract class BaseShopListUnit : Cell<tb_ProductList>
{
    protected readonly Picture icon;
    readonly Picture teck;
    readonly Label textName, textLimitCnt;
    readonly Panel _tag;
    readonly Widget bgLimit, soldOutObj;
    readonly Button _infoButton;
    readonly ShopProductPrice _shopProductPrice;
    readonly ListUnitTierLocked _tierLocked;
    bool _isClosed;                                      // can't be bought, whatever the player's tier

    protected override void OnBuilt() => _tierLocked.CurrentState.Subscribe(ShowLock);

    protected void SetProduct(tb_ProductList product, bool isPartnerMissing = false)
    {
        icon.Source = ResourceHelper.ShopSpriteName(product.Index);
        textName.Text = product.GetName();
        textName.Colour = $"rarity-{ItemLook.Of(product.ItemIndex).Rarity + 1}";
        teck.Active = product.ProductTack > 0;
        teck.Source = ResourceHelper.TeckSpriteName(product.ProductTack);
        _shopProductPrice.SetPrice(product);
        _tag.Frame = _shopProductPrice.IsBuyable ? "price" : "price-high";

        int bought = GameIoc.ShopViewModel.GetBuyValidCount(product.Index);
        bgLimit.Active = product.BuyLimitCount > 0;
        textLimitCnt.Text = $"{CV_Localization.GetText($"limited_sale_{product.BuyType}", eTextCategory.Shop)} {bought} / {product.BuyLimitCount}";
        soldOutObj.Active = ShopRules.IsSoldOut(product, bought);

        // An open beta sells nothing here for real money, as its accounts don't last.
        _isClosed = soldOutObj.Active || isPartnerMissing || CV_App.Instance.Build.IsOBT && ShopRules.IsForCash(product);
        // Only one lock is shown: a higher tier doesn't help a player who lacks the partner.
        _tierLocked.Setup(isPartnerMissing ? 0 : product.TierMatch, ListUnitTierLocked.OwnerType.Shop);
        ShowLock(_tierLocked.CurrentState.CurrentValue);
    }

    /// <summary>What is locked becomes pale, so that the lock over it can be read.</summary>
    protected virtual void ShowLock(ListUnitTierLocked.State state)
    {
        bool isOpen = state == ListUnitTierLocked.State.Unlocked;
        icon.Alpha = isOpen ? 1 : 0.4f;
        _infoButton.Interactable = isOpen && !_isClosed;
    }

    void OnBtnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Pick();
    }
}
