using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The face of a player or of a villager.
public sealed class PlayerPicture : View
{
    readonly Picture _villager;
    readonly PixelPicture _player;
    Routine? _loading;

    // An address, or the mark of a villager. Who has no picture shows as anybody.
    public void Show(string? picture)
    {
        Set(VillagerFace.Find(picture) is { } face ? $"storyCharacterFace_{face}" : "partner", null);
        if (!string.IsNullOrEmpty(picture) && VillagerFace.Find(picture) == null) _loading = StartRoutine(Load(picture));
    }

    public void ShowMine() => Set("partner", GameIoc.MyProfileViewModel.PlayerThumbnail);

    // One that is still being loaded belongs to somebody else.
    void Set(string villager, Pixels? player)
    {
        _loading?.Stop();
        (_villager.Source, _player.Pixels) = (villager, player);
    }

    IEnumerator Load(string address)
    {
        var picture = WebTextureCacheInDisk.GetTexture(address);
        yield return picture;
        _player.Pixels = picture.Result;
    }

    public override void ShowSample() => Show(VillagerFace.Write(6));
}
