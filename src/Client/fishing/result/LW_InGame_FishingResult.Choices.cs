using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What the player does with a caught or lost fish. Whatever it is, a new cast follows.
partial class LW_InGame_FishingResult
{
    // Blocks the buttons: there is no second choice unless the first one fails.
    void BeginChoice()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        CancelInvoke();
        resultButtons.Interactable = false;
    }

    // ---- sell, keep, give ----

    public void OnBtnSellFish()
    {
        BeginChoice();
        int coin = Data.fishData.serverBitingFishCoin;
        if (!CV_App.Instance.IsConnectServer())
        {
            GameIoc.PlayerViewModel.AddConsumeItem(eConsumeItem.Coin, coin);
            PopupResultSellFish();
            return;
        }
        if (stagePenaltyRate.CoinDec > 0) coin = afterLandingInfo.coin;          // less than the server had promised with the bite
        Ask(CaughtFishSellService.Spawn().Request(), reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            PopupResultSellFish();
        }, ErrorConnectServer);

        void PopupResultSellFish() => CheckStageMissionInfo(
            new(eLandingFishHandleType.Sell, CV_Localization.GetText("InGame_PopupSellInfo", eTextCategory.InGame)) { Price = coin });
    }

    public void OnBtnContainFishTank()
    {
        BeginChoice();
        Ask(CaughtFishPutService.Spawn().Request(), reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            GameIoc.FishTankViewModel.AddHaveFish(reply.fish);
            CheckStageMissionInfo(new(eLandingFishHandleType.Contain, CV_Localization.GetText("InGame_PopupAddFishTankInfo", eTextCategory.InGame)));
        }, ErrorConnectServer);
    }

    public void OnBtnPartnerGift()
    {
        BeginChoice();
        var partners = GameIoc.PartnerViewModel;
        int oldLevel = partners.GetPartnerLevel();
        var bowl = partners.GetFishBowlByPartnerIndex(partnerDataInfo.PartnerIndex);
        int oldPoint = bowl?.Point ?? 0, oldRewards = (int)(bowl?.PointNormalize.Value ?? 0);
        var fish = Data.fishData.tbFish;

        var service = PresentPartnerFishService.Spawn();
        service.Context.fishbowl_id = bowl?.FishBowlId ?? 0;
        service.Context.fish_idx = fish.Index;
        service.Context.partner_idx = partnerDataInfo.PartnerIndex;
        Ask(service.Request(), reply =>
        {
            partners.UpdatePartnerInfo(reply.partner_status);
            if (reply.user_fishbowl != null) partners.ReplaceFishbowl(reply.user_fishbowl);
            string partner = partnerDataInfo.Item.GetName();
            string info = CV_Localization.Format("PartnerDescription_ItemGift", eTextCategory.Partner, partner, fish.GetName());
            CheckStageMissionInfo(new(eLandingFishHandleType.Gift, info)
            {
                OldPartnerLevel = oldLevel,
                PartnerExp = afterLandingInfo.present_partner_exp,
                OldBowlRewards = oldRewards,
                OldBowlPoint = oldPoint,
            });
        }, ErrorConnectServer);
    }

    // Tells why a choice failed, and lets the player choose again.
    void ErrorConnectServer(int? code) => Tell(code, code == ResultCode.NoFishToSettle ? GetFishList : () => resultButtons.Interactable = true);

    // Called when the server knows of no fish to settle: the client may have missed what became of it, so it asks
    // for the player's fishes before the play goes on.
    void GetFishList()
    {
        var service = FishListService.Spawn();
        service.Context.aquarium_idx = 0;
        Ask(service.Request(), reply =>
        {
            GameIoc.FishTankViewModel.UpdateHaveFishes(reply.fishes);
            GoRestart();
        }, _ => GoRestart());
    }

    // Asks how far the missions of these waters are, as the catch may have counted for them, and then tells what became of the fish.
    // The waters' own mission goes on behind a sudden one, so both are asked for. If that fails, the play goes on all the same.
    void CheckStageMissionInfo(LandingFishHandleResult result)
    {
        var missions = Data.missionData;
        Refresh(
            missions.GetMissionDataInfoForSudden(StageIndex),
            () => Refresh(missions.GetMissionDataInfoForNowStage(StageIndex), OpenLandingFishHandleResult));

        void Refresh(MissionDataInfo? mission, Action next)
        {
            if (mission == null || !CV_App.Instance.IsConnectServer())
            {
                next();
                return;
            }
            var service = MissionInfoService.Spawn();
            service.Context.mission_idx = mission.missionIndex;
            Ask(service.Request(), reply =>
            {
                missions.SetMissionDataInfo(reply.mission, StageIndex);
                next();
            }, _ => next());
        }

        void OpenLandingFishHandleResult()
        {
            CV_PopupManager.OpenLandingFishHandleResult(result, GoRestart);
            CheckPartnerLevelUp();
        }
    }

    // ---- try again, or let it go ----

    void OnBtnRetry()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (CV_PopupManager.CanPay(retryCostIndex, retryCost))
            CV_PopupManager.Open(
                ePopupType.ButtonType2, CV_Localization.GetText("InGame_Popup_Retry", eTextCategory.InGame), didOk: CallBackRetry);
    }

    void CallBackRetry()
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = RetryFishingService.Spawn();
        service.Context.stage_idx = StageIndex;
        Ask(service.Request(), reply =>
        {
            Data.playerData.SetRetryCount(StageIndex, reply.retry_info.count);
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            Leave();
        }, code => Tell(code, static () => { }));
    }

    void OnBtnGiveUp()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = RetryFishingEndService.Spawn();
        service.Context.stage_idx = StageIndex;
        Ask(service.Request(), _ => GoRestart(), code => Tell(code, GoRestart));
    }

    void OnBtnRestart()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoRestart();
    }

    void OnBtnUpgrade()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(ePopupUi.InGame_PopupFailUpgrade, new() { ["ingame_ui"] = inGame });
    }

    public void GoRestart()
    {
        if (Data.IsStagePlay) Data.playerData.SetRetryCount(StageIndex, 0);
        inGame.npc.CancelInvoke();
        Leave();
    }

    void Leave()
    {
        inGame.retryFishContainer.DestroyFish();
        Close();
        inGame.Restart(eInGameStatus.Cast_ready, fromFail: !isSuccess);
    }
}
