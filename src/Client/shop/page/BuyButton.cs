using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Tells a price, and sells for it.
public sealed class BuyButton : View
{
    const float Rest = 0.8f;                             // seconds

    readonly Button _button;
    readonly ShopProductPrice _price;
    Action _buy;

    // Afterwards the view that holds the button closes.
    public void Offer(tb_ProductList product, Action close)
    {
        _price.SetPrice(product);
        Offer(ShopRules.IsForCash(product) && PlatformService.Instance.Game.IsGuestUser
            ? () => CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Popup_Guest_Buy", eTextCategory.Popup), didOk: Buy) : Buy);

        void Buy() => GameIoc.ShopViewModel.Purchase(product, () =>
        {
            ShopViewController.OnBought(WhereIs(product.ItemType));
            close();
            LetItBeSeen();
        });
    }

    // An impatient tap would fall on what lies behind the card, and the next one would buy that. So nothing is heard until the finger rests.
    public static void LetItBeSeen()
    {
        CV_App.Instance.StartRoutine(Steps());

        static IEnumerator Steps()
        {
            using var block = Stage.Current.Block();
            for (var end = Time.RealNow + Rest; Time.RealNow < end;)
            {
                yield return null;
                if (Input.Current.Finger.Began) end = Time.RealNow + Rest;
            }
        }
    }

    public void Offer(tb_GradeShop goods, Action buy)
    {
        _price.SetPrice(goods.CostIndex, goods.CostCount);
        Offer(buy);
    }

    void Offer(Action buy) => (_buy, _button.Interactable) = (buy, _price.IsBuyable);

    public static string WhereIs(int itemType) =>
        ResourceHelper.IsCurrencyItemType(itemType) ? CV_Localization.GetTextCommon("Common_Success_Buy")
        : ResourceHelper.IsPartnerItemType(itemType) ? Text("Shop_Popup_SuccessBuy_PartnerItem")
        : itemType == (int)CV_Enum.eItemType.SupplyBox ? Text("Shop_Popup_SuccessBuy_Supplybox") : Text("Shop_Popup_SuccessBuy_Item");

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Shop);

    void OnTap()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _buy();
    }

    public override void ShowSample() => Offer(TableData.Instance.GetProductList(10003)!, static () => { });
}
