using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The portrait of somebody who takes part in a dialogue.</summary>
public sealed class StoryCharacter : View
{
    readonly Widget _side;
    readonly Picture imageFace;
    StorySpeaker _shown;

    /// <summary>People look to the left in their pictures. Whoever stands on that side is mirrored, to look at the one on the right.</summary>
    public bool LooksRight { set => _side.Scale = new(value ? -1 : 1, 1); }

    public void Clear()
    {
        _shown = default;
        Active = false;
    }

    /// <summary>Somebody new fades in. Whoever only listens is darker and a little smaller.</summary>
    public void SetData(StorySpeaker speaker, bool isSpeaking)
    {
        bool isNew = !Active || speaker.Npc != _shown.Npc;
        bool isMoved = isNew || speaker.Ani != _shown.Ani;
        _shown = speaker;
        Active = true;
        imageFace.Source = SourceOf(speaker);
        SetSpeaking(isSpeaking);
        if (isMoved) PlayAni(speaker.Ani);
        if (!isNew) return;
        imageFace.Alpha = 0;
        Tween.Fade(imageFace, 1, 0.2f).Unscaled();
    }

    /// <summary>Has somebody's portrait painted who will be shown soon.</summary>
    public void Expect(StorySpeaker speaker) => Stage.Current.Expect(SourceOf(speaker), imageFace);

    static string SourceOf(StorySpeaker speaker) => $"Icon/storyMission/storyCharacter_{speaker.Npc}_{speaker.Face}";

    public void SetSpeaking(bool isSpeaking)
    {
        imageFace.Tint = isSpeaking ? Paint.White : Listening;
        Tween.Scale(Object, isSpeaking ? 1 : 0.9f, 0.15f).Unscaled();
        if (isSpeaking) Object.SiblingIndex = int.MaxValue;
    }

    static readonly Paint Listening = Paint.Parse("#8c9cbc");

    void PlayAni(string mood)
    {
        var picture = imageFace.Object;
        Tween.Kill(picture);
        picture.LocalPosition = Vector3.Zero;
        picture.LocalScale = Vector3.One;
        switch (mood)
        {
            case "happy":
                Tween.LocalY(picture, 28, 0.14f).Unscaled().OnDone(() => Tween.LocalY(picture, 0, 0.3f, Ease.OutBounce).Unscaled());
                break;
            case "surprised": Tween.Punch(picture, new(0.08f), 0.4f).Unscaled(); break;
            case "worried": Tween.Shake(picture, 7, 0.4f).Unscaled(); break;
            case "proud": Tween.Punch(picture, new(0, 0.06f, 0), 0.6f, 1).Unscaled(); break;
        }
    }

    public override void ShowSample() => SetData(new(70001, 2), true);
}
