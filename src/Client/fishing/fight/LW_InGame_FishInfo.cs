using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The panel that floats beside the hooked fish: its hit points, distance and mood, and the effects on it. It also ends the fight when the fish has
/// pulled out all of the line.
/// </summary>
public sealed class LW_InGame_FishInfo : View
{
    const float cautionDistanceRate = 70, warningDistanceRate = 90;  // percent of the line
    const float warningFishInfoScale = 1.2f, dieFishInfoScale = 1.3f;
    const float SideOffset = 150;                        // how far beside the fish the panel is, in units

    public readonly Bar fishEventTimeBar;
    readonly Widget fishIconObj, fishEventParent;        // the fish's mood, and what is shown instead while an event runs
    readonly Picture iconFishEvent;
    readonly Widget canvasGroupHpInfo, canvasGroupDistanceInfo, canvasGroupMasterCupDamageInfo, fishInfoObjTransform, fishEventIconEffectObj;
    readonly Widget statusDamageParent, recoveryParent, iconfishPosition, fishPositionLine;
    readonly Bar hpBar;
    readonly Label nowDistance, nowDistanceUnit, maxDistance, maxDistanceUnit, nowDamage, maxDamage;
    readonly List<Widget> fishIcons = [];                // by eFishIcon
    readonly List<Widget> fishStatusIcon = [];           // by eFishStatusType, from Bleeding on

    LW_InGame_Ui inGame = null!;
    float maxDistanceValue;                              // metres

    // The numbers of damage and recovery rise from these.
    public SceneObject fishStatusDamageParent => statusDamageParent.Object;
    public SceneObject fishRecoveryParent => recoveryParent.Object;

    static CV_DataManager Data => CV_DataManager.Instance;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        fishEventIconEffectObj.Active = false;
        SetActive(false);
    }

    public void SetActive(bool _active)
    {
        Active = _active;
        InitFishInfoObjScale();
        canvasGroupMasterCupDamageInfo.Active = Data.IsDamageRace;
        canvasGroupHpInfo.Active = canvasGroupDistanceInfo.Active = !Data.IsDamageRace;
        if (_active && !Data.IsDamageRace) SetMaxDistanceInfo();
    }

    public void UpdateInfo()
    {
        if (!Active) return;
        SetNowDistance();
        Follow(inGame.hooked.Wake);
    }

    // ---- distance ----

    public void SetMaxDistanceInfo()
    {
        maxDistanceValue = inGame.partnerInfo.GetTotalPlayerAbility(eAbilityType.LineLength);
        (maxDistance.Text, maxDistanceUnit.Text) = DistanceText.Of(maxDistanceValue);
    }

    void SetNowDistance()
    {
        float distance = inGame.fish!.nowDistance;
        float share = distance / maxDistanceValue * 100;
        (nowDistance.Text, nowDistanceUnit.Text) = DistanceText.Of(distance);
        nowDistance.Colour = share >= warningDistanceRate ? "rose" : share >= cautionDistanceRate ? "gold" : "white";
        if (share >= warningDistanceRate) SetFishInfoObjScale(warningFishInfoScale);
        else if (!inGame.fish.IsDie()) InitFishInfoObjScale();
        if (!Data.fight.IsLineOut) return;
        inGame.SetStatus(eInGameStatus.Fish_escape);
        if (!Data.IsLesson) inGame.partnerTalk.SetFishEscapePartnerNotice(_isTensionFail: false);
    }

    // ---- place ----

    // Moves the panel beside the fish. It only moves sideways, as it stays at a height at which it doesn't cover the fish.
    void Follow(SceneObject? wake)
    {
        if (!wake.IsAlive()) return;
        var place = inGame.PlaceOnPage(wake.Position);
        float reach = MathF.Max(0, (inGame.Extent.X - Extent.X * fishInfoObjTransform.Scale.X) / 2);
        float target = place.X > 0 ? place.X - SideOffset : place.X + SideOffset;
        At = At with { X = float.Lerp(At.X, Math.Clamp(target, -reach, reach), MathF.Min(1, Time.Delta * 10)) };

        var from = fishPositionLine.At;
        var to = place - At + new Vector2(0, 30);        // a bit above the fish, or the mark would hide it
        iconfishPosition.At = to;
        fishPositionLine.Size = new((to - from).Length(), fishPositionLine.Size.Y);
        fishPositionLine.Turn = MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;
    }

    public void InitFishInfoObjScale() => SetFishInfoObjScale(1);

    void SetFishInfoObjScale(float scale)
    {
        Tween.Kill(fishInfoObjTransform.Object);
        fishInfoObjTransform.Scale = new(scale);
    }

    public void SetFishInfoObjChangeScale(bool _isDie)
    {
        InitFishInfoObjScale();
        Tween.Scale(fishInfoObjTransform.Object, _isDie ? dieFishInfoScale : warningFishInfoScale, 0.1f, Ease.OutCubic);
    }

    // ---- hit points, mood, effects ----

    public void SetHp()
    {
        hpBar.Value = Data.fight.Hp / Data.fight.MaxHp;
        hpBar.FillColours = [hpBar.Value <= 0.25f ? "gold" : "#ff6f68"];
    }

    public void SetFishStatus()
    {
        if (inGame.fish?.IsDie() == true) SetFishIcon(eFishIcon.die);
        else if (inGame.nowFightingEvent is eFightingEvent.None or eFightingEvent.RunAway_pinMove) SetFishIcon(eFishIcon.normal);
        else if (inGame.nowFightingEvent == eFightingEvent.Fever_start) SetFishIcon(eFishIcon.confusion);
    }

    void SetFishIcon(eFishIcon icon)
    {
        for (int i = 0; i < fishIcons.Count; i++) fishIcons[i].Active = i == (int)icon;
    }

    public void SetStatusInfo(eFishStatusType type, bool isActive) => fishStatusIcon[(int)type - 1].Active = isActive;

    public void SetDamageEffect(float maxHp, int _damage, int _addDamage, bool _isCri) =>
        SpawnDamage().Init(inGame, maxHp, _damage, _addDamage, _isCri);

    public void SetMiss() => SpawnDamage().SetMiss(inGame);

    static LW_InGame_EffectDamage SpawnDamage() =>
        CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.Effect, "Effect_Damage").GetComponent<LW_InGame_EffectDamage>()!;

    // ---- the damage race ----

    public void SetQkxDamage(float damage)
    {
        if (Data.masterCupType != eMasterCupType.QKX) return;
        nowDamage.Text = $"{(int)damage}";
        if (damage > inGame.masterCupInfo.maxScore) inGame.masterCupInfo.SetMaxQkxDamage(damage);
    }

    public void SetMaxQkxDamage(float damage) => maxDamage.Text = $"{(int)damage}";

    // ---- the fish's event ----

    /// <summary>Shows the sign of the event that has begun, or the fish's mood again when it is over.</summary>
    public void SetFishEvent(eFishEventType type)
    {
        bool isRunning = type != eFishEventType.None;
        fishIconObj.Active = !isRunning;
        fishEventParent.Active = isRunning;
        if (!isRunning) return;
        iconFishEvent.Source = $"fishEvent_{(int)type}";
        fishEventIconEffectObj.Active = true;
        CancelInvoke(SetHideFishEventIconEffectObj);
        Invoke(SetHideFishEventIconEffectObj, 1.5f);
    }

    void SetHideFishEventIconEffectObj() => fishEventIconEffectObj.Active = false;

    public override void ShowSample()
    {
        (nowDistance.Text, nowDistanceUnit.Text) = ("42.7", "m");
        (maxDistance.Text, maxDistanceUnit.Text) = ("100.0", "m");
        hpBar.Value = 0.6f;
        hpBar.FillColours = ["#ff6f68"];
        iconfishPosition.At = new(150, -90);
    }
}
