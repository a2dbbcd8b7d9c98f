/*
 * Holds the hand-made looks as plain data, so a species is changed here without touching the code
 * that models or paints it. FishLooks.Of searches this table first and makes up a look from the
 * code's letters only when no row is found, so a mistyped key raises no error but gives a made-up
 * fish. FishModel takes the look from there, has FishBody shape it and FishSkin paint it, and
 * keeps the result by code, so a row's shape and skin are worked out once per code. The static
 * usings let rows name fins, shapes, patterns, extras and odd bodies bare; Tail and Mouth values
 * keep their type name, since Round, for one, is also a shape.
 */
using static Brinecast.Art.BackFin;
using static Brinecast.Art.FishExtras;
using static Brinecast.Art.FishShapes;
using static Brinecast.Art.Marks;
using static Brinecast.Art.OddBodies;

namespace Brinecast.Art;

/// <summary>
/// What the species look like, by their codes in the table Fish. Each row begins with the shape and the colours of back, side, belly and fins; what
/// else can be set: <see cref="FishLook"/>. To look at them all: `./play --gallery DIR fishes`.
/// </summary>
static class FishTable
{
    /// <summary>
    /// Keys are compared exactly, capitals included, and a repeated key silently replaces the
    /// earlier row, because the indexer form assigns instead of adding. Marks are painted in the
    /// order written, so what must stay on top goes last: StainedGlassWrasse lays three colours of
    /// panes, then the dark Panes(9) over them. A row with a Body gets no painted mouth, gill or
    /// blush, as FishSkin returns before them. Tail.Fluke also switches the swimming beat to up and
    /// down. Lid sets the edge at the eye's middle to 1 - 2 * Lid, so 0.45 gives 0.1, just above
    /// centre, while 0.92 passes 0.8 and paints closed eyes.
    /// </summary>
    public static readonly Dictionary<string, FishLook> Looks = new()
    {
        ["PorridgeSprat"] = new(Slim, 0x9A8C7A, 0xE4D8C0, 0xFFF8E8, 0xD9C9A8) { Marks = [(0xB59A6E, Spots(22, 0.28f))], Mouth = Mouth.Yawn, Lid = 0.25f },

        ["CrumbAnchovy"] = new(Slim, 0xB5793C, 0xF2CE8E, 0xFFF4DA, 0xC98B4A) { Marks = [(0x8E5A28, Spots(26, 0.22f))], Eye = 1.45f, Tall = 0.9f },
        ["ButterBream"] = new(Deep, 0xF2B632, 0xFFE27A, 0xFFF7C9, 0xFFC94D) { Marks = [(0xFFF7D8, Band(0.27f, 0.36f, 0.02f, 0.05f))], Wide = 1.15f },
        ["TeaspoonMackerel"] = new(Even, 0x5F7F95, 0xC9D8E0, 0xFFFFFF, 0x8FA9B8)
        { Marks = [(0x33516A, Bars(15, 0.36f, 0.5f).Within(Layer(0.15f, 1.2f)))], Tail = Tail.Crescent, BackFin = Twin, Tall = 0.82f, Extra = Spoon },
        ["HoneycombSnapper"] = new(Deep, 0xD9822B, 0xFFC15A, 0xFFE9B8, 0xB5601C) { Marks = [(0xB5601C, Comb(13))], BackFin = Spiky },
        ["ToastfinBarracuda"] = new(Long, 0x7A4A22, 0xD9A05B, 0xFFF0D0, 0x5A3315)
        { Marks = [(0x7A4A22, Bars(11, 0.3f).Less(0.5f))], BackFin = None, Extra = Toast, Mouth = Mouth.Grin },
        ["MarmaladeGrouper"] = new(Heavy, 0xD65A12, 0xFF9A2E, 0xFFD98A, 0xB8430A)
        { Marks = [(0xB8430A, Curls(9)), (0xFFE07A, Curls(14, 0.1f).Less(0.6f))], BackFin = Spiky, Mouth = Mouth.Lips, Tail = Tail.Round, Extra = Crown },

        ["YarnMinnow"] = new(Slim, 0x7A5BB5, 0xC7A8F0, 0xF4ECFF, 0x9B7BD6)
        { Marks = [(0xF4ECFF, Diamonds(12, 0.2f)), (0x7A5BB5, Lines(9, 0.25f).Less(0.5f))], Tall = 1.15f },
        ["WoollyPerch"] = new(Deep, 0x4E8C57, 0x9BD08A, 0xE9F7D8, 0x3F7548)
        { Marks = [(0x4E8C57, Patches(9, 0.45f)), (0xC9EDB4, Spots(20, 0.25f))], BackFin = None, Extra = Tuft },
        ["ScarfEel"] = new(Eel, 0xC23B4E, 0xF2F2F2, 0xFFFFFF, 0xC23B4E) { Marks = [(0xC23B4E, Bars(7, 0.5f, 0, 0.1f))], BackFin = Ribbon, Extra = Scarf },
        ["PatchworkPlaice"] = new(Flat, 0xA8754A, 0xD9A876, 0xF7EBD9, 0x8A5C36)
        { Marks = [(0xC86A4A, Checks(7)), (0x6FA0A8, Checks(7).Within(Bars(3.5f, 0.5f, 0))), (0xF2DDB0, Diamonds(7, 0.06f))], BackFin = None, Tail = Tail.Fan },
        ["KnittingNeedlefish"] = new(Needle, 0x3C6FA8, 0xA9CBE8, 0xFFFFFF, 0x2E5788) { BackFin = Low, Extra = CrossedJaws },
        ["GrandfatherCod"] = new(Heavy, 0x6F6A5A, 0xB8AF96, 0xF2EEDF, 0x5A5546)
        { Marks = [(0x7D765F, Mottle())], BackFin = Twin, Tall = 0.9f, Lid = 0.2f, Extra = Beard, Tail = Tail.Round },

        ["SparkDamsel"] = new(Deep, 0xE8452C, 0xFF8A3C, 0xFFE06B, 0xFFD23C)
        { Marks = [(0x5C1A20, Band(-0.1f, 0.42f, 0.12f).Within(Layer(0.05f, 1.2f, 0.12f))), (0xFFE06B, Band(0.72f, 1.2f, 0.1f)), (0xFFFFC0, Dot(0.27f, 0.45f, 0.03f))], Tall = 0.9f, Eye = 1.1f },
        ["CandlewickGoby"] = new(Slim, 0xE9DCC3, 0xFFF6E3, 0xFFFFFF, 0xFF9A3C) { BackFin = Flame, Extra = Wick, Tail = Tail.Round, Wide = 1.2f, Eye = 1.15f },
        ["LampshadeAngelfish"] = new(Disc, 0x2F6F73, 0xF0C75A, 0xFFF1C2, 0x2F6F73) { Marks = [(0x2F6F73, Bars(3.4f, 0.32f))], BackFin = Sail, Tail = Tail.Fan },
        ["StainedGlassWrasse"] = new(Even, 0x2B4FA8, 0x2FB8A0, 0xF25D8E, 0xF2C14E)
        { Marks = [(0xF25D8E, PanesOf(9, 0, 4)), (0xF2C14E, PanesOf(9, 1, 4)), (0x3F78D8, PanesOf(9, 2, 4)), (0x1A2A50, Panes(9))], BackFin = Ribbon, Tail = Tail.Round },
        ["LamplighterEel"] = new(Eel, 0x2C2A4A, 0x5C568A, 0xA9A2D6, 0xFFB84D)
        { Marks = [(0xFFE08A, Row(20, 0.05f, 0.3f, 0.1f))], BackFin = Ribbon, Mouth = Mouth.Grin, Extra = Lantern, Tall = 1.3f, Wide = 1.3f },
        ["ChandelierLionfish"] = new(Deep, 0x8C2233, 0xF2D8C9, 0xFFFFFF, 0xFFCF5C)
        { Marks = [(0x8C2233, Bars(13, 0.35f, 0.2f, 0.02f))], BackFin = None, Tail = Tail.Fan, Tall = 0.85f, Extra = Chandelier },

        ["YawningMullet"] = new(Even, 0x7E9C8B, 0xCFE0C8, 0xFFFFFF, 0xA9C2A6) { Lid = 0.45f, Mouth = Mouth.Yawn, BackFin = Twin, Tall = 0.85f },
        ["CoconutPuffer"] = new(Round, 0x6B4326, 0x8F6238, 0xFFFFFF, 0x5A371E)
        { Marks = [(0x4A2C16, Lines(17, 0.3f, lowest: 0).Less(0.5f))], BackFin = Low, Tail = Tail.Fan, Mouth = Mouth.Small, Extra = Coconut },
        ["SunshadeBatfish"] = new(Disc, 0xF25C54, 0xFFFFFF, 0xFFF3E0, 0xF25C54) { Marks = [(0xF25C54, Bars(5, 0.48f, 0))], BackFin = Sail, FinSize = 1.2f },
        ["SandalSole"] = new(Flat, 0xC9A36B, 0xE6C998, 0xFFF3DC, 0x8A6A3C)
        { Marks = [(0x8A5A30, Band(0.4f, 0.52f)), (0x8A5A30, Layer(0.8f, 1.2f, 0.05f, 0.4f)), (0xFFE9B0, Row(30, 0.95f, 0.25f, 0.52f))], BackFin = None, Wide = 0.72f, Tail = Tail.Round },
        ["HurryJack"] = new(Even, 0x2E8FB0, 0xA8E0E8, 0xFFFFFF, 0xFFD23C)
        { Marks = [(0xFFD23C, Layer(0.02f, 0.18f, 0.04f, 0.27f)), (0x2E8FB0, Layer(-0.12f, -0.04f, 0.03f, 0.4f))], Tail = Tail.Crescent, BackFin = Triangle, Eye = 1.25f, Tall = 0.85f },
        ["SiestaRay"] = new(Flat, 0x3E8E7E, 0x7CCBB5, 0xFFFFFF, 0x2F6F63)
        { Marks = [(0xE9FFF4, Ring(0.45f, 0.62f, 0.06f)), (0xE9FFF4, Ring(0.62f, 0.5f, 0.04f)), (0xE9FFF4, Ring(0.36f, 0.35f, 0.035f))], Lid = 0.92f, Body = Ray },

        ["ThimbleHerring"] = new(Slim, 0x7F8C99, 0xD3DCE3, 0xFFFFFF, 0xA3B0BC) { Marks = [(0x8B98A6, Spots(19, 0.2f, -0.8f, 0.25f))], BackFin = Low, Extra = Thimble },
        ["ZipperEel"] = new(Eel, 0x31405C, 0x6E83AD, 0xD8E0F0, 0xD9B44A)
        { Marks = [(0x22304a, Layer(-0.15f, 0.45f, 0.05f, 0.12f)), (0xffd860, Bars(26, 0.5f, 0, 0.12f).Within(Layer(-0.05f, 0.35f, 0.05f)))], BackFin = Ribbon, Extra = ZipSlider, Tall = 1.2f, Wide = 1.2f },
        ["StarchedSnapper"] = new(Deep, 0xE84A5F, 0xFFF5F0, 0xFFFFFF, 0x2D3E63)
        { Marks = [(0xE84A5F, Band(0.26f, 0.38f, 0.012f, 0.03f))], BackFin = Spiky, FinSize = 1.2f },
        ["RibbonDory"] = new(Disc, 0xB04FA0, 0xF0A8DC, 0xFFF0FA, 0x7A2F70)
        { Marks = [(0xFFF0FA, Curls(5, 0.12f)), (0xB04FA0, Layer(-0.05f, 0.2f, 0.05f, 0.25f))], BackFin = Flame, Tail = Tail.Fan, Wide = 0.8f, FinSize = 1.25f },
        ["BrassBarracuda"] = new(Long, 0x8A6A1E, 0xD9B44A, 0xFFF0B8, 0x6B5012)
        { Marks = [(0xFFF3C4, Layer(0.25f, 0.42f, 0.06f)), (0x6B5012, Row(17, -0.05f, 0.2f))], BackFin = Twin, Mouth = Mouth.Grin, Tall = 1.1f },
        ["AdmiralWrasse"] = new(Heavy, 0x1F2F5C, 0x3C55A0, 0xFFFFFF, 0xE6B93C)
        { Marks = [(0xE6B93C, Band(0.30f, 0.33f, 0.006f)), (0xE6B93C, Band(0.36f, 0.39f, 0.006f)), (0xE6B93C, Band(0.42f, 0.45f, 0.006f))], BackFin = Ribbon, Tail = Tail.Round, Extra = AdmiralHat },

        ["ReedSmelt"] = new(Slim, 0x6C8F3C, 0xC5DB8A, 0xF7FBE6, 0x8FB04F) { Marks = [(0x5C8030, Lines(7, 0.3f, 0.26f, -0.3f))], Tall = 0.9f, BackFin = Ribbon, Tail = Tail.Point },
        ["KettledrumSculpin"] = new(Round, 0xA8432B, 0xE0A070, 0xFFF2E0, 0x7A2E1C)
        {
            Marks = [(0xFFF2E0, Zigzag(9, 0.1f)), (0x7A2E1C, Layer(0.42f, 0.5f, 0.03f, 0.24f)), (0x7A2E1C, Layer(-0.3f, -0.22f, 0.03f, 0.24f))], BackFin = Spiky,
            Tail = Tail.Round, Mouth = Mouth.Lips, Tall = 0.85f
        },
        ["BagpipeSquid"] = new(Slim, 0x8E3B52, 0xD67A94, 0xFFE6EE, 0x4B7A4F)
        { Marks = [(0x4B7A4F, Bars(6, 0.3f, 0, 0)), (0x4B7A4F, Lines(7, 0.3f, 0, -2)), (0xFFE6EE, Bars(6, 0.05f, 0, 0))], Body = Squid, Extra = Drones },
        ["TrumpetFlounder"] = new(Flat, 0xC99A2E, 0xF0CF6B, 0xFFF6D6, 0xA87C1E)
        { Marks = [(0xFFF6D6, Curls(7, 0.14f))], BackFin = None, Tail = Tail.Fan, Extra = Horn },
        ["KiteShark"] = new(Shark, 0x3F7FC1, 0x8FC4F0, 0xFFFFFF, 0xF25C54)
        { Marks = [(0xF25C54, Dot(0.45f, 0.95f, 0.11f)), (0xFFD23C, Ring(0.45f, 0.95f, 0.11f, 0.12f))], Tail = Tail.Shark, BackFin = Triangle, Mouth = Mouth.Grin, Extra = KiteTail },
        ["PiccoloTuna"] = new(Even, 0x26324A, 0x9FB4CC, 0xFFFFFF, 0xF2D14E)
        { Marks = [(0x1A2438, Row(15, 0.12f, 0.22f, 0.36f)), (0xF2D14E, Row(15, 0.12f, 0.34f, 0.36f).Less(0.4f))], Tail = Tail.Crescent, BackFin = Triangle, Mouth = Mouth.Open },

        ["ChoirHerring"] = new(Slim, 0x4C8C7A, 0xCDEBDD, 0xFFFFFF, 0xFFFFFF) { Mouth = Mouth.Yawn, Extra = Ruff },
        ["IvySeadragon"] = new(Needle, 0x3F7F3C, 0x8FCB5A, 0xE8F7C2, 0x5FA84A)
        { Marks = [(0x3F7F3C, Bars(14, 0.3f))], Tall = 1.5f, Wide = 1.5f, BackFin = None, Extra = Leaves },
        ["MarbleSole"] = new(Flat, 0x8D94A0, 0xD6DAE0, 0xFFFFFF, 0xA9AFB9)
        { Marks = [(0x8D94A0, Panes(5, 0.08f)), (0xFFFFFF, Panes(8, 0.04f).Less(0.6f))], BackFin = None, Wide = 0.84f, Tail = Tail.Round },
        ["BellOctopus"] = new(Round, 0xB5852E, 0xE6C05F, 0xFFF0C2, 0x8A631C) { Marks = [(0x8A631C, Band(0.66f, 0.68f, 0.008f)), (0x8A631C, Band(0.71f, 0.73f, 0.008f))], Tall = 1.1f, Body = Octopus, Extra = Bell },
        ["VelvetWolffish"] = new(Long, 0x5B2A5E, 0x8E4F94, 0xD9B0DC, 0x431D46)
        { Marks = [(0x4A2350, Bars(7, 0.4f, 0.2f).Less(0.7f))], Tall = 1.5f, Wide = 1.6f, Eye = 1.3f, BackFin = Ribbon, Tail = Tail.Round, Mouth = Mouth.Grin, Extra = Fangs },
        ["OrganGrouper"] = new(Heavy, 0x2F5C4A, 0x7FB89A, 0xE9F5E0, 0xD9B44A)
        { Marks = [(0xD9B44A, Bars(10, 0.5f, 0)), (0x2F5C4A, Bars(10, 0.1f, 0))], BackFin = None, Tail = Tail.Round, Mouth = Mouth.Open, Extra = Pipes },

        ["SlipperSardine"] = new(Slim, 0x7A6FB0, 0xC9C2EC, 0xFFFFFF, 0xF2A0B8)
        { Marks = [(0xF2A0B8, Band(-0.1f, 0.13f)), (0xF2A0B8, Band(0.8f, 1.2f))], BackFin = Low, Extra = Pompom, Lid = 0.2f },
        ["BlanketDab"] = new(Flat, 0x4F7FB8, 0xA9CBEF, 0xF2F8FF, 0xF2F2F2)
        { Marks = [(0xF2F2F2, Checks(6)), (0x4F7FB8, Checks(12).Less(0.25f))], BackFin = None, Wide = 1.2f, Tail = Tail.Fan, Lid = 0.3f },
        ["FeatherBream"] = new(Deep, 0xD8DCE6, 0xF5F7FB, 0xFFFFFF, 0xB9C3D6)
        { Marks = [(0xC3CCDD, Bars(16, 0.2f, 1.4f))], BackFin = Flame, FinSize = 1.15f, Tail = Tail.Fan },
        ["LullabySeahorse"] = new(Slim, 0xDE8AB6, 0xF7B8D4, 0xFFD8E6, 0xB5709A) { Marks = [(0xFFFFFF, Stars(9))], Lid = 0.92f, Body = Seahorse },
        ["NightcapShark"] = new(Shark, 0x3A4470, 0x7C8AC2, 0xE9ECFA, 0xE8505B)
        {
            Marks = [(0xF7E58A, Stars(9, 0.34f)), (0xF7E58A, Ring(0.42f, 0.45f, 0.035f, 0.5f))], Tail = Tail.Shark, BackFin = Triangle, Lid = 0.35f,
            Extra = Nightcap, Tall = 1.1f, Wide = 1.1f, Eye = 1.2f
        },
        ["PillowHalibut"] = new(Flat, 0x8FA8DC, 0xBFCFF0, 0xFFFFFF, 0x6F88C8)
        { Marks = [(0xFFFFFF, Diamonds(6, 0.08f))], BackFin = None, Tall = 2.1f, Lid = 0.92f, Tail = Tail.Fan },

        ["SootSmelt"] = new(Slim, 0x2E2E36, 0x6A6A75, 0xC9C9D1, 0xFF8A3C) { BackFin = Flame, Marks = [(0xFF8A3C, Band(0.9f, 1.2f, 0.04f)), (0x2E2E36, Mottle(12))] },
        ["PepperPerch"] = new(Deep, 0xC22E1F, 0xF25C3C, 0xFFD9B8, 0x2E6B34) { BackFin = Low, Extra = Stalk },
        ["MatchstickPipefish"] = new(Needle, 0xE0C08A, 0xF2DDB0, 0xFFF7E3, 0xD6342C)
        { Marks = [(0xD6342C, Band(-0.1f, 0.27f, 0.01f))], BackFin = Low, Wide = 1.3f, Tall = 1.3f, Mouth = Mouth.Small },
        ["OvenMittCrab"] = new(Round, 0xD6452C, 0xF28A5C, 0xFFE3CC, 0x2F8FA0) { Body = Crab },
        ["Coalmouth"] = new(Long, 0x1F1C22, 0x45404C, 0x8A8494, 0xFF6A1E)
        { Marks = [(0xFF6A1E, Panes(8, 0.1f)), (0xFFC24A, Panes(8, 0.04f)), (0xFF6A1E, Layer(-0.85f, -0.3f, 0.08f).Within(Band(-0.1f, 0.17f)))], Tall = 1.6f, Wide = 1.7f, Eye = 1.4f, Iris = 0xFF8A2E, Mouth = Mouth.Grin, BackFin = Spiky, Extra = Fangs },
        ["EmberMarlin"] = new(Even, 0x5C1420, 0xD6452C, 0xFFB84D, 0xFF9A2E)
        { Marks = [(0xFFB84D, Drips(8, -0.2f).Less(0.8f)), (0x5C1420, Drips(7, 0.35f))], Tail = Tail.Crescent, BackFin = Sail, Tall = 0.8f, Wide = 0.85f, Extra = Bill },

        ["MilkLanternfish"] = new(Slim, 0x5F7FB8, 0xDCE9FF, 0xFFFFFF, 0xA9C8FF)
        { Marks = [(0xFFFFFF, Row(17, -0.25f, 0.3f)), (0xFFFFFF, Row(17, 0.15f, 0.22f))], Eye = 1.3f, BackFin = Twin },
        ["WetGhostJelly"] = new(Round, 0x8FA8E6, 0xC4D4F7, 0xDCE6FA, 0x8FA8E6) { Body = Jelly },
        ["CometHatchetfish"] = new(Hatchet, 0x2E4A8C, 0xBFD6FF, 0xFFFFFF, 0xFFF2A8)
        { Marks = [(0xFFF6C0, Band(-0.1f, 0.32f, 0.12f).Less(0.9f)), (0xFFFFFF, Spots(16, 0.2f))], BackFin = Low, Mouth = Mouth.Frown },
        ["SaucerOctopus"] = new(Round, 0x8FA8D6, 0xD3E0F7, 0xFFFFFF, 0x5F7FB8)
        { Marks = [(0x3F6FC8, Band(0.34f, 0.4f, 0.01f)), (0x3F6FC8, Band(0.74f, 0.76f, 0.008f))], Tall = 0.75f, Body = Octopus, Extra = TeaCup },
        ["BlinkSquid"] = new(Slim, 0x3B2F73, 0x8673D6, 0xE6DFFF, 0x7CF0E0) { Marks = [(0x7CF0E0, Spots(14, 0.26f, -2, 0))], Iris = 0x7CF0E0, Lid = 0.3f, Body = Squid },
        ["MoonmilkOarfish"] = new(Eel, 0x9FB8E0, 0xE9F1FF, 0xFFFFFF, 0xF2A0D0)
        { Marks = [(0x9FB8E0, Ring(0.2f, 0, 0.02f)), (0x9FB8E0, Row(18, 0, 0.3f, 0.1f)), (0xE9F1FF, Row(18, 0, 0.17f, 0.1f))], BackFin = Ribbon, FinSize = 1.3f, Tall = 1.35f, Eye = 1.3f, Extra = Plumes },

        ["IcicleSmelt"] = new(Slim, 0x7FC4E0, 0xDFF5FF, 0xFFFFFF, 0xB0E3F5) { Marks = [(0xFFFFFF, Lines(5, 0.3f))], Extra = Icicles, BackFin = None },
        ["SnowballPuffer"] = new(Round, 0xDCEBF5, 0xFFFFFF, 0xFFFFFF, 0x9FC4DC)
        { Marks = [(0xDCEBF5, Spots(15, 0.3f, -2))], BackFin = Low, Mouth = Mouth.Small, Iris = 0x2a3040, Extra = Carrot },
        ["FrostingChar"] = new(Even, 0xE87FA8, 0xFFC9DC, 0xFFFFFF, 0xFFFFFF)
        { Marks = [(0xFFFFFF, Drips(9, 0.1f)), (0x5FC8F0, Spots(20, 0.2f, 0.3f)), (0xFFD040, Spots(17, 0.18f, 0.3f))] },
        ["SorbetSalmon"] = new(Even, 0xF26B5C, 0xFFB09C, 0xFFF0DC, 0xF2C84E)
        { Marks = [(0xF26B5C, Layer(0.3f, 1.2f)), (0xFFB066, Layer(-0.1f, 0.3f)), (0xFFF0C8, Layer(-1.2f, -0.1f))], Wide = 1.05f, Tall = 0.82f, BackFin = Twin, Tail = Tail.Fan },
        ["FrostShark"] = new(Shark, 0x5C8FB8, 0xBFE0F5, 0xFFFFFF, 0x3C6F99)
        { Marks = [(0xFFFFFF, Panes(12, 0.05f)), (0xFFFFFF, Panes(22, 0.05f).Less(0.6f))], Tail = Tail.Shark, BackFin = Triangle, Mouth = Mouth.Grin, Extra = Icicles },
        ["ButterWhale"] = new(Whale, 0xE0B43C, 0xFFE58A, 0xFFFBE0, 0xC99A2E)
        { Marks = [(0xFFFFFF, Lines(15, 0.4f, 0.02f, -2).Within(Layer(-1.2f, -0.35f)))], Tail = Tail.Fluke, BackFin = Low, FinSize = 0.8f, Eye = 1.35f, Extra = ButterCurl },

        ["MondayHerring"] = new(Slim, 0x5C6673, 0xA9B3BF, 0xE0E5EA, 0x7F8994)
        { Marks = [(0x6a7280, Patches(8, 0.4f).Less(0.5f)), (0x4c5360, Dot(0.33f, 0.1f, 0.05f)), (0x4c5360, Dot(0.37f, 0.2f, 0.04f))], Mouth = Mouth.Frown, Lid = 0.3f, Extra = BedHair },
        ["TuesdaySnapper"] = new(Deep, 0x2F7F8C, 0x7CC9D1, 0xE6FAFA, 0xF2A03C) { BackFin = Twin, Marks = [(0xE6FAFA, Band(0.36f, 0.43f)), (0xE6FAFA, Band(0.52f, 0.59f))] },
        ["WeekendRay"] = new(Flat, 0xF2B84E, 0xFFE3A0, 0xFFFFFF, 0xE8604C)
        { Marks = [(0xE8604C, Dot(0.45f, 0.95f, 0.09f)), (0xFFFFFF, Bars(7, 0.3f, 1.2f).Less(0.7f))], Wide = 0.8f, Lid = 1, Body = Ray, Extra = Sunglasses },
        ["FortnightEel"] = new(Eel, 0x2E3A5C, 0x6C7FB0, 0xD3DCF2, 0xE6E6F0) { Marks = [(0xD3DCF2, Bars(14, 0.28f, 0, 0.07f))], BackFin = Ribbon },
        ["WednesdayShark"] = new(Shark, 0x4A3F5C, 0x8A7CA8, 0xF0EAFA, 0xF2D14E)
        { Marks = [(0x4A3F5C, Bars(9, 0.3f).Within(Layer(0.2f, 1.2f)))], Tail = Tail.Shark, BackFin = Triangle, Lid = 0.25f, Mouth = Mouth.Grin, Extra = Watch },
        ["OldThursday"] = new(Whale, 0x27405C, 0x5C86A8, 0xDCEAF2, 0x1C2F45)
        {
            Marks = [(0xA9CBE0, Panes(5, 0.03f).Less(0.6f)), (0xFFFFFF, Lines(15, 0.35f, 0.02f, -2).Within(Layer(-1.2f, -0.4f)))], Tail = Tail.Fluke, BackFin = Low,
            FinSize = 0.8f, Eye = 1.2f, Lid = 0.2f, Extra = LeftBoot
        },
    };
}
