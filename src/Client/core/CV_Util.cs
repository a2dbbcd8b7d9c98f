/*
 * Draws random numbers, writes numbers and fish sizes as text, and finds or reads files. A fish
 * size passes through ConvertUnitFishSize, which divides it by 100 and has ConvertUnit turn the
 * centimetres into the unit kept in CV_DataManager.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

public static partial class CV_Util
{
    /// <summary>A random number from min to below max.</summary>
    public static int RandomRange(int min, int max) => max > min ? World.Current.Random.Next(min, max) : min;
    public static float RandomRange(float min, float max) => min + World.Current.Random.NextSingle() * (max - min);

    public static string GetThousandCommaText(long number) => Numbers.Write($"{number}");

    /// <summary>
    /// An inch has 2.54 cm, a foot 12 inches and a yard 3 feet, so 182.88 cm give 6 ft or 2 yd. An
    /// unlisted unit gives 0.
    /// </summary>
    public static float ConvertUnit(float cm, eUnitType unit) => unit switch
    {
        eUnitType.cm => cm,
        eUnitType.ft => cm / 2.54f / 12,
        eUnitType.yd => cm / 2.54f / 12 / 3,
        eUnitType.m => cm / 100,
        _ => 0
    };

    /// <summary>The size of a fish is kept in hundredths of a centimetre.</summary>
    public static float ConvertUnitFishSize(float size) => ConvertUnit(size / 100, CV_DataManager.Instance.distanceUnitType);
    /// <summary>
    /// With cm as the unit, a size of 12345 is written with two decimals as 123.45.
    /// </summary>
    public static string GetFishSizeText(float size) => Numbers.Write($"{ConvertUnitFishSize(size):F2}");
    public static string GetFishSizeWithUnit(float size) => GetFishSizeText(size) + Numbers.Unit($"{CV_DataManager.Instance.distanceUnitType}");

    // ---- files ----

    static readonly ContentFiles Content = new(ContentFolder.Of(""));

    public static string ReadTextFile(string path) => Content.ReadText(path) ?? "";
    public static string GetPathForPersistent(string fileName) => Profile.Current.PathOf(fileName);
}
