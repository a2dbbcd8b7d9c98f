using System.Globalization;
using System.Numerics;

namespace Brinecast.Art;

/// <summary>
/// What a pose is made of. Hips: moved, in leg lengths. Pelvis, Chest, Head: turned, in degrees. Hands: places as seen from the middle between the
/// shoulders, in arm lengths, x away from the body on both sides. Palms: where they look. Elbows: where they point. Grips: how far the
/// fingers, the forefinger and the thumb are closed. Feet: moved from below the hip, in leg lengths. Toes: pitch, and turned outwards.
/// Heart: where one floats, as hands, and HeartSize: how large it is.
/// </summary>
enum Part { Hips, Pelvis, Chest, Head, HandL, HandR, PalmL, PalmR, ElbowL, ElbowR, GripL, GripR, FootL, FootR, ToesL, ToesR, Heart, HeartSize }

/// <summary>One pose with its face.</summary>
sealed class Stance
{
    public const int Parts = (int)Part.HeartSize + 1;

    public readonly Vector3[] Places = new Vector3[Parts];
    public Eyes Eyes;
    public Lips Mouth;
    public bool IsTalking;
    /// <summary>Faster than usual above 1, as a punch is.</summary>
    public float Haste = 1;

    public Stance Copy()
    {
        var copy = new Stance { Eyes = Eyes, Mouth = Mouth, IsTalking = IsTalking, Haste = Haste };
        Places.CopyTo(copy.Places, 0);
        return copy;
    }

    /// <summary>
    /// Changes what the text tells, such as "hands .3 -.2 .4, palmR 0 0 1, eyes happy, haste 1.5". Hands, palms, elbows, grips, feet and toes
    /// mean both sides; missing numbers are 0.
    /// </summary>
    public void Change(string text)
    {
        foreach (string item in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] words = item.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words[0] == "eyes") Eyes = Enum.Parse<Eyes>(words[1], ignoreCase: true);
            else if (words[0] == "mouth") (Mouth, IsTalking) = words[1] == "talk" ? (Lips.Smile, true) : (Enum.Parse<Lips>(words[1], ignoreCase: true), false);
            else if (words[0] == "haste") Haste = Number(1);
            else foreach (var part in Find(words[0])) Places[(int)part] = new(Number(1), Number(2), Number(3));

            float Number(int i) => i < words.Length ? float.Parse(words[i], CultureInfo.InvariantCulture) : 0;
        }
    }

    internal static Part[] Find(string name) => name switch
    {
        "hands" => [Part.HandL, Part.HandR],
        "palms" => [Part.PalmL, Part.PalmR],
        "elbows" => [Part.ElbowL, Part.ElbowR],
        "grips" => [Part.GripL, Part.GripR],
        "feet" => [Part.FootL, Part.FootR],
        "toes" => [Part.ToesL, Part.ToesR],
        _ => [Enum.Parse<Part>(name, ignoreCase: true)],
    };
}
