using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The end of a play. It tells the server first, and then shows the landed fish with what may become of it, or the lost fish.
/// Whatever the server answers, the player can go on.
/// </summary>
public sealed partial class LW_InGame_FishingResult : IBaseUi
{
    public readonly List<LandingDropItemInfo> landingDropItemList = [];

    LW_InGame_Ui inGame = null!;
    PartnerDesc partnerDataInfo = new();                 // the partner who was on the boat
    AfterLandingInfo afterLandingInfo = new();           // what the fish brings when it is sold, kept or given away
    tb_StagePenality stagePenaltyRate = new();           // by how many percent the waters pay less: the server takes it off, here it is only shown
    int oldPlayerLevel, oldTier, oldPartnerLevel, gainPartnerExp, myMasterCupRanking;
    float playerRecordeFishSize;
    string? worldRecordPlayerImageUrl, friendRecordPlayerImageUrl;
    bool isSuccess, isNew, isBest;

    static CV_DataManager Data => CV_DataManager.Instance;
    int StageIndex => inGame.tbStage.Index;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        Close();
    }

    /// <summary>Paints the pictures that a catch may show before the play begins, as the best moment of the play would stutter otherwise.</summary>
    public void ExpectCatch()
    {
        Stage.Current.Expect(this);
        worldRecordInfo.ExpectHolders();
        Borrow<InGame_Result_Mark>(nameof(InGame_Result_Mark), static mark => mark.Expect());
        Borrow<Popup_LandingReward_Effect>(nameof(Popup_LandingReward_Effect), Stage.Current.Expect);
        Borrow<Popup_LandingFishHandleResult>(nameof(Popup_LandingFishHandleResult), static box => box.Expect());

        static void Borrow<T>(string name, Action<T> use) where T : class
        {
            var view = CV_PoolManager.Instance.SpawnUi(name);
            use(view.GetComponent<T>()!);
            CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Ui, view);
        }
    }

    // Closes the screen, however the player leaves it: a press that auto play has planned is cancelled, and the marks go back to their pool.
    void Close()
    {
        CancelInvoke();
        RemoveMarks();
        Active = false;
    }

    public void SetResult(bool isSuccess)
    {
        this.isSuccess = isSuccess;
        partnerDataInfo = GameIoc.PartnerViewModel.GetSelectedPartner();
        oldPlayerLevel = Data.playerData.PlayerLevel.CurrentValue;
        oldTier = Data.playerData.GetPlayerTier();
        if (!CV_App.Instance.IsConnectServer()) OnCompleteFishingResult();
        else if (Data.IsLesson)
            TutorialManager.Instance.CheckTutorialCondition(
                isSuccess ? eTutorialNextConditionType.InGame_Success : eTutorialNextConditionType.InGame_Fail, 1);
        else if (isSuccess) ReportLanding();
        else ReportEscape();
    }

    void ReportLanding()
    {
        var service = FishingSuccService.Spawn();
        service.Context.fish_deal = (int)inGame.totalFishDamage;
        service.Context.fgt_dur = Data.IsCupPlay ? (int)(inGame.fightingTime * 1000) : 0;
        Ask(service.Request(), CallBackServerFishingSucc, code =>
        {
            if (code == ResultCode.PlayIsOver) RestartApp();
            else GoOnAfterFailure(code, ReportLanding);
        });
    }

    void ReportEscape()
    {
        var service = FishingFailService.Spawn();
        service.Context.predator_seen = Data.fishData.isPredator ? 1 : 0;
        service.Context.remain_hp = Data.fishData.remainFishHp;
        Ask(service.Request(), reply =>
        {
            if (reply.retry_info != null) Data.playerData.SetRetryCount(StageIndex, reply.retry_info.count);
            Data.playerData.SetRadarRate(StageIndex, reply.predator_rate);
            if (Data.IsCupPlay) RefreshCup();
            OnCompleteFishingResult();
        }, code => GoOnAfterFailure(code, ReportEscape));
    }

    // The reply to a lost fish doesn't tell how the cup stands, as that to a landed one does.
    static void RefreshCup()
    {
        var cups = GameIoc.MasterCupViewModel;
        if (cups.GetNowMasterCupDesc() is { } cup) cups.RequestMasterCupEstimatedRanking(cup.Idx);
    }

    // Tells the player that the server couldn't settle the play, and goes on with a new cast. When only the server's disk was full, nothing has
    // changed there, and the same report is sent again. It can also be sent again when no reply came. But the server may be gone for good, so the
    // player can cancel that: only by the button, as the fish is lost then.
    void GoOnAfterFailure(int? code, Action report)
    {
        if (code == ResultCode.TransportFailure)
            CV_PopupManager.Open(
                ePopupType.ButtonType2, CV_Localization.GetProtocolResult(ResultCode.TransportFailure),
                didOk: report, didCancel: GoRestart, isLockBackKey: true);
        else Tell(code, code == ResultCode.NotKept ? report : GoRestart);
    }

    // ---- requests ----

    // Waits for the reply and then calls one of the two, always. The failure's code is null when the player has been told of it already.
    void Ask<TReply>(WaitForResponse<TReply> request, Action<TReply> onSuccess, Action<int?> onFailure) where TReply : ResponseContextBase, new()
    {
        inGame.StartRoutine(Steps());

        IEnumerator Steps()
        {
            int? failure = null;
            yield return request.OnError(reply => failure = reply.IsTold ? null : reply.code);
            if (request.GetResponseContext() is { } reply) onSuccess(reply);
            else onFailure(failure);
        }
    }

    // Tells the player what went wrong, unless that was done already, and goes on.
    static void Tell(int? code, Action next)
    {
        if (code is { } known) CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(known), didCancel: next, didOk: next);
        else next();
    }

    void RestartApp()
    {
        inGame.StopAllSound();
        CV_App.Instance.AskForRestart(ResultCode.PlayIsOver, isLockBackKey: true);
    }

    // ---- what the server tells of a landing ----

    void CallBackServerFishingSucc(FishingSuccService.ResponseContext reply)
    {
        GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
        stagePenaltyRate = FishingRules.StagePenalty(TableData.Instance, inGame.tbStage, oldPlayerLevel) ?? new();
        isNew = reply.player_biting_is_new;
        isBest = reply.player_biting_is_best;
        afterLandingInfo = new();
        landingDropItemList.Clear();
        if (Data.IsStagePlay) ApplyStage(reply);
        else if (Data.IsCupPlay) ApplyCup(reply);
        OnCompleteFishingResult();
    }

    void ApplyStage(FishingSuccService.ResponseContext reply)
    {
        SetDropItem(reply);
        worldRecordInfo.SetData(reply.world_record);
        friendRecordInfo.SetData(reply.friend_record);
        worldRecordPlayerImageUrl = reply.world_record?.pf_img;
        friendRecordPlayerImageUrl = reply.friend_record?.pf_img;
        playerRecordeFishSize = reply.player_max_length;
        oldPartnerLevel = partnerDataInfo.Level;
        gainPartnerExp = reply.partner_exp;
        if (reply.partner_status != null) GameIoc.PartnerViewModel.UpdatePartnerInfo(reply.partner_status);
        afterLandingInfo = reply.after_landing ?? new();
        Data.playerData.SetRadarRate(StageIndex, reply.predator_rate);
        if (reply is { sudden_mission_active: true, sudden_mission: { } mission }) Data.missionData.SetMissionDataInfo(mission, StageIndex);
    }

    void ApplyCup(FishingSuccService.ResponseContext reply)
    {
        playerRecordeFishSize = reply.player_max_length;
        GameIoc.MasterCupViewModel.masterCupRankingForInGame = reply.mc_rankings ?? [];
        worldRecordInfo.SetDataMasterCup(reply.mc_ranking_wr);
        worldRecordPlayerImageUrl = reply.mc_ranking_wr?.pf_img;
        var mine = GameIoc.MasterCupViewModel.masterCupRankingForInGame.Find(row => row.nickname == Data.playerData.nickName);
        friendRecordInfo.SetDataMasterCup(mine);
        myMasterCupRanking = mine?.rank ?? 0;
        if (mine != null && Data.masterCupType == eMasterCupType.QKX)
            inGame.masterCupInfo.maxScore = Math.Max(inGame.masterCupInfo.maxScore, mine.score);
    }

    // Gives the player what came up with the fish, and lists it for the popup that shows it.
    void SetDropItem(FishingSuccService.ResponseContext reply)
    {
        Possessions.Receive(reply.drop_items, reply.drop_partner_invens, reply.drop_supply_boxes);
        foreach (var item in reply.drop_items ?? []) Add(item.item_idx, item.count);
        foreach (var item in reply.drop_partner_invens ?? []) Add(item.item_idx, item.count);
        foreach (var box in reply.drop_supply_boxes ?? []) Add(box.item_idx, box.count);
        if (reply.drop_currencies is { } money)                      // only listed, as the reply's player has them in the purse already
        {
            Add((int)eConsumeItem.Coin, money.coin);
            Add((int)eConsumeItem.Coral, money.coral);
            Add((int)eConsumeItem.Pearl, money.pearl);
            Add((int)eConsumeItem.Hook, money.hook);
        }
        foreach (var gift in reply.drop_gifts ?? []) Add(gift.item_idx, gift.item_count);
        // A mission may ask for items that only come up with a fish. When the catch has counted for such a mission, it brought one.
        var itemMission = reply.perform_missions?.Find(mission => AsksForItem(mission.group_idx));
        if (itemMission != null) Add(TableData.Instance.GetMissionGroup(itemMission.group_idx)?.Attr1Value ?? 0, 1);

        static bool AsksForItem(int missionGroup) => TableData.Instance.MissionItem.Any(item => item.MissionGroupIndex == missionGroup);

        void Add(int index, int count)
        {
            if (index == 0 || count <= 0) return;
            if (landingDropItemList.Find(drop => drop.dropItemIndex == index) is { } known) known.dropItemCount += count;
            else landingDropItemList.Add(new(index, count));
        }
    }

    void OnCompleteFishingResult()
    {
        if (Data.IsStagePlay)
        {
            if (isSuccess) Data.playerData.ResetPredatorRadarFailCount(StageIndex);
            else Data.playerData.AddPredatorRadarFailCount(StageIndex);
        }
        Invoke(InvokeResult, isSuccess ? 0 : 1);
    }
}
