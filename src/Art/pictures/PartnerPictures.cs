using System.Globalization;
using System.Text.RegularExpressions;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Portraits of partners and villagers in their five moods, and icons of all that has to do with partners. A name such as "storyCharacterFace_3_2"
/// ends in the person's number and the mood; folders may stand before it, and "/rim" behind it asks for a white rim.
/// </summary>
static partial class PartnerPictures
{
    [GeneratedRegex(@"(?:^|/)(PartnerThumbnail_Small|storyCharacterFace|storyCharacter|Partner_[A-Za-z]+)_(\d+)(?:_(\d))?(/rim)?$")]
    private static partial Regex Name();

    // What is shown in a mood: eyes, mouth and how the head is held, and what the body does where the whole figure is shown. Head and body are
    // written as for Stance.Change.
    readonly record struct Mood(Eyes Eyes, Lips Mouth, string Head, string Body);

    static readonly Mood[] Moods =
    [
        new(Eyes.Calm, Lips.Smile, "head 0 0 3", ""),
        new(Eyes.Happy, Lips.Laugh, "head -3 0 -6", "handR 1.15 .55 .55, palmR 0 0 1, gripR 0 0 0, chest -3 0 -4"),
        new(Eyes.Wide, Lips.Gape, "head -5 0 0", "hands .9 .5 .6, palms -1 0 -.2, grips 0 0 0, elbows .7 -1 0"),
        new(Eyes.Worried, Lips.Wobble, "head 1 0 7", "hands .14 -.3 .55, palms -1 0 0, grips .6 .6 .3, chest 5 0 2"),
        new(Eyes.Blink, Lips.Smile, "head -9 0 -4", $"{MotionTexts.HandsOnHips}, palms -1 0 0, grips 1 1 1, chest -6 0 0"),
    ];

    // The small portraits have only three moods, counted from 0: these are calm, happy and worried.
    static readonly int[] SmallMoods = [1, 2, 4];

    public static void Register() => PictureBook.Register(name => Find(name) != null, (name, size) => Find(name)!(size));

    static Func<int, Pixels?>? Find(string name)
    {
        if (Name().Match(name) is not { Success: true } match) return null;
        int number = int.Parse(match.Groups[2].Value, CultureInfo.InvariantCulture),
            mood = match.Groups[3].Success ? match.Groups[3].Value[0] - '0' : 0;
        bool rim = match.Groups[4].Success;
        var photograph = match.Groups[1].Value switch
        {
            "PartnerThumbnail_Small" => Portrait(number, SmallMoods[Math.Min(mood, SmallMoods.Length - 1)], whole: false),
            "storyCharacterFace" => Portrait(number, mood, whole: false),
            "storyCharacter" => Portrait(number, mood, whole: true),
            "Partner_Item" => Item(number),
            "Partner_Buff" => Cheer(number),
            "Partner_FishBowl" => Model(c => FishBowls.Picture(c, number)),
            "Partner_Active" or "Partner_ActiveBuff" or "Partner_Auto" or "Partner_AutoBuff" or "Partner_Passive" =>
            PartnerThings.Skill(number) is { } skill ? Model(skill) : null,
            _ => null,
        };
        return photograph == null ? null : size => Pictures.Backed(photograph(size, rim ? 1.12f : 1.04f), rim);
    }

    /// <summary>Takes a picture of so many pixels. `room` 1 leaves nothing free around what is shown, 1.1 a tenth.</summary>
    delegate Pixels? Photograph(int size, float room);

    static Photograph? Portrait(int who, int mood, bool whole)
    {
        var act = Moods[Math.Clamp(mood, 1, Moods.Length) - 1];
        if (who is 2 or 8)                                           // the pelican and the gull
            return Model(c => c.At(who == 2 ? 0.12f : 0, 0.12f, 0, b =>          // the pelican's beak must not touch whoever stands opposite
            {
                if (who == 2) Villagers.Pelican(b, mood);
                else Villagers.Gull(b, mood);
            }, turnY: -28, scale: 1.15f));
        if (who is < 70001 or > 70003 && Villagers.Find(who) == null) return null;
        var look = who > 70000 ? PersonLook.Of(who) : Villagers.Find(who)!.Look;
        float head = look.Plan.Neck + look.Plan.HeadMiddle, tall = Tall(who);
        float middle = whole ? MathF.Max(head, Grown) - 0.22f + tall : head + 0.03f + tall;
        return (size, room) => Photo.Take(studio => Stand(studio, middle, person => Dress(person, who))
            .Rehearse(Acting.Face(act.Eyes, act.Mouth, whole ? $"{act.Head}, {act.Body}" : act.Head), 0), size, size,
            ((whole ? 0.92f : who == 70001 ? WrensHat : 0.67f) + tall * 0.7f) * room, right: 197, up: 5);
    }

    // Metres from the middle of Wren's head to the edge of her hat, all of which has to be in the picture.
    const float WrensHat = 0.72f;

    // How high the middle of Wren's head is. She is the smallest grown-up: whoever is smaller also stands lower in the picture.
    static readonly float Grown = PersonLook.Wren.Plan.Neck + PersonLook.Wren.Plan.HeadMiddle;

    // Metres that a picture is moved up for a high hat.
    static float Tall(int who) => who is 70003 or 5 ? 0.09f : 0;

    static Figure Stand(SceneObject studio, float middle, Func<SceneObject, Figure> build) =>
        build(new SceneObject("Person", studio) { LocalPosition = new(0, -middle, 0) });

    static Figure Dress(SceneObject person, int who)
    {
        if (who < 70000) return People.BuildVillager(person, Villagers.Find(who)!);
        int first = (who - 70000) * 100 + 7000;
        return PartnerBlueprints.BuildDressed(person, who, first + 1, first + 11, first + 21);
    }

    static Photograph? Cheer(int cheer)
    {
        if (tb_PartnerCheer.Objects.FirstOrDefault(row => row.CheerId == cheer) is not { } row
            || TableSet.Published.GetPartner(row.PartnerIdx) is not { } partner) return null;
        int[] worn = [.. new[] { partner.BasicClothId, partner.BasicHairId, partner.BasicHatId }.Where(item => item > 0)];
        float tall = Tall(partner.Index);
        return (size, room) => Photo.Take(studio =>
            Stand(studio, PersonLook.Of(partner.Index).Plan.Neck + 0.05f + tall,
                person => PartnerBlueprints.BuildDressed(person, partner.Index, worn))
            .Rehearse(Acting.MotionOf(row.CheerAnimation), 0.62f, Acting.Find("stand")), size, size, (0.85f + tall * 0.7f) * room, right: 197, up: 5);
    }

    static Photograph? Item(int item) => tb_PartnerItem.Manager.GetItemByIndex(item) switch
    {
        { ItemType: PartnerItemType.PartnerUnlock } row => Portrait(row.PartnerMatch, 2, whole: false),
        { ItemType: PartnerItemType.Clothes } =>
            Fitted(thing => PartnerBlueprints.BuildClothes(new SceneObject("Clothes", thing), item).Bind(BodyFor(thing, item)), SideOf(item)),
        { ItemType: PartnerItemType.Hair } row when Accessories.All.ContainsKey(item) => Haircut(item, row.PartnerMatch),
        { ItemType: PartnerItemType.AccFace } row when Accessories.All.ContainsKey(item) => Worn(item, row.PartnerMatch, 0.05f, 0.55f),
        { ItemPartsType: PartnerPartsType.TopNeckUpper } row when Accessories.All.ContainsKey(item) => Worn(item, row.PartnerMatch, -0.2f, 0.76f),
        not null when Accessories.All.ContainsKey(item) =>
            Fitted(thing => PartnerBlueprints.BuildAccessory(new SceneObject("Worn", thing), item), SideOf(item)),
        not null => PartnerThings.Gift(item) is { } gift ? Model(gift) : null,
        null => null,
    };

    static Photograph Haircut(int item, int partner)
    {
        return (size, room) => Photo.Take(studio =>
            Stand(studio, PersonLook.Of(partner).Plan.Neck + 0.22f,
                person => PartnerBlueprints.BuildDressed(person, partner, item / 100 * 100 + 1, item))
            .Rehearse(Acting.Face(Eyes.Blink, Lips.Smile), 0), size, size, 0.66f * room, right: 215, up: 5);
    }

    /// <summary>
    /// Something that is only recognised when somebody wears it: alone, glasses are a bit of wire, and a scarf is a pipe. The middle of the picture is
    /// so many metres above the middle of the head, and its edge `radius` away from there.
    /// </summary>
    static Photograph Worn(int item, int partner, float above, float radius)
    {
        var plan = PersonLook.Of(partner).Plan;
        int first = item / 100 * 100;
        return (size, room) => Photo.Take(studio =>
            Stand(studio, plan.Neck + plan.HeadMiddle + above,
                person => PartnerBlueprints.BuildDressed(person, partner, first + 1, first + 11, item))
            .Rehearse(Acting.Face(Eyes.Calm, Lips.Smile), 0), size, size, radius * room, right: 190, up: 5);
    }

    /// <summary>The bones of somebody who stands, without a head: clothes hang on them for their picture.</summary>
    static SceneObject BodyFor(SceneObject thing, int item)
    {
        var bones = new SceneObject("Bones", thing);
        var look = PersonLook.Of(70000 + item / 100 % 10);
        var joints = look.Plan.Assemble(bones);
        var figure = bones.AddComponent<Figure>();
        figure.Set(look.Plan, look.Temper, joints, joints[(int)Joint.Head].AddComponent<MeshRenderer>());
        figure.Rehearse(Acting.Find("stand"), 0);
        return bones;
    }

    static Photograph Model(Action<Clay> model) => (size, room) =>
    {
        var clay = new Clay().FacingViewer();
        model(clay);
        return Pictures.Photograph(clay.Build(), size, room);
    };

    /// <summary>
    /// The degrees to the right and above from which something worn is best seen: the watch shows its face, the cuff its opening, and the oven
    /// glove its thumb.
    /// </summary>
    static (float Right, float Up) SideOf(int item) => item switch
    {
        7151 => (255, 24),
        7251 => (200, 32),
        7351 => (275, 8),
        _ => (200, 8),
    };

    /// <summary>A picture that a thing fills, whatever its place and size.</summary>
    static Photograph Fitted(Action<SceneObject> build, (float Right, float Up) side) => (size, room) =>
    {
        float radius = 1;
        return Photo.Take(studio =>
        {
            var stand = new SceneObject("Stand", studio);
            build(stand);
            var shape = stand.GetComponentInChildren<SkinRenderer>()?.Shape ?? stand.GetComponentInChildren<MeshRenderer>()!.Shape!;
            radius = shape.Radius * 1.02f * room;
            stand.LocalPosition = -shape.Centre;
        }, size, size, () => radius, side.Right, side.Up);
    };
}
