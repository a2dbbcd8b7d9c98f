namespace Brinecast.Client;

/// <summary>The views of a play, by the numbers of their camera motors. InGameScene places them.</summary>
static class PlayView
{
    // the intro, in this order
    public const int PartnerFace = 0, BesideBoat = 1, AboveBoat = 2, BehindPlayer = 3;
    // the cast
    public const int Ready = 4, Lure = 5, Partner = 19;
    // the fight
    public const int Fighting = 15, WeakFish = 16;
    // fishes in the air
    public const int Strike = 7, CatchFromBoat = 9, Catch = 10, Predator = 11, PredatorFromRight = 12, PredatorFromLeft = 13;
    public const int Landing = 14;
}
