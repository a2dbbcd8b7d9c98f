using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// A dialogue: two portraits and a box, in which the text appears letter by letter.
/// <code>
/// _dialogue.Begin();
/// _dialogue.Say(new("Hronk.", new StorySpeaker(2, 2, "happy")));
/// if (_dialogue.Advance()) ...                 // for a tap: the first one completes the text, the next one goes on
/// </code>
/// </summary>
public sealed class StoryDialogue : View
{
    const float StandHeight = 262, BoxHeight = 50;       // how high above the bottom the portraits and the box begin
    const float SpeechSize = 226, LetterSize = 272;      // how tall the box is: a letter has up to five lines, a speech three

    readonly Widget _stand;
    readonly List<StoryCharacter> _characters = [];                  // left, right
    readonly List<Widget> _names = [];
    readonly List<Label> characterName = [];
    readonly Panel _box;
    readonly StoryText textStory;
    readonly Widget nextMark;

    /// <summary>True when a mark shows that the next touch leads on.</summary>
    public bool MarksEnd { get; set; } = true;

    public void Begin()
    {
        _characters.ForEach(character => character.Clear());
        _box.Active = false;
    }

    public void Say(StoryLine line)
    {
        bool isLetter = line.TalkBoxId == StoryLine.Letter, isCry = line.TalkBoxId == StoryLine.Cry;
        _box.Active = line.TalkBoxId > 0;
        _stand.Active = !isLetter;                       // a letter has no speaker
        SetSide(0, line.Left, line);
        SetSide(1, line.Right, line);
        if (!_box.Active) return;
        _box.Frame = isLetter ? "letter" : "popup";
        _box.Size = new(0, isLetter ? LetterSize : SpeechSize);
        textStory.Font = isCry ? 46 : 31;
        textStory.Bold = isCry ? 1 : 0.2f;
        textStory.Align = Anchor.Parse(isCry || isLetter ? "center" : "top left");
        textStory.Tell(line.Text);
        nextMark.Active = false;
        PlayAni(line.BoxAni);
    }

    void PlayAni(string ani)
    {
        var box = _box.Object;
        Tween.Kill(box);
        _box.At = new(0, BoxHeight);
        box.LocalScale = Vector3.One;
        _box.Alpha = 1;
        switch (ani)
        {
            case "shake": Tween.Shake(box, 10, 0.35f).Unscaled(); break;
            case "letter":                               // unfolds
                box.LocalScale = new(1, 0.1f, 1);
                Tween.Scale(box, 1, 0.5f, Ease.OutBack).Unscaled();
                break;
            case "whisper":                              // fades in slowly
                _box.Alpha = 0;
                Tween.Fade(_box, 1, 0.6f).Unscaled();
                break;
        }
    }

    // A side without a new speaker keeps its portrait, as somebody who listens.
    void SetSide(int side, StorySpeaker speaker, StoryLine line)
    {
        bool isSpeaking = line.ActivePos == eMissionStoryActivePos.All || (int)line.ActivePos == side;
        if (speaker.HasPortrait) _characters[side].SetData(speaker, isSpeaking);
        else _characters[side].SetSpeaking(false);
        _names[side].Active = isSpeaking && speaker.Npc != 0;
        characterName[side].Text = speaker.Name;
    }

    /// <summary>Has the portraits of a coming line painted, so that they are there as soon as it begins.</summary>
    public void Expect(StoryLine line)
    {
        if (line.Left.HasPortrait) _characters[0].Expect(line.Left);
        if (line.Right.HasPortrait) _characters[1].Expect(line.Right);
    }

    public bool IsTyping => _box.Active && textStory.IsTyping;

    /// <summary>The seconds that a player needs for the present line.</summary>
    public float TimeToRead => _box.Active ? textStory.TimeToRead : 0;

    /// <summary>Called for each touch. If the text is still appearing it completes it and returns false; else the next line can follow.</summary>
    public bool Advance()
    {
        if (!IsTyping) return true;
        textStory.Finish();
        return false;
    }

    /// <summary>
    /// Makes room for what a spotlight shows: the dialogue moves above a light that is low on the screen, and its portraits disappear if they
    /// would cover it. While a button waits to be pressed, no mark says that a touch leads on.
    /// </summary>
    public void MakeWayFor(Spotlight light)
    {
        var (min, max) = light.Light;
        bool isAbove = light.IsLit && min.Y > Extent.Y / 2;
        // Over a button to press there has to be room for the spotlight's arrow.
        At = new(0, isAbove ? Extent.Y - min.Y + (light.WantsPress ? 96 : -30) : 0);
        // Lowers the portraits where their heads would leave the screen.
        _stand.At = new(0, StandHeight - MathF.Max(0, At.Y + StandHeight + _stand.Size.Y - Extent.Y));
        _stand.Alpha = light.IsLit && !isAbove && min.X < Extent.X / 2 && max.Y > Extent.Y - StandHeight - _stand.Size.Y ? 0 : 1;
        nextMark.Alpha = light.WantsPress ? 0 : 1;
    }

    protected override void OnUpdate() => nextMark.Active = MarksEnd && _box.Active && !textStory.IsTyping;

    public override void ShowSample()
    {
        Begin();
        Say(new("Behold the finest rod on the coast! Today it caught a boot. A left one.", new(70001, 3), new(6, 5), eMissionStoryActivePos.Right));
        textStory.Finish();
    }
}
