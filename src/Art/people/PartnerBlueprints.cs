using Brinecast.Contract;
using Brinecast.Engine;
using Material = Brinecast.Engine.Material;

namespace Brinecast.Art;

/// <summary>The parts that partners are put together from, by the names in the tables.</summary>
static class PartnerBlueprints
{
    static readonly Dictionary<int, (Shape, Material)> Heads = [], Clothes = [];
    static readonly Dictionary<int, Shape> Worn = [];

    public static void Register(string pool)
    {
        Blueprints.RegisterFolder(pool + "Partner/Parts", name => new Blueprint(name, thing => Build(thing, name)));
        Blueprints.RegisterFolder(pool + "Partner/Accessories", name => new Blueprint(name, thing => BuildAccessory(thing, NumberIn(name))));
    }

    static int NumberIn(string name) => int.Parse(name[(name.LastIndexOf('_') + 1)..]);

    static void Build(SceneObject thing, string name)
    {
        int number = NumberIn(name);
        if (name.Contains("Clothes")) BuildClothes(thing, number);
        else BuildBody(thing, number);
    }

    public static void BuildBody(SceneObject body, int partner)
    {
        var look = PersonLook.Of(partner);
        var joints = look.Plan.Assemble(body);
        if (!Heads.TryGetValue(partner, out var head)) Heads[partner] = head = Head.Build(look);
        var renderer = joints[(int)Joint.Head].AddComponent<MeshRenderer>();
        (renderer.Shape, renderer.Material) = head;
        body.AddComponent<Figure>().Set(look.Plan, look.Temper, joints, renderer);
        body.AddComponent<Animator>().States = Acting.StatesOf(partner);
    }

    public static void BuildClothes(SceneObject thing, int index)
    {
        var renderer = thing.AddComponent<SkinRenderer>();
        if (!Clothes.TryGetValue(index, out var made)) Clothes[index] = made = new Tailor(LookOf(index), Wardrobe.Find(index)).Make();
        (renderer.Shape, renderer.Material) = made;
    }

    public static void BuildAccessory(SceneObject thing, int index)
    {
        float top = index / 10 % 10 == 1 ? 0.2f : index == 7241 ? 0.08f : 0;     // hair and the scarf are loose from there down
        if (!Worn.TryGetValue(index, out var shape))
        {
            var (clay, look) = (new Clay(0.8f), LookOf(index));
            if (top > 0) clay.Loosen(p => Maths.Smooth(-top, -1.1f, p.Y));
            if (Accessories.All.TryGetValue(index, out var model)) clay.At(0, 0, 0, c => model(c, look), scale: index / 10 % 10 is 4 or 5 ? look.Plan.Hands : look.Plan.Head);
            Worn[index] = shape = clay.Build();
        }
        thing.AddComponent<MeshRenderer>().Shape = shape;
        if (top > 0) thing.AddComponent<Dangle>().Ends = new(0, -1, 0);
    }

    static PersonLook LookOf(int item) => PersonLook.Of(70000 + item / 100 % 10);

    static readonly Dictionary<int, string> Hooks = new() { [7141] = "DM_Top_Left_Shoulder", [7151] = "DM_Arm_Left_Wrist", [7241] = "DM_Top_Neck_Upper", [7251] = "DM_Arm_Right_Wrist", [7341] = "DM_Top_Breast", [7351] = "DM_Arm_Right_Hand" };

    /// <summary>Somebody dressed, for pictures.</summary>
    public static SceneObject BuildDressed(SceneObject person, int partner, params int[] worn)
    {
        BuildBody(person, partner);
        foreach (int index in worn)
        {
            if (index % 100 >= 10)
            {
                BuildAccessory(new SceneObject($"{index}", person.Find(Hooks.GetValueOrDefault(index, "DM_Head_Top"))), index);
                continue;
            }
            var thing = new SceneObject($"{index}", person);
            BuildClothes(thing, index);
            thing.GetComponent<SkinRenderer>()!.Bind(person);
        }
        return person;
    }
}
