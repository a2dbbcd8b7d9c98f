/*
 * Checks the locks that a player's level puts on contents, on the server's side and on the
 * client's. The base class supplies a new player of low level. Requests sent too early have to
 * come back refused, which AssertRefused checks for whatever service it is given. In the harbour,
 * a build option or a gained level has to open what was shut.
 */
using Brinecast.Client;
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class ContentLevelTests : LobbyTest
{
    [Fact]
    public void What_opens_with_a_level_is_refused_before_it()
    {
        // The request names a trade that exists and a count of 1, so that the level is what
        // remains to be refused.
        var trade = ExchangeItemService.Spawn();
        (trade.Context.item_trade_idx, trade.Context.item_trade_count) = (TableData.Instance.ItemTrade.Objects[0].Index, 1);
        AssertRefused(trade);
        AssertRefused(GradeShopRefreshService.Spawn());
        var trip = PartnerFishingCastingService.Spawn();
        (trip.Context.partner_idx, trip.Context.stage_idx, trip.Context.hook_multiple) = (70001, 501, 1);
        AssertRefused(trip);
    }

    // The harbour asks the server which cup runs, but only for a player who may enter cups.
    [Fact]
    public void A_build_that_opens_all_contents_asks_for_the_cups_at_any_level()
    {
        Assert.Empty(GameIoc.MasterCupViewModel.GetMasterCupListDesc());
        CV_App.Instance.Build = new() { OpensAllContents = true };
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        Assert.True(Host.RunUntil(() => GameIoc.MasterCupViewModel.GetNowMasterCupDesc() != null, 5));
    }

    [Fact]
    public void A_level_gained_in_the_harbour_takes_the_locks_away_at_once()
    {
        // There have to be locks at first, or their absence at the end would prove nothing.
        Assert.NotEmpty(Locks());
        Grant(new() { Context = { level = 12 } });
        Assert.Equal(12, CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission);
        Host.Run(1);
        FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);
        Assert.True(Host.RunUntil(() => !Locks().Any(), 5));

        // Only active objects count, so a lock that is merely hidden is as good as gone.
        IEnumerable<ContentsUnLockInfo> Locks() =>
            World.FindComponent<LobbyViewController>()!.Object.GetComponentsInChildren<ContentsUnLockInfo>(includeInactive: false);
    }

    void AssertRefused<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        ResponseContextBase? refusal = null;
        service.Request().OnError(reply => refusal = reply);
        // The result isn't checked here: if no refusal comes within three seconds, refusal stays
        // null and the next line fails on it.
        Host.RunUntil(() => refusal != null, 3);
        Assert.Equal(ResultCode.NotAllowed, refusal?.code);
        Assert.Contains("Level", refusal!.message);
    }
}
