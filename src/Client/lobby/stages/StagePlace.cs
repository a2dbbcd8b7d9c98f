using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The scene behind the page SelectMap_Ui. It shows the chosen water: its coast in its own light, the sea cut open, and the fishes in it. Fishes
/// that the player has never caught are shadows.
/// </summary>
public sealed class StagePlace : Component
{
    const float Pace = 0.35f;                            // metres a second
    const int Layer = 30;                                // its camera sees only this layer, and so nothing of the harbour

    sealed record Swimmer(SceneObject Fish, float Depth, float Speed, float Start);

    readonly List<Swimmer> _swimmers = [];
    SceneObject? _water;
    Camera? _harbour;
    SkyManager? _sky;

    public static StagePlace Enter() => new SceneObject("StagePlace").AddComponent<StagePlace>();

    public void Leave()
    {
        if (this.IsAlive()) Object.DestroyNow();
    }

    protected override void OnDestroy()
    {
        if (_harbour.IsAlive()) _harbour.Enabled = true;
        if (_sky.IsAlive()) _sky.SetActive(true);
    }

    protected override void OnCreate()
    {
        _harbour = Object.World.FindComponent<LobbySceneController>()?.view;
        _harbour?.Enabled = false;
        _sky = SkyManager.Instance;
        _sky.SetActive(false);
        var camera = new SceneObject("Camera", Object) { LocalPosition = new(0, 0.7f, -15), LocalAngles = new(8, 0, 0) }.AddComponent<Camera>();
        camera.FieldOfView = 44;
        camera.Layers = 1 << Layer;
    }

    public void Show(tb_Stage stage)
    {
        var fishes = CV_DataManager.Instance.playerData.GetStageFishRecord(stage.Index) ?? [];
        _water?.DestroyNow();
        _water = new SceneObject(stage.Index.ToString(), Object);
        _swimmers.Clear();
        Put($"Sky/Water_{stage.Index}");
        Put($"Map/World_{stage.Index}", new(0, 0, 30), 0.56f);
        Put("Object/SeaCut");
        Put("Effect/Sunbeams", new(0, -1.5f, 1));
        for (int i = 0; i < fishes.Count; i++) AddFish(fishes[i], i);
        OnUpdate();                                      // or all fishes would be in one place for a frame
    }

    void AddFish(FishWRPInfo info, int place)
    {
        if (TableData.Instance.GetFish(info.fish_idx) is not { } row) return;
        var fish = Put($"Fish/{row.Code}", scale: row.IsBoss() ? 1.9f : row.IsPredator() ? 1.4f : 0.95f);
        if (info.player_max_length == 0)
            foreach (var renderer in fish.GetComponentsInChildren<MeshRenderer>()) renderer.Tint = new(10, 40, 80, 190);
        _swimmers.Add(new(
            fish,
            Depth: -0.36f - 0.12f * place,
            Speed: Pace * (place % 2 == 0 ? 1 : -1) * (1.2f - 0.12f * place),
            Start: place * 3.1f));
    }

    SceneObject Put(string name, Vector3 position = default, float scale = 1)
    {
        var thing = Model.Put(name, _water, position, scale: scale);
        thing.SetLayer(Layer);
        return thing;
    }

    protected override void OnUpdate()
    {
        const float width = 8;
        float time = (float)(Time.Now % 3600);
        foreach (var (fish, depth, speed, start) in _swimmers)
        {
            float x = (start + time * speed) % width;
            fish.LocalPosition = new((x < 0 ? x + width : x) - width / 2, depth + 0.06f * MathF.Sin(time + start), 0.4f);
            fish.LocalAngles = new(0, speed > 0 ? 90 : -90, 0);
        }
    }
}
