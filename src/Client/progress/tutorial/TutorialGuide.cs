using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Writes the lines of Wren, who guides the player through the lessons.</summary>
static class TutorialGuide
{
    const int Wren = 70001;

    /// <summary>
    /// The text with this number. 0 means that nothing is said. With the mood "0" the text is shown as a letter, without a speaker.
    /// </summary>
    public static StoryLine Line(string key, int number, string mood, int face, eTextCategory category = eTextCategory.TutorialStory) =>
        new(Text(key, number, category), Speaker(mood, face), TalkBoxId: mood == "0" ? StoryLine.Letter : StoryLine.Speech);

    /// <summary>The row of a lesson names its talk box itself.</summary>
    public static StoryLine Line(tb_TutorialChapter row) =>
        new(Text("TutorialStory", row.StoryId, eTextCategory.TutorialStory), Speaker(row.NpcAni, row.NpcFace), TalkBoxId: row.ChatImageId);

    static string Text(string key, int number, eTextCategory category) => number > 0 ? CV_Localization.GetText($"{key}_{number}", category) : "";

    static StorySpeaker Speaker(string mood, int face) => mood == "0" ? default : new(Wren, face, mood);
}
