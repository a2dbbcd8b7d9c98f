using System.Globalization;

namespace Brinecast.Contract;

/// <summary>
/// The pictures of villagers in lists and records. Where a player has the address of a picture, a villager has "villager:" and the number that he or
/// she has in the stories. A villager's cousin has a number from which the villager can be told.
/// </summary>
public static class VillagerFace
{
    const string Mark = "villager:";
    const int Family = 100;

    /// <summary>The villagers who hold the records until a player beats them.</summary>
    public static readonly (string Name, int Number)[] Anglers =
        [("Grandpa Moss", 5), ("Sterling Vane", 6), ("Pim", 7), ("Hesper Knot", 3), ("Dr. Peach", 4)];

    /// <summary>The flag that a villager shows: that of one of the stages, always the same.</summary>
    public static string HomeOf(TableSet tables, int face) => tables.Stage.Objects[face * 5 % tables.Stage.Objects.Count].Flag;

    public static int CousinOf(int villager, int cousin) => villager * Family + cousin;
    public static (int Villager, int? Cousin) Read(int face) => face < Family ? (face, null) : (face / Family, face % Family);

    public static string Write(int face) => $"{Mark}{face}";
    /// <summary>The villager's number, or null when it is the picture of a player.</summary>
    public static int? Find(string? picture) =>
        picture?.StartsWith(Mark) == true && int.TryParse(picture.Split(':')[1], NumberStyles.None, CultureInfo.InvariantCulture, out int face)
            ? face
            : null;

    /// <summary>
    /// For records that have no place for a picture: there the picture and the flag of a villager stand together where players have their country.
    /// </summary>
    public static string Write(int face, string flag) => $"{Mark}{face}:{flag}";
    public static string? FlagOf(string? country) => Find(country) == null ? country : country!.Split(':') is [_, _, var flag] ? flag : "";
}
