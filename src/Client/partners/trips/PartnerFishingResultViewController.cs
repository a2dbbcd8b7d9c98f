using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Shows the fish of a partner's fishing trip (the parameter "biting") and the things that came with it ("reward"). The player chooses
/// what to do with the fish.
/// </summary>
public sealed class PartnerFishingResultViewController : ViewController
{
    readonly Label FishName, FishLength, FishExp, Gold, PartnerName, TextDesc;
    readonly Picture FishThumbnail, PartnerThumbnail;
    readonly RatingViewController Rating;
    readonly ScrollList ItemGrid;

    PartnerBitingInfo _bitingInfo = null!;
    int _oldPlayerLevel, _oldPlayerTier;
    PartnerDesc[] _oldPartners = [];

    static PartnerFishingViewModel Trips => GameIoc.PartnerFishingViewModel;
    static PartnerViewModel Partners => GameIoc.PartnerViewModel;
    static PlayerData Player => CV_DataManager.Instance.playerData;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _oldPlayerLevel = Player.PlayerLevel.CurrentValue;
        _oldPlayerTier = Player.GetPlayerTier();
        _oldPartners = Partners.GetPartners();
        Fill(parameters.GetValue<PartnerBitingInfo>("biting")!, parameters.GetValueOrDefault<List<RewardItem>>("reward") ?? []);
    }

    void Fill(PartnerBitingInfo trip, List<RewardItem> rewards)
    {
        _bitingInfo = trip;
        FishName.Text = Fish(trip)?.GetName() ?? "";
        FishThumbnail.Source = Fish(trip)?.Code ?? "";
        FishLength.Text = $"{CV_Util.GetFishSizeText(trip.fish_length)} {CV_DataManager.Instance.distanceUnitType}";
        (FishExp.Text, Gold.Text) = (MakePlus(trip.exp, trip.plus_exp), MakePlus(trip.coin, trip.plus_coin));
        Rating.SetCheck(trip.fish_rarity);
        PartnerName.Text = PartnerViewModel.GetPartnerName(trip.partner_idx);
        PartnerThumbnail.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, trip.partner_idx);
        TextDesc.Text = CV_Localization.GetText($"PartnerFishingResult_Dialogue_{trip.partner_idx}", eTextCategory.PartnerFishing);
        ItemGrid.Active = rewards.Count > 0;
        ItemGrid.Show([.. rewards.Select(reward => new ItemAmount(reward.index, reward.count))]);
    }

    static tb_FishEx? Fish(PartnerBitingInfo trip) => TableData.Instance.GetFish(trip.fish_index);

    public static string MakePlus(int value, int bonus) => bonus < 1 ? $"+ {value}" : $"+ {value + bonus} (+{bonus})";

    // ---- what the player can do with the fish ----

    void OnGift()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var partner = Partners.GetSelectedPartner();
        var bowl = Partners.GetFishBowlByPartnerIndex(partner.PartnerIndex);
        int oldPoint = bowl?.Point ?? 0, oldRewards = (int)(bowl?.PointNormalize.Value ?? 0);
        Choose(Trips.RequestFishingAddBowl(_bitingInfo.idx, partner.PartnerIndex, bowl?.FishBowlId ?? 0), () =>
            new(eLandingFishHandleType.Gift,
                CV_Localization.Format("PartnerDescription_ItemGift", eTextCategory.Partner, partner.Item.GetName(), FishName.Text))
            {
                OldPartnerLevel = partner.Level,
                PartnerExp = Partners.GetSelectedPartner().Exp - partner.Exp,
                OldBowlRewards = oldRewards,
                OldBowlPoint = oldPoint,
            });
    }

    void OnPut()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Choose(Trips.RequestFishingPut(_bitingInfo.idx), () =>
            new(eLandingFishHandleType.Contain, CV_Localization.GetText("InGame_PopupAddFishTankInfo", eTextCategory.InGame)));
    }

    void OnSell()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        int coins = GameIoc.PlayerViewModel.GetCoin();
        Choose(Trips.RequestFishingSell(_bitingInfo.idx), () =>
            new(eLandingFishHandleType.Sell, CV_Localization.GetText("InGame_PopupSellInfo", eTextCategory.InGame))
            {
                Price = GameIoc.PlayerViewModel.GetCoin() - coins,
            });
    }

    void Choose(WaitForResponse request, Func<LandingFishHandleResult> describe) => request.OnSuccessContinueWith(() =>
    {
        if (IsVisible) CV_PopupManager.OpenLandingFishHandleResult(describe(), OnCheckPlayerLevelup);
    }).OnErrorContinueWith(() =>
    {
        // An earlier choice has reached the server, and only its reply got lost. So there is nothing left to choose.
        if (request.code == ResultCode.NoFishToSettle) Trips.RequestFishing().OnSuccessContinueWith(GoOn);
    });

    // Shows what the fish has changed, one popup after the other: the player's new level, what that unlocks, and the partner's new level.
    void OnCheckPlayerLevelup()
    {
        GoOn();
        if (Player.PlayerLevel.CurrentValue > _oldPlayerLevel)
            CV_PopupManager.PopupPlayerLevelUp(_oldPlayerLevel, _oldPlayerTier, () => MissionReward.GuideToNews(CheckPartnerLevelUp));
        else
            MissionReward.GuideToNews(CheckPartnerLevelUp);
    }

    // The partner who was out has learned something, or the one who was given the fish.
    void CheckPartnerLevelUp()
    {
        var risen = Array.Find(
            Partners.GetPartners(), partner => _oldPartners.Any(old => old.PartnerIndex == partner.PartnerIndex && old.Level < partner.Level));
        if (risen != null) CV_PopupManager.PopupPartnerLevelUp(partner: risen);
    }

    // The player has to choose what to do with the fish.
    public override bool IsCloseableAsBackKey() => false;

    public override void ShowSample() => Fill(
        new() { partner_idx = 70001, fish_index = 50103, fish_length = 3620, fish_rarity = 2, exp = 42, plus_exp = 4, coin = 110 },
        [new() { index = 5101, count = 2 }]);
}

/// <summary>One thing that came with the fish. It has a class of its own because its view shows the count differently ("x3").</summary>
public sealed class PartnerFishingResultItem : ItemAmountCell;
