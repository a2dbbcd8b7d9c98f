using System.Collections;
using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Gives out everything that comes and goes: screens, effects, fish, maps. Effects are made while the game loads, all else when it is first asked
/// for. A spawned object stands at the origin; the caller places it.
/// </summary>
public sealed class CV_PoolManager : CV_Singleton_SceneUnit<CV_PoolManager>
{
    public enum ePoolMgrCategory
    {
        Fish, Ui, Object, PlayerParts, PartnerParts, PlayerAccessories, PartnerAccessories, Effect, Map, Sky, Weapon, Story, MAX
    }

    internal const string Root = "Prefabs/0_Pool/";
    readonly SpawnPool?[] _pools = new SpawnPool?[(int)ePoolMgrCategory.MAX];
    bool _isLoading;

    public bool bLoaded { get; private set; }

    /// <summary>Makes the effects of the pool table, one row a step. The progress that it reports goes from start to end.</summary>
    public void Init(ILoadingStepper loadingStepper, float start, float end)
    {
        if (bLoaded || _isLoading) return;
        _isLoading = true;
        StartRoutine(Preload(loadingStepper, start, end));
    }

    IEnumerator Preload(ILoadingStepper loadingStepper, float start, float end)
    {
        var rows = tb_Pool.Objects.Where(row => row.Category == nameof(ePoolMgrCategory.Effect)).ToList();
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            if (Blueprints.Find(row.Path + row.PrefabName) is { } blueprint)
                PoolOf(ePoolMgrCategory.Effect).Add(blueprint, row.PreloadAmount, row.LimitInstances != 0 ? row.LimitAmount : 0, row.LimitFIFO != 0);
            else GameLog.Warning(GameLog.Category.InGame, $"There is no effect '{row.Path}{row.PrefabName}'");
            loadingStepper.SetLoadingStep(start + (i + 1f) / rows.Count * (end - start));
            yield return null;
        }
        bLoaded = true;
        _isLoading = false;
    }

    /// <summary>
    /// Throws when there is nothing of that name. When as many are in use as the pool table allows, it takes back the oldest one if the row has
    /// LimitFIFO, and throws otherwise.
    /// </summary>
    public SceneObject Spawn(ePoolMgrCategory category, string name)
    {
        var pool = PoolOf(category);
        if (category != ePoolMgrCategory.Effect && !pool.Has(name) && BlueprintOf(category, name) is { } blueprint) pool.Add(blueprint);
        return pool.Spawn(name) ?? throw new InvalidOperationException($"All that there may be of '{name}' are in use");
    }

    /// <summary>False for a thing that is new in the tables, until somebody models it.</summary>
    public static bool IsModelled(ePoolMgrCategory category, string name) => BlueprintOf(category, name) != null;

    public SceneObject SpawnUi(string name) => Spawn(ePoolMgrCategory.Ui, name);

    public SceneObject SpawnFish(int fishIndex) =>
        Spawn(ePoolMgrCategory.Fish, tb_Fish.Manager.GetItemByIndex(fishIndex)?.Code ?? throw new ArgumentException($"There is no fish {fishIndex}"));

    /// <summary>The effect returns to its pool by itself after duration seconds.</summary>
    public SceneObject SpawnEffect(string name, float duration, Vector3 localPosition, Quaternion localRotation, SceneObject? parent)
    {
        var effect = Spawn(ePoolMgrCategory.Effect, name).SetParentLocalReset(parent);
        effect.LocalPosition = localPosition;
        effect.LocalRotation = localRotation;
        DeSpawn(ePoolMgrCategory.Effect, effect, duration);
        return effect;
    }

    /// <summary>Returns an object to its pool. One that this category didn't give out is left alone.</summary>
    public void DeSpawn(ePoolMgrCategory category, SceneObject? instance, float delay = 0) => _pools[(int)category]?.Despawn(instance, delay);

    SpawnPool PoolOf(ePoolMgrCategory category) => _pools[(int)category] ??= new(category.ToString(), Object);

    static Blueprint? BlueprintOf(ePoolMgrCategory category, string name) => Blueprints.Find(FolderOf(category, name) + name);

    static string FolderOf(ePoolMgrCategory category, string name) => category switch
    {
        // Message boxes may open before the tables are loaded: then the usual folder has to do.
        ePoolMgrCategory.Ui => tb_Pool.Objects.FirstOrDefault(row => row.PrefabName == name)?.Path ?? Root + "UI/",
        ePoolMgrCategory.PlayerParts => Root + "Player/Parts/",
        ePoolMgrCategory.PartnerParts => Root + "Partner/Parts/",
        ePoolMgrCategory.PlayerAccessories => Root + "Player/Accessories/",
        ePoolMgrCategory.PartnerAccessories => Root + "Partner/Accessories/",
        ePoolMgrCategory.Weapon => Root + "Partner/Weapon/",
        _ => $"{Root}{category}/"
    };
}
