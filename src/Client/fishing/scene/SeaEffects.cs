using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>The splashes, rings and wakes of a play. They are borrowed from the pools, and all of them go back when the play ends.</summary>
public sealed class SeaEffects : Component
{
    readonly List<SceneObject> _lent = [];

    /// <summary>With 0 seconds, the effect stays until it is given back or the play ends.</summary>
    public SceneObject Spawn(string name, Vector3 place = default, float seconds = 0, SceneObject? on = null)
    {
        var effect = CV_PoolManager.Instance.Spawn(ePoolMgrCategory.Effect, name).SetParentLocalReset(on ?? Object);
        effect.LocalPosition = place;
        _lent.Add(effect);
        if (seconds > 0) Invoke(() => GiveBack(effect), seconds);
        return effect;
    }

    public void GiveBack(ref SceneObject? effect)
    {
        if (effect != null) GiveBack(effect);
        effect = null;
    }

    public void GiveBack(SceneObject effect)
    {
        if (_lent.Remove(effect)) CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Effect, effect);
    }

    public void GiveBackAll()
    {
        CancelInvoke();                                  // a later return would take the effect away from whoever borrows it next
        while (_lent.Count > 0) GiveBack(_lent[^1]);
    }
}
