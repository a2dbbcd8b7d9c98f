using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The gift for players who watch a video to its end.</summary>
static class FreeGift
{
    /// <summary>Shows a video, but only if one is ready and the next gift is due. Otherwise a message says that there is nothing to watch.</summary>
    public static void ShowAd()
    {
        var ads = TR_AdsManager.Instance;
        if (ads.IsAdmobRewardLoad && GameIoc.PlayerViewModel.FreeGiftWait <= TimeSpan.Zero) ads.Show(ReceiveAdRewardCoral, ResultShowFail);
        else ResultShowFail();
    }

    static void ResultShowFail() =>
        CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetText("Popup_Free_Error", eTextCategory.Popup));

    static void ReceiveAdRewardCoral()
    {
        var service = UserAdvertiseRewardService.Spawn();
        service.Context.advertising = true;
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerlReward, new()
            {
                ["PartnerItems"] = new List<PartnerInven>(),
                ["Items"] = new List<Item>(),
                ["Gifts"] = new List<Gift>(),
                ["Currencies"] = reply.drop_currencies ?? new(),
            });
        }).OnError(refusal => NetworkService.DefaultErrorHandler(refusal, refusal.code == ResultCode.NotKept ? ReceiveAdRewardCoral : null));
    }
}
