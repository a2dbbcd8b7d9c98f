namespace Brinecast.Art;

public enum Tail { Fork, Crescent, Round, Fan, Shark, Fluke, Point }
public enum BackFin { Low, Arch, Spiky, Sail, Twin, Triangle, Ribbon, Flame, None }
public enum Mouth { Smile, Small, Open, Lips, Grin, Frown, Yawn }

/// <summary>The outline of a body from snout to tail root, in parts of its length: height above and below the middle, and half its width.</summary>
public sealed record FishShape(float[] Above, float[] Below, float[] Width)
{
    /// <summary>Of the whole length, what the tail fin takes.</summary>
    public float Tail { get; init; } = 0.2f;
    /// <summary>How far back the head goes round; small is pointed.</summary>
    public float Nose { get; init; } = 0.16f;
    public float EyeAt { get; init; } = 0.15f;
    public float Eye { get; init; } = 0.045f;
    /// <summary>Lies on its side: both eyes look up, and it waves up and down.</summary>
    public bool IsFlat { get; init; }
}

/// <summary>A spot of paint on the skin: how strong it is at a place along the body (0 snout, 1 tail root) and around it (1 back, -1 belly).</summary>
public delegate float Mark(float along, float height);

/// <summary>One row of parameters: how a species looks.</summary>
public sealed record FishLook(FishShape Shape, Rgb Back, Rgb Side, Rgb Belly, Rgb Fins)
{
    public (Rgb Colour, Mark Mark)[] Marks { get; init; } = [];
    /// <summary>Factors on the shape.</summary>
    public float Tall { get; init; } = 1;
    public float Wide { get; init; } = 1;
    public Tail Tail { get; init; } = Tail.Fork;
    public BackFin BackFin { get; init; } = BackFin.Arch;
    /// <summary>Factor on the height of the fins.</summary>
    public float FinSize { get; init; } = 1;
    public Mouth Mouth { get; init; } = Mouth.Smile;
    /// <summary>Factor on the size of the eyes.</summary>
    public float Eye { get; init; } = 1;
    public Rgb Iris { get; init; } = 0x3a7fc4;
    /// <summary>How far the upper lid hangs, from 0 to 1, which is asleep.</summary>
    public float Lid { get; init; }
    /// <summary>For what isn't shaped like a fish: models all of it.</summary>
    public Action<FishLook, Clay>? Body { get; init; }
    /// <summary>What no other fish has: hats, beards, lanterns.</summary>
    public Action<FishBody, Clay>? Extra { get; init; }
}
