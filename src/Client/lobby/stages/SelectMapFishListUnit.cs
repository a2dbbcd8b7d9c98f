using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// One kind of fish in a water, with the world record and who holds it. Its picture is a shadow until the player has caught such a fish.
/// </summary>
public sealed class SelectMapFishListUnit : Cell<FishWRPInfo>
{
    readonly RatingViewController rarity;
    readonly Picture iconFish, iconRecordPlayerCountryFlag;
    readonly Label textFishName, recordPlayerNickName, textFishLength;
    readonly Widget bossMark, predatorMark;

    protected override void Show(FishWRPInfo fish)
    {
        var row = TableData.Instance.GetFish(fish.fish_idx);
        bool isBlindFish = fish.player_max_length == 0;
        (bossMark.Active, predatorMark.Active) = (row?.IsBoss() == true, row?.IsPredator() == true);
        textFishName.Text = row?.GetName() ?? "";
        rarity.SetCheck(row?.Rarity ?? 0);
        iconFish.Source = row?.Code ?? "";
        iconFish.Tint = isBlindFish ? "#16305a" : "white";

        var record = fish.world_record;
        recordPlayerNickName.Active = record != null;
        iconRecordPlayerCountryFlag.Source = ResourceHelper.FlagName(record?.lang);
        iconRecordPlayerCountryFlag.Active = iconRecordPlayerCountryFlag.Source != "";
        recordPlayerNickName.Text = PlayerName.Of(record?.nickname, record?.lang);
        textFishLength.Text = record == null ? $"- {CV_DataManager.Instance.distanceUnitType}" : CV_Util.GetFishSizeWithUnit(record.fish_length);
    }

    public override void ShowSample() => Shown = StageSample.Fish(50106, 12345);
}
