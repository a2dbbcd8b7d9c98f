using System.Collections;
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// A partner in the harbour: looks around, and up when the player touches her.
public sealed class LW_NPCLobby : CoroutineFsmBase
{
    const float timeBetweenTouchs = 0.2f;

    public PartnerDesc partnerInfo { get; private set; }
    public SceneObject npcHeadDummy { get; private set; }
    public float HatHeight { get; private set; }         // above that

    LobbyViewController lobby;
    CharacterSystem? _characterSystem;
    int arrIndex;

    public void Init(LobbyViewController _lobby, PartnerDesc _partnerInfo, int _arrIndex)
    {
        lobby = _lobby;
        RefreshInfo(_partnerInfo, _arrIndex);
        RelaseCharacter();
        _characterSystem = CharacterManager.Instance.GetCharacter(partnerInfo.PartnerIndex);
        _characterSystem.Object.SetParentLocalReset(Object);
        npcHeadDummy = _characterSystem.Object.Find(nameof(eAccessoriesBone.DM_Head_Top))!;
        HatHeight = _characterSystem.MeasureHeight() - _characterSystem.Object.ToLocal(npcHeadDummy.Position).Y;
        InitNpcAniPlay();
    }

    public void RefreshInfo(PartnerDesc _partnerInfo, int _arrIndex) => (partnerInfo, arrIndex) = (_partnerInfo, _arrIndex);

    // The model is lent.
    public void RelaseCharacter()
    {
        CharacterManager.Instance.ReleaseCharacter(_characterSystem, Object);
        _characterSystem = null;
    }

    // ---- what she does ----

    public void InitNpcAniPlay() => ChangeState(TutorialManager.Instance.isTutorial ? LookUp : Idle);
    void NpcAniPlay(eNpcAniValue _aniName) => _characterSystem?.Animator.Play(_aniName.ToString());

    // Rests, and stirs now and then.
    protected override IEnumerator Idle()
    {
        NpcAniPlay(eNpcAniValue.lobby_basic_loop);
        while (true)
        {
            double stirs = Time.Now + CV_Util.RandomRange(20, 28);
            while (IsExecuteState && Time.Now < stirs) yield return null;
            if (!IsExecuteState) yield break;
            NpcAniPlay(eNpcAniValue.lobby_basic_idle);
        }
    }

    // At the player, until she is let go.
    IEnumerator LookUp()
    {
        NpcAniPlay(eNpcAniValue.lobby_look_start);
        while (IsExecuteState) yield return null;
    }

    // ---- touch ----

    // Whether a place on the screen is on her.
    public bool IsAt(Camera camera, Vector2 pixels)
    {
        if (_characterSystem == null) return false;
        Vector2 feet = camera.ToScreen(Object.Position), head = camera.ToScreen(npcHeadDummy.Position);
        return pixels.Y > head.Y && pixels.Y < feet.Y && MathF.Abs(pixels.X - head.X) < (feet.Y - head.Y) * 0.28f;
    }

    // A second touch right after the first takes it back.
    public void OnTouchNpc()
    {
        if (IsInvoking(SingleTouchNpc)) CancelInvoke(SingleTouchNpc);
        else Invoke(SingleTouchNpc, timeBetweenTouchs);
    }

    void SingleTouchNpc()
    {
        if (_characterSystem == null) return;
        bool isLetGo = GetCurrentState == nameof(LookUp);
        ChangeState(isLetGo ? Idle : LookUp);
        lobby.OnBtnNpc(arrIndex);
        if (!isLetGo) CV_Sound.Instance.PlayEffect($"VC_Touch_{partnerInfo.PartnerIndex}");
    }
}
