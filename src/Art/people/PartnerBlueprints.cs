using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>The parts that partners are put together from, by the names in the tables.</summary>
static class PartnerBlueprints
{
    public static void Register(string pool)
    {
        Blueprints.RegisterFolder(pool + "Partner/Parts", name => new Blueprint(name, thing => Build(thing, name)));
        Blueprints.RegisterFolder(pool + "Partner/Accessories", name => new Blueprint(name, _ => { }));
    }

    static void Build(SceneObject thing, string name)
    {
        if (name.Contains("Clothes")) return;
        Partner.Build(thing, name switch { "NPC_70002" => PersonLook.Tamsin, "NPC_70003" => PersonLook.Barnaby, _ => PersonLook.Wren });
        foreach (string bone in Enum.GetNames<CV_Enum.eAccessoriesBone>().Where(bone => bone.StartsWith("DM_") && thing.Find(bone) == null))
            _ = new SceneObject(bone, thing.Find(bone.Contains("Arm_Left") ? "Hand_L" : bone.Contains("Right") ? "Hand_R" : bone.Contains("Top_") && !bone.Contains("Head") ? "Body" : "Head"));
    }
}
