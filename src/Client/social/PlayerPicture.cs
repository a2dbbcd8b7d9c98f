using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The face of a player or of a villager.</summary>
public sealed class PlayerPicture : View
{
    const int LongestSide = 512, MostBytes = 1 << 18;

    readonly Picture _villager;
    readonly PixelPicture _player;
    Routine? _loading;

    /// <summary>
    /// The picture is an address on the web, or a text that stands for a villager's face or for a picture of PlayerSign. Players without a picture
    /// all have the same face.
    /// </summary>
    public void Show(string? picture)
    {
        _loading?.Stop();                                // what is still being loaded belongs to somebody else
        string? known = VillagerFace.Find(picture) is { } face ? SourceOf(face) : PlayerSign.Find(picture);
        _villager.Source = known ?? "player";
        _player.Pixels = null;
        if (!string.IsNullOrEmpty(picture) && known == null) _loading = StartRoutine(Load(picture));
    }

    /// <summary>Paints the villagers' faces before they are shown.</summary>
    public void ExpectVillagers()
    {
        foreach (var (_, face) in VillagerFace.Anglers) Stage.Current.Expect(SourceOf(face), _villager);
    }

    static string SourceOf(int face) => $"storyCharacterFace_{face}";

    public void ShowMine() => Show(PlatformService.Instance.Game.PlayerImageUrl);

    IEnumerator Load(string address)
    {
        var picture = WebTextureCacheInDisk.GetTexture(address, LongestSide, MostBytes);
        yield return picture;
        _player.Pixels = picture.Result;
    }

    public override void ShowSample() => Show(VillagerFace.Write(6));
}
