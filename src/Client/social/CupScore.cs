using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What the number of a result means.
public static class CupScore
{
    public static string Text(eMasterCupType kind, int score) => kind switch
    {
        eMasterCupType.TIME_ATTACK => CV_Localization.Format("MasterCup_ResultTime", eTextCategory.MasterCup, Minutes(score), Seconds(score)),
        eMasterCupType.BIG_FISH => $"{CV_Util.GetFishSizeText(score)} {CV_DataManager.Instance.distanceUnitType}",
        _ => CV_Util.GetThousandCommaText(score),
    };

    public static int Minutes(int milliseconds) => milliseconds / 60_000;
    public static string Seconds(int milliseconds) => Numbers.Write($"{milliseconds % 60_000 / 1000f:F2}");

    // Whole hours and minutes, however many days they are.
    public static string TimeLeft(TimeSpan left) =>
        CV_Localization.Format("MasterCup_LimitTime", eTextCategory.MasterCup, (int)Math.Max(0, left.TotalHours), $"{Math.Max(0, left.Minutes):00}");
}
