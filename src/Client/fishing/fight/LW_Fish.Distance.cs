using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The tug of war over the line.
partial class LW_Fish
{
    const float ScreenShape = CV_Define.DEFAULT_RESOLUTION_WIDTH / CV_Define.DEFAULT_RESOLUTION_HEIGHT;

    void UpdateDistance()
    {
        nowDistance += DistanceChange();

        float castingDistance = inGame.rod.lure.castingDistance;
        var lessons = TutorialManager.Instance;
        if (lessons.IsSafe || Data.IsDamageRace) nowDistance = MathF.Min(nowDistance, castingDistance);
        if (lessons.IsFishHeld || IsPrey || Data.IsDamageRace && !IsDie()) nowDistance = MathF.Max(nowDistance, Global(eGlobal.QKX_MIN_DISTANCE));

        if (inGame.isReelPress && nowDistance <= CV_Define.POINT_CASTING)
            fishPos.X = float.Lerp(fishPos.X, CV_Camera.Instance.Object.Position.X, MathF.Min(1, 2 * Time.Delta));

        if (nowDistance <= CV_Define.POINT_ZERO) nowDistance = 0;
        fishPos.Z = nowDistance <= CV_Define.POINT_FIRST_LIMIT ? nowDistance / CV_Define.CALCULATE_CASTING_FISH_POS_FOR_DISTANCE : (nowDistance + CV_Define.POINT_FIRST_LIMIT) / 5;
        if (nowDistance > 0 && fishPos.Z <= CV_Define.POINT_CAMERA_FIGHTING && !Data.IsLesson && CV_Camera.Instance.IsActiveCameraControllerMotos(PlayView.WeakFish))
            inGame.cameraMoods.LeaveWeakFish();
    }

    // Metres in this step.
    float DistanceChange()
    {
        bool isHolding = inGame.isReelPress;
        if (isRunAway || fightingEvent is eFightingEvent.Fever_notice or eFightingEvent.Fever_start or eFightingEvent.Fever_result) return 0;
        if (!isHolding && Data.fishStatusData.IsPlayFishStatusType(eFishStatusType.Stun)) return 0;
        if (isHolding && Data.fishEventData.fishEventType == eFishEventType.Hold) return 0;
        if (isGroggyReelPress) return isHolding ? -maxDistance * GroggyRate() * Time.Delta : 0;
        if (isHolding)
        {
            float pull = (PlayerTotal(eAbilityType.DragLength) + 1) * Global(eGlobal.DRAG_LENGTH) / Global(eGlobal.TENSION_VALUE_FOR_FISH_DRAG) * inGame.tensionBar.addTensionUpValue;
            if (IsDie()) return pull > 0 ? -3 * pull : -1;
            return pull > 0 ? -pull : -Time.Delta;               // a metre in each step would land any topsy-turvy fish
        }
        return IsDie() ? 0 : EscapeSpeed() * Time.Delta;
    }

    // The share of the line that an exhausted fish comes in each second: fast from far away.
    float GroggyRate() => (nowDistance / maxDistance) switch { < 0.2f => 0.3f, < 0.4f => 0.4f, < 0.6f => 0.5f, < 0.8f => 0.6f, _ => 0.7f };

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

    // The camera looks after a fish that nears the edge of the picture. Measured in a picture of one shape: the fight is the same in any window.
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
