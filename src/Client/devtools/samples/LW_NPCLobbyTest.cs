/*
 * Drives the partner's animator through one integer parameter, set either by a button or by a
 * timer. The timer runs out after a random 2 to 8 seconds and picks the idle act that suits the
 * pose the animator is in. Both ways restart it, so a chosen act gets at least 2 seconds before an
 * idle act can replace it.
 */
using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>A partner who sits and waits, and does whatever the buttons ask for.</summary>
public sealed class LW_NPCLobbyTest : View
{
    static readonly Vector3 Seat = new(0, 0.33f, 0.2f);

    readonly ScrollList _acts;

    Animator? npcAni;
    SceneObject? _keg;                                   // shown only while the partner sits on it
    float lobbyFlowTime, aniIdleTime;

    public override void ShowSample()
    {
        var world = DemoScene.Build(500);
        DemoScene.AddCamera(world, new(0, 2.1f, -3.3f), new(24, 0, 0));
        var deck = Model.Put("Object/Deck", world);
        _keg = Model.Put("Object/Keg", deck, Seat);
        npcAni = Model.Put("Object/Wren", deck, Seat, turn: 180).GetComponentInChildren<Animator>()!;
        npcAni.Play(nameof(eNpcAniValue.w_sit_standby));
        SetRandomAniIdleTime();
        // One button for each act but None, sorted by enum value.
        _acts.Show([.. Enum.GetValues<eNpcAniValue>().Where(act => act != eNpcAniValue.None).Order().Select(act => new NpcActCell.Act(act))]);
    }

    void SetRandomAniIdleTime()
    {
        lobbyFlowTime = 0;
        aniIdleTime = CV_Util.RandomRange(2f, 8f);
    }

    protected override void OnUpdate()
    {
        if (npcAni == null) return;
        // Goes by the animator's current state and not by the act last asked for, so the state
        // names must keep their w_sit prefix.
        _keg!.SetActive(npcAni.State.StartsWith("w_sit"));
        lobbyFlowTime += Time.Delta;
        if (lobbyFlowTime < aniIdleTime) return;
        SetRandomAniIdleTime();
        // Only the three resting poses lead to an idle act, such as w_stand to w_stand_idle; in
        // any other state the parameter goes back to None.
        SetNpcAniValue(npcAni.State switch
        {
            nameof(eNpcAniValue.w_sit_standby) => eNpcAniValue.w_sit_idle,
            nameof(eNpcAniValue.w_stand) => eNpcAniValue.w_stand_idle,
            nameof(eNpcAniValue.w_bend_standby) => eNpcAniValue.w_bend_idle,
            _ => eNpcAniValue.None,
        });
    }

    void SetNpcAniValue(eNpcAniValue value) => npcAni!.SetInteger(CV_Define.NPC_ACTION, (int)value);

    void OnAct(object act)
    {
        SetRandomAniIdleTime();
        SetNpcAniValue(((NpcActCell.Act)act).Value);
    }
}

/// <summary>
/// A button of the list, labelled with the enum name of its act.
/// </summary>
public sealed class NpcActCell : Cell<NpcActCell.Act>
{
    public sealed record Act(eNpcAniValue Value);

    readonly Label _name;

    protected override void Show(Act act) => _name.Text = act.Value.ToString();

    public override void ShowSample() => Shown = new(eNpcAniValue.w_sit_look);
}
