using System.Globalization;
using System.Numerics;

namespace Brinecast.Art;

/// <summary>
/// What a pose is made of. Each part has up to three numbers; x is to the person's right (for hands, elbows, palms and feet: away from the body), y
/// up and z ahead.
///
///     Hips                 how far they are moved, in leg lengths
///     Pelvis, Chest, Head  how far they are turned, in degrees: nodding, looking aside, leaning aside
///     Hand                 its place as seen from the middle between the shoulders, in arm lengths
///     Palm, Elbow          the direction in which the palm looks, and the elbow points
///     Grip                 how far fingers, forefinger and thumb are closed, from 0 to 1
///     Foot                 how far it is moved from its place on the ground, in leg lengths
///     Toes                 how far they point down and outwards, in degrees
///     Heart, HeartSize     a heart that floats before the body: its place as for hands, and its size, 0 for none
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
    /// <summary>How fast the body moves into this pose: 1 is usual, and 2 twice as fast, as for a punch.</summary>
    public float Haste = 1;

    public Stance Copy()
    {
        var copy = new Stance { Eyes = Eyes, Mouth = Mouth, IsTalking = IsTalking, Haste = Haste };
        Places.CopyTo(copy.Places, 0);
        return copy;
    }

    /// <summary>
    /// Changes only what the text names, such as "hands .3 -.2 .4, palmR 0 0 1, eyes happy, mouth grin, haste 1.5". A name ends in L or R for one
    /// side; hands, palms, elbows, grips, feet and toes mean both sides. Missing numbers are 0. "mouth talk" moves the lips all the time.
    /// </summary>
    public void Change(string text)
    {
        foreach (string item in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] words = item.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words[0] == "eyes") Eyes = Enum.Parse<Eyes>(words[1], ignoreCase: true);
            else if (words[0] == "mouth")
            {
                IsTalking = words[1] == "talk";
                Mouth = IsTalking ? Lips.Smile : Enum.Parse<Lips>(words[1], ignoreCase: true);
            }
            else if (words[0] == "haste") Haste = Number(1);
            else
                foreach (var part in Find(words[0])) Places[(int)part] = new(Number(1), Number(2), Number(3));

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
