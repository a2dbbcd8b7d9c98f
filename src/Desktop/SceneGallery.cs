using System.Numerics;
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>Saves contact sheets of the scenes: the harbour at each time of day, each of the waters from the boat, and the partners' rooms.</summary>
static class SceneGallery
{
    public static void Save(World world, WindowHost window, string folder)
    {
        var harbour = HarbourScene.Build();
        Gallery.SaveSheet(Path.Combine(folder, "harbour.png"), 4, [.. Enumerable.Range(1, 4).Select(sky =>
        {
            harbour.ShowSky(sky);
            return Shoot();
        })]);
        harbour.Object.DestroyNow();
        Gallery.SaveSheet(Path.Combine(folder, "waters.png"), 7, [.. Enumerable.Range(500, 14).Select(stage =>
        {
            var scene = Water(stage);
            var picture = Shoot();
            scene.DestroyNow();
            return picture;
        })]);
        Gallery.SaveSheet(Path.Combine(folder, "rooms.png"), 3, [.. new[] { "Wren", "Tamsin", "Barnaby" }.Select((name, i) =>
        {
            var room = PartnerRoom.Build();
            room.SetOwner(70001 + i);
            Model.Put($"Object/{name}", room.Partner);
            Model.Put("Object/Shadow", room.Partner);
            Model.Put($"Object/FishBowl_{i + 1}1", room.Bowl);
            var picture = Shoot();
            room.Leave();
            return picture;
        })]);

        Pixels Shoot()
        {
            new HeadlessHost(world).Run(0.4f);
            var picture = window.TakePicture();
            return ViewGallery.Fit(picture, 0, 0, picture.Width, picture.Height, 480, 853);
        }
    }

    static SceneObject Water(int stage)
    {
        var scene = new SceneObject("Water");
        // The camera stands about where it does while the player waits for a bite.
        new SceneObject("Camera", scene) { LocalPosition = new(0.36f, 2.72f, -3.6f), LocalAngles = new(11, 4, 0) }
            .AddComponent<Camera>().FieldOfView = 60;
        Put("Map/World_" + stage, default);
        Put("Sky/Water_" + stage, default, 40);
        Put("Object/Sea", default);
        Put("Object/Deck", default);
        Put("Object/Gull", new(-1.32f, 0.93f, 2.12f), 150);
        var partner = Put("Object/" + new[] { "Wren", "Tamsin", "Barnaby" }[stage % 3], new(1.55f, 0.52f, 0.6f), 215);
        partner.GetComponent<Animator>()?.Play("w_stand_standby");
        Model.Put("Object/Shadow", partner);
        // One of the water's own fishes: its third, fourth or fifth, or its only one. A water that has none yet shows one of the water before.
        string kind = TableData.Instance.Fish
            .Last(row => row.Index / 100 <= stage && (row.Index / 100 == 500 || row.Index % 100 == 5 - stage % 3)).Code;
        var fish = Put($"Fish/{kind}", new(0.6f, 1.25f, 6.6f), 0, 2.6f);
        fish.LocalAngles = new(-38, 125, 0);
        Put("Effect/Water_Splash_2", new(0.5f, 0, 6.8f));
        return scene;

        SceneObject Put(string name, Vector3 at, float turn = 0, float scale = 1) => Model.Put(name, scene, at, turn, scale);
    }
}
