using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Lends out the models of the partners: one for each partner, dressed in what that partner wears.
/// A screen that borrows a model places it below an object of its own, and gives it back when it closes.
/// When another screen asks for the same partner meanwhile, the model moves there.
/// </summary>
public sealed class CharacterManager : CV_Singleton_SceneUnit<CharacterManager>
{
    static readonly PartnerItemType[] Accessories =
    [
        PartnerItemType.Hair, PartnerItemType.AccHead, PartnerItemType.AccFace, PartnerItemType.AccUpperBody, PartnerItemType.AccArm,
    ];

    readonly Dictionary<int, CharacterSystem> _characterDict = [];

    public CharacterSystem GetCharacter(int index)
    {
        // A model that was still lent out when its scene ended was destroyed with that scene.
        if (GetCharaterAncherTrans(index) is not { } character)
            _characterDict[index] = character = CreateCharacter(index);
        character.Object.SetActive(true);
        var partners = GameIoc.PartnerViewModel;
        var row = tb_Partner.Manager.GetItemByIndex(index);
        foreach (var type in Accessories)
        {
            int worn = partners.GetEquipCostumeIndex(type, index);
            if (worn == 0 && type == PartnerItemType.Hair) worn = row?.BasicHairId ?? 0;
            if (worn > 0) character.ExchangeAccessories(worn);
            else character.DeleteAccessories((int)type);
        }
        int clothes = partners.GetEquipCostumeIndex(PartnerItemType.Clothes, index);
        character.ExchangeBody(clothes > 0 ? clothes : row?.BasicClothId ?? 0);
        return character;
    }

    /// <summary>The partner's model, without dressing it anew. Null when there is none at the moment.</summary>
    public CharacterSystem? GetCharaterAncherTrans(int index) =>
        _characterDict.GetValueOrDefault(index) is { IsDestroyed: false } character ? character : null;

    /// <summary>Takes a model back from the object that borrowed it. Does nothing when the model has moved to another screen since.</summary>
    public void ReleaseCharacter(CharacterSystem? character, SceneObject holder)
    {
        if (!character.IsAlive() || character.Object.Parent != holder) return;
        character.Object.SetParentLocalReset(Object).SetActive(false);
    }

    /// <summary>Destroys all models. The title screen calls this, because another account may log in.</summary>
    public void ClearCharacterDict()
    {
        foreach (var character in _characterDict.Values)
            if (character.IsAlive()) character.Object.Destroy();
        _characterDict.Clear();
    }

    // A partner without a body in the tables gets another partner's. Otherwise the harbour, which shows the player's partners, couldn't open.
    CharacterSystem CreateCharacter(int index)
    {
        var character = new SceneObject($"Character_{index}", Object).AddComponent<CharacterSystem>();
        var tables = TableData.Instance;
        character.Load(tables.GetParts(index) != null
            ? index
            : tables.Partner.FirstOrDefault(other => tables.GetParts(other.Index) != null)?.Index ?? index);
        return character;
    }
}
