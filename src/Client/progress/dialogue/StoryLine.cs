using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Somebody who takes part in a dialogue, with a mood. Npc 0 is nobody, and 1 is the player, who has no portrait.</summary>
public readonly record struct StorySpeaker(int Npc, int Face = 1, string Ani = "calm")
{
    const int Player = 1;

    public bool HasPortrait => Npc > Player;
    public string Name => Npc switch
    {
        0 => "",
        Player => CV_DataManager.Instance.playerData.nickName,
        _ => CV_Localization.GetText($"MissionNpc_{Npc}", eTextCategory.MissionNpc),
    };
}

/// <summary>One line of a dialogue. With a TalkBoxId of 0 nothing is said.</summary>
public sealed record StoryLine(
    string Text, StorySpeaker Left, StorySpeaker Right = default,
    eMissionStoryActivePos ActivePos = eMissionStoryActivePos.Left, int TalkBoxId = StoryLine.Speech)
{
    public const int Speech = 1, Cry = 2, Letter = 3;

    public string BoxAni { get; init; } = "talk";        // how the talk box moves: talk, shake, letter, whisper
}
