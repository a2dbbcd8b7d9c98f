using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The banner that announces the first cast. When its animation has ended, the play is ready for that cast.</summary>
public sealed class LW_InGame_FxReadyButtons : View
{
    static readonly AnimatorStates States = new(
        new Clip("fx_ready_normal", 1.2f) { Pose = Announce },
        new Clip("fx_ready_master", 1.8f) { Pose = Announce });

    LW_InGame_Ui inGame = null!;
    Animator ani = null!;

    protected override void OnBuilt()
    {
        ani = Object.AddComponent<Animator>();
        ani.States = States;
        ani.Ended += _ => CallBackEventFromAni();
    }

    public void Init(LW_InGame_Ui page) => inGame = page;

    public void SetActive(bool isActive)
    {
        Active = isActive;
        if (isActive) ani.Play(CV_DataManager.Instance.IsCupPlay ? "fx_ready_master" : "fx_ready_normal");
    }

    void CallBackEventFromAni() => inGame.Then(0, eInGameStatus.Cast_ready);

    // Lets the banner swell up, at first a little beyond its full size, and then stand still.
    static void Announce(SceneObject thing, float time)
    {
        var banner = thing.Widget!;
        float swell = MathF.Min(1, time / 0.3f), back = 1 - swell;
        banner.Scale = new(1 + 2.7f * -back * back * back + 1.7f * back * back);
        banner.Alpha = MathF.Min(swell * 2, 1);
    }
}
