using System.Globalization;

namespace Brinecast.Contract;

/// <summary>
/// The pictures that players can choose for themselves. Other players get "sign:" and the number of the picture, where other platforms send an
/// address.
/// </summary>
public static class PlayerSign
{
    const string Mark = "sign:";

    public static readonly string[] Pictures =
    [
        "HoneycombSnapper", "WoollyPerch", "SparkDamsel", "SunshadeBatfish", "AdmiralWrasse",
        "BellOctopus", "LullabySeahorse", "OvenMittCrab", "WetGhostJelly", "SnowballPuffer"
    ];

    public static string Write(int sign) => $"{Mark}{sign}";

    /// <summary>The picture for a text such as "sign:3", or null for any other text.</summary>
    public static string? Find(string? address) =>
        address?.StartsWith(Mark) == true
        && int.TryParse(address.AsSpan(Mark.Length), NumberStyles.None, CultureInfo.InvariantCulture, out int sign)
            ? Pictures.ElementAtOrDefault(sign)
            : null;
}
