using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Lends out the models of the partners, one of each, dressed in what the partner wears. A screen that has one places it below itself and gives it back
// when it closes; whoever asks for the same partner meanwhile takes it away.
public sealed class CharacterManager : CV_Singleton_SceneUnit<CharacterManager>
{
    static readonly PartnerItemType[] Accessories = [PartnerItemType.Hair, PartnerItemType.AccHead, PartnerItemType.AccFace, PartnerItemType.AccUpperBody, PartnerItemType.AccArm];

    readonly Dictionary<int, CharacterSystem> _characterDict = [];

    public CharacterSystem GetCharacter(int index)
    {
        // A scene that ended with a model in its hands took it along.
        if (GetCharaterAncherTrans(index) is not { } character) _characterDict[index] = character = CreateCharacter(index);
        character.Object.SetActive(true);
        var (partners, row) = (GameIoc.PartnerViewModel, tb_Partner.Manager.GetItemByIndex(index));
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

    // The model as it is, or null before it was first asked for.
    public CharacterSystem? GetCharaterAncherTrans(int index) => _characterDict.GetValueOrDefault(index) is { IsDestroyed: false } character ? character : null;

    // Only from whoever still has it: another screen may have borrowed it since.
    public void ReleaseCharacter(CharacterSystem? character, SceneObject holder)
    {
        if (!character.IsAlive() || character.Object.Parent != holder) return;
        character.Object.SetParentLocalReset(Object).SetActive(false);
    }

    // For another account.
    public void ClearCharacterDict()
    {
        foreach (var character in _characterDict.Values)
            if (character.IsAlive()) character.Object.Destroy();
        _characterDict.Clear();
    }

    // Whose own body the tables lack borrows another partner's, for the lobby waits for all of them.
    CharacterSystem CreateCharacter(int index)
    {
        var character = new SceneObject($"Character_{index}", Object).AddComponent<CharacterSystem>();
        var tables = TableData.Instance;
        character.Load(tables.GetParts(index) != null ? index : tables.Partner.FirstOrDefault(other => tables.GetParts(other.Index) != null)?.Index ?? index);
        return character;
    }
}
