using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

// A model of somebody: a body, and parts that hang on its joints. There is one part of a type at a time.
public class CharacterSystem : Component
{
    readonly Dictionary<int, (tb_Parts Row, SceneObject Instance)> _parts = [];

    public SceneObject BaseObject { get; private set; }
    public Animator Animator { get; private set; }

    public void Load(int partsId)
    {
        foreach (var (row, instance) in _parts.Values) CV_PoolManager.Instance.DeSpawn(PoolOf(row), instance);
        _parts.Clear();
        BaseObject = CV_PoolManager.Instance.Spawn(PoolOf(Row(partsId)), Row(partsId).Name).SetParentLocalReset(Object);
        Animator = BaseObject.GetComponentInChildren<Animator>()!;
    }

    // The joint is named after the part's type.
    public void ExchangeParts(int partsId)
    {
        var row = Row(partsId);
        if (_parts.TryGetValue(row.Type, out var worn))
        {
            if (worn.Row == row) return;
            CV_PoolManager.Instance.DeSpawn(PoolOf(worn.Row), worn.Instance);
        }
        var joint = BaseObject.Find(((CV_Enum.ePartsType)row.Type).ToString());
        _parts[row.Type] = (row, CV_PoolManager.Instance.Spawn(PoolOf(row), row.Name).SetParentLocalReset(joint ?? BaseObject));
    }

    static tb_Parts Row(int partsId) => tb_Parts.Manager.GetItemByIndex(partsId) ?? throw new ArgumentException($"There is no part {partsId}");
    static ePoolMgrCategory PoolOf(tb_Parts row) => row.Name.Contains("NPC") ? ePoolMgrCategory.PartnerParts : ePoolMgrCategory.PlayerParts;
}
