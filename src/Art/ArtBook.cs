using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Tells the engine which code builds the model or picture that the game asks for by name. All art but hand-drawn pictures is made by code: models
/// are put together with <see cref="Clay"/>, people move as <see cref="MotionTexts"/> says, most pictures are photographs of models
/// (<see cref="Pictures"/>), and sounds are made by the <see cref="SoundBook"/>.
/// </summary>
public static class ArtBook
{
    const string Pool = "Prefabs/0_Pool/";

    // Weeds sway with the current, their loose ends farthest.
    static readonly Shading Swaying = Toon.Moving("""
        float push = loose * loose * 0.22;
        p.x += push * sin(time.x * 1.1 + p.y * 1.9 + p.z * 3.0);
        p.z += push * 0.6 * sin(time.x * 0.8 + p.y * 1.4 + p.x * 2.0);
        """);

    static readonly Material Weeds = new(Swaying), Ground = new(Toon.Matte);

    public static void Register()
    {
        Pictures.Register();
        Flags.Register();
        PartnerPictures.Register();
        Blueprints.RegisterFolder(Pool + "Fish", code => new Blueprint(code, thing => FishModel.Build(thing, code)));
        Blueprints.RegisterFolder(Pool + "Effect", name =>
            Particles.All.ContainsKey(name) ? new Blueprint(name, thing => Particles.Build(thing, name)) : null);
        Blueprints.Register(Pool + "Effect/Effect_DamageWater", Particles.BuildHit);
        Blueprints.RegisterFolder(Pool + "Map", name => name.Split('_') is not [var kind, var number] || !int.TryParse(number, out int index) ? null
            : kind == "World" ? new Blueprint(name, thing => Worlds.Build(thing, index))
            : kind == "Room" ? new Blueprint(name, thing => Rooms.Build(thing, index)) : null);
        Blueprints.RegisterFolder(Pool + "Sky", name =>
            name.StartsWith("Water_") && int.TryParse(name[6..], out int water)
                ? new Blueprint(name, thing => WaterLight.Build(thing, water)) : null);
        foreach (int tank in TankRooms.Numbers) Blueprints.Register($"{Pool}Object/FishTank_{tank}", thing => TankRooms.Build(thing, tank));
        for (int hour = 0; hour < Sky.Count; hour++)
        {
            int chosen = hour;
            Blueprints.Register($"{Pool}Sky/SkyBox0{hour + 1}", sky => Sky.Build(sky, chosen));
        }
        StoryPictures.Register(Pool);
        Blueprints.Register(Pool + "Object/Sea", Sea.Build);
        Blueprints.Register(Pool + "Object/SeaCut", Sea.BuildCut);
        PartnerBlueprints.Register(Pool);

        Blueprints.Register(Pool + "Player/Parts/Player_Body", Angler.Build);
        for (int style = 0; style < ItemModels.Styles.Length; style++)
        {
            int chosen = style;
            Blueprints.Register($"{Pool}Player/Parts/Rod_{style + 1}", thing => Rods.BuildRod(thing, chosen));
            Blueprints.Register($"{Pool}Player/Parts/Reel_{style + 1}", thing => Rods.BuildReel(thing, chosen));
        }
        Blueprints.Register(Pool + "Player/Parts/Reel_206", Rods.BuildCountingReel);
        // At the rod, lures show the player their front. The first one lies in its picture, and hangs by its mouth here.
        foreach (int lure in ItemModels.Lures)
            Model($"Lure_{lure}", c => c.At(0, 0, 0, ItemModels.Find(lure)!, turnY: 180, turnZ: lure == 3001 ? 66 : 0), detail: 0.6f, unit: 0.2f);
        Model("Deck", Deck.Build, floats: 5, shadows: Deck.Shadows, shine: Deck.Shine);
        Blueprints.Register(Pool + "Object/Shadow", SoftShadow.LayPerson);

        Model("Boat", c => c.At(0, 0, 0, Harbour.Boat).At(0, 0, -1.62f, Harbour.Motor), floats: 2.4f);
        Blueprints.Register(Pool + "Object/Gull", Harbour.BuildGull);
        Model("Rod", Gear.Rod, detail: 0.8f);
        Model("Lure", Gear.Lure, detail: 0.8f);
        Model("Keg", Harbour.Keg, detail: 0.8f);
        Model("Arrow", Archery.Arrow, detail: 0.8f);
        Model("Quiver", Archery.Quiver, detail: 0.8f);
        Blueprints.Register(Pool + "Object/Pennant", Archery.BuildPennant);
        Model("Seabed", Harbour.Seabed, material: Ground);
        Model("Starfish", Harbour.Starfish);
        Model("CoralPink", c => Harbour.Coral(c, 0xff5a8c));
        Model("CoralOrange", c => Harbour.Coral(c, 0xff7f1e));
        Model("CoralFan", c => Harbour.Fan(c, 0xa97bff));
        Model("Weed1", c => Harbour.Weed(c, 1), material: Weeds);
        Model("Weed2", c => Harbour.Weed(c, 5), material: Weeds);
        Model("WineGlass", Gear.Mug, detail: 1, folder: "Player/Accessories");
        // The grades are in a table. Those beyond the last watch get that one, too.
        Blueprints.RegisterFolder(Pool + "Player/Accessories", name => name.StartsWith("watch_") && int.TryParse(name[6..], out int grade)
            ? new Blueprint(name, thing => thing.AddComponent<MeshRenderer>().Shape =
                Clay.Once(name, c => Gear.Watch(c, Math.Min(grade, Gear.Watches.Length) - 1))) : null);
        Blueprints.Register(Pool + "Player/Accessories/SunGlasses", Gear.BuildSunGlasses);
        Model("Chest", c => Icons.All["chest"](c));
    }

    /// <summary>
    /// Names a model that is made in one piece. `floats`: the length in metres over which the waves tilt it, 0 for what doesn't float. For `detail`
    /// and `unit` see <see cref="Clay"/>.
    /// </summary>
    static void Model(string name, Action<Clay> model, float detail = 0.55f, float floats = 0,
        Material? material = null, string folder = "Object", float unit = 1, Action<Clay>? shadows = null, Action<Clay>? shine = null)
    {
        Blueprints.Register($"{Pool}{folder}/{name}", thing =>
        {
            var renderer = thing.AddComponent<MeshRenderer>();
            renderer.Shape = Clay.Once($"{folder}/{name}", model, detail, unit);
            if (material != null) renderer.Material = material;
            if (floats > 0) thing.AddComponent<Floating>().Length = floats;
            if (shadows != null) SoftShadow.Lay(thing, name, shadows);
            if (shine == null) return;
            var glow = new SceneObject("Shine", thing).AddComponent<MeshRenderer>();
            glow.Shape = Clay.Once($"shine {name}", shine);
            glow.Material = Scenery.Glow;
            glow.Pass = Pass.Clear;
        });
    }
}
