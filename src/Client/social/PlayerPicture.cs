using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The face of a player or of a villager.
public sealed class PlayerPicture : View
{
    // Lists show the same pictures again and again.
    sealed class Loaded : Dictionary<string, Pixels?>;
    const int MostKept = 100;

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
        var loaded = World.Current.Get<Loaded>();
        if (!loaded.TryGetValue(address, out var pixels))
        {
            var picture = Web.DownloadPicture(address);
            yield return picture;
            if (loaded.Count >= MostKept) loaded.Clear();
            loaded[address] = pixels = picture.Result;
        }
        _player.Pixels = pixels;
    }

    public override void ShowSample() => Show(VillagerFace.Write(6));
}
