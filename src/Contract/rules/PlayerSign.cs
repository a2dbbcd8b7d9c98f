namespace Brinecast.Contract;

/// <summary>
/// The pictures that players can choose for themselves. Other players get "sign:" and the number of the picture, where other platforms send an
/// address.
/// </summary>
public static class PlayerSign
{
    public static readonly string[] Pictures =
    [
        "HoneycombSnapper", "WoollyPerch", "SparkDamsel", "SunshadeBatfish", "AdmiralWrasse",
        "BellOctopus", "LullabySeahorse", "OvenMittCrab", "WetGhostJelly", "SnowballPuffer"
    ];

    public static string Write(int sign) => $"sign:{sign}";

    /// <summary>The picture for a text such as "sign:3", or null for any other text.</summary>
    public static string? Find(string? address) => Pictures.Where((_, sign) => Write(sign) == address).FirstOrDefault();
}
