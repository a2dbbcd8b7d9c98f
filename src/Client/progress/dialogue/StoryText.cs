using Brinecast.Engine;

namespace Brinecast.Client;

// Text that appears letter by letter, also while game time stands still. All of it is laid out from the start, so that no word jumps.
public sealed class StoryText : Label
{
    const float LetterTime = 0.015f;

    string _whole = "";
    double _startedAt;

    public bool IsTyping { get; private set; }

    // In the text, "|" begins a new line and {0} stands for the player's name.
    public void Tell(string text)
    {
        _whole = text.Replace("{0}", $"<color=orange>{CV_DataManager.Instance.playerData.nickName}</color>").Replace('|', '\n');
        (_startedAt, IsTyping) = (Time.RealNow, _whole != "");
        ShowTyped();
    }

    public void Finish() => (IsTyping, Text) = (false, _whole);

    protected override void OnUpdate()
    {
        if (IsTyping) ShowTyped();
    }

    void ShowTyped()
    {
        int typed = (int)((Time.RealNow - _startedAt) / LetterTime);
        // A coloured piece appears at once, or its tags would be cut in two.
        for (int open = _whole.IndexOf('<'); open >= 0 && open < typed; open = _whole.IndexOf('<', open))
        {
            int end = _whole.IndexOf("</", open, StringComparison.Ordinal) is var closing and >= 0 ? _whole.IndexOf('>', closing) : -1;
            typed = Math.Max(typed, open = end >= 0 ? end + 1 : _whole.Length);
        }
        if (typed >= _whole.Length) Finish();
        else Text = $"{_whole[..typed]}<color=clear>{WithoutTags(_whole[typed..])}</color>";
    }

    static string WithoutTags(string text) => System.Text.RegularExpressions.Regex.Replace(text, "<[^<>]*>", "");
}
