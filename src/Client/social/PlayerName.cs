using Brinecast.Contract;
using static Brinecast.Client.eTextCategory;

namespace Brinecast.Client;

/// <summary>Players have the name that they typed. Villagers and their cousins have a name in the player's language.</summary>
public static class PlayerName
{
    public static string Of(string? nickname, string? picture) => VillagerFace.Find(picture) is not { } face
        ? nickname ?? ""
        : VillagerFace.Read(face) switch
        {
            (var villager, null) => CV_Localization.GetText($"MissionNpc_{villager}", MissionNpc),
            (var villager, { } cousin) => CV_Localization.Format("Cousin_Name", Cousin,
                CV_Localization.GetText($"Cousin_{cousin}", Cousin), CV_Localization.GetText($"Cousin_Family_{villager}", Cousin)),
        };
}
