using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Writes the result of a cup: its number means a time, a size or points, depending on the kind of cup.</summary>
public static class CupScore
{
    public static string Text(eMasterCupType kind, int score) => kind switch
    {
        eMasterCupType.TIME_ATTACK => CV_Localization.Format("MasterCup_ResultTime", eTextCategory.MasterCup, Minutes(score), Seconds(score)),
        eMasterCupType.BIG_FISH => Numbers.Write($"{CV_Util.ConvertUnitFishSize(score):0.##} {Unit.ToUpperInvariant()}"),
        _ => CV_Util.GetThousandCommaText(score),
    };

    /// <summary>A shorter form for the narrow rows that are shown during a play.</summary>
    public static string ShortText(eMasterCupType kind, int score) => kind switch
    {
        eMasterCupType.TIME_ATTACK => $"{score / 60_000:D2}:{score / 1000 % 60:D2}:{score % 1000:D3}",
        eMasterCupType.BIG_FISH => CV_Util.GetFishSizeWithUnit(score),
        _ => $"{score}",
    };

    static string Unit => CV_DataManager.Instance.distanceUnitType.ToString();

    // Rounded before it is split into minutes and seconds, or 59.996 seconds would read "0 min 60.00 s".
    static int Hundredths(int milliseconds) => (int)Math.Round(milliseconds / 10.0, MidpointRounding.AwayFromZero);
    public static int Minutes(int milliseconds) => Hundredths(milliseconds) / 6000;
    public static string Seconds(int milliseconds) => Numbers.Write($"{Hundredths(milliseconds) % 6000 / 100f:F2}");

    /// <summary>Shows only hours and minutes. Whole days are left out.</summary>
    public static string TimeLeft(TimeSpan left) => left > TimeSpan.Zero
        ? CV_Localization.Format("MasterCup_LimitTime", eTextCategory.MasterCup, left.Hours, left.Minutes)
        : CV_Localization.Format("MasterCup_LimitTime", eTextCategory.MasterCup, "00", "00");
}
