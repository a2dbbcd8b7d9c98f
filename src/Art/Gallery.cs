/*
 * Photographs or paints groups of things and writes each group as one picture file, so that a
 * whole kind can be compared at a glance. The public methods build an array of pictures, people
 * through Person and painted ones through PictureBook, and hand it to SaveSheet, which tiles them
 * row by row. No state is kept between calls. The order of the nested queries decides what shares
 * a row or column, so it and the column count must be changed together.
 */
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>Contact sheets: everything of a kind in one picture, to be looked at.</summary>
public static class Gallery
{
    public static void SaveFishes(string folder) =>
        SaveSheet(Path.Combine(folder, "fish.png"), 8,
            [.. FishLooks.Codes.Select(code => Photo.Await(() => FishModel.Photograph(code, 240, 190, 1.1f)))]);

    public static void SaveIcons(string folder) => SaveIcons(Path.Combine(folder, "icons.png"), Icons.All.Keys);

    /// <summary>
    /// Repeated names are painted once, at their first place. At least one name is needed, because
    /// SaveSheet takes its measures from the first picture.
    /// </summary>
    public static void SaveIcons(string path, IEnumerable<string> names) =>
        SaveSheet(path, 10, [.. names.Distinct().Select(name => PictureBook.Paint(name, 144))]);

    public static void SavePeople(string folder)
    {
        (int Partner, int[] Worn)[] people = [(70001, [7101, 7111, 7121]), (70002, [7201, 7211, 7221]), (70003, [7301, 7311, 7321])];
        // The turn is the outer loop, so a row of six shows the three partners at 180 and then at
        // 215 degrees, and the next row at 270 and 0.
        SaveSheet(Path.Combine(folder, "people.png"), 6,
            [.. new[] { 180, 215, 270, 0 }.SelectMany(turn => people.Select(p => Person(p, 300, 380, 0.95f, 1.1f, turn, Acting.Find("stand"), 1)))]);
        (string Motion, float At)[] poses =
        [
            ("greet", 0.5f), ("listen", 2), ("habit 70001", 1.1f), ("habit 70002", 2.4f), ("habit 70003", 1.6f), ("peer", 1.4f), ("sit", 2),
            ("model", 2), ("fists", 0.5f), ("fists", 1.55f), ("heart", 0.8f), ("gun", 0.7f), ("kiss", 0.6f), ("kiss", 1.4f), ("glasses", 1),
            ("give", 0.7f), ("high five", 0.45f), ("brake", 0.8f), ("jump", 0.38f), ("wow", 0.8f), ("throw", 0.9f), ("throw", 1.15f),
            ("present", 0.7f), ("startled", 0.2f),
        ];
        // The index i picks the partner where the motion has no owner: "peer" at index 5 goes to 5
        // % 3 = 2, the third partner.
        SaveSheet(Path.Combine(folder, "poses.png"), 6,
            [.. poses.Select((pose, i) => Person(people[ActorOf(pose.Motion, i)], 280, 330, 1f, 1.13f, 200, Acting.Find(pose.Motion), pose.At))]);
        // Three partners and the numbers 2 to 9 make 11 faces, which is the column count below. A
        // row is then one mood and a column one character.
        int[] faces = [70001, 70002, 70003, .. Enumerable.Range(2, 8)];
        SaveSheet(Path.Combine(folder, "portraits.png"), 11,
            [.. Enumerable.Range(1, 5).SelectMany(mood => faces.Select(who => PictureBook.Paint($"storyCharacterFace_{who}_{mood}", 160)))]);
        SaveSheet(Path.Combine(folder, "story.png"), 11, [.. faces.Select(who => PictureBook.Paint($"storyCharacter_{who}", 200))]);
        string[] motions = [.. Acting.Names];
        float[] moments = [0.1f, 0.25f, 0.4f, 0.6f, 0.9f, 1.3f, 1.8f, 2.4f, 3.2f];
        // Thirteen motions go on a sheet, one to a row. With 30 motions the loop writes three
        // sheets, the last with four rows.
        for (int sheet = 0; sheet * 13 < motions.Length; sheet++)
            SaveSheet(Path.Combine(folder, $"motions{sheet + 1}.png"), moments.Length,
                [.. motions.Skip(sheet * 13).Take(13).SelectMany((name, i) =>
                {
                    var motion = Acting.Find(name);
                    // A motion whose last pose is at 4 s gives 4.8 / 3.2 = 1.5, so its final
                    // picture is taken at 4.8 s. Up to a last pose at 2.4 s the moments stay as
                    // listed.
                    float slower = MathF.Max(1, (motion.LastPose + 0.8f) / moments[^1]);         // long motions are shown to their end, too
                    return moments.Select(at => Person(people[ActorOf(name, i)], 170, 190, 1f, 1.2f, 200, motion, at * slower));
                })]);
        (int, int[])[] wardrobe =
        [
            .. from i in new[] { 1, 2, 3 }
               from set in new[] { (1, 1, 1), (2, 2, 2), (3, 2, 3) }
               select (70000 + i, Wear(i, set)),
        ];
        // Three outfits seen from two sides fill the six columns, so each partner has a row.
        SaveSheet(Path.Combine(folder, "wardrobe.png"), 6,
            [.. wardrobe.SelectMany(p => new[] { 200, 340 }.Select(turn => Person(p, 300, 380, 0.95f, 1.1f, turn, Acting.Find("stand"), 1)))]);
        // Eyes and lips are paired by the same number, 0 to 11, so this shows twelve pairs and not
        // every combination.
        SaveSheet(Path.Combine(folder, "faces.png"), 12,
            [.. people.SelectMany(p => Enumerable.Range(0, 12).Select(face =>
                Person(p, 200, 200, 1.32f, 0.5f, 195, Acting.Face((Eyes)face, (Lips)face), 1)))]);
    }

    /// <summary>
    /// Which of the three partners, 0 to 2, shows a motion: its owner if its name ends in a partner's number, as "habit 70002" does, and otherwise
    /// each partner in turn.
    /// </summary>
    static int ActorOf(string motion, int turn) => motion[^1] is >= '1' and <= '3' ? motion[^1] - '1' : turn % 3;

    /// <summary>
    /// The items that partner 1, 2 or 3 wears. Clothes and hair are counted from 1; extra 1 is the first hat, 2 the second hat with something on
    /// the body and at the wrist, and 3 what is worn over the eyes.
    /// </summary>
    static int[] Wear(int partner, (int Clothes, int Hair, int Extra) set)
    {
        // Partner 2 starts from 7200, so the set (2, 2, 2) gives 7202, 7212, 7222, 7241 and 7251.
        int first = 7000 + partner * 100;
        // An extra that is neither 1 nor 2 falls to the last branch. That one is written as new[]
        // because a spread gives the conditional no target type, so a branch must bring its own.
        return [first + set.Clothes, first + 10 + set.Hair,
            .. set.Extra == 1 ? [first + 21] : set.Extra == 2 ? [first + 22, first + 41, first + 51] : new[] { first + 31 }];
    }

    /// <summary>
    /// Dresses a partner, puts it in the pose that `motion` has after `seconds`, and photographs it
    /// from the side given by `turn`. The faces sheet uses a higher `middle` and a smaller `radius`
    /// than the full figures.
    /// </summary>
    static Pixels Person((int Partner, int[] Worn) person, int width, int height, float middle, float radius,
        float turn, Motion motion, float seconds) =>
        Photo.Await(() => Photo.Take(studio =>
    {
        // Lowering the person by `middle` brings that height of the body to the studio's origin.
        var thing = new SceneObject("Person", studio) { LocalPosition = new(0, -middle, 0) };
        PartnerBlueprints.BuildDressed(thing, person.Partner, person.Worn).Rehearse(motion, seconds, Acting.Find("stand"));
    }, width, height, radius, right: turn, up: 6));

    /// <summary>Saves pictures of one size side by side, on light blue.</summary>
    public static void SaveSheet(string path, int columns, Pixels[] pictures)
    {
        // The first picture sets the cell size for the others, so the array must not be empty and
        // the sizes must agree. Rows are rounded up: 25 pictures in 6 columns need (25 + 5) / 6 =
        // 5.
        int width = pictures[0].Width, height = pictures[0].Height, rows = (pictures.Length + columns - 1) / columns;
        var sheet = new Pixels(columns * width, rows * height);
        byte[] ground = [190, 232, 246, 255];                        // light blue
        // Fills the cells left over in the last row, too, and makes the sheet opaque.
        for (int i = 0; i < sheet.Data.Length; i++) sheet.Data[i] = ground[i % 4];
        for (int n = 0; n < pictures.Length; n++)
            for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++)
                {
                    // Integer division finds the cell: with 6 columns, picture 7 lands in row 7 /
                    // 6 = 1 and column 7 % 6 = 1, both counted from 0.
                    int from = (y * width + x) * 4, to = ((n / columns * height + y) * sheet.Width + n % columns * width + x) * 4;
                    byte[] data = pictures[n].Data;
                    // The picture's colour is added whole and just the ground is dimmed, so the
                    // pixels must already be multiplied by their alpha. Otherwise a sum could pass
                    // 255 and wrap in the cast to byte.
                    float under = 1 - data[from + 3] / 255f;
                    for (int c = 0; c < 3; c++) sheet.Data[to + c] = (byte)(data[from + c] + sheet.Data[to + c] * under);
                }
        sheet.Save(path);
    }
}
