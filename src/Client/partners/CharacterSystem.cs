using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>
/// The model of a person: a base body with bones and an animator, one part of each type (such as clothes), and one accessory of each type.
/// </summary>
public class CharacterSystem : Component
{
    readonly Dictionary<int, (int Index, SceneObject Instance)> _parts = [], _accessories = [];

    public SceneObject BaseObject { get; private set; } = null!;
    /// <summary>The clothes that the person wears. Null until the first ones are put on.</summary>
    public SceneObject? BodyObject { get; private set; }
    /// <summary>Its states are named after the members of eNpcAniValue, or of eRodAniValue for the player.</summary>
    public Animator Animator { get; private set; } = null!;

    public SceneObject Load(int baseBodyId)
    {
        var row = tb_Parts.Manager.GetItemByIndex(baseBodyId) ?? throw new ArgumentException($"There is no body {baseBodyId}");
        DeleteAllParts();
        foreach (int type in _accessories.Keys.ToList()) DeleteAccessories(type);
        if (BaseObject.IsAlive()) CV_PoolManager.Instance.DeSpawn(PoolOf(row), BaseObject);
        BaseObject = CV_PoolManager.Instance.Spawn(PoolOf(row), row.Name).SetParentLocalReset(Object);
        Animator = BaseObject.GetComponentInChildren<Animator>() ?? BaseObject.AddComponent<Animator>();
        return BaseObject;
    }

    /// <summary>Puts other clothes on. When there are no such clothes, the old ones stay on.</summary>
    public void ExchangeBody(int bodyIndex) => BodyObject = ExchangeParts(bodyIndex) ?? BodyObject;

    /// <summary>
    /// Puts a part on. It sits on the joint that is named after its type; without such a joint it moves with all bones of the body. Null when the
    /// tables have no such part, or when nobody has modelled it yet.
    /// </summary>
    public SceneObject? ExchangeParts(int partsId)
    {
        if (tb_Parts.Manager.GetItemByIndex(partsId) is not { } row || !IsModelled(PoolOf(row), row.Name))
        {
            GameLog.Warning(GameLog.Category.Partner, $"There is no part {partsId} for {Object.Name}");
            return null;
        }
        if (_parts.TryGetValue(row.Type, out var worn) && worn.Index == partsId) return worn.Instance;
        DeleteParts(row.Type);
        var part = CV_PoolManager.Instance.Spawn(PoolOf(row), row.Name)
            .SetParentLocalReset(BaseObject.Find($"{(CV_Enum.ePartsType)row.Type}") ?? BaseObject);
        Put(_parts, row.Type, partsId, part);
        return part;
    }

    public void ExchangeAccessories(int accessoriesId)
    {
        if (TableData.Instance.GetPartnerItem(accessoriesId) is not { } row) return;
        int type = (int)row.ItemType;
        if (_accessories.TryGetValue(type, out var worn) && worn.Index == accessoriesId) return;
        DeleteAccessories(type);
        var bone = BaseObject.Find($"{(CV_Enum.eAccessoriesBone)row.ItemPartsType}") ?? BaseObject;
        Put(_accessories, type, accessoriesId, CV_PoolManager.Instance
            .Spawn(ePoolMgrCategory.PartnerAccessories, $"NPC_Item_{accessoriesId}")
            .SetParentLocalReset(bone));
    }

    void Put(Dictionary<int, (int, SceneObject)> worn, int type, int index, SceneObject thing)
    {
        worn[type] = (index, thing);
        foreach (var skin in thing.GetComponentsInChildren<SkinRenderer>()) skin.Bind(BaseObject);
    }

    /// <summary>How tall a partner is, with the hat.</summary>
    public float MeasureHeight()
    {
        float height = Object.ToLocal(BaseObject.Find(nameof(CV_Enum.eAccessoriesBone.DM_Head_Top))!.Position).Y;
        foreach (var renderer in _accessories.Values.SelectMany(worn => worn.Instance.GetComponentsInChildren<MeshRenderer>()))
            foreach (var point in renderer.Shape?.Points ?? [])
                height = MathF.Max(height, Object.ToLocal(renderer.Object.ToWorldPoint(point)).Y);
        return height;
    }

    public void DeleteAllParts()
    {
        foreach (int type in _parts.Keys.ToList()) DeleteParts(type);
    }

    /// <summary>
    /// The part doesn't go back to the pool, where it would keep what was changed on it, such as the colour of the line on a reel.
    /// </summary>
    public void DeleteParts(int partsType)
    {
        if (_parts.Remove(partsType, out var worn)) worn.Instance.Destroy();
    }

    public void DeleteAccessories(int type)
    {
        if (_accessories.Remove(type, out var worn))
            CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.PartnerAccessories, worn.Instance);
    }

    static ePoolMgrCategory PoolOf(tb_Parts row) => row.Name.Contains("NPC") ? ePoolMgrCategory.PartnerParts : ePoolMgrCategory.PlayerParts;
}
