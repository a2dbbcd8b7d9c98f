namespace Brinecast.Client;

// Who teaches.
static class TutorialGuide
{
    const int Wren = 70001;

    // Without a mood nobody is seen to speak.
    public static StoryLine Line(string key, string mood, int face, eTextCategory category = eTextCategory.TutorialStory) =>
        new(CV_Localization.GetText(key, category), mood == "0" ? default : new(Wren, face, mood), TalkBoxId: mood == "0" ? StoryLine.Letter : StoryLine.Speech);
}
