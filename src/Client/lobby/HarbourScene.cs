using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// What the player sees behind the first screens: Wren fishes from the boat before Teakettle Harbour, and the sea is cut open in front of
/// her, so that one sees who looks at the lure.
/// </summary>
public sealed class HarbourScene : Component
{
    const float Front = -2.1f;                                       // where the sea is cut

    SceneObject _tip = null!, _lure = null!, _fish = null!;
    LineRenderer _line = null!;

    SceneObject? _sky;

    public static HarbourScene Build() => new SceneObject("Harbour").AddComponent<HarbourScene>();

    /// <summary>The numbers of the skies are 1 for the morning, 2 for noon, 3 for the sunset and 4 for the night.</summary>
    public void ShowSky(int number)
    {
        _sky?.DestroyNow();
        _sky = Put($"SkyBox0{number}", 0, 0, 0, folder: "Sky");
    }

    SceneObject Put(string name, float x, float y, float z, float turn = 0, float scale = 1, SceneObject? parent = null, string folder = "Object") =>
        Model.Put($"{folder}/{name}", parent ?? Object, new(x, y, z), turn, scale);

    protected override void OnCreate()
    {
        var camera = new SceneObject("Camera", Object) { LocalPosition = new(0, 2.0f, -12.2f), LocalAngles = new(11, 0, 0) }.AddComponent<Camera>();
        camera.FieldOfView = 44;
        camera.SeesUnderWater = true;

        SkyManager.Instance.SetActive(false);                        // the sky of the scene before would still be seen, and light this one
        ShowSky(2);
        Put("SeaCut", 0, 0, Front);
        Put("World_500", -2.5f, 0, 8, folder: "Map");

        Put("Sparkles", 0, 0.12f, 7, folder: "Effect");
        var boat = Put("Boat", 0.1f, -0.02f, -0.2f, -118, 1.12f);
        var wren = Put("Wren", 0, 0.31f, 0.36f, -38, 0.98f, boat);
        wren.GetComponent<Animator>()!.Play("w_sit_standby");
        var rod = Put("Rod", 0, 0, 0, parent: wren.Find("Weapon_Right"));
        rod.LocalAngles = new(42, 30, 0);
        Put("Gull", 0, 0.58f, -1.42f, -25, 1, boat);
        _tip = new SceneObject("Tip", rod) { LocalPosition = new(0, -0.34f, 2.06f) };
        _line = new SceneObject("Line", Object).AddComponent<LineRenderer>();
        _line.SetCount(14);
        _line.Width = 2.2f;
        _line.To = new(255, 255, 255, 170);

        UnderWater();
    }

    void UnderWater()
    {
        // The lure and the bream, which OnLateUpdate moves.
        _lure = Put("Lure", -1.05f, -0.85f, -3.3f);
        _fish = Put("ButterBream", 0.15f, -1.05f, -3.6f, -66, 2.0f, folder: "Fish");
        Put("SparkDamsel", 1.75f, -2.2f, -1.5f, -100, 0.7f, folder: "Fish");
        Put("StainedGlassWrasse", -1.45f, -2.35f, -1.6f, 75, 0.95f, folder: "Fish");
        Put("TeaspoonMackerel", 1.9f, -0.85f, 1.2f, -80, 0.8f, folder: "Fish");
        Put("TeaspoonMackerel", 2.5f, -1.2f, 1.6f, -80, 0.8f, folder: "Fish");
        Put("TeaspoonMackerel", 1.5f, -1.35f, 2, -80, 0.8f, folder: "Fish");
        Put("Seabed", 0, -4.1f, -2.2f);
        Put("CoralPink", -2.0f, -3.9f, -1.6f, scale: 1.2f);
        Put("CoralOrange", 2.0f, -3.9f, -1.2f, scale: 1.3f);
        Put("CoralFan", 1.3f, -3.95f, -0.4f, scale: 1.2f);
        Put("Weed1", -1.5f, -4, -0.6f, scale: 1.1f);
        Put("Weed2", 2.5f, -4, -0.2f, scale: 1.3f);
        Put("Weed1", -2.7f, -4, 0.2f, 90, 1.4f);
        Put("Starfish", 0.6f, -3.9f, -2.2f, 20);
        Put("Chest", -0.5f, -3.65f, -0.8f, 200, 0.45f);
        Put("Bubbles", -0.5f, -3.4f, -0.9f, folder: "Effect");
        Put("Motes", 0, -2, -3, folder: "Effect");
        Put("Sunbeams", 0, -2.1f, -0.6f, folder: "Effect");
    }

    protected override void OnLateUpdate()
    {
        float time = (float)(Time.Now % 3600);

        // Every now and then the bream nudges the lure. This is 1 at the nudge, and nearly 0 most of the time.
        float nudge = MathF.Pow(MathF.Max(0, MathF.Sin(time * 0.9f)), 9);
        _lure.LocalPosition = new(-1.05f - 0.1f * nudge, -0.8f + 0.06f * MathF.Sin(time * 1.6f), -3.3f);
        _lure.LocalAngles = new(0, 0, 25 * nudge * MathF.Sin(time * 14));
        _fish.LocalPosition = new(0.15f + 0.08f * MathF.Sin(time * 0.8f) - 0.2f * nudge, -1.05f + 0.05f * MathF.Sin(time * 1.3f), -3.6f);

        Vector3 from = _tip.Position, to = _lure.Position;
        for (int i = 0; i < _line.Count; i++)
        {
            float t = i / (_line.Count - 1f);
            _line[i] = Vector3.Lerp(from, to, t) - new Vector3(0, 0.25f * t * (1 - t), 0);
        }
    }
}
