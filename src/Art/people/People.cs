/*
 * Assembles a person's joints, head and clothes, and for villagers also what they wear on the
 * head. A body has to be built before clothes are bound to it or things are hung on its joints.
 * Shapes and materials come through Once, which makes them at the first request and hands them out
 * again later.
 */
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Puts partners and villagers together. People with the same look, and clothes of the same outfit, share their shapes and textures.
/// </summary>
static class People
{
    /// <summary>
    /// Keys are compared by reference: a look, an outfit or a villager must be the same object to
    /// be found again, and an equal copy gets an entry of its own.
    /// </summary>
    static readonly Dictionary<object, (Shape, Material)> Made = new(ReferenceEqualityComparer.Instance);

    public static Figure BuildBody(SceneObject body, PersonLook look)
    {
        var joints = look.Plan.Assemble(body);
        var head = joints[(int)Joint.Head].AddComponent<MeshRenderer>();
        (head.Shape, head.Material) = Once(look, () => Head.Build(look));
        var figure = body.AddComponent<Figure>();
        figure.Set(look.Plan, look.Temper, joints, head);
        return figure;
    }

    /// <summary>
    /// The outfit alone is the key, though the Tailor also uses the look, so an outfit has to
    /// belong to one look. The caller still has to call Bind on the result.
    /// </summary>
    public static SkinRenderer BuildClothes(SceneObject thing, PersonLook look, Outfit outfit)
    {
        var renderer = thing.AddComponent<SkinRenderer>();
        (renderer.Shape, renderer.Material) = Once(outfit, () => new Tailor(look, outfit).Make());
        return renderer;
    }

    /// <summary>Builds a villager with clothes, hair and hat, for pictures.</summary>
    public static Figure BuildVillager(SceneObject person, Villager villager)
    {
        // Comes first, because Bind and Find below look for the joints in this person.
        var figure = BuildBody(person, villager.Look);
        BuildClothes(new SceneObject("Clothes", person), villager.Look, villager.Outfit).Bind(person);
        (new SceneObject("Worn", person.Find("DM_Head_Top")).AddComponent<MeshRenderer>().Shape, _) = Once(villager, () =>
        {
            // All worn things go into one Clay and so need only one renderer.
            var clay = new Clay(0.95f);
            foreach (var model in villager.Worn) clay.At(0, 0, 0, c => model(c, villager.Look), scale: villager.Look.Plan.Head);
            return (clay.Build(), Material.Plain);
        });
        return figure;
    }

    static (Shape, Material) Once(object key, Func<(Shape, Material)> make)
    {
        // If make throws, nothing is stored, and the next call tries again.
        if (!Made.TryGetValue(key, out var made)) Made[key] = made = make();
        return made;
    }
}
