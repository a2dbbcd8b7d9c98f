using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>Builds partners and what belongs to them, such as clothes and weapons, under the names by which the game asks for them.</summary>
static class PartnerBlueprints
{
    static readonly Dictionary<int, Outfit> Outfits = [];

    public static void Register(string pool)
    {
        Folder("Partner/Parts", (thing, name, number) =>
        {
            if (name.Contains("Clothes"))
            {
                BuildClothes(thing, number);
                return;
            }
            BuildBody(thing, number);
            SoftShadow.LayPerson(thing);
        });
        Folder("Partner/Accessories", (thing, _, number) => BuildAccessory(thing, number));
        // A weapon has three models: "NPC_Weapon_" leaves the partner's hand at sea, "Flying_Weapon_" then crosses the water, and any other name is
        // for the partner room, where it lies on a stool.
        Folder("Partner/Weapon", (thing, name, number) =>
        {
            if (name.StartsWith("Flying"))
            {
                Put(thing, $"flying {number}", Weapons.All.GetValueOrDefault(number) ?? PartnerThings.Missile(number), 0.9f);
                return;
            }
            var weapon = new SceneObject("Weapon", thing);
            if (PartnerThings.Held(number) is { } held) Put(weapon, $"held {number}", held, 0.8f);
            var missile = new SceneObject("Missile", weapon);
            Put(missile, $"missile {number}", PartnerThings.Missile(number), 0.8f);
            if (name.StartsWith("NPC")) missile.AddComponent<Thrown>();
            else LayDown(weapon);
        });
        foreach (var (size, large) in new[] { ("S", false), ("L", true) })
            Blueprints.Register($"{pool}Partner/Accessories/PresentBox_{size}",
                thing => Put(thing, $"present {size}", c => PartnerThings.Present(c, large), 0.8f));
        Folder("Object", (thing, _, bowl) => FishBowls.Build(thing, bowl), "FishBowl_");
        Blueprints.Register(pool + "Object/Wren", thing => BuildDressed(thing, 70001, 7101, 7111, 7121));
        Blueprints.Register(pool + "Object/Tamsin", thing => BuildDressed(thing, 70002, 7201, 7211, 7221));
        Blueprints.Register(pool + "Object/Barnaby", thing => BuildDressed(thing, 70003, 7301, 7311, 7321));

        // Registers all names in a folder that end in "_" and a number.
        void Folder(string folder, Action<SceneObject, string, int> build, string start = "") => Blueprints.RegisterFolder(pool + folder, name =>
            name.StartsWith(start) && int.TryParse(name[(name.LastIndexOf('_') + 1)..], out int number)
                ? new Blueprint(name, thing => build(thing, name, number)) : null);
    }

    // Moves a thing that is modelled in the fist so that it lies on z = 0, with its middle at the origin.
    static void LayDown(SceneObject thing)
    {
        Vector3[] points = [.. thing.GetComponentsInChildren<MeshRenderer>().SelectMany(part => part.Shape!.Points)];
        var (low, high) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        thing.LocalPosition = new(-(low.X + high.X) / 2, -(low.Y + high.Y) / 2, -low.Z);
    }

    static void Put(SceneObject thing, string name, Action<Clay> model, float detail) =>
        thing.AddComponent<MeshRenderer>().Shape = Clay.Once(name, model, detail);

    static PersonLook LookOf(int item) => PersonLook.Of(70000 + item / 100 % 10);

    static Figure BuildBody(SceneObject body, int partner)
    {
        var figure = People.BuildBody(body, PersonLook.Of(partner));
        body.AddComponent<Animator>().States = Acting.StatesOf(partner);
        return figure;
    }

    public static SkinRenderer BuildClothes(SceneObject thing, int index)
    {
        if (!Outfits.TryGetValue(index, out var outfit)) Outfits[index] = outfit = Wardrobe.Find(index);
        return People.BuildClothes(thing, LookOf(index), outfit);
    }

    /// <summary>Builds hair, a hat or another accessory. For an unknown number nothing is to be seen.</summary>
    public static void BuildAccessory(SceneObject thing, int index)
    {
        // Hair and the scarf swing. This is how far below their middle that begins.
        float top = index / 10 % 10 == 1 ? 0.2f : index == 7241 ? 0.08f : 0;
        Put(thing, $"worn {index}", clay =>
        {
            var look = LookOf(index);
            if (top > 0) clay.Loosen(p => Maths.Smooth(-top, -1.1f, p.Y));
            if (Accessories.All.TryGetValue(index, out var model))
                clay.At(0, 0, 0, c => model(c, look),
                    scale: index / 10 % 10 is 4 or 5 ? look.Plan.Hands : look.Plan.Head);
        }, 0.95f);
        if (top > 0) thing.AddComponent<Dangle>().Ends = new(0, -1, 0);
    }

    // The title screen shows partners with hair and hat before the tables have been read: those sit on top of the head.
    static string BoneOf(int accessory) =>
        $"{(CV_Enum.eAccessoriesBone)(tb_PartnerItem.Manager.GetItemByIndex(accessory)?.ItemPartsType ?? PartnerPartsType.HeadTop)}";

    /// <summary>Builds a partner who already wears these items, for pictures and for the title screen.</summary>
    public static Figure BuildDressed(SceneObject person, int partner, params int[] worn)
    {
        var figure = BuildBody(person, partner);
        foreach (int index in worn)
            if (index % 100 < 10) BuildClothes(new SceneObject($"{index}", person), index).Bind(person);
            else BuildAccessory(new SceneObject($"{index}", person.Find(BoneOf(index))), index);
        return figure;
    }
}
