namespace Brinecast.Art;

/// <summary>How a partner or villager looks: build, colours and face, without clothes and hair. Eyes is the colour of the eyes.</summary>
sealed record PersonLook(BodyPlan Plan, Rgb HairColour, Rgb Eyes, Temper Temper)
{
    public Rgb Skin { get; init; } = 0xffdcc2;

    // The face. Lengths are parts of the head's radius.
    public float EyesApart { get; init; } = 0.375f;
    public float EyeSize { get; init; } = 1.14f;
    /// <summary>How far the upper lids always hang down: 0 for open eyes, 1 for closed ones.</summary>
    public float Lids { get; init; }
    /// <summary>How strongly the lashes are drawn, from 0 to 1.</summary>
    public float Lashes { get; init; }
    /// <summary>Half the thickness of the brows.</summary>
    public float Brows { get; init; } = 0.015f;
    public float BrowHeight { get; init; } = 0.315f;
    /// <summary>How far the mouth is below the middle of the head.</summary>
    public float MouthHeight { get; init; } = 0.53f;
    public bool Freckles { get; init; }
    public bool Moustache { get; init; }
    /// <summary>Whether there are lines beside eyes and mouth, from many years of laughing.</summary>
    public bool IsOld { get; init; }

    public static readonly PersonLook
        Wren = new(new(Legs: 0.50f, Torso: 0.46f, Shoulders: 0.185f, Arms: 0.50f, Stance: 0.095f, Girth: 0.185f, Limbs: 0.072f), 0x8a5430, 0x3f9a68, new(1.12f, 1.1f))
        { Freckles = true, Lashes = 0.55f },
        Tamsin = new(new(Legs: 0.64f, Torso: 0.50f, Shoulders: 0.175f, Arms: 0.57f, Stance: 0.085f, Girth: 0.165f, Limbs: 0.066f, Head: 0.95f), 0x5f92ec, 0x4a82e0,
            new(0.82f, 0.85f, "head 4 0 3, chest 3"))
        { Skin = 0xffe4d2, Lids = 0.25f, Lashes = 0.9f, BrowHeight = 0.325f },
        Barnaby = new(new(Legs: 0.46f, Torso: 0.62f, Shoulders: 0.31f, Arms: 0.64f, Stance: 0.14f, Girth: 0.31f, Limbs: 0.10f, Belly: 0.07f), 0xd9662a, 0x3fa05a, new(0.92f, 1, "chest -3"))
        { Skin = 0xffd2b0, EyeSize = 0.88f, EyesApart = 0.34f, Brows = 0.036f, BrowHeight = 0.275f, MouthHeight = 0.60f, Moustache = true };

    public static PersonLook Of(int partner) => partner switch { 70002 => Tamsin, 70003 => Barnaby, _ => Wren };
}
