using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Text that appears letter by letter, also while game time stands still. All of it is laid out from the start, so that no word jumps.
/// </summary>
public sealed class StoryText : Label
{
    const float LetterTime = 0.015f;

    string _whole = "";
    double _startedAt;

    public bool IsTyping { get; private set; }
    public float TimeToRead => CV_Localization.TimeToRead(WithoutTags(_whole));

    /// <summary>In the text, "|" begins a new line and {0} stands for the player's name.</summary>
    public void Tell(string text)
    {
        _whole = text.Replace("{0}", $"<color=amber>{CV_DataManager.Instance.playerData.nickName}</color>").Replace('|', '\n');
        _startedAt = Time.RealNow;
        IsTyping = _whole != "";
        ShowTyped();
    }

    public void Finish()
    {
        IsTyping = false;
        Text = _whole;
    }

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
            int closing = _whole.IndexOf("</", open, StringComparison.Ordinal);
            int end = closing >= 0 ? _whole.IndexOf('>', closing) : -1;
            open = end >= 0 ? end + 1 : _whole.Length;
            typed = Math.Max(typed, open);
        }
        if (typed >= _whole.Length) Finish();
        else Text = $"{_whole[..typed]}<color=clear>{WithoutTags(_whole[typed..])}</color>";
    }

    static string WithoutTags(string text) => System.Text.RegularExpressions.Regex.Replace(text, "<[^<>]*>", "");
}
