using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The fish that was hooked, or the predator that comes for it: how it takes hits, swims and leaps, and how its fight ends. Fight has the rules.
/// </summary>
public sealed partial class LW_Fish : Component
{
    public enum eFishMoveDirect { None = -10, Left = -1, Far, Right, Jump, MAX }
    public enum eJumpType { None, Bite, Catch, Escape, Predation_prey, Predation_predator, Normal }

    const float DIE_MOVE_SPEED = 0.5f, NORMAL_MOVE_SPEED = 2, STUN_MOVE_SPEED = 2;
    const float INIT_FISH_POS_Y = -1, biteJumpHeight = 3, bitePredatorJumpHeight = 3;
    const int LargeFish = 17000;                         // the length from which on a fish sounds large, in hundredths of a centimetre

    public tb_FishEx tbFish = null!;
    public SceneObject fishParent = null!;                           // carries the position; the model below it turns as it jumps
    public eFishMoveDirect moveDirect = eFishMoveDirect.None;
    public bool isBeforeMoveLeft;
    public eJumpType jumpType;

    LW_InGame_Ui inGame = null!;
    LW_FishAni fishAni = null!;
    SceneObject? fishMouthObj;
    eInGameStatus status;
    eFightingEvent fightingEvent;
    Vector3 initFishPos, fishPos;                        // x sideways, z away from the boat
    float moveSpeed, limitFishMoveLRCheckTime, maxEventTime;
    int waterParticleIndex;                              // says how large a splash the fish makes
    bool enableMove, isPredator, isWhale;
    bool isRunAway;                                      // the partner's active skill is running, from which the fish bolts
    bool isCheckLimitX;                                  // the fish has just turned back at the edge of the picture
    bool isActiveFishInfo;                               // the fish info is to open as soon as the fish swims
    // The fish was exhausted during the active skill or the fever. The reel can pull it in fast after the skill, but not after the fever.
    bool isReservedGroggy;

    static CV_DataManager Data => CV_DataManager.Instance;
    static Fight Fight => Data.fight;
    static bool IsLarge => Data.fishData.serverBitingFishSize >= LargeFish;

    public float nowHp { get => Fight.Hp; set => Fight.Hp = value; }
    public float maxHp => Fight.MaxHp;
    public float nowDistance { get => Fight.Distance; set => Fight.Distance = value; }

    public void Init(LW_InGame_Ui _inGame, bool _isPredator)
    {
        inGame = _inGame;
        isPredator = _isPredator;
        fishAni = Object.GetOrAddComponent<LW_FishAni>();
        Data.fishData.isPredator = _isPredator;
    }

    public void SetStatus(eInGameStatus _status)
    {
        status = _status;
        switch (_status)
        {
            case eInGameStatus.Bite_action: SetBiteAction(); break;
            case eInGameStatus.Fighting:
                if (isPredator) CompleteBitePredatorJumpTop();
                else CompleteBiteJumpTop();
                inGame.fishInfo.SetHp();
                break;
            case eInGameStatus.Fish_catch: SetFishCatch(); break;
            case eInGameStatus.Fish_escape: SetFishEscape(); break;
            case eInGameStatus.Fail: Paint(Vector3.One); break;      // the result shows the fish once more, in its own colours
            case eInGameStatus.Landing: SetLanding(); break;
            case eInGameStatus.Predation: SetPredation(); break;
        }
        CancelInvokeSetGroggyReelPress();
    }

    void SetBiteAction()
    {
        var fishData = Data.fishData;
        isReservedGroggy = false;
        tbFish = fishData.tbFish;
        Fight.Begin(inGame.rod.lure.castingDistance, isRetry: inGame.retryCount != 0);
        SetFishMouthObj();
        PutIntoWater(tbFish, inGame.fishParent, new(0, INIT_FISH_POS_Y, nowDistance / CV_Define.CALCULATE_CASTING_FISH_POS_FOR_DISTANCE));
        float length = !CV_App.Instance.IsConnectServer() ? tbFish.MinLength
            : Data.IsLesson ? 10000
            : fishData.IsReservePredator ? 8000                      // the server tells only the length of the predator
            : fishData.serverBitingFishSize;
        SetFishScale(length, true);
        StartJump(eJumpType.Bite);
        inGame.fishInfo.SetFishStatus();
    }

    // Puts the hooked fish, or the predator that comes for it, into the water, ready to swim.
    void PutIntoWater(tb_FishEx row, SceneObject parent, Vector3 position)
    {
        isWhale = row.IsWhale();
        fishAni.SetFishAni(row.FishType);
        fishParent = parent;
        Object.SetParent(parent);
        Object.LocalPosition = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
        initFishPos = position;
        fishPos = position;
        parent.Position = position;
        parent.Rotation = Quaternion.Identity;
        Data.fishEventData.InitFishEvent(row);
        Data.fishStatusData.InitFishStatus();
        enableMove = true;
        isRunAway = false;
        isActiveFishInfo = false;
        SetMoveSpeed(NORMAL_MOVE_SPEED);
        FindSkins();
    }

    public void SetFightingEvent(eFightingEvent _fightingEvent)
    {
        fightingEvent = _fightingEvent;
        switch (_fightingEvent)
        {
            case eFightingEvent.None or eFightingEvent.Fever_end:
                SetMoveSpeed(NORMAL_MOVE_SPEED);
                inGame.fishInfo.SetFishStatus();
                break;
            case eFightingEvent.Fever_start:
                SetMoveSpeed(STUN_MOVE_SPEED);
                inGame.fishInfo.SetFishStatus();
                break;
            case eFightingEvent.RunAway_start:
                isRunAway = true;
                BreakOffJump();
                HideFishInfo();
                moveSpeed = 0;
                moveDirect = eFishMoveDirect.Far;
                ChangeDirect();
                break;
            case eFightingEvent.RunAway_pinStop:
                inGame.fishInfo.SetActive(false);
                break;
            case eFightingEvent.RunAway_end:
                isActiveFishInfo = true;
                isRunAway = false;
                ChangeDirect();
                SetMoveSpeed(NORMAL_MOVE_SPEED);
                if (isReservedGroggy) PlanGroggyReelPress();         // the skill has exhausted the fish
                isReservedGroggy = false;
                break;
        }
    }

    void HideFishInfo()
    {
        inGame.fishInfo.SetActive(false);
        isActiveFishInfo = false;
    }

    public SceneObject? GetFishMouthObj() => Object.Find("Fish_mouth");
    public SceneObject? GetFishRootObj() => Object.Find("Fish_root");
    public void SetFishMouthObj() => fishMouthObj = GetFishMouthObj();

    public float GetFishScale() => Object.LocalScale.X;

    void SetFishScale(float _fishLength, bool _isFighting)
    {
        Object.LocalScale = new(TableData.Instance.GetFishScale(_fishLength, _isFighting));
        if (_isFighting) waterParticleIndex = TableData.Instance.GetFishWaterParticleIndex(_fishLength);
    }
}
