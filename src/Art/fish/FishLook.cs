namespace Brinecast.Art;

public enum Tail { Fork, Crescent, Round, Fan, Shark, Fluke, Point }
public enum BackFin { Low, Arch, Spiky, Sail, Twin, Triangle, Ribbon, Flame, None }
public enum Mouth { Smile, Small, Open, Lips, Grin, Frown, Yawn }

/// <summary>
/// The outline of a body at eight places from the snout to the root of the tail fin: how far it reaches above and below the middle, and to each
/// side. These measures are parts of the fish's length.
/// </summary>
public sealed record FishShape(float[] Above, float[] Below, float[] Width)
{
    /// <summary>The length of the tail fin, as a part of the fish's length.</summary>
    public float Tail { get; init; } = 0.2f;
    /// <summary>How far back the snout is rounded off: from 0, the snout, to 1, the root of the tail fin.</summary>
    public float Nose { get; init; } = 0.16f;
    /// <summary>How far back the eyes are, in the same measure.</summary>
    public float EyeAt { get; init; } = 0.15f;
    /// <summary>The radius of the eyes, as a part of the fish's length.</summary>
    public float Eye { get; init; } = 0.045f;
    /// <summary>True for a flatfish, whose eyes both look up.</summary>
    public bool IsFlat { get; init; }
}

/// <summary>
/// A pattern on the skin: tells how strongly a place is painted, from 0 to 1. `along` goes from 0, the snout, to 1, the root of the tail fin;
/// `height` from -1, the belly, to 1, the back.
/// </summary>
public delegate float Mark(float along, float height);

/// <summary>How a species looks: its shape, four colours, and all in which it differs from a plain fish. <see cref="FishBody"/> models it.</summary>
public sealed record FishLook(FishShape Shape, Rgb Back, Rgb Side, Rgb Belly, Rgb Fins)
{
    /// <summary>Patterns, which are painted one over the other.</summary>
    public (Rgb Colour, Mark Mark)[] Marks { get; init; } = [];
    /// <summary>Tall and Wide stretch the shape: 1 leaves it as it is.</summary>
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
    /// <summary>How far the upper lid hangs down: from 0, awake. Above 0.8 the eyes are closed.</summary>
    public float Lid { get; init; }
    /// <summary>Models the whole animal, for those that aren't shaped like a fish (see <see cref="OddBodies"/>).</summary>
    public Action<FishLook, Clay>? Body { get; init; }
    /// <summary>Adds what only one or two species have, such as a hat (see <see cref="FishExtras"/>).</summary>
    public Action<FishBody, Clay>? Extra { get; init; }
}
