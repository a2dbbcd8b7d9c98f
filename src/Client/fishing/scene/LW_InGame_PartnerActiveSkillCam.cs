using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows the partner from near while the active skill is used. Meanwhile the other camera rests.</summary>
public sealed class LW_InGame_PartnerActiveSkillCam : Component
{
    public const float Duration = 1.3f;                  // seconds; the play waits as long, or the boat would be seen without the player

    public SceneObject partner = null!;
    Camera ActiveSkillCam => field ??= GetComponent<Camera>()!;
    float _time;

    protected override void OnStart() => EndPartnerActiveSkillCam();

    public void SetPartnerActiveSkillCam()
    {
        _time = 0;
        CV_Camera.Instance.MainCamera.Enabled = false;
        ActiveSkillCam.Enabled = true;
        Invoke(EndPartnerActiveSkillCam, Duration);
    }

    public void EndPartnerActiveSkillCam()
    {
        ActiveSkillCam.Enabled = false;
        CV_Camera.Instance.MainCamera.Enabled = true;
    }

    // Moves the camera from before the partner's feet around to the face.
    protected override void OnLateUpdate()
    {
        if (!ActiveSkillCam.Enabled) return;
        _time += Time.Delta;
        float t = Ease.OutCubic.At(_time / Duration);
        Object.Position = partner.ToWorldPoint(Vector3.Lerp(new(1.6f, 0.5f, 2.4f), new(-0.5f, 1.3f, 2.1f), t));
        Object.LookAt(partner.ToWorldPoint(new(0, 1.05f + 0.1f * t, 0)));
    }
}
