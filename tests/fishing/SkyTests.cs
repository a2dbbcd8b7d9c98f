using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class SkyTests : GameTest
{
    // The skies that can be seen now, and how opaque each is, up to 255.
    static List<(string Name, int Alpha)> Seen() =>
        [.. SkyManager.Instance.skyRotObj.Children
            .Where(c => c.IsActive)
            .Select(c => (c.Name, (int)c.GetComponent<MeshRenderer>()!.Tint.A))
            .Where(s => s.Item2 > 0)];

    [Fact]
    public void The_sky_of_a_play_fades_into_the_next_hour_and_lights_the_lighthouse_in_the_evening()
    {
        ArtBook.Register();
        var beam = new SceneObject("LongBeam", new SceneObject("MapParent"));
        var sky = SkyManager.Instance;
        (sky.changeSkyPlayTime, sky.changeSkyTime) = (5, 2);
        sky.SetSkyForInGame();
        for (int changes = 0; changes < 5; changes++)
        {
            var (name, alpha) = Assert.Single(Seen());
            int hour = name[^1] - '0';
            Assert.Equal((255, hour > 2), (alpha, beam.IsActive));
            Host.Run(6);
            Assert.Equal(2, Seen().Count);
            Host.Run(1.2f);
            Assert.Equal($"SkyBox0{hour % 4 + 1}", Assert.Single(Seen()).Name);
        }

        Host.Run(5.2f);
        sky.SetSkyForLobby();                                        // in the harbour the hour stays as it is, after the change that has begun
        Host.Run(3);
        string last = Assert.Single(Seen()).Name;
        Host.Run(20);
        Assert.Equal(last, Assert.Single(Seen()).Name);
    }
}
