using System.Numerics;
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>The harbour at each time of day, and each water as it is seen from the boat.</summary>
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

        Pixels Shoot()
        {
            new HeadlessHost(world).Run(0.4f);
            return ViewGallery.Half(window.TakePicture());
        }
    }

    static SceneObject Water(int stage)
    {
        var scene = new SceneObject("Water");
        new SceneObject("Camera", scene) { LocalPosition = new(0.9f, 3.2f, -7.6f), LocalAngles = new(13, -3, 0) }.AddComponent<Camera>();
        int sky = stage % 4 + 1;
        Put("Map/World_" + stage, default).Find("LongBeam")!.SetActive(sky > 2);
        Put($"Sky/SkyBox0{sky}", default, 40);
        Put("Object/Sea", default);
        Put("Object/Boat", new(-0.1f, -0.02f, -2.8f), 0, 1.25f);
        Put("Object/Wren", new(-0.1f, 0.25f, -2.1f), 0, 0.95f);
        var fish = Put("Fish/" + FishLooks.Codes.ElementAt((stage - 500) * 5 % FishLooks.Codes.Count()), new(1.3f, 1.35f, 4.6f), 0, 2.4f);
        fish.LocalAngles = new(-38, 125, 0);
        Put("Effect/Water_Splash_2", new(1.2f, 0, 4.8f));
        return scene;

        SceneObject Put(string name, Vector3 at, float turn = 0, float scale = 1)
        {
            var thing = Blueprints.Find("Prefabs/0_Pool/" + name)!.Make(scene);
            (thing.LocalPosition, thing.LocalAngles, thing.LocalScale) = (at, new(0, turn, 0), new(scale));
            return thing;
        }
    }
}
