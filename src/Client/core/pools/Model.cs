using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Makes things that stay as long as their scene, and so need no pool. Names begin with the kind: "Object/Boat", "Fish/ButterBream".
/// </summary>
public static class Model
{
    public static SceneObject Put(string name, SceneObject? parent = null, Vector3 position = default, float turn = 0, float scale = 1)
    {
        var thing = Find(name).Make(parent);
        thing.LocalPosition = position;
        thing.LocalAngles = new(0, turn, 0);
        thing.LocalScale = new(scale);
        return thing;
    }

    public static Blueprint Find(string name) =>
        Blueprints.Find(CV_PoolManager.Root + name) ?? throw new ArgumentException($"There is no model '{name}'");
}
