using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The sky over the harbour and over a play: one of four, which turns slowly. Over a play it changes into the next one now and then.
/// </summary>
public sealed class SkyManager : CV_Singleton_SceneUnit<SkyManager>
{
    public enum eSky_Cloud { Sky_Now, Sky_Next, Max }

    const int Skies = 4, FirstEvening = 2;               // from FirstEvening on they are of the evening and the night

    public SceneObject skyRotObj = null!;
    public float changeSkyTime = 10;                     // seconds that a change takes
    public float changeSkyPlayTime = 480;                // seconds between two changes
    public float SkyMoveTime = 100;                      // seconds in which the sky turns by SkyRotDirection
    public Vector3 SkyRotDirection = new(0, -180, 0);    // degrees

    readonly SceneObject?[] m_pSky = new SceneObject?[(int)eSky_Cloud.Max];
    bool isFlowTime, m_flagSkyChange;                    // the sky changes now and then; it is changing
    float m_fSkyTime, m_fSkyChangeTime;                  // seconds since the last change, and of the one that is under way
    int m_nSkyNum;

    int m_nNextSkyNum => (m_nSkyNum + 1) % Skies;

    protected override void OnCreate()
    {
        base.OnCreate();
        skyRotObj = new SceneObject("Turning", Object);
        Tween.Spin(skyRotObj, 2 * SkyRotDirection, 2 * SkyMoveTime).Loop();      // a whole turn, so that it never jumps back
    }

    public void SetActive(bool isActive) => Object.SetActive(isActive);
    public void SetSkyForLobby() => SetSky(flows: false);
    public void SetSkyForInGame() => SetSky(flows: true);

    void SetSky(bool flows)
    {
        SetActive(true);
        isFlowTime = flows;
        m_nSkyNum = CV_Util.RandomRange(0, Skies);
        Spawn(eSky_Cloud.Sky_Now, m_nSkyNum);
        Spawn(eSky_Cloud.Sky_Next, m_nNextSkyNum);
        Show();
        SetLight();
    }

    void Spawn(eSky_Cloud place, int sky)
    {
        var pool = CV_PoolManager.Instance;
        if (m_pSky[(int)place] is { } old) pool.DeSpawn(CV_PoolManager.ePoolMgrCategory.Sky, old);
        m_pSky[(int)place] = pool.Spawn(CV_PoolManager.ePoolMgrCategory.Sky, $"SkyBox0{sky + 1}").SetParentLocalReset(skyRotObj);
    }

    void Show()
    {
        float change = Math.Clamp(m_fSkyChangeTime / changeSkyTime, 0, 1);
        Tint(eSky_Cloud.Sky_Now, 1 - change);
        Tint(eSky_Cloud.Sky_Next, change);

        void Tint(eSky_Cloud place, float alpha) => m_pSky[(int)place]!.GetComponent<MeshRenderer>()!.Tint = new(255, 255, 255, (int)(255 * alpha));
    }

    // Lighthouses are lit in the evening and at night.
    void SetLight() => Object.World.Scenes.Active.Find("MapParent")?.Find("LongBeam")?.SetActive(m_nSkyNum >= FirstEvening);

    protected override void OnUpdate()
    {
        if (m_flagSkyChange)
        {
            Change();
            return;
        }
        if (!isFlowTime) return;
        m_fSkyTime += Time.Delta;
        if (m_fSkyTime < changeSkyPlayTime) return;
        m_fSkyTime = 0;
        m_flagSkyChange = true;
    }

    void Change()
    {
        m_fSkyChangeTime += Time.Delta;
        if (m_fSkyChangeTime >= changeSkyTime)
        {
            m_fSkyChangeTime = 0;
            m_flagSkyChange = false;
            m_nSkyNum = m_nNextSkyNum;
            (m_pSky[0], m_pSky[1]) = (m_pSky[1], m_pSky[0]);
            Spawn(eSky_Cloud.Sky_Next, m_nNextSkyNum);
            SetLight();
        }
        Show();
    }
}
