using Brinecast.Engine;
using Raylib_cs;

namespace Brinecast.Client;

// The sky of the lobby and of the play: one of four, which turns slowly. Over a play it goes over into the next one now and then.
public sealed class SkyManager : CV_Singleton_SceneUnit<SkyManager>
{
    const int Skies = 4;
    const float TurnTime = 200, changeSkyTime = 10, changeSkyPlayTime = 480;     // seconds

    int m_nSkyNum;
    SceneObject? _now, _next;
    SceneObject _turning;
    bool isFlowTime;
    float m_fSkyTime;                                    // since the last change was over

    protected override void OnCreate()
    {
        base.OnCreate();
        _turning = new SceneObject("Turning", Object);
        Tween.Spin(_turning, new(0, -360, 0), TurnTime).Loop();
    }

    public void SetActive(bool isActive) => Object.SetActive(isActive);
    public void SetSkyForLobby() => SetSky(flows: false);
    public void SetSkyForInGame() => SetSky(flows: true);

    void SetSky(bool flows)
    {
        (isFlowTime, m_fSkyTime) = (flows, 0);
        Clear(ref _now);
        Clear(ref _next);
        m_nSkyNum = CV_Util.RandomRange(0, Skies);
        _now = Spawn(m_nSkyNum, 1);
        SetLight();
    }

    SceneObject Spawn(int sky, float strength)
    {
        var dome = CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.Sky, $"SkyBox0{sky + 1}").SetParentLocalReset(_turning);
        Show(dome, strength);
        return dome;
    }

    static void Clear(ref SceneObject? dome)
    {
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Sky, dome);
        dome = null;
    }

    static void Show(SceneObject dome, float strength) => dome.GetComponent<MeshRenderer>()!.Tint = new Color(255, 255, 255, (int)(255 * Math.Clamp(strength, 0, 1)));

    // Lighthouses are lit in the evening and at night.
    void SetLight()
    {
        if (Object.World.Scenes.Active.Find("MapParent")?.Find("LongBeam") is { } beam) beam.SetActive(m_nSkyNum >= 2);
    }

    protected override void OnUpdate()
    {
        if (!isFlowTime && _next == null) return;
        m_fSkyTime += Time.Delta;
        float change = (m_fSkyTime - changeSkyPlayTime) / changeSkyTime;
        if (change < 0) return;
        _next ??= Spawn((m_nSkyNum + 1) % Skies, 0);
        Show(_now!, 1 - change);
        Show(_next, change);
        if (change < 1) return;

        Clear(ref _now);
        (_now, _next, m_nSkyNum, m_fSkyTime) = (_next, null, (m_nSkyNum + 1) % Skies, 0);
        SetLight();
    }
}
