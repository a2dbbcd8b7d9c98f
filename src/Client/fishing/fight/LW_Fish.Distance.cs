using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// How far away the fish is: the reel pulls it in, and it swims off while the reel is let go. The camera follows it.
partial class LW_Fish
{
    // Width to height of the picture in which the fish's place is measured, whatever shape the window has.
    const float ScreenShape = CV_Define.DEFAULT_RESOLUTION_WIDTH / CV_Define.DEFAULT_RESOLUTION_HEIGHT;

    void UpdateDistance()
    {
        nowDistance += DistanceChange();

        // In guided lessons and in the damage race, the fish neither gets away nor comes in too early. A fish that a predator is to take doesn't
        // come in either.
        float castingDistance = inGame.rod.lure.castingDistance;
        var lessons = TutorialManager.Instance;
        if (lessons.IsSafe || Data.IsDamageRace) nowDistance = MathF.Min(nowDistance, castingDistance);
        if (lessons.IsFishHeld || IsPrey || Data.IsDamageRace && !IsDie()) nowDistance = MathF.Max(nowDistance, Global(eGlobal.QKX_MIN_DISTANCE));

        // Near the boat, the reel also pulls the fish straight ahead of it.
        if (inGame.isReelPress && nowDistance <= CV_Define.POINT_CASTING)
            fishPos.X = float.Lerp(fishPos.X, CV_Camera.Instance.Object.Position.X, MathF.Min(1, 2 * Time.Delta));

        if (nowDistance <= CV_Define.POINT_ZERO) nowDistance = 0;
        // Beyond the first limit, a metre is only half as long in the scene.
        fishPos.Z = nowDistance <= CV_Define.POINT_FIRST_LIMIT
            ? nowDistance / CV_Define.CALCULATE_CASTING_FISH_POS_FOR_DISTANCE
            : (nowDistance + CV_Define.POINT_FIRST_LIMIT) / 5;

        if (nowDistance > 0
            && fishPos.Z <= CV_Define.POINT_CAMERA_FIGHTING
            && !Data.IsLesson
            && CV_Camera.Instance.IsActiveCameraControllerMotos(PlayView.WeakFish))
        {
            inGame.cameraMoods.LeaveWeakFish();
        }
    }

    // By how many metres the distance changes in this step. Below 0 while the fish comes nearer.
    float DistanceChange()
    {
        bool isHolding = inGame.isReelPress;
        if (isRunAway || fightingEvent is eFightingEvent.Fever_notice or eFightingEvent.Fever_start or eFightingEvent.Fever_result) return 0;
        if (!isHolding && Data.fishStatusData.IsPlayFishStatusType(eFishStatusType.Stun)) return 0;
        if (isHolding && Data.fishEventData.fishEventType == eFishEventType.Hold) return 0;
        if (isGroggyReelPress) return isHolding ? -maxDistance * GroggyRate() * Time.Delta : 0;
        if (isHolding)
        {
            float pull = (PlayerTotal(eAbilityType.DragLength) + 1) * Global(eGlobal.DRAG_LENGTH)
                / Global(eGlobal.TENSION_VALUE_FOR_FISH_DRAG) * inGame.tensionBar.addTensionUpValue;
            // During the fish event Reverse, a held reel lowers the tension, so the pull is below 0. Then the fish comes in by a metre a second,
            // and one that was exhausted meanwhile by a metre in each step.
            if (IsDie()) return pull > 0 ? -3 * pull : -1;
            return pull > 0 ? -pull : -Time.Delta;
        }
        return IsDie() ? 0 : EscapeSpeed() * Time.Delta;
    }

    // The share of the line's length by which an exhausted fish comes in each second. From far away it comes faster.
    float GroggyRate() => (nowDistance / maxDistance) switch { < 0.2f => 0.3f, < 0.4f => 0.4f, < 0.6f => 0.5f, < 0.8f => 0.6f, _ => 0.7f };

    // Metres a second by which the fish swims off.
    float EscapeSpeed()
    {
        float speed;
        if (TutorialManager.Instance.IsSafe || Data.IsDamageRace)
            speed = Global(nowDistance switch
            {
                >= 50 => eGlobal.QKX_1,
                >= 40 => eGlobal.QKX_2,
                >= 30 => eGlobal.QKX_3,
                >= 20 => eGlobal.QKX_4,
                >= 10 => eGlobal.QKX_5,
                _ => eGlobal.QKX_6
            });
        else
        {
            float agility = FishTotal(eFishAbilityType.Dex) * 0.5f / 100;
            float slack = 1 - PlayerTotal(eAbilityType.Elasticity) * (1 - FishTotal(eFishAbilityType.ElasticityDec));
            speed = FishTotal(eFishAbilityType.MoveSpeed) * (1 + agility + agility * slack);
        }
        return speed > 0 ? speed : 1;
    }

    // The camera turns to a fish that nears the edge of the picture. The fish's place is measured as if every window had the same shape, so that the
    // fight doesn't depend on the window.
    void FollowWithCamera()
    {
        if (CV_Camera.Instance.GetComponent<Camera>() is not { } camera) return;
        float place = 0.5f + (camera.ToViewport(fishParent.Position).X - 0.5f) * camera.Aspect / ScreenShape;
        int way = place < 0.3f ? -1 : place > 0.6f ? 1 : 0;
        inGame.cameraMoods.Pan(way * CameraSpeed() * Time.Delta);
    }

    float CameraSpeed() => moveSpeed * nowDistance switch
    {
        <= CV_Define.POINT_ZERO => 12,
        <= CV_Define.POINT_CASTING * 0.5f => 10,
        <= CV_Define.POINT_CASTING => 8,
        <= CV_Define.POINT_FIRST_LIMIT => 4,
        <= CV_Define.POINT_LAST_LIMIT => 2,
        _ => 1
    };
}
