/*
 * Learns from the server which fish bites, stores the answer and starts the random wait that ends
 * in Bite_action. RequestBite runs as a routine and hands a good answer to
 * CallBackServerBiteFishInfo, which a developer's chosen fish passes through as well. A failed
 * request leads back to the ready screen, or to the cups' page when the cup is over.
 */
using System.Collections;
using Brinecast.Contract;

namespace Brinecast.Client;

// The bite. The server chooses the fish.
partial class LW_InGame_Ui
{
    bool isDeviceCheat;                                  // a developer has chosen the next fish already

    IEnumerator RequestBite()
    {
        var radar = Data.playerData.GetPredatorRadar(tbStage.Index)!;
        var service = BitingFishService.Spawn();
        var request = service.Context;
        request.ig_type = (int)Data.inGameType;
        request.stage_idx = tbStage.Index;
        request.radar_use = radar.active ? 1 : 0;
        request.radar_type = (int)radar.radarType;
        request.cost_type = (int)radar.radarCostType[(int)radar.radarType];
        // Set outside a cup, too, as the request may still name the cup that it last served.
        request.mts_idx = Data.IsCupPlay ? GameIoc.MasterCupViewModel.GetNowMasterCupDesc()?.Idx ?? 0 : 0;

        // Stays null when the reply says that the player has been told already, so that no second
        // popup opens; the play still returns to the ready screen.
        int? failure = null;
        var bite = service.Request().OnError(reply => failure = reply.IsTold ? null : reply.code);
        yield return bite;
        // The phase may have changed while the request was under way, and a late answer must not
        // start a bite then.
        if (nowStatus != eInGameStatus.Bite_ready) yield break;
        if (bite.GetResponseContext() is { } answer)
        {
            CallBackServerBiteFishInfo(
                answer.player, answer.biteFish, answer.coupon_item, answer.retry_info, answer.predator_rate, answer.server_time);
            yield break;
        }
        if (failure is { } code) yield return CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(code)).WaitForRun;
        if (failure == ResultCode.CupIsOver) uiButtons_Ready.masterCupRankingInfo.GoMasterCupUi();
        else StartCastReady();
    }

    void CallBackServerBiteFishInfo(Player player, BiteFish bite, Item? coupon, RetryInfo? retry, PredatorRateInfo? predatorRate, string serverTime)
    {
        GameIoc.PlayerViewModel.UpdatePlayer(player);
        if (coupon != null) GameIoc.InventoryViewModel.UpdateItem(coupon, 0);
        var fishData = Data.fishData;
        // With retry info, the fish keeps the hit points left from the earlier try. Without it,
        // both the stored retry count and the page's own copy go back to 0, so that they stay
        // equal.
        if (retry != null) fishData.remainFishHp = retry.remain_hp;
        else
        {
            Data.playerData.SetRetryCount(tbStage.Index, 0);
            retryCount = 0;
        }
        Data.playerData.SetRadarRate(tbStage.Index, predatorRate);
        fishData.SetBite(bite);
        CV_App.Instance.Parsing_server_time(serverTime);
        if (!isDeviceCheat) StartBiteTimeBar();
        Data.fight.Power.SpentCapsules = GameIoc.InventoryViewModel.UseEquipedItem();
    }

    void OnMessageBiteCheat(Popup_DeviceBiteCheat.BiteCheatMessage message)
    {
        // Set before the answer is applied, or the bite's timer would start at once instead of
        // waiting for EnterBiteReady.
        isDeviceCheat = true;
        var answer = message.ResponseContext;
        CallBackServerBiteFishInfo(answer.player, answer.biteFish, null, null, null, answer.server_time);
    }

    void StartBiteTimeBar()
    {
        BiteTimeBar.StartTime();
        Then(CV_Util.RandomRange(CV_Define.MIN_BITING_TIME, CV_Define.MAX_BITING_TIME), eInGameStatus.Bite_action);
    }
}
