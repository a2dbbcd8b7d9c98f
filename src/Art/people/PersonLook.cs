namespace Brinecast.Art;

public enum Hair { Bob, Ponytail, Curls }
public enum Hat { None, Straw, Rain, Cook }

/// <summary>One row of parameters: how somebody of the village looks.</summary>
public sealed record PersonLook(Hair Hair, Rgb HairColour, Rgb Eyes, Hat Hat, Rgb Band)
{
    public Rgb Skin { get; init; } = 0xffdcc2;
    public Rgb Shirt { get; init; } = 0xffffff;
    public Rgb Vest { get; init; } = 0xff9140;
    public Rgb Trousers { get; init; } = 0x3f6fc0;
    public Rgb Boots { get; init; } = 0xff7a3c;

    public static readonly PersonLook
        Wren = new(Hair.Bob, 0x8a5430, 0x3f9a68, Hat.Straw, 0xff6f5e),
        Tamsin = new(Hair.Ponytail, 0x4a6fd0, 0x4a78d8, Hat.Rain, 0xffffff) { Shirt = 0xfff3dc, Vest = 0x5cbcf0, Trousers = 0x35507f, Boots = 0xffd04a },
        Barnaby = new(Hair.Curls, 0xd97a3a, 0x4fa86a, Hat.Cook, 0xffffff) { Shirt = 0xffffff, Vest = 0x2fa8a0, Trousers = 0x5a4a6a, Boots = 0x8a5430 };
}
