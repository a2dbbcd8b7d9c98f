using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The pictures that fill the screen in the stories. Each is a small scene with its own light and an object "Eye", from which it is seen. A picture
/// with the number of a water shows what was found there. Portraits cover the lower half, so all that matters lies above.
/// </summary>
static class StoryPictures
{
    const string Name = "StoryExtraImage_";
    const int FirstSight = 520, Paper = 0xfffaeb, Stamp = 0xff5f5a, Ink = 0x6b87ad, Wood = 0x9a6a4c;

    /// <summary>
    /// The rarest fish of a water, which leaps out of it. Size is its length in metres; Nose, Turn and Roll are the degrees by which it points up,
    /// is turned and leans; Height is how high it is. HasMail: it brings a postcard from Great-Aunt Odile in its mouth.
    /// </summary>
    readonly record struct Leap(string Fish, float Size, float Nose = 26, float Turn = 118, float Height = 2.5f, float Roll = 0,
        bool HasMail = false);

    static readonly Dictionary<int, Leap> Leaps = new()
    {
        [501] = new("MarmaladeGrouper", 3, HasMail: true),
        [502] = new("GrandfatherCod", 3, Nose: 14),
        [503] = new("ChandelierLionfish", 3, HasMail: true),
        [504] = new("SiestaRay", 4, Nose: -35, Turn: 140, Height: 3.3f, Roll: -30),
        [505] = new("AdmiralWrasse", 3, HasMail: true),
        [506] = new("PiccoloTuna", 3.4f, HasMail: true),
        [507] = new("OrganGrouper", 3.2f),
        [508] = new("PillowHalibut", 3.2f, Roll: -60, HasMail: true),
        [509] = new("EmberMarlin", 3.3f, HasMail: true),
        [510] = new("MoonmilkOarfish", 3.9f, HasMail: true),
        [511] = new("ButterWhale", 3.6f, HasMail: true),
    };

    public static void Register(string pool) => Blueprints.RegisterFolder(pool + "Story", name =>
        name.StartsWith(Name) && int.TryParse(name[Name.Length..], out int picture) && PainterOf(picture) is { } paint
            ? new Blueprint(name, paint) : null);

    static Action<SceneObject>? PainterOf(int picture) => picture switch
    {
        FirstSight => BuildFirstSight,
        512 => BuildTea,
        _ when Leaps.TryGetValue(picture, out var leap) => thing => BuildLeap(thing, picture, leap),
        _ => null,
    };

    /// <summary>Builds a water and the place from which it is seen. Turn: by how many degrees the land is turned.</summary>
    static void Place(SceneObject picture, int water, Vector3 eye, Vector3 angles, float turn = 0)
    {
        Worlds.Build(new SceneObject("World", picture) { LocalAngles = V(0, turn, 0) }, water);
        WaterLight.Build(new SceneObject("Sky", picture), water);
        Sea.Build(new SceneObject("Sea", picture));
        new SceneObject("Eye", picture) { LocalPosition = eye, LocalAngles = angles };
    }

    static void BuildLeap(SceneObject picture, int water, Leap leap)
    {
        Place(picture, water, V(0, 2.1f, -3.6f), V(9, 3, 0));
        var way = new SceneObject("Way", picture) { LocalPosition = V(0.2f, leap.Height, 6.2f) };
        way.AddComponent<Hovering>();
        var fish = new SceneObject("Fish", way) { LocalAngles = V(-leap.Nose, leap.Turn, leap.Roll), LocalScale = new(leap.Size) };
        FishModel.Build(fish, leap.Fish);
        Particles.Build(new SceneObject("Drips", way), "Water_Drips");
        Particles.Build(new SceneObject("Foam", picture) { LocalPosition = V(0.3f, 0, 6.4f), LocalScale = new(1.6f) }, "Water_Move");
        if (leap.HasMail) Put(fish.Find("Fish_mouth")!, Postcard, V(0, -0.01f, 0.05f), V(0, -90, 14), 0.13f / leap.Size * 3);
    }

    static void Postcard(Clay c)
    {
        c.Box(0, 0, 0, 1.5f, 1, 0.05f, 0.02f, Paper).Brick(0.5f, 0.26f, -0.03f, 0.3f, 0.32f, 0.02f, Stamp);
        for (int i = 0; i < 3; i++) c.Brick(-0.25f, 0.22f - 0.22f * i, -0.03f, 0.7f, 0.05f, 0.02f, Ink);
    }

    static void Put(SceneObject parent, Action<Clay> model, Vector3 at, Vector3 angles, float scale = 1)
    {
        var clay = new Clay(0.8f);
        model(clay);
        new SceneObject("Thing", parent) { LocalPosition = at, LocalAngles = angles, LocalScale = new(scale) }
            .AddComponent<MeshRenderer>().Shape = clay.Build();
    }

    /// <summary>What Grandpa Moss once saw: Old Thursday, very large, leaping before the moon.</summary>
    static void BuildFirstSight(SceneObject picture)
    {
        Place(picture, 510, V(0, 2.4f, -3.6f), V(4, 8, 0));
        // This water has a moon of its own: the one in the sky is turned out of the picture.
        picture.Find("Sky")!.LocalAngles = V(0, 70, 0);
        var way = new SceneObject("Way", picture) { LocalPosition = V(6, 12.5f, 62) };
        way.AddComponent<Hovering>().Height = 1.2f;
        FishModel.Build(new SceneObject("Fish", way) { LocalAngles = V(-34, 112, 0), LocalScale = new(30) }, "OldThursday");
    }

    /// <summary>Tea in Thursday Trench: Great-Aunt Odile sits at a table on Old Thursday's head.</summary>
    static void BuildTea(SceneObject picture)
    {
        // The water has a table and a tail of its own, which this turns out of the picture.
        Place(picture, 512, V(0, 3.4f, -5), V(12, 0, 0), turn: -118);
        var way = new SceneObject("Way", picture) { LocalPosition = V(-3.7f, 1.2f, 23) };
        way.AddComponent<Hovering>().Height = 0.12f;
        FishModel.Build(new SceneObject("Fish", way) { LocalAngles = V(0, 112, 0), LocalScale = new(18) }, "OldThursday");
        var tea = new SceneObject("Tea", way) { LocalPosition = V(4.7f, 3.45f, -1.9f), LocalScale = new(0.66f) };
        Put(tea, t =>
        {
            ThursdayTrench.Table(t);
            t.Turned(Wood, (0, -0.9f), (2.7f, -0.9f), (3.3f, -0.45f), (3.4f, 0), (0, 0));    // a floor, as his head isn't level
        }, default, default);
        var odile = new SceneObject("Odile", tea) { LocalPosition = V(-2.5f, 0.7f, 0), LocalAngles = V(0, 150, 0), LocalScale = new(2) };
        People.BuildVillager(odile, Villagers.Find(9)!);
        odile.AddComponent<Sitting>();
    }

    /// <summary>Lets a fish stay in the middle of its leap, and sway a little. Height is how far it moves up and down.</summary>
    sealed class Hovering : Component
    {
        public float Height { get; set; } = 0.16f;
        Vector3 _place;

        protected override void OnCreate() => _place = Object.LocalPosition;

        protected override void OnUpdate()
        {
            float time = (float)(Time.RealNow % 3600);
            Object.LocalPosition = _place + V(0, Height * MathF.Sin(time * 1.1f), 0);
            Object.LocalAngles = V(2.5f * MathF.Sin(time * 0.8f), 0, 2 * MathF.Sin(time * 0.6f));
        }
    }

    /// <summary>Lets somebody sit, and move a little.</summary>
    sealed class Sitting : Component
    {
        static readonly Motion Motion = Acting.Find("sit");
        protected override void OnUpdate() => GetComponent<Figure>()!.Follow(Motion, (float)(Time.Now % 6));
    }
}
