using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Leads from a material to where there is more of it: a water or a shelf of the shop.</summary>
public sealed class ItemShortCut : View
{
    const int ToStage = 1, ToShop = 2;

    readonly Button _button;

    tb_ContentsConnect? _way;

    /// <summary>Hidden until the player has chosen what becomes of a landed fish, as the way would lead out of the play.</summary>
    public void Set(tb_Item? item)
    {
        bool isFishWaiting = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) is { nowStatus: eInGameStatus.Landing };
        _way = item is { ItemType: (int)CV_Enum.eItemType.Material } && !isFishWaiting
            ? TableData.Instance.ContentsConnect.FirstOrDefault(row => row.ItemIndex == item.Index) : null;
        Active = _way != null;
        _button.Interactable = CV_DataManager.Instance.playerData.GetPlayerTier() >= item?.TierMatch;
    }

    void OnBtnShortCut()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (_way!.ConnectContentsType == ToShop) GoToShop(_way);
        else if (_way.ConnectContentsType == ToStage) SelectMap_Ui.GoTo(_way.StageConnect);
    }

    static void GoToShop(tb_ContentsConnect way)
    {
        bool isInRoom = FlowNavigationHelper.HasPage(ePageUi.Partner_Ui);
        bool isInShop = FlowNavigationHelper.HasPage(ePageUi.Shop_Ui);
        if (isInRoom && isInShop) return;
        FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);
        if (isInRoom) ActivePartnerMainInteraction.Room.Send();
        if (isInShop) FlowNavigationHelper.BackKey();
        ShopViewController.OpenAtOnce((ShopType)way.ShopConnect, way.TapConnect);
    }
}
