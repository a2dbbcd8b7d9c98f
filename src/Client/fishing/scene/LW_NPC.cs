using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>The partner on the boat.</summary>
public sealed class LW_NPC : Component
{
    public enum eMotion { hiFive, ready, brake, landing, partnerView }

    // Where the partner stands on the boat and which way the partner looks, in the order of eMotion.
    static readonly (Vector3 Position, Vector3 Angles)[] npcPosRot =
    [
        (new(1.1f, 0.329f, 0.2f), new(0, -91.8f, 0)),
        (new(1.69f, 0.52f, 0.6f), new(0, -131.27f, 0)),
        (new(1.96f, 0.54f, 0.275f), new(0, 4, 0)),
        (new(0.93f, 0.52f, 1.15f), new(0, -35, 0)),
        (new(2.027078f, 0.52f, 0.7162035f), new(0, -123.27f, 0)),
    ];

    // How the sunglasses lie in the partner's hand: it holds them by the temple, so that the player can put them on.
    static readonly (Vector3 Position, Vector3 Angles) GlassesInHand = (new(-0.165f, -0.01f, -0.03f), new(288, 325, 203));

    // The animations of the active skill. One of them is chosen by chance.
    static readonly string[] Throws = ["skill", "skill_1", "skill_2"];

    public LW_InGame_Ui inGame = null!;

    CharacterSystem? _characterSystem;
    SceneObject? sunGlasses, weapon, arrow;
    PartnerCommonSkillDesc activeSkillInfo = null!;
    int partnerIndex;
    eNpcAniValue npcAniValue = eNpcAniValue.None;        // the animation that begins in the next step in which the partner is seen
    eInGameStatus nowStatus;
    float landingTime, landing_fish_touchTime;           // seconds since the landed fish last struggled, and between two struggles

    /// <summary>Fetches the model of the selected partner.</summary>
    public void SetPartner()
    {
        ReleaseCharacter();
        partnerIndex = GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex;
        _characterSystem = CharacterManager.Instance.GetCharacter(partnerIndex);
        _characterSystem.Object.SetParentLocalReset(Object);
        activeSkillInfo = GameIoc.PartnerViewModel.GetPartnerSkill().Active;
        arrow = Weapon("Flying").SetParentLocalReset(inGame.partnerSkills.Arrow);
        arrow.LocalPosition = new(0, 1.3f, 0);           // its parent goes to the fish, and so under the deck and through the water
        arrow.LocalScale = new(2);
        GameMessenger.Instance.Register<Partner3DObjectViewController.ChangeAnimationMessage>(this, message => npcAniValue = message.AniValue);
    }

    /// <summary>Gives the model back, as the harbour and the partners' room show the same one.</summary>
    public void ReleaseCharacter()
    {
        GameMessenger.Instance.Unregister(this);
        if (_characterSystem == null) return;
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.PlayerAccessories, sunGlasses);
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Weapon, weapon);
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Weapon, arrow);
        CharacterManager.Instance.ReleaseCharacter(_characterSystem, Object);
        _characterSystem = null;
        sunGlasses = null;
        weapon = null;
        arrow = null;
    }

    public void SetStatus(eInGameStatus status)
    {
        nowStatus = status;
        switch (status)
        {
            case eInGameStatus.Fishing_Prepare_Delay:
                Stand(eMotion.hiFive);
                NpcAniPlay(eNpcAniValue.stand_glass);
                sunGlasses = CV_PoolManager.Instance
                    .Spawn(ePoolMgrCategory.PlayerAccessories, "SunGlasses")
                    .SetParentLocalReset(Bone("DM_Arm_Right_Hand"));
                (sunGlasses.LocalPosition, sunGlasses.LocalAngles) = GlassesInHand;
                break;
            case eInGameStatus.Fishing_Sunglasses_Give: npcAniValue = eNpcAniValue.stand_glass_give; break;
            case eInGameStatus.Fishing_Sunglasses: CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.PlayerAccessories, sunGlasses); break;
            case eInGameStatus.Fishing_Hifive: npcAniValue = eNpcAniValue.w_enter_hifive; break;
            case eInGameStatus.Fishing_Hifive_end:       // the partner moves onto the bench, to stand there until a fish bites
                NpcAniPlay(eNpcAniValue.w_joy);
                MoveTo(eMotion.ready, 0.3f, after: 0.2f);
                break;
            case eInGameStatus.Cast_ready:
                bool wasAway = !Object.ActiveSelf;
                Stand(eMotion.ready);
                // The partner was away since the bite, and the fish got away: the partner comes back from behind the player.
                if (wasAway)
                {
                    Object.LocalPosition = Object.LocalPosition with { Z = -4 };
                    Object.LocalAngles = default;
                    MoveTo(eMotion.ready, 0.5f);
                }
                npcAniValue = eNpcAniValue.stand_basic_loop;
                break;
            case eInGameStatus.Casting: _characterSystem?.Animator.Play("watch_cast"); break;        // and then the lure, until a fish bites
            case eInGameStatus.Bite_action: _characterSystem?.Animator.Play("see_bite"); break;
            case eInGameStatus.Biting: Invoke(Leave, 0.3f); break;   // when the camera has left the boat
            case eInGameStatus.Landing:
                Stand(eMotion.landing);
                PlanNextStruggle();
                NpcAniPlay(eNpcAniValue.result);
                CV_Sound.Instance.PlayEffect($"VC_Result_{partnerIndex}");
                break;
            case eInGameStatus.Partner_View: MoveTo(eMotion.partnerView, LW_InGame_PartnerViewController.MOVE_CAMERA_TO_PARTNER_DURATION); break;
        }
    }

    public void SetFightingEvent(eFightingEvent fightingEvent)
    {
        switch (fightingEvent)
        {
            case eFightingEvent.RunAway_brake_npcAni:
                Stand(eMotion.brake);
                CV_Camera.Instance.SetPartnerActiveSkillCam();
                CV_Sound.Instance.PlayEffect($"VC_Skill_{partnerIndex}");
                _characterSystem?.Animator.Play(Throws[CV_Util.RandomRange(0, Throws.Length)]);
                weapon = Weapon("NPC").SetParentLocalReset(Bone("Weapon_Right"));
                break;
            // The player looks ahead again. In an upright window the partner stands outside the picture, and the weapon would stick into it.
            case eFightingEvent.RunAway_brake_arrow:
                CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Weapon, weapon);
                weapon = null;
                break;
            case eFightingEvent.RunAway_end: Leave(); break;
        }
    }

    void Leave() => Object.SetActive(false);

    void Stand(eMotion motion)
    {
        Tween.Kill(Object);
        Object.SetActive(true);
        (Object.LocalPosition, Object.LocalAngles) = npcPosRot[(int)motion];
    }

    /// <summary>Moves the partner there over some seconds, while the player is watching.</summary>
    public void MoveTo(eMotion motion, float seconds, float after = 0)
    {
        var (position, angles) = npcPosRot[(int)motion];
        Tween.LocalMove(Object, position, seconds).After(after);
        Tween.Turn(Object, angles, seconds).After(after);
    }

    SceneObject? Bone(string name) => Object.Find(name);

    // The weapon of the active skill: "NPC" is the one in the partner's hand, "Flying" what flies from it to the fish.
    SceneObject Weapon(string kind) => CV_PoolManager.Instance.Spawn(ePoolMgrCategory.Weapon, $"{kind}_Weapon_{activeSkillInfo.SkillId}");

    public void NpcAniPlay(eNpcAniValue value) => _characterSystem?.Animator.Play(value.ToString());

    // ---- while the landed fish hangs there, it startles the partner now and then ----

    void PlanNextStruggle()
    {
        landingTime = 0;
        landing_fish_touchTime = CV_Util.RandomRange(7.5f, 9.5f);
    }

    public void SetNpcAniValueFromeFishTouch()
    {
        PlanNextStruggle();
        npcAniValue = eNpcAniValue.angry;
        CV_Sound.Instance.PlayEffect($"VC_Angry_{partnerIndex}");
    }

    void TouchFishStruggle()
    {
        CV_Sound.Instance.PlayEffect($"VC_Surprise_{partnerIndex}");
        inGame.fish?.PlayLandingStruggle(false);
    }

    protected override void OnUpdate()
    {
        if (_characterSystem == null) return;
        if (nowStatus == eInGameStatus.Landing)
        {
            landingTime += Time.Delta;
            if (landingTime > landing_fish_touchTime)
            {
                PlanNextStruggle();
                npcAniValue = eNpcAniValue.surprise;
                TouchFishStruggle();
            }
        }
        if (npcAniValue != eNpcAniValue.None) NpcAniPlay(npcAniValue);
        npcAniValue = eNpcAniValue.None;
    }
}
