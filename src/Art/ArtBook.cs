using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>Tells the engine who makes what is asked for by name.</summary>
public static class ArtBook
{
    public static void Register()
    {
        Pictures.Register();
        Blueprints.RegisterFolder("Prefabs/0_Pool/Fish", code => new Blueprint(code, thing => FishModel.Build(thing, code)));
    }
}
