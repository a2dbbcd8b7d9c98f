using System.Globalization;

namespace Brinecast.Client;

// The pictures that a player can choose for himself. Others are told "sign:" and a number, where players of other platforms have an address.
public static class PlayerSign
{
    const string Mark = "sign:";

    public static readonly string[] Pictures =
    [
        "HoneycombSnapper", "WoollyPerch", "SparkDamsel", "SunshadeBatfish", "AdmiralWrasse", "BellOctopus", "LullabySeahorse", "OvenMittCrab", "WetGhostJelly", "SnowballPuffer"
    ];

    public static string Write(int sign) => $"{Mark}{sign}";

    // Null for what is no such sign.
    public static string? Find(string? address) =>
        address?.StartsWith(Mark) == true && int.TryParse(address.AsSpan(Mark.Length), NumberStyles.None, CultureInfo.InvariantCulture, out int sign) ? Pictures.ElementAtOrDefault(sign) : null;
}
