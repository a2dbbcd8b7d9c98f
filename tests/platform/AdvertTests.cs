/*
 * Watches reward videos from the lobby menu and checks that the gift arrives, that no video is
 * offered when none is due, and that a failed payment can be repeated.
 */
using Brinecast.Client;
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class AdvertTests : LobbyTest
{
    [Fact]
    public void Nobody_watches_a_video_that_would_not_pay()
    {
        var gift = TableData.Instance.GetDefinedvalue(20)!;
        // Field3 of the defined value is the number of gifts and Field2 the coral in each.
        for (int video = 1; video <= gift.Field3; video++)
        {
            int coral = GameIoc.PlayerViewModel.GetConsumeItemCount(eConsumeItem.Coral);
            Assert.True(IsVideo());
            // The video has to run this long before going back earns the gift.
            Host.Run(16);
            FlowNavigationHelper.BackKey();
            WaitFor<PartnerRewardViewContoller>(ePopupUi.Popup_PartnerlReward);
            Assert.Equal(coral + gift.Field2, GameIoc.PlayerViewModel.GetConsumeItemCount(eConsumeItem.Coral));
            FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);
            Assert.False(IsVideo());                                 // no video is shown until the next gift is due
            Host.Run(60);
        }
        Assert.False(IsVideo());                                     // that was the last one for today

        // Changes the screen as well as answering: a video stays open for the caller to watch,
        // while the popup that comes in its place is closed, so that the next call starts from the
        // lobby.
        bool IsVideo()
        {
            World.FindComponent<LobbyViewController>()!.OnBtnMenuType(eLobbyMenu.AdReward);
            Host.Run(1);
            bool isVideo = FlowNavigationHelper.HasPopup(ePopupUi.Popup_HouseVideo);
            if (!isVideo) FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);
            return isVideo;
        }
    }

    [Fact]
    public void A_video_need_not_be_watched_again_because_the_disk_was_full()
    {
        // Refuses the first reward request only, so that pressing OK, with no second video, gets
        // the gift.
        using var full = new MoodyServer(
            NetworkService.Instance.BaseUrl,
            new UserAdvertiseRewardService().Url,
            $"{{\"code\":{ResultCode.NotKept}}}",
            times: 1);
        CV_App.Instance.serverUrl = full.Address;
        World.FindComponent<LobbyViewController>()!.OnBtnMenuType(eLobbyMenu.AdReward);
        Host.Run(17);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.IsType<BasePopup>(FlowNavigation.Instance.History[^1].uiEntity).BtnOk();
        WaitFor<PartnerRewardViewContoller>(ePopupUi.Popup_PartnerlReward);
    }
}
