using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>
/// The fish on the line, and the predator that may take it: how they come, what carries them through the water, the wake on it, and how they go.
/// </summary>
public sealed class HookedFish(LW_InGame_Ui page, Scene scene)
{
    readonly SceneObject _ownParent = scene.Find("fishParent")!;

    public LW_Fish? Fish { get; private set; }
    public LW_Fish? Predator { get; private set; }

    // The parents carry the positions. The models hang below them.
    public SceneObject FishParent { get; private set; } = scene.Find("fishParent")!;
    public SceneObject PredatorParent { get; } = scene.Find("predatorParent")!;

    public SceneObject? Wake { get; private set; }

    static FishData Data => CV_DataManager.Instance.fishData;

    /// <summary>Makes the scene ready for the next bite.</summary>
    public void Reset()
    {
        FishParent = _ownParent;
        FishParent.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Lets the server's fish bite. Without a server, it is the same fish as before.</summary>
    public LW_Fish Bite()
    {
        Data.SetTbFish(CV_App.Instance.IsConnectServer() ? Data.serverBait_FishIndex : Data.tbFish.Index);
        Wake = page.sea.Spawn("Water_Move");
        return Fish = Spawn(Data.tbFish.Index, isPredator: false);
    }

    /// <summary>Lets the predator come.</summary>
    public LW_Fish Hunt()
    {
        Data.SetPredatorFish(CV_App.Instance.IsConnectServer() ? Data.serverBitingFishIndex : Data.tbFish.Index);
        return Predator = Spawn(Data.tbPredatorFish.Index, isPredator: true);
    }

    LW_Fish Spawn(int index, bool isPredator)
    {
        var fish = CV_PoolManager.Instance.SpawnFish(index).SetParentLocalReset(null).GetOrAddComponent<LW_Fish>();
        fish.Init(page, isPredator);
        return fish;
    }

    /// <summary>The predator takes the place of the fish that it ate.</summary>
    public void ApplyPredatorFishData()
    {
        Remove(Fish);
        Fish = Predator;
        Predator = null;
        FishParent = PredatorParent;
        Data.ApplyPredatorFishData();
        Fish!.tbFish = Data.tbFish;
        Fish.SetFishMouthObj();
    }

    public void Step()
    {
        Fish?.Step();
        Predator?.Step();
    }

    // ---- the wake ----

    public void SetActiveWake(bool isActive) => Wake?.SetActive(isActive);

    /// <summary>
    /// Keeps the wake on the surface, however deep the fish is. The further away the fish, the larger its wake, or the player wouldn't see it.
    /// </summary>
    public void SetWakePos(Vector3 position)
    {
        if (Wake == null) return;
        Wake.LocalPosition = position with { Y = 0 };
        float wildness = CV_DataManager.Instance.fishEventData.Look.Wake;
        float away = Vector3.Distance(position, CV_Camera.Instance.Object.Position);
        Wake.LocalScale = new(Fish!.IsDie() ? 0.4f : wildness * (0.7f + 0.3f * Fish.GetFishScale()) * (0.75f + away / 10));
    }

    public void RemoveWake()
    {
        if (Wake != null) page.sea.GiveBack(Wake);
        Wake = null;
    }

    // ---- the end ----

    public void GiveBack()
    {
        RemoveWake();
        Remove(Fish);
        Remove(Predator);
        (Fish, Predator) = (null, null);
    }

    static void Remove(LW_Fish? fish)
    {
        if (!fish.IsAlive()) return;
        var model = fish.Object;
        fish.SetDestroyTouchComponents();
        model.Remove(fish);
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Fish, model);
    }
}
