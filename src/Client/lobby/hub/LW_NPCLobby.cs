using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>A partner who stands in the harbour, and waves to the player after a touch.</summary>
public sealed class LW_NPCLobby : Component
{
    const float timeBetweenTouchs = 0.2f;

    public PartnerDesc partnerInfo { get; private set; } = null!;
    public SceneObject npcHeadDummy { get; private set; } = null!;

    LobbyViewController lobby = null!;
    CharacterSystem? _characterSystem;
    float _hatHeight;                                    // how far the hat rises above npcHeadDummy
    int arrIndex;
    float lobbyFlowTime, aniIdleTime;

    public void Init(LobbyViewController _lobby, PartnerDesc _partnerInfo, int _arrIndex)
    {
        lobby = _lobby;
        RefreshInfo(_partnerInfo, _arrIndex);
        RelaseCharacter();
        _characterSystem = CharacterManager.Instance.GetCharacter(partnerInfo.PartnerIndex);
        _characterSystem.Object.SetParentLocalReset(Object);
        npcHeadDummy = _characterSystem.Object.Find(nameof(eAccessoriesBone.DM_Head_Top))!;
        _hatHeight = _characterSystem.MeasureHeight() - _characterSystem.Object.ToLocal(npcHeadDummy.Position).Y;
        InitNpcAniPlay();
        SetRandomAniIdleTime();
    }

    public void RefreshInfo(PartnerDesc _partnerInfo, int _arrIndex)
    {
        partnerInfo = _partnerInfo;
        arrIndex = _arrIndex;
    }

    /// <summary>Gives the model back, as the partners' room and the plays show the same one.</summary>
    public void RelaseCharacter()
    {
        CharacterManager.Instance.ReleaseCharacter(_characterSystem, Object);
        _characterSystem = null;
    }

    // ---- what the partner does ----

    public void InitNpcAniPlay() => NpcAniPlay(TutorialManager.Instance.isTutorial ? eNpcAniValue.lobby_look_start : eNpcAniValue.lobby_basic_loop);
    void NpcAniPlay(eNpcAniValue _aniName) => _characterSystem?.Animator.Play(_aniName.ToString());

    void SetRandomAniIdleTime()
    {
        lobbyFlowTime = 0;
        aniIdleTime = CV_Util.RandomRange(20, 28);
    }

    // A partner who stands at rest moves a little now and then.
    protected override void OnUpdate()
    {
        if (!_characterSystem.IsAlive()) return;
        lobbyFlowTime += Time.Delta;
        if (lobbyFlowTime < aniIdleTime) return;
        SetRandomAniIdleTime();
        if (_characterSystem.Animator.State == nameof(eNpcAniValue.lobby_basic_loop)) NpcAniPlay(eNpcAniValue.lobby_basic_idle);
    }

    // ---- touch ----

    /// <summary>The highest point of the partner, with the hat.</summary>
    public Vector3 Top => npcHeadDummy.Position + new Vector3(0, _hatHeight, 0);

    /// <summary>True when the partner is seen at this point of the screen.</summary>
    public bool IsAt(Camera camera, Vector2 pixels)
    {
        if (_characterSystem == null) return false;
        Vector2 feet = camera.ToScreen(Object.Position), top = camera.ToScreen(Top);
        return pixels.Y > top.Y && pixels.Y < feet.Y && MathF.Abs(pixels.X - top.X) < (feet.Y - top.Y) * 0.28f;
    }

    /// <summary>The touch counts after a short pause. A second one within that pause cancels it.</summary>
    public void OnTouchNpc()
    {
        if (IsInvoking(SingleTouchNpc)) CancelInvoke(SingleTouchNpc);
        else Invoke(SingleTouchNpc, timeBetweenTouchs);
    }

    void SingleTouchNpc()
    {
        switch (_characterSystem?.Animator.State)
        {
            case nameof(eNpcAniValue.lobby_basic_loop) or nameof(eNpcAniValue.lobby_basic_idle):
                NpcAniPlay(eNpcAniValue.lobby_look_start);
                lobby.OnBtnNpc(arrIndex);
                CV_Sound.Instance.PlayEffect($"VC_Touch_{partnerInfo.PartnerIndex}");
                break;
            case nameof(eNpcAniValue.lobby_look_loop) or nameof(eNpcAniValue.lobby_look_start):
                NpcAniPlay(eNpcAniValue.lobby_basic_loop);
                lobby.OnBtnNpc(arrIndex);
                break;
        }
    }
}
