using Brinecast.Engine;

namespace Brinecast.Client;

// Keeps one model of each partner. Screens borrow it and give it back.
public sealed class CharacterManager : CV_Singleton_SceneUnit<CharacterManager>
{
    readonly Dictionary<int, CharacterSystem> _characterDict = [];

    public CharacterSystem GetCharacter(int partnerIndex)
    {
        if (!_characterDict.TryGetValue(partnerIndex, out var character) || !character.IsAlive())
        {
            _characterDict[partnerIndex] = character = new SceneObject($"Character_{partnerIndex}", Object).AddComponent<CharacterSystem>();
            character.Load(partnerIndex);
        }
        character.Object.SetActive(true);
        return character;
    }

    public void ReleaseCharacter(CharacterSystem character)
    {
        if (!character.IsAlive()) return;
        character.Object.SetParentLocalReset(Object);
        character.Object.SetActive(false);
    }
}
