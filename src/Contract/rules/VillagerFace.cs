using System.Globalization;

namespace Brinecast.Contract;

/// <summary>Where players have the address of a picture, villagers have their number in the stories, and their cousins one of their own that tells the family.</summary>
public static class VillagerFace
{
    const string Mark = "villager:";
    const int Family = 100;

    /// <summary>Who has fished here all their lives and holds the records.</summary>
    public static readonly (string Name, int Number)[] Anglers = [("Grandpa Moss", 5), ("Sterling Vane", 6), ("Pim", 7), ("Hesper Knot", 3), ("Dr. Peach", 4)];

    /// <summary>Everybody is at home at one of the waters, and has its flag.</summary>
    public static string HomeOf(TableSet tables, int face) => tables.Stage.Objects[face * 5 % tables.Stage.Objects.Count].Flag;

    public static int CousinOf(int villager, int cousin) => villager * Family + cousin;
    public static (int Villager, int? Cousin) Read(int face) => face < Family ? (face, null) : (face / Family, face % Family);

    public static string Write(int face) => $"{Mark}{face}";
    public static int? Find(string? picture) => picture?.StartsWith(Mark) == true && int.TryParse(picture.Split(':')[1], NumberStyles.None, CultureInfo.InvariantCulture, out int face) ? face : null;

    /// <summary>Some records have no place for a picture. There villagers have their mark with their flag where players have their country.</summary>
    public static string Write(int face, string flag) => $"{Mark}{face}:{flag}";
    public static string? FlagOf(string? country) => Find(country) == null ? country : country!.Split(':') is [_, _, var flag] ? flag : "";
}
