using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

// The fish on the line, and the predator that may take it: how they come, what carries them through the water, and how they go.
public sealed class HookedFish(LW_InGame_Ui page, Scene scene)
{
    readonly SceneObject _ownParent = scene.Find("fishParent")!;

    public LW_Fish? Fish { get; private set; }
    public LW_Fish? Predator { get; private set; }
    // These move; the models hang below.
    public SceneObject FishParent { get; private set; } = scene.Find("fishParent")!;
    public SceneObject PredatorParent { get; } = scene.Find("predatorParent")!;

    static FishData Data => CV_DataManager.Instance.fishData;

    // Before the next one bites.
    public void Reset()
    {
        FishParent = _ownParent;
        FishParent.LocalRotation = Quaternion.Identity;
    }

    // Without a server the last one comes again.
    public LW_Fish Bite()
    {
        Data.SetTbFish(CV_App.Instance.IsConnectServer() ? Data.serverBait_FishIndex : Data.tbFish.Index);
        return Fish = Spawn(Data.tbFish.Index, isPredator: false);
    }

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

    // The predator takes the place of the fish that it ate.
    public void ApplyPredatorFishData()
    {
        Remove(Fish);
        (Fish, Predator, FishParent) = (Predator, null, PredatorParent);
        Data.ApplyPredatorFishData();
        Fish!.tbFish = Data.tbFish;
        Fish.SetFishMouthObj();
    }

    public void Step()
    {
        Fish?.Step();
        Predator?.Step();
    }

    public void GiveBack()
    {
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
