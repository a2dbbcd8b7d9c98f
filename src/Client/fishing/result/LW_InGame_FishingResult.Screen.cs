/*
 * Fills and shows the screen that ends a play, once the reports to the server have set the fields
 * that it reads. InvokeResult chooses between the caught fish, the lost fish and, for a fish lost
 * in a cup, a plain message box. A catch writes its labels, starts the routine that stamps the
 * marks, and then opens popups one after another, each starting the next when it is done. The
 * screen is used again for each play, so showing it resets what the last one left, and Close takes
 * back the marks and the planned presses.
 */
using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The screens of a caught and of a lost fish.
partial class LW_InGame_FishingResult
{
    const float CountTime = 0.8f, markGapTime = 0.3f;    // seconds in which the length counts up, and between two marks
    /// <summary>
    /// At 36 degrees a second a full turn takes 10 seconds; the sign only sets the direction.
    /// </summary>
    const float TurnPace = -36;                          // degrees a second
    const int markGapY = -50;

    readonly Widget popupSuccess, fishInfo, recordInfo, resultObj, resultButtons, viewButtons, markParent;
    readonly Widget popupFail, predatorRadarInfo;
    readonly LW_InGame_PartnerNotice partnerNotice;
    readonly LW_InGame_FishingResult_Record worldRecordInfo, friendRecordInfo;
    readonly Picture maxPriceIcon, iconRetryCost, iconEnjoyOn, iconEnjoyOff;
    readonly Label textFishName, textLength, textLengthUnit, textRankPoints, textMyLength, textMyLengthUnit, textSecondRecord;
    readonly Label textXp, textXpPenalty, textPartnerExp, textPartnerExpPenalty, textSellPrice, textKeepPrice, textGiftExp;
    readonly Label textResultName1, textResultValue1, textResultName2, textResultValue2, textLostFishName, textRetryCost;
    readonly Widget rankPoints;
    readonly Viewport retryFishView;
    readonly List<Widget> successRarityIcon = [], failRarityIcon = [], resultStageObj = [], resultMasterCupObj = [];

    readonly List<SceneObject> markTrans = [];
    /// <summary>
    /// Kept so that RemoveMarks can stop the stamping when the player leaves before the last mark.
    /// </summary>
    Routine? marks;
    /// <summary>
    /// The item to pay with and how many of it; ShowFail sets both, and OnBtnRetry checks and
    /// charges by them.
    /// </summary>
    int retryCostIndex, retryCost;
    bool isEnjoy;                                        // the player only looks at the fish

    static string UnitName => Data.distanceUnitType.ToString();
    static string CupText(string key) => CV_Localization.GetText(key, eTextCategory.MasterCup);

    /// <summary>
    /// Invoked by OnCompleteFishingResult, at once for a catch and after a second for a lost fish.
    /// Everything is hidden first, so only the matching branch decides what is seen.
    /// </summary>
    void InvokeResult()
    {
        Active = true;
        CV_UiManager.Instance.topInfo.SetActive(true);
        markParent.Active = popupSuccess.Active = popupFail.Active = false;
        var fish = Data.fishData.tbFish;
        if (isSuccess) ShowSuccess(fish);
        else if (Data.IsCupPlay)
        {
            var box = CV_PopupManager.Open(ePopupType.ButtonType0, CupText("MasterCup_Ingame_Fail"), didOk: GoRestart);
            box.PressUnattended(box.BtnOk, eGlobal.AUTO_RETRY_CLOSE_TIME);
        }
        else ShowFail(fish);
    }

    static void ShowRarity(List<Widget> stars, tb_Fish fish)
    {
        // A rarity of 3 lights the stars 0, 1 and 2 and darkens the rest; a rarity above the
        // number of stars lights them all.
        for (int i = 0; i < stars.Count; i++) stars[i].Active = i < fish.Rarity;
    }

    // ---- caught ----

    void ShowSuccess(tb_FishEx fish)
    {
        popupSuccess.Active = true;
        SetEnjoy(false);
        // BeginChoice has switched the buttons off for the last catch, so they must be switched on
        // again here.
        resultButtons.Interactable = true;
        DelayChoice(1);
        marks = StartRoutine(CreateMark(fish));

        ShowName(fish);
        textMyLengthUnit.Text = UnitName;
        textMyLength.Text = CV_Util.GetFishSizeText(playerRecordeFishSize);
        rankPoints.Active = !Data.IsCupPlay;
        SetValue(textRankPoints, fish.RankPoint, stagePenaltyRate.RankpointDec);
        foreach (var part in resultStageObj) part.Active = Data.IsStagePlay;
        foreach (var part in resultMasterCupObj) part.Active = !Data.IsStagePlay;
        // In a cup the second record holds the player's own row of the ranking instead of a
        // friend's, so its heading and picture change too.
        textSecondRecord.Text = Data.IsCupPlay
            ? CupText("MasterCup_Result_Rank")
            : CV_Localization.GetText("InGame_Record_Friend", eTextCategory.InGame);
        if (Data.IsStagePlay) ShowStageGains(fish);
        else ShowCupResult(Data.fishData.serverBitingFishSize);
        worldRecordInfo.SetPlayerImage(worldRecordPlayerImageUrl);
        if (Data.IsCupPlay) friendRecordInfo.SetMyImage();
        else friendRecordInfo.SetPlayerImage(friendRecordPlayerImageUrl);
        // Auto play keeps the fish, or in a cup goes on to the next cast. It can be planned before
        // the popups below open, as the press is put off for as long as one of them covers this
        // view.
        this.PressUnattended(Data.IsCupPlay ? OnBtnRestart : OnBtnContainFishTank, eGlobal.AUTO_LANDING_CLOSE_TIME);
        // The old level was read in SetResult, before the reply updated the player. The reward
        // popup waits until the one for the new level is closed.
        if (Data.playerData.PlayerLevel.CurrentValue > oldPlayerLevel)
            CV_PopupManager.PopupPlayerLevelUp(oldPlayerLevel, oldTier, CheckLandingReward);
        else CheckLandingReward();
    }

    void ShowName(tb_FishEx fish)
    {
        textFishName.Text = fish.GetName();
        Tween.Kill(textLength);
        textLength.Colour = "white";
        // The length counts up from 0, and only a new record turns gold, once the final number
        // stands.
        Tween.Value(textLength, 0, Data.fishData.serverBitingFishSize, CountTime, size => textLength.Text = CV_Util.GetFishSizeText(size))
            .OnDone(() => { if (isBest) CheerLength(); });
        textLengthUnit.Text = UnitName;
        ShowRarity(successRarityIcon, fish);
        for (int i = 0; i < fish.Rarity && i < successRarityIcon.Count; i++)
        {
            successRarityIcon[i].Scale = default;
            // The stars pop up in turn: the first after 0.25 seconds, the third after 0.25 + 2 *
            // 0.12 = 0.49.
            Tween.Scale(successRarityIcon[i].Object, 1, 0.35f, Ease.OutBack).After(0.25f + i * 0.12f);
        }
    }

    void CheerLength()
    {
        textLength.Colour = "gold";
        Tween.Punch(textLength.Parent!.Object, new(0.15f, 0.15f, 0), 0.6f);
    }

    /// <summary>
    /// Blocks the choice for some seconds, as the player may still be tapping, from the fight or on a popup that lay above.
    /// After a cup's fish nothing is blocked, as there is nothing to choose but the next cast.
    /// </summary>
    public void DelayChoice(float seconds)
    {
        if (!Data.IsCupPlay) resultButtons.FreezeFor(seconds);
    }

    // The fish turns on the line, so that it is seen from all sides.
    protected override void OnUpdate()
    {
        // The fish may be missing or already destroyed while the screen is still open, so both are
        // checked in each frame.
        if (popupSuccess.Active && inGame?.fish is { IsDestroyed: false } fish)
            fish.Object.LocalRotation = Pose.FromAngles(0, TurnPace * Time.Delta, 0) * fish.Object.LocalRotation;
    }

    // Writes a gain, in red where the waters pay less to a player who has outgrown them.
    static void SetValue(Label label, int value, int penalty)
    {
        // The penalty only picks the colour; the value is written as it was passed in.
        label.Colour = penalty > 0 ? "rose" : "white";
        label.Text = $"{value}";
    }

    void ShowStageGains(tb_FishEx fish)
    {
        var tanks = GameIoc.FishTankViewModel;
        SetValue(textXp, Data.fishData.serverBitingFishExp, 0);
        SetPenalty(textXpPenalty, stagePenaltyRate.XpDec);
        SetValue(textPartnerExp, gainPartnerExp, 0);
        SetPenalty(textPartnerExpPenalty, stagePenaltyRate.FightingAffectionDec);
        SetValue(textSellPrice, afterLandingInfo.coin, stagePenaltyRate.CoinDec);
        SetValue(textKeepPrice, tanks.GetFishMaxGrowthCurrencyPrice(fish.Index, afterLandingInfo.max_growth_coin), stagePenaltyRate.CoinDec);
        maxPriceIcon.Source = ResourceHelper.ItemSpriteName(tanks.GetFishMaxGrowthCurrencyType(fish.Index));
        SetValue(textGiftExp, afterLandingInfo.present_partner_exp, stagePenaltyRate.FishPresentAffectionDec);

        static void SetPenalty(Label label, int rate)
        {
            // A rate of 0 hides the label; otherwise the rate is negated, so that it reads as a
            // deduction.
            label.Active = rate > 0;
            label.Text = $"({Numbers.Percent(-rate)})";
        }
    }

    /// <summary>
    /// The first row tells the rank, the second what this kind of cup counts: the time of the
    /// fight, the length or the damage. The damage loses its fraction, as it does in the report to
    /// the server.
    /// </summary>
    void ShowCupResult(float size)
    {
        textResultName1.Text = CupText("MasterCup_Result_Rank");
        // A rank of 0 means that the reply's ranking had no row for the player.
        textResultValue1.Text = myMasterCupRanking > 0 ? $"{myMasterCupRanking}" : "-";
        (textResultName2.Text, textResultValue2.Text) = Data.masterCupType switch
        {
            eMasterCupType.TIME_ATTACK => (CupText("MasterCup_Result_Time"), Numbers.Write($"{inGame.fightingTime:F2}")),
            eMasterCupType.BIG_FISH => (CupText("MasterCup_Result_Size"), CV_Util.GetFishSizeWithUnit(size)),
            eMasterCupType.QKX => (CupText("MasterCup_Result_Dmg"), $"{(int)inGame.totalFishDamage}"),
            _ => ("", ""),
        };
    }

    // ---- the marks of a special catch ----

    IEnumerator CreateMark(tb_Fish fish)
    {
        markParent.Active = true;
        var allMarks = new[]
        {
            (isNew, "new", "star"),
            (isBest, "new r.", "trophy"),
            (fish.IsBoss(), "boss", "crown"),
            (fish.IsPredator(), "predt", "fin"),
        };
        foreach (var (isSet, text, icon) in allMarks)
        {
            if (!isSet) continue;
            CV_Sound.Instance.PlayEffect(eSound.FX_UI_Mark);
            var mark = CV_PoolManager.Instance.SpawnUi("InGame_Result_Mark").SetParentLocalReset(markParent.Object);
            // The place comes from the marks stamped so far, not from the position in the array,
            // so a skipped mark leaves no gap: the first lies at 0, the second at -50, the third
            // at -100.
            mark.LocalPosition = new(0, markTrans.Count * markGapY, 0);
            mark.GetComponent<InGame_Result_Mark>()!.Init(text, icon);
            // Listed before the wait, so that a mark is returned to the pool even if the routine
            // is stopped right after it.
            markTrans.Add(mark);
            yield return Wait.Seconds(markGapTime);
        }
    }

    void RemoveMarks()
    {
        // Stopped first, or the routine would go on to stamp marks on a closed screen. There is
        // none yet when Init closes the screen.
        marks?.Stop();
        foreach (var mark in markTrans) CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Ui, mark);
        // Without this the marks would go back to the pool twice, and those of the next catch
        // would start lower down.
        markTrans.Clear();
    }

    // ---- looking and showing around ----

    void SetEnjoy(bool isEnjoy)
    {
        this.isEnjoy = isEnjoy;
        iconEnjoyOn.Active = !isEnjoy;
        iconEnjoyOff.Active = isEnjoy;
        // The viewButtons stay out of this list, so looking at the fish doesn't hide them.
        fishInfo.Active = recordInfo.Active = resultObj.Active = markParent.Active = resultButtons.Active = !isEnjoy;
        CV_UiManager.Instance.topInfo.SetActive(!isEnjoy);
    }

    void OnBtnEnjoy()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetEnjoy(!isEnjoy);
    }

    void OnBtnShare()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        PoseForPicture(true);
        CV_App.Instance.ActiveShare(0, () => PoseForPicture(false));
    }

    // The picture that is shared shows no buttons and no purse. The fish's card moves down to where the buttons were, off the partner.
    void PoseForPicture(bool isOn)
    {
        viewButtons.Active = !isOn;
        // After sharing, the buttons return only if the player wasn't just looking at the fish;
        // the same holds for the top bar.
        resultButtons.Active = !isOn && !isEnjoy;
        CV_UiManager.Instance.topInfo.SetActive(!isOn && !isEnjoy);
        popupSuccess.Inset = new(0, 0, 0, isOn ? -224 : 0);
    }

    public override void OnBackKey()
    {
        // After a lost fish the back key starts a new cast. After a catch it only ends the looking
        // and otherwise does nothing, so it can't skip the choice.
        if (!isSuccess) GoRestart();
        else if (isEnjoy) OnBtnEnjoy();
    }

    // ---- what follows a landing: the player's new level, what came up with the fish, the partner's new level ----

    void CheckLandingReward()
    {
        // Without items the chain ends here; the partner's level is then checked after the player
        // has chosen what becomes of the fish.
        if (landingDropItemList.Count > 0)
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_LandingReward_Effect, new() { ["did_ok"] = (Action)ViewLandingReward });
    }

    void ViewLandingReward() => FlowNavigationHelper.PushPopup(
        ePopupUi.Popup_LandingReward,
        new() { ["lw_ingame_fishingresult"] = this, ["did_ok"] = (Action)CheckPartnerLevelUp });

    void CheckPartnerLevelUp()
    {
        int level = GameIoc.PartnerViewModel.GetPartnerLevel();
        if (level <= oldPartnerLevel) return;
        // Raised before the popup opens, as this runs again after the choice: a rise from 3 to 4
        // is told once, and a gift that then brings 5 is told anew.
        oldPartnerLevel = level;
        CV_PopupManager.PopupPartnerLevelUp();
    }

    // ---- lost ----

    void ShowFail(tb_FishEx fish)
    {
        inGame.partnerTalk.DespawnInGamePartnerNotice();
        popupFail.Active = true;
        textLostFishName.Text = fish.GetName();
        ShowRarity(failRarityIcon, fish);
        // The price depends on how often the player has already tried again in these waters;
        // GoRestart sets that count back to 0 in a stage.
        if (TableData.Instance.GetRetry(fish.RetryType) is { } row)
            (retryCostIndex, retryCost) = FishingRules.RetryPrice(row, Data.playerData.GetRetryCount(StageIndex));
        iconRetryCost.Source = ResourceHelper.ItemSpriteName(retryCostIndex);
        textRetryCost.Text = $"{retryCost}";
        // Moves the lost fish itself, not a copy, in front of the container's camera, whose
        // picture the viewport below shows. Leave switches the container off again.
        inGame.retryFishContainer.SetRetryFish();
        retryFishView.Camera = inGame.retryFishContainer.Camera;
        predatorRadarInfo.Active = Data.fishData.IsPredatorInPlay;
        partnerNotice.Open(CV_Localization.GetText($"InGame_PartnerNotice_Retry_{partnerDataInfo.PartnerIndex}", eTextCategory.InGame), 0, 0);
        // Auto play doesn't pay for another try: it goes on with a new cast.
        this.PressUnattended(GoRestart, eGlobal.AUTO_RETRY_CLOSE_TIME);
    }

    public override void ShowSample()
    {
        popupFail.Active = false;
        // The sample shows a catch in a stage, so the cup's parts are hidden.
        foreach (var part in resultMasterCupObj) part.Active = false;
        textXpPenalty.Active = textPartnerExpPenalty.Active = false;
        textFishName.Text = TableData.Instance.GetFish(50306)!.GetName();
        textLength.Text = textMyLength.Text = "63.42";
        textLengthUnit.Text = textMyLengthUnit.Text = "cm";
        textRankPoints.Text = "120";
        textXp.Text = "85";
        textPartnerExp.Text = "14";
        textSellPrice.Text = "1280";
        textKeepPrice.Text = "3840";
        textGiftExp.Text = "60";
    }
}
