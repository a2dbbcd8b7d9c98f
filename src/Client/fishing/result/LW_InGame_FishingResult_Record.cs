/*
 * Fills a panel with the name, flag and value of a record holder, taken from a fish record or a
 * cup ranking. SetData and SetDataMasterCup reduce their source to the same nullable tuple, and
 * SetRecord turns that into text. Write picks the format from the game type and cup type in
 * CV_DataManager, so those must be set before the data. The holder's picture is set by separate
 * calls.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Shows a record of this fish, or a place in the running cup, and who holds it.</summary>
public sealed class LW_InGame_FishingResult_Record : View
{
    readonly PlayerPicture playerImage;
    readonly Picture iconFlag;
    readonly Label playerName, textRankValue, textRankUnit;

    /// <summary>
    /// A length of zero or less counts as no record, just like null.
    /// </summary>
    public void SetData(FishRecordFull? _record) => SetRecord(_record is { fish_length: > 0 }
        ? (PlayerName.Of(_record.nickname, _record.pf_img), _record.lang, _record.fish_length)
        : null);

    public void SetDataMasterCup(Ranking? _record) => SetRecord(_record == null
        ? null
        : (PlayerName.Of(_record.nickname, _record.pf_img), _record.lang, _record.score));

    void SetRecord((string Name, string? Country, int Value)? record)
    {
        // The flag stays hidden without a record, and also when the record's country is null or
        // empty.
        iconFlag.Active = record is { Country.Length: > 0 };
        // The empty state is written first, so nothing of an earlier holder remains when the null
        // check below returns.
        playerName.Text = "-";
        textRankValue.Text = "-";
        textRankUnit.Text = "";
        if (record is not var (name, country, value)) return;
        iconFlag.Source = ResourceHelper.FlagName(country);
        playerName.Text = name;
        (textRankValue.Text, textRankUnit.Text) = Write(value);
    }

    static (string Value, string Unit) Write(int value)
    {
        // A time attack value is in milliseconds: 83456 gives 1 minute, 83 % 60 = 23 seconds and
        // 456, shown as "1:23:456".
        var data = CV_DataManager.Instance;
        return (data.inGameType, data.masterCupType) switch
        {
            (eInGameType.Stage, _) or (eInGameType.MasterCup, eMasterCupType.BIG_FISH) =>
                (CV_Util.GetFishSizeText(value), data.distanceUnitType.ToString()),
            (eInGameType.MasterCup, eMasterCupType.TIME_ATTACK) => ($"{value / 60_000}:{value / 1000 % 60:D2}:{value % 1000:D3}", ""),
            (eInGameType.MasterCup, eMasterCupType.QKX) => ($"{value}", ""),
            _ => ("", ""),
        };
    }

    /// <summary>Paints the faces and flags of the villagers who hold records, before they are shown.</summary>
    public void ExpectHolders()
    {
        playerImage.ExpectVillagers();
        foreach (var (_, face) in VillagerFace.Anglers)
            Stage.Current.Expect(ResourceHelper.FlagName(VillagerFace.HomeOf(TableData.Instance, face)), iconFlag);
    }

    public void SetPlayerImage(string? address) => playerImage.Show(address);
    public void SetMyImage() => playerImage.ShowMine();
}
