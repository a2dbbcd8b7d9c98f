/*
 * Supplies the scripts for body movement as plain text, keyed by motion name, in the line format
 * that the constructor of Motion parses. Each script is a run of timed poses plus swing lines that
 * start with a tilde, and each pose writes only what differs from the one before it. Text shared
 * by several scripts is spliced in by interpolation: Breath adds whole swing lines, while the
 * hand-on-hip constants add changes inside a pose line. Give and HighFive build a whole script
 * around one value, the place of the hand or the height of the jump, so that a partner's variant
 * differs from the general one in that number alone.
 */
namespace Brinecast.Art;

/// <summary>
/// How the body moves in each motion of <see cref="Acting"/>. How to read and write the lines: <see cref="Motion"/>. A name that ends in a
/// partner's number is that partner's own way of doing it. To look at them all: `./play --gallery DIR people`.
/// </summary>
static class MotionTexts
{
    /// <summary>The pose from which every motion starts.</summary>
    public const string Standing = "hands .62 -.95 .12, palms -1 0 .25, elbows .6 -.2 -1, grips .3 .2 .3, toes 0 14, eyes calm, mouth smile";

    // The player's hand is always at the same height, so small partners have to reach up, and to jump. `hand` is where they hold out the sunglasses.
    static string Give(string hand) => $"""
        0 handR .7 -.1 .3, hips 0 -.05 -.03, gripR .6 .4 .6, palmR -1 .2 0
        .2 handR {hand}, hips 0 -.01 .06, pelvis 6 0 0, chest 8 -12 0, head -6 6 6, eyes wink, mouth grin, haste 1.2
        1.6 handR .7 -.1 .6, gripR 0 0 0, hips 0 0 0, pelvis 0 0 0, chest 0 0 0, head 0 0 -6, eyes calm, mouth talk, haste 1
        2.1 handR .7 .12 .75, gripR 1 1 0, palmR -1 0 0, head 0 0 8, eyes wink, mouth laugh, hips 0 .02 0
        3 handR .7 -.6 -.2, hips 0 -.06 -.02, chest 0 14 0, eyes sparkling, mouth grin
        ~ .8 head 2 0 3
        ~ .8 .1 hips 0 .01 0
        """;

    // `jump` is how high they jump, in leg lengths.
    static string HighFive(string jump) => $"""
        0 hips 0 -.12 -.03, handL .75 -.3 -.5, gripL 0 0 0, palmL 0 0 1, chest 4 -20 0, eyes sparkling, mouth grin
        .2 handL 1.05 .9 .85, elbowL .6 -1 .4, hips 0 {jump} .1, chest 4 14 0, head -5 0 0, toes 14 10, feet 0 {jump} 0, mouth laugh, haste 1.7
        .5 handL 1 .5 .5, hips 0 -.05 0, toes 0 14, feet 0 0 0, eyes happy, chest 0 0 0, haste 1.4
        1 handL .55 -.3 .65, elbowL .6 -.2 -1, gripL 1 1 1, palmL -1 0 0, hips 0 -.04 0, head 4 0 0, haste 1.3
        1.6 handL .62 -.95 .12, hips 0 0 0, head 0 0 0, haste 1
        """;

    // A hand on the hip, or both.
    const string LeftOnHip = "handL .45 -.62 .12, elbowL 1 0 -.4", RightOnHip = "handR .45 -.62 .12, elbowR 1 0 -.4";
    /// <summary>
    /// Both halves are joined by a comma because this is a piece of a pose line, not a line of its
    /// own: it has no time, so it must stand after one, as in "stamp". It sets hands and elbows
    /// only, so palms and grips keep what earlier poses gave them unless the same line names them.
    /// The elbows stay turned out after a hand leaves the hip, until a later pose sets them again:
    /// "stamp" does that at 1.1 seconds with elbowR .6 -.2 -1, the value from Standing.
    /// </summary>
    public const string HandsOnHips = $"{LeftOnHip}, {RightOnHip}";

    // Breathing, and swaying a little.
    const string Breath = """
        ~ 3 chest 1.8 0 0
        ~ 3 hips 0 .007 0
        ~ 6 pelvis 0 2 1.3
        ~ 6 .1 head 1.5 5 2
        ~ 3 .2 hands .02 .015 .02
        """;

    /// <summary>
    /// Times within a script must rise, since Motion.At searches back from the last pose for one
    /// that has begun. At second 3 of "stand 70001" the pose of 2.2 holds, with the eyes still left
    /// from second 2, so whatever should end must be set back explicitly. A line with only 0 keeps
    /// the starting pose. Swings run through all poses of their script. In "shuffle" the .5 after
    /// the period .45 delays footR by half a swing, so it goes up as footL goes down. A key written
    /// twice would silently keep the later text.
    /// </summary>
    public static readonly Dictionary<string, string> All = new()
    {
        ["stand"] = $"""
            0
            {Breath}
            """,
        ["stand 70001"] = $"""
            0
            2 eyes left, haste .6
            2.2 head -2 22 5, chest 0 6 0, hips .05 0 0, pelvis 0 0 -3, footL .04 0 .04
            4.2 eyes calm, head 0 0 -5, chest 0 0 2, mouth grin
            6.4 hands .42 -.72 -.5, palms -.5 0 -1, hips 0 0 0, pelvis 0 0 0, footL 0 0 0, head 2 0 7, mouth smile
            8.4 hips 0 .05 .02, toes 16 14, feet 0 .04 0, chest -2 0 0, eyes right
            8.7 head -5 -20 0
            9.6 hips 0 0 0, toes 0 14, feet 0 0 0, chest 0 0 0, eyes happy, head 3 0 -4
            10.6 hands .62 -.95 .12, palms -1 0 .25, eyes calm, head 0 0 0
            {Breath}
            """,
        ["stand 70002"] = $"""
            0
            1.6 eyes down, head 8 0 4, chest 4 0 0, haste .5
            3 eyes blink, head 13 0 7
            4.2 eyes calm, head 0 0 0, chest 0 0 0, haste .8
            5.6 {LeftOnHip}, palmL -1 0 0, hips -.05 0 0, pelvis 0 0 3, footR .04 0 .04, head 0 0 4, haste .6
            7.4 eyes right
            7.6 head -3 -20 0, chest 0 -5 0
            9.4 eyes calm, head 0 0 -3, chest 0 0 0, mouth smirk
            10.8 handL .62 -.95 .12, elbowL .6 -.2 -1, palmL -1 0 .25, hips 0 0 0, pelvis 0 0 0, footR 0 0 0, head 0 0 0, mouth smile
            {Breath}
            """,
        ["stand 70003"] = $"""
            0
            1.2 hands .42 -.72 -.5, palms -.5 0 -1, chest -4 0 0, head -2 0 0, haste .6
            3.4 eyes left
            3.6 head -4 22 0, chest -4 5 0
            5 eyes calm, head 0 0 5, chest -4 0 0
            6.2 hips 0 .05 0, toes 16 14, feet 0 .04 0, mouth grin
            6.9 hips 0 0 0, toes 0 14, feet 0 0 0
            8.2 handR .3 .1 .72, palmR 0 0 -1, gripR .6 .2 .2, handL .3 -.32 .6, palmL -1 0 0, chest 0 0 0, head 3 -10 -6, eyes right, mouth flat
            10.4 hands .62 -.95 .12, palms -1 0 .25, gripR .3 .2 .3, head 0 0 0, eyes happy, mouth smile
            11.4 eyes calm
            {Breath}
            """,

        // ---- small talk ----
        ["greet"] = """
            0 hips 0 -.05 0, head 6 0 0, eyes wide, handR .6 -.7 .3
            .16 hips 0 .02 .02, handR 1.15 .55 .55, palmR 0 0 1, gripR 0 0 0, chest -3 0 -4, head -2 0 -8, eyes happy, mouth laugh, haste 1.25
            1.25 handR .8 .1 .5, eyes calm, mouth talk, haste 1
            ~ .44 handR .2 0 0
            """,
        ["listen"] = """
            0 hands .42 -.72 -.5, palms -.5 0 -1, chest 8 0 3, pelvis 3 0 0, head 0 0 9, hips 0 0 .02, eyes calm, mouth grin
            2.2 head 0 0 -8, chest 8 0 -3, mouth smile
            4.2 head 0 6 6, eyes sparkling, mouth smile
            ~ 2 hips .012 .008 0
            ~ 3 chest 1.5 0 0
            """,
        ["nod"] = """
            0 head 12 0 0, eyes blink, mouth grin, hips 0 -.02 0
            .25 head -3 0 0, eyes happy, hips 0 0 0
            """,
        ["habit 70001"] = """
            0 handL .32 -.05 .72, palmL 0 .3 -1, gripL 0 0 0, handR .4 -.1 .66, gripR 1 0 1, palmR -1 0 0, head 14 -6 0, eyes down, mouth talk
            .5 handR .2 .08 .7
            .7 handR .4 -.05 .66
            1 handR .17 .1 .7
            1.2 handR .4 -.05 .66
            1.5 handR .14 .12 .7
            1.7 handR .5 -.05 .6
            2 head -6 0 14, eyes left, mouth flat, handR .72 .62 .62, gripR .8 0 .6, palmR -1 0 -.4
            2.9 eyes happy, head 0 0 -6, mouth laugh, hands .85 .1 .5, grips 0 0 0, palms 0 1 .5, hips 0 .03 0
            3.6 hands .62 -.95 .12, palms -1 0 .25, mouth smile, hips 0 0 0
            """,
        ["habit 70002"] = """
            0 eyes down, mouth flat, head 8 0 2
            .7 eyes blink, head 10 0 5, chest 5 0 0, haste .6
            1.5 head 15 0 9, chest 7 0 3, hips 0 -.025 .01, mouth say
            2.55 eyes wide, head -9 0 0, chest -5 0 0, hips 0 .035 0, mouth flat, hands .75 -.7 .25, haste 2
            2.9 head 2 14 0, eyes left, hips 0 0 0, haste 1
            3.4 head 2 -8 2, eyes right, mouth smirk, hands .62 -.95 .12
            """,
        ["habit 70003"] = $"""
            0 handR .5 .1 .7, head 0 -6 0, eyes proud
            .3 handR .5 .52 .98, palmR -1 0 0, gripR .6 .5 1, {LeftOnHip}, chest -6 6 0, mouth smirk, head -3 10 6
            2 handR 1.1 .3 .7, gripR 0 0 0, palmR 0 1 .4, eyes happy, head 0 0 -5
            2.4 hips 0 -.05 -.05, pelvis 14 0 0, chest 18 0 0, head 10 0 0, handR .2 -.25 .75, palmR 0 0 -1, handL .9 -.5 -.4, eyes blink
            3.3 hips 0 0 0, pelvis 0 0 0, chest 0 0 0, head 0 0 0, hands .62 -.95 .12, palms -1 0 .25, eyes calm, mouth smile
            ~ .4 handR .03 .04 0
            """,
        ["lookout"] = $"""
            0 hips 0 -.03 0, head 5 0 0
            .2 handR .78 .88 .8, palmR 0 -1 0, gripR .1 .1 0, elbowR 1 .1 0, {LeftOnHip}, palmL -1 0 0, chest 6 14 0, head -2 20 0, eyes left, mouth flat
            1.3 chest 6 -10 0, pelvis 0 -8 0, head -2 -24 0, eyes right
            2.2 eyes sparkling, mouth grin, head -6 -18 0, hips 0 .03 0
            2.8 hands .62 -.95 .12, chest 0 0 0, pelvis 0 0 0, head 0 0 0, hips 0 0 0, eyes calm, mouth smile
            """,
        ["shuffle"] = """
            0 elbows .7 -.2 -1, hands .72 -.7 .2
            1.4 hands .62 -.95 .12
            ~ .45 footL 0 .11 0
            ~ .45 .5 footR 0 .11 0
            ~ .45 pelvis 0 5 3
            ~ .225 hips 0 .014 0
            """,
        ["peer"] = """
            0 hips 0 -.13 -.12, pelvis 20 0 0, chest 24 0 0, head -20 0 0, hands .55 -.98 .42, palms -.3 0 -1, elbows 1 0 -.3, eyes wide, mouth gape
            .9 head -22 10 6, eyes left, mouth grin
            2.1 head -24 -10 -6, eyes right, hips .02 -.14 -.1
            3.3 head -18 0 10, eyes sparkling, mouth smile
            4.3 eyes happy, mouth grin
            ~ 2.5 chest 2 0 0
            """,
        ["sit"] = """
            0 hips 0 -.45 0, feet .05 0 .66, toes -14 12, hands .3 -.5 .72, palms -1 -.2 0, grips .9 .9 .8, elbows 1 -.6 -.4, chest 6 0 0, head 6 0 0, eyes calm, mouth smile
            3 head 6 -9 3, eyes down
            ~ 3 chest 1.8 0 0
            ~ 5 head 2 6 2
            ~ 1.5 feet 0 0 .03
            """,
        ["sit and look"] = """
            0 hips 0 -.45 0, feet .05 0 .66, toes -14 12, hands .3 -.5 .72, palms -1 -.2 0, grips .9 .9 .8, elbows 1 -.6 -.4, chest 2 -16 0, head -4 -26 6, eyes happy, mouth grin
            ~ 2.5 chest 1.8 0 0
            ~ 2.5 .2 head 0 0 4
            """,

        // ---- dressing up ----
        ["model"] = $"""
            0 {LeftOnHip}, palmL -1 0 0, handR .85 -.75 .2, hips .05 0 0, pelvis 0 -14 -4, chest 0 8 5, head 0 8 -6, footR .1 0 .1, eyes calm, mouth grin
            3 pelvis 0 14 4, hips -.05 0 0, chest 0 -8 -5, head 0 -8 6, handL .85 -.75 .2, {RightOnHip}, elbowL .6 -.2 -1, footR 0 0 0, footL .1 0 .1, eyes sparkling
            ~ 3 chest 1.5 0 0
            """,
        ["twirl"] = $"""
            0 pelvis 0 -32 0, hips 0 -.09 0, hands .8 -.5 .3, head 0 20 0, eyes sparkling, mouth grin
            .26 pelvis 0 100 0, hips 0 .05 0, hands 1.25 -.15 .1, palms 0 -1 0, toes 18 0, feet 0 .06 0, head 0 20 0, eyes happy, mouth laugh
            .48 pelvis 0 235 0
            .70 pelvis 0 360 0, toes 0 14, feet 0 0 0, hips 0 -.05 0, head 0 0 0
            .95 {LeftOnHip}, palmL -1 0 0, handR 1.2 .6 .4, palmR 0 0 1, gripR 0 0 0, hips .04 .02 0, chest -3 0 6, head 0 0 -8, eyes wink, mouth laugh
            1.9 handR .85 -.2 .3
            """,
        ["hair"] = $"""
            0 handR .8 .5 .5, head 4 8 8, eyes down
            .25 handR .98 .85 .25, palmR -1 0 0, elbowR 1 .2 0, head 3 14 12, eyes blink, mouth smile
            .75 handR 1.2 .35 -.3, palmR 0 0 1, gripR 0 0 0, head -6 -16 -10, chest -4 -6 -4, mouth grin, haste 1.4
            1.3 {RightOnHip}, head 0 0 -5, eyes proud, mouth smirk, haste 1
            """,
        ["adjust"] = $"""
            0 hands .8 .3 .5, head 8 0 0, eyes down
            .25 hands .92 1.1 .55, palms -1 -.3 0, grips .5 .5 .3, elbows 1 .2 0, head 9 0 -5, eyes left
            .75 head 7 0 6, eyes right
            1.2 {LeftOnHip}, handR 1 .9 .6, gripR 1 0 1, head -4 0 -8, chest -4 0 0, eyes wink, mouth laugh
            """,

        // ---- cheering ----
        ["fists"] = """
            0 hips 0 -.09 0, chest 12 0 0, head 6 0 0, hands .5 -.5 .5, grips 1 1 1, palms -1 0 0, eyes angry, mouth teeth
            .25 hips 0 .05 0, chest -6 0 0, head -6 0 0, hands .62 .3 .72, eyes sparkling, mouth laugh, haste 1.5
            .55 hips 0 -.05 0, hands .55 -.3 .6, chest 6 0 0
            .8 hips 0 .05 0, hands .62 .34 .72, chest -5 0 0
            1.1 hips 0 -.11 0, hands .5 -.5 .4, chest 12 0 0, mouth teeth
            1.35 hips 0 .2 0, feet 0 .16 0, toes 25 0, handR 1.05 .75 .65, handL .75 -.35 .4, chest -7 8 0, head -8 0 0, mouth laugh, eyes happy, haste 1.7
            1.62 feet 0 0 0, toes 0 14, hips 0 -.06 0
            1.85 hips 0 0 0, haste 1
            """,
        ["heart"] = """
            0 hands .85 -.2 .4, hips 0 -.06 0, head 5 0 0, eyes blink, grips 0 0 0
            .28 hands .3 .05 .8, palms -1 .4 0, grips .4 .4 .1, elbows 1 -.3 .1, heart 0 .22 .95, heartsize 1.15, hips 0 .02 .02, chest 3 0 5, head 2 0 12, eyes happy, mouth grin
            .95 chest 3 0 -5, head 2 0 -12, hips 0 .02 .02
            1.5 hands .4 .2 1.02, palms -.5 .5 1, chest 8 0 0, head 4 0 0, heart 0 .5 1.9, heartsize 1.7, mouth kiss, eyes wink, haste 1.4
            2.1 hands .6 -.1 .7, palms 0 1 .5, grips 0 0 0, heartsize 0, mouth laugh, eyes happy
            ~ .5 hands 0 .02 0
            """,
        ["gun"] = $"""
            0 handR .7 -.75 -.1, gripR 1 0 0, palmR -1 0 0, {LeftOnHip}, hips 0 -.05 0, eyes proud, mouth smirk, chest 0 12 0
            .35 handR .36 .2 1.05, hips 0 0 .03, chest 0 -10 0, head 2 -6 -8, eyes wink, haste 1.5
            .75 heart .36 .25 1.2
            .85 handR .42 .55 .8, chest -7 -6 0, head -7 -4 -8, hips 0 0 -.04, mouth say, heart .1 .4 2.6, heartsize 1.2, haste 2.2
            1.05 heartsize 0, handR .36 .2 1.05, chest 0 -10 0, head 2 -6 -8, hips 0 0 .03, mouth smirk, haste 1.4
            1.3 heart .36 .25 1.2
            1.4 handR .42 .55 .8, chest -7 -6 0, head -7 -4 -8, hips 0 0 -.04, mouth say, heart .1 .4 2.6, heartsize 1.2, haste 2.2
            1.7 heartsize 0, handR .45 .5 .95, chest 4 0 0, head 12 6 0, hips 0 0 0, eyes down, mouth kiss, haste 1
            2.3 {RightOnHip}, head -3 0 6, eyes proud, mouth smirk
            """,
        ["dance"] = $"""
            0 hips .07 -.04 0, pelvis 0 0 -7, chest 0 8 7, head 0 0 9, handL 1.15 .5 .5, handR .7 -.35 .4, footL 0 .05 0, eyes happy, mouth grin, grips .7 .4 .5, haste 1.2
            .4 hips -.07 -.04 0, pelvis 0 0 7, chest 0 -8 -7, head 0 0 -9, handR 1.15 .5 .5, handL .7 -.35 .4, footL 0 0 0, footR 0 .05 0
            .8 hips .07 -.04 0, pelvis 0 0 -7, chest 0 8 7, head 0 0 9, handL 1.15 .5 .5, handR .7 -.35 .4, footR 0 0 0, footL 0 .05 0
            1.2 hips -.07 -.04 0, pelvis 0 0 7, chest 0 -8 -7, head 0 0 -9, handR 1.15 .5 .5, handL .7 -.35 .4, footL 0 0 0, footR 0 .05 0
            1.6 footR 0 0 0, hips 0 -.1 0, pelvis 0 0 0, chest 10 0 0, head 0 0 0, hands .35 -.1 .75, eyes sparkling
            1.8 hands .35 .12 .78, hips 0 -.04 0, chest 2 12 0
            2 hands .35 -.1 .75, hips 0 -.1 0, chest 10 0 0
            2.2 hands .35 .12 .78, hips 0 -.04 0, chest 2 -12 0
            2.4 hands 1.3 .6 .3, grips 0 0 0, palms 0 0 1, hips 0 .04 0, chest -6 0 0, mouth laugh, eyes happy
            3.2 hips .07 -.04 0, pelvis 0 20 -7, chest 0 8 7, head 0 -10 9, handL 1.15 0 .2, handR .3 0 .7, footL 0 .05 0, palms 0 -1 0
            3.6 hips -.07 -.04 0, pelvis 0 -20 7, chest 0 -8 -7, head 0 10 -9, handR 1.15 0 .2, handL .3 0 .7, footL 0 0 0, footR 0 .05 0
            4 hips .07 -.04 0, pelvis 0 20 -7, chest 0 8 7, head 0 -10 9, handL 1.15 0 .2, handR .3 0 .7, footR 0 0 0, footL 0 .05 0
            4.4 footL 0 0 0, pelvis 0 -30 0, hips 0 -.1 0, chest 0 0 0, head 0 0 0
            4.65 pelvis 0 100 0, hips 0 .05 0, hands 1.2 .2 0, toes 18 0, feet 0 .05 0, mouth laugh
            4.85 pelvis 0 235 0
            5.05 pelvis 0 360 0, toes 0 14, feet 0 0 0
            5.25 handR 1.2 .6 .4, palmR 0 0 1, {LeftOnHip}, hips .05 0 0, chest -4 0 6, head -2 0 -9, eyes wink
            ~ .4 hips 0 .018 0
            """,
        ["kiss"] = """
            0 handR .6 0 .6, eyes down, hips 0 -.03 0
            .22 handR .2 .55 1, palmR 0 0 -1, gripR .1 .1 .2, head 9 0 5, chest 5 0 0, eyes blink, mouth kiss, heart .2 .6 1.1
            .85 heart .5 .6 2.2, heartsize 1.5, handR .62 .25 1, palmR 0 1 .2, gripR 0 0 0, head -5 -8 -9, chest -3 -10 0, hips 0 .03 .03, eyes wink, mouth grin, haste 1.5
            1.6 heartsize 0, handR .85 -.3 .5, eyes happy, haste 1
            """,

        // ---- gifts ----
        ["small gift"] = """
            0 eyes wide, mouth gape, handR .45 -.2 .7, palmR 0 1 0, gripR .15 .15 .1, hips 0 -.04 0
            .35 handR .34 .12 .85, handL .85 .45 .55, palmL -1 0 0, gripL 0 0 0, hips 0 .04 0, head 6 4 0, eyes sparkling, haste 1.3
            1.2 handR .2 -.12 .72, handL .2 -.12 .72, palmL 0 1 -.5, chest 5 0 6, head 8 0 12, eyes happy, mouth laugh, haste 1
            1.7 chest 5 0 -6, head 8 0 -12
            2.5 hands .85 .6 .4, palms 0 0 1, grips 0 0 0, hips 0 .06 0, chest -5 0 0, head -5 0 0, mouth talk
            2.9 hands .62 -.95 .12, palms -1 0 .25, hips 0 0 0, chest 0 0 0, head 0 0 0
            """,
        ["large gift"] = """
            0 eyes wide, mouth gape, hands .5 -.4 .7, palms -.4 1 0, grips .15 .15 .1, hips 0 -.1 0, chest 8 0 0
            .35 hands .36 -.3 .86, hips 0 -.05 -.07, chest -9 0 0, pelvis -3 0 0, feet .07 0 0, eyes worried, mouth teeth, head 4 0 0
            .9 hips .05 -.05 -.07, chest -9 0 7
            1.3 hips -.05 -.05 -.07, chest -9 0 -7
            1.7 hips 0 0 -.05, hands .36 -.14 .84, chest -6 0 0, eyes sparkling, mouth laugh, head 0 0 9
            2.3 head 0 0 -9, eyes happy
            2.8 hands 1.3 .6 .3, palms 0 0 1, grips 0 0 0, hips 0 .07 0, chest -6 0 0, head -6 0 0, feet 0 0 0
            3.2 hands .62 -.95 .12, palms -1 0 .25, hips 0 0 0, chest 0 0 0, head 0 0 0
            """,

        // ---- on the boat ----
        ["glasses"] = $"""
            0 handR .7 .12 .62, gripR .6 .4 .6, palmR -1 .2 0, {LeftOnHip}, chest -3 6 0, head 0 -6 -5, hips .03 0 0, eyes proud, mouth smirk
            ~ 2 handR .02 .05 0
            ~ 2 chest 1.5 0 0
            """,
        ["give"] = Give(".62 .25 .92"),
        ["give 70001"] = Give(".62 .6 .97"),
        ["high five"] = HighFive(".1"),
        ["high five 70001"] = HighFive(".5"),
        ["brake"] = """
            0 hips 0 -.05 .06, hands .4 -.3 .8, grips 1 1 1, palms -1 0 0, eyes wide, mouth gape
            .15 hips 0 -.17 -.16, feet .16 0 0, chest -8 0 0, pelvis -8 0 0, head 8 0 0, hands .3 -.15 .75, eyes angry, mouth teeth, haste 1.7
            2 hips 0 0 0, feet 0 0 0, chest 6 0 0, pelvis 0 0 0, hands .62 -.85 .25, eyes blink, mouth say, haste 1
            ~ .13 hands .02 .012 0
            ~ .17 chest 1.2 0 1
            """,
        ["watch the cast"] = """
            0 eyes left, mouth smile, hips 0 -.04 0, head 2 10 0
            .5 pelvis 0 12 0, chest -4 8 0, head -20 18 -4, hips 0 .04 .02, toes 12 14, feet 0 .03 0, handL .3 .1 .75, handR .55 -.2 .6, grips .5 .5 .5, mouth gape
            2.4 head -8 18 0, chest 4 9 0, hips 0 0 .03, toes 0 14, feet 0 0 0
            3.5 hips 0 -.05 0, head 4 16 0, mouth grin
            3.8 hips 0 0 0, hands .62 -.95 .12
            """,
        ["watch the lure"] = """
            0 pelvis 0 13 0, chest 6 8 0, head -2 18 4, eyes left, mouth smile, hands .42 -.72 -.5, palms -.5 0 -1, hips 0 0 .03
            2.6 head 0 0 -6, chest 2 4 0, eyes calm, mouth grin, haste .8
            3.8 head -2 18 4, chest 8 8 0, eyes left, mouth smile
            5.4 hips 0 .05 .04, toes 16 14, feet 0 .04 0, head -6 18 0, mouth say
            6.6 hips 0 0 .03, toes 0 14, feet 0 0 0
            ~ 3 chest 1.8 0 0
            ~ 3 hips 0 .007 0
            """,
        ["bite"] = """
            0 pelvis 0 22 0, chest -8 12 0, head -8 22 0, hips 0 .16 -.03, feet .04 .12 0, toes 25 14, hands .9 .5 .6, palms 0 0 1, grips 0 0 0, eyes wide, mouth gape, haste 2
            .25 hips 0 -.08 .03, feet .05 0 0, toes 0 14, handR 1.15 .3 .65, gripR 1 0 1, palmR 0 -1 0, handL .4 .1 .7, chest 8 14 0, eyes sparkling, mouth laugh, haste 1.6
            """,
        ["jump"] = """
            0 hips 0 -.17 0, hands .7 -.7 -.4, chest 16 0 0, head -6 0 0, grips 1 1 1, eyes sparkling, mouth grin
            .2 hips 0 .36 0, feet .05 .32 -.16, toes 40 0, hands 1.32 .62 .3, chest -8 0 0, head -8 0 0, eyes happy, mouth laugh, haste 1.6
            .5 feet 0 0 0, toes 0 14, hips 0 -.13 0, hands 1.25 .2 .4, chest 6 0 0
            .68 hips 0 .1 0, hands 1.3 .6 .3, chest -5 0 0, feet 0 .08 0, toes 18 0
            .88 hips 0 -.04 0, feet 0 0 0, toes 0 14, haste 1
            1.1 hips 0 0 0
            """,
        ["clap"] = """
            0 hands .2 .1 .82, palms -1 0 0, grips 0 0 0, chest 2 0 0, eyes happy, mouth laugh, haste 1.5
            1.6 head 0 0 8
            3.2 head 0 0 -8
            ~ .32 hands .19 0 0
            ~ .32 .1 hips 0 .028 0
            """,
        ["giggle"] = """
            0 hips 0 .06 -.03, hands .85 .25 .5, grips 0 0 0, palms 0 0 1, eyes wide, mouth gape, head -6 0 0, haste 1.8
            .4 hips 0 -.02 0, handR .34 .5 .98, palmR 0 0 -1, gripR .2 .2 .1, handL .4 -.4 .6, chest 8 0 4, head 8 0 10, eyes happy, mouth grin, haste 1
            1.5 handR .85 -.2 .4, head 0 0 -4, mouth laugh
            ~ .2 chest 1.6 0 0
            """,
        ["scold"] = $"""
            0 hips 0 -.03 0, {LeftOnHip}, handR .6 -.1 .4
            .2 handR .56 .36 .82, gripR 1 0 1, palmR 0 0 1, chest 9 0 0, head 0 0 7, hips 0 0 .04, eyes proud, mouth talk
            1.5 hips 0 0 0, {RightOnHip}, chest -3 0 0, head 0 0 -6, eyes wink, mouth smirk
            ~ .36 handR .13 0 0
            """,
        ["bashful"] = """
            0 head 8 0 0, eyes down, hips 0 -.03 0
            .25 handR 1 .95 -.1, palmR -1 0 0, gripR .4 .4 .2, elbowR 1 .3 0, head 8 10 12, chest 0 6 5, toesL 0 -20, eyes happy, mouth grin, hips -.04 0 0
            1.9 handR .62 -.95 .12, head 0 0 0, toesL 0 14, hips 0 0 0, mouth smile
            ~ .26 handR 0 .05 .02
            """,
        ["wow"] = """
            0 hips 0 -.07 0, eyes wide, mouth say, hands .6 -.3 .5
            .2 hands .9 .52 .62, palms -1 0 -.2, grips 0 0 0, elbows .7 -1 0, hips 0 .06 .02, toes 16 8, feet 0 .04 0, head -4 0 0, eyes sparkling, mouth gape, haste 1.4
            1.1 head -2 0 9, eyes sparkling, mouth laugh, toes 0 14, feet 0 0 0, hips 0 0 0
            """,
        ["throw"] = $"""
            0 handR .7 -.35 .5, gripR .8 .8 .8, eyes proud, mouth smirk, hips 0 -.03 0
            .35 handR .95 .55 -.55, palmR 0 0 1, handL .4 .15 .85, gripL 0 0 0, chest -6 34 0, pelvis 0 16 0, head 0 -34 0, hips 0 -.09 -.12, footL 0 .05 .1, eyes angry, mouth teeth
            .95 handR .25 .25 1.1, gripR 0 0 0, handL .85 -.4 -.3, chest 14 -30 0, pelvis 4 -12 0, head -8 22 0, hips 0 -.09 .13, footL 0 0 .3, footR 0 0 -.15, toesR 30 20, eyes wide, mouth laugh, haste 2.1
            1.6 hips 0 0 .04, chest 0 0 0, pelvis 0 0 0, head 0 0 -5, feet 0 0 0, toes 0 14, handR .75 .2 .7, gripR 1 1 0, palmR -1 0 0, {LeftOnHip}, eyes wink, mouth grin, haste 1
            """,
        ["pitch"] = """
            0 handR .5 -.5 .6, gripR .8 .8 .8, palmR -1 0 0, eyes down, mouth flat, hips 0 -.03 0, head 8 0 0
            .2 hands .3 .1 .7, palms -1 0 0, gripL .4 .4 .2, eyes proud, mouth smirk, head 0 -10 4
            .5 handR .8 .95 -.1, palmR 0 0 1, handL .8 -.1 .7, gripL 0 0 0, footL .05 .32 .3, toesL 10 10, hips 0 .03 -.08, chest -12 18 0, head 4 -18 0, eyes angry, mouth teeth
            .95 handR .1 -.2 1.1, gripR 0 0 0, handL .9 -.3 -.5, footL 0 0 .36, toesL 0 14, footR 0 .04 -.2, toesR 34 20, hips 0 -.13 .16, chest 24 -20 0, head -18 14 0, eyes wide, mouth laugh, haste 2.2
            1.6 hips 0 0 0, chest 0 0 0, head -4 0 6, feet 0 0 0, toes 0 14, hands .55 .75 .4, palms -1 0 0, grips 1 1 0, eyes happy, mouth laugh, haste 1
            """,
        ["spin throw"] = $"""
            0 handR .7 -.4 .4, gripR .8 .8 .8, hips 0 -.08 0, pelvis 0 -26 0, chest 4 -12 0, head 0 24 0, eyes proud, mouth smirk
            .36 pelvis 0 110 0, hips 0 .03 0, hands 1.2 -.1 .1, palms 0 -1 0, toes 18 0, feet 0 .04 0, head 0 10 0, eyes blink, mouth grin
            .56 pelvis 0 190 0
            .74 pelvis 0 270 0
            .92 pelvis 0 352 0, chest 2 -14 0, handR .6 -.1 1, palmR -1 0 0, gripR 0 0 0, handL 1 .1 -.5, hips 0 -.1 .1, feet 0 0 0, toes 0 14, footL 0 0 .22, head -4 16 0, eyes wide, mouth laugh, haste 1.8
            1.5 pelvis 0 360 0, chest 0 0 0, hips 0 0 0, feet 0 0 0, {LeftOnHip}, palmL -1 0 0, handR .9 .75 .5, palmR -1 0 0, gripR .2 .2 .2, head 0 0 -7, eyes wink, mouth grin, haste 1
            """,
        ["present"] = """
            0 hips 0 -.13 0, hands .25 -.35 .6, chest 16 0 0, head 4 0 0, eyes blink, mouth grin, grips .8 .8 .8
            .28 hips 0 .08 0, hands 1.3 .45 .45, palms 0 .6 1, grips 0 0 0, chest -8 0 0, head -6 0 0, feet 0 .04 0, toes 16 10, eyes sparkling, mouth laugh, haste 1.5
            .7 hips 0 0 0, feet 0 0 0, toes 0 14, haste 1
            """,
        ["presenting"] = $"""
            0 {LeftOnHip}, palmL -1 0 0, handR 1.1 .1 .5, palmR 0 1 .3, gripR 0 0 0, chest -4 6 -4, head -12 20 0, hips .04 0 0, eyes left, mouth gape
            1.5 chest -4 0 -4, head -4 -8 -6, eyes sparkling, mouth grin
            4 {RightOnHip}, palmR -1 0 0, handL 1.1 .1 .5, palmL 0 1 .3, gripL 0 0 0, elbowL .6 -.2 -1, chest -4 0 4, head -6 8 6, hips -.04 0 0, eyes happy, mouth laugh
            ~ 1.5 hips 0 .014 0
            ~ 3 chest 2 0 0
            """,
        ["startled"] = """
            0 hips 0 .16 -.08, feet .06 .12 0, toes 15 20, hands .95 .6 .5, palms 0 0 1, grips 0 0 0, chest -10 0 0, head -8 10 0, eyes wide, mouth gape, haste 2
            .3 hips 0 0 -.1, feet .1 0 -.04, toes 0 14, hands .6 .3 .8, chest -4 -4 0, head -12 24 0, haste 1.4
            .8 eyes left, mouth wobble, head -10 20 8, haste 1
            1.4 hips 0 0 0, feet 0 0 0, hands .5 -.1 .7, palms 0 0 -1, head -4 0 0, chest 0 0 0, eyes blink, mouth say
            ~ .15 hands .015 .01 0
            """,
        ["stamp"] = $"""
            0 {HandsOnHips}, palms -1 0 0, grips 1 1 1, footR 0 .2 .05, hips -.05 .02 0, head -4 0 0, eyes angry, mouth pout
            .25 footR 0 0 0, hips 0 -.04 0, chest 6 0 0, head -10 0 0, haste 2.2
            .55 footR 0 .2 .05, hips -.05 .02 0, chest 0 0 0, haste 1.4
            .8 footR 0 0 0, hips 0 -.04 0, chest 6 0 0, haste 2.2
            1.1 hips 0 0 .03, handR .56 .36 .82, gripR 1 0 1, palmR 0 0 1, elbowR .6 -.2 -1, head -4 0 6, mouth talk, haste 1.2
            1.8 {RightOnHip}, head 0 -12 6, eyes left, mouth pout
            """,
    };
}
