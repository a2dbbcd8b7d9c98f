using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The rules of a fight, and the numbers that they change: all that decides who wins, and nothing that shows it. The tension bar, the fish and the
/// page ask here, and show what came of it. What each Global value means, and its unit, is in content/source/Global.txt.
///
/// While the player holds the reel, the tension rises and the fish comes nearer. While the reel is let go, the tension sinks and the fish swims off.
/// The rising tension hurts the fish at each damage line, and letting go just below the top hurts it most. An exhausted fish only has to be
/// reeled in.
///
/// Every few seconds the fish may do something that changes these rules: FishEventRule tells what that changes, and FishEventData when it begins.
/// The partner's skills put effects on the fish: FishStatusData tells how likely, and for how long.
/// </summary>
public sealed class Fight
{
    const float Trembling = 2, HardTrembling = 200;      // by how much the tension trembles: in a step, and in a second
    const float TremblingTurnTime = 0.1f;                // seconds
    const float ExhaustedSink = 0.7f;                    // how fast the tension sinks with an exhausted fish, as a share of the usual speed
    const float ExhaustedPull = 3;                       // how much faster an exhausted fish comes in
    const float PatienceForHit = 8, PatienceForPerfect = 15;         // seconds without one until the guide of a lesson speaks again

    public PlayerPower Power = new();                    // made anew each time that the waters open

    public bool IsReelHeld;
    public float Tension;                                // from 0 to MaxTension, and a bit above
    public float Hp, MaxHp;                              // the fish's hit points
    public float Distance;                               // metres from the boat to the fish

    float _castingDistance;                              // metres to where the fish bit
    float _rise;                                         // by how much the tension rose in the last step in which the reel was held
    float _tightTime, _slackTime, _trembleTime;          // seconds at the highest tension, without any, and since it last trembled the other way
    float _fruitlessTime;                                // seconds since a damage line last hit, or since the last Perfect if a lesson asks for one
    bool _tremblesUp, _isLost;

    static CV_DataManager Data => CV_DataManager.Instance;
    static TutorialManager Lessons => TutorialManager.Instance;
    static FishEventRule Event => Data.fishEventData.Rule;
    static float Global(eGlobal key) => CV_App.Instance.GetGlobal(key);
    static float Fish(eFishAbilityType type) => Data.fishData.GetTotalFishAbility(type);
    public float Player(eAbilityType type) => Power.GetTotal(type);

    /// <summary>A fish that got away before begins with the hit points that it had left.</summary>
    public void Begin(float castingDistance, bool isRetry)
    {
        Distance = _castingDistance = castingDistance;
        Hp = MaxHp = Data.fishData.tbFish.Ability[(int)eFishAbilityType.Hp];
        if (isRetry) Hp = Data.fishData.remainFishHp;
        if (Hp <= 0) Hp = MaxHp * Global(eGlobal.RETRY_FISH_HP_VALUE);
    }

    /// <summary>The predator takes the place of its prey, and is still fresh.</summary>
    public void BeginWithPredator() => Hp = MaxHp = Data.fishData.tbPredatorFish.Ability[(int)eFishAbilityType.Hp];

    // ---- the tension ----

    public static float MaxTension => Global(eGlobal.MAX_TENSION);
    public float TensionShare => Math.Clamp(Tension / MaxTension, 0, 1);
    public bool IsRising => IsReelHeld != Event.IsReversed;

    /// <summary>The fight begins, or goes on after an interruption.</summary>
    public void ResetTension()
    {
        Tension = MaxTension / 2;
        _tightTime = 0;
        _slackTime = 0;
        _fruitlessTime = 0;
        _isLost = false;
        _lastLine = -1;
        FindNextLine();
    }

    public void ChangeTension()
    {
        // PassDamageLine only follows a tension that rises while the reel is held, and sinks while it is let go.
        if (Event.IsReversed) FindNextLine();
        _fruitlessTime += Time.Delta;
        if (IsReelHeld) Tighten();
        else Loosen();
        if (Tension > 0) _slackTime = 0;
        else
        {
            Tension = 0;
            _slackTime += Time.Delta;
        }
    }

    // The stronger the fish is compared to the player, the faster the tension rises.
    void Tighten()
    {
        float speed = Global(eGlobal.DEFAULT_TENSION_UP_SPEED) * ((Fish(eFishAbilityType.Str) - Player(eAbilityType.Str)) / 100 + 1);
        speed = Math.Clamp(speed, Global(eGlobal.MIN_TENSION_UP_SPEED), Global(eGlobal.MAX_TENSION_UP_SPEED));
        if (!Lessons.IsAbout(eTutorialNextConditionType.InGame_Down_1stDamagePin)) speed = Event.Rise(speed);
        Tremble(isHard: IsExhausted || Event.IsStubborn);
        if (!IsExhausted)
        {
            _rise = speed * Time.Delta;
            Tension += _rise;
            FillFever(_rise);
        }
        float limit = MaxTension * (1 + Global(eGlobal.FAIL_MAX_TENSION_RATE));
        if (Tension < limit) _tightTime = 0;
        else
        {
            Tension = limit;
            _tightTime += Time.Delta;
        }
    }

    void Loosen()
    {
        _tightTime = 0;
        // While a lesson asks the player to reach the fifth damage line, the tension doesn't sink.
        if (Lessons.IsAbout(eTutorialNextConditionType.InGame_Up_5thDamagePin)) return;
        float speed = Global(eGlobal.DEFAULT_TENSION_DOWN_SPEED);
        if (Event.KeepsTension) Tremble(isHard: true);
        else Tension -= (IsExhausted ? speed * ExhaustedSink : Event.Sink(speed)) * Time.Delta;
    }

    void Tremble(bool isHard)
    {
        _trembleTime += Time.Delta;
        if (_trembleTime > TremblingTurnTime)
        {
            _trembleTime = 0;
            _tremblesUp = !_tremblesUp;
        }
        float change = isHard ? Time.Delta * HardTrembling : Trembling;
        Tension += _tremblesUp ? change : -change;
    }

    // ---- how the fish gets away: the line is too tight or too slack for too long, or all of it is out ----

    public bool IsTensionLost =>
        _tightTime >= Global(eGlobal.FAIL_MAX_TENSION_DELAY_TIME) || _slackTime >= Global(eGlobal.FAIL_MIN_TENSION_DELAY_TIME) || IsLessonStuck;
    public bool IsLineOut => Distance >= Player(eAbilityType.LineLength) && !Data.IsDamageRace;

    /// <summary>True when the line breaks in a moment unless the player lets go of the reel.</summary>
    public bool IsLineBreaking => TensionShare >= 1 && IsReelHeld && IsRising && !IsExhausted;

    // True when the guide of a lesson has to speak again. Whoever only taps the reel passes no damage line and hardly brings the fish in, and
    // whoever always lets go too late gets no Perfect, so that the lesson would go on for ever. Unless the player has to hit several times, though,
    // a tension between two lines is right, too: only one below the first line is not. While the reel is held, the next hit may be near.
    bool IsLessonStuck => Lessons.IsSafe
        && !IsReelHeld
        && _fruitlessTime >= (IsAboutPerfects ? PatienceForPerfect : PatienceForHit)
        && (Lessons.IsCounting || NextLine == 0);

    static bool IsAboutPerfects => Lessons.IsAbout(eTutorialNextConditionType.InGame_Tension_Combo);

    /// <summary>Called when the tension is lost. Returns false in guided lessons, where it goes back to the middle instead.</summary>
    public bool Lose()
    {
        _isLost = !Lessons.IsSafe;
        if (_isLost) return true;
        ResetTension();
        // The next press hits at once: so even a child who can't read what the guide says gets through. Only a lesson about letting go needs the
        // lines below the tension, as it waits until the tension has sunk past them.
        if (!Lessons.IsAbout(eTutorialNextConditionType.InGame_Down_1stDamagePin)) NextLine = 0;
        return false;
    }

    // ---- the damage lines: each that the rising tension passes hurts the fish, and makes the next Perfect stronger ----

    public float[] DamageLines { get; private set; } = [];           // where they are on the bar, from 0 to 1
    public int NextLine { get; private set; }            // the first one above the tension
    public int LinesPassed { get; private set; }         // how many have hurt the fish since the last Perfect
    int _lastLine = -1;                                  // the one that hit last

    void FindNextLine() => NextLine = Array.FindLastIndex(DamageLines, line => line <= Tension / MaxTension) + 1;

    /// <summary>
    /// Returns the line that hits in this step, if any. No line hits twice in a row, or the player could win by swinging to and fro around one.
    /// </summary>
    public int? PassDamageLine()
    {
        if (!IsReelHeld)
        {
            if (NextLine >= 1 && TensionShare < DamageLines[NextLine - 1]) NextLine--;
            return null;
        }
        if (NextLine >= DamageLines.Length || TensionShare < DamageLines[NextLine]) return null;
        int line = NextLine++;
        if (line == _lastLine) return null;
        if (!IsAboutPerfects) _fruitlessTime = 0;
        return _lastLine = line;
    }

    /// <summary>What a damage line does. The damage is 0 when the fish dodges.</summary>
    public (float Damage, float Bonus, bool IsCritical) HitByLine()
    {
        float damage = NormalDamage;
        bool isCritical = CV_Util.RandomRange(0f, 1f) <= Player(eAbilityType.CriRate) - Fish(eFishAbilityType.CriRateDec);
        if (isCritical) damage *= Global(eGlobal.CRI_MULTIPLE) + Player(eAbilityType.CriDamage) - Fish(eFishAbilityType.CriDamageDec);
        bool isDodged = CV_Util.RandomRange(0f, 100f) >= (1 - (Fish(eFishAbilityType.EvasionRate) - Player(eAbilityType.AccuracyRate))) * 100;
        if (isDodged || damage == 0) return default;
        LinesPassed++;
        return (damage < 0 ? 1 : damage, Player(eAbilityType.AddDamage), isCritical);
    }

    // Below 0 for a player who is too weak for the fish.
    float NormalDamage => (1 - Fish(eFishAbilityType.DamageDec)) * (Player(eAbilityType.Atk) - Fish(eFishAbilityType.Dp))
        * (1 - Data.fishData.tbFish.Ability[(int)eFishAbilityType.DpPer]) * (1 + Player(eAbilityType.DamageInc));

    // ---- letting go: the tension of that moment is judged. Each Perfect moves the damage lines and makes the next one stronger, until a Miss ----

    public int Perfects { get; private set; }            // since the last Miss
    public int ComboLevel => Math.Min(Perfects, TableData.Instance.GetFinalPinComboCount());
    float _judgementWait, _judgementPause;               // seconds until the next judgement is possible: those left, and all since the last one

    public bool CanBeJudged => _judgementWait <= 0;
    public float JudgementProgress => 1 - _judgementWait / _judgementPause;

    public void WaitForJudgement() => _judgementWait = MathF.Max(0, _judgementWait - Time.Delta);

    public void ResetCombo()
    {
        _judgementWait = 0;
        SetPerfects(0);
    }

    public void SetPerfects(int count)
    {
        Perfects = Data.CheckAutoPlay() ? 0 : count;
        // The tables may have no rows for this combo, or too few: the other lines stay where they are.
        float[] moved = [.. TableData.Instance.GetTbTensionDamageList(ComboLevel).Select(row => row.PositionRate / 100f)];
        DamageLines = [.. moved.Concat(DamageLines.Skip(moved.Length)).Take(TableData.Instance.GetTbTensionDamageLineCount())];
        if (Perfects == 0) LinesPassed = 0;
    }

    /// <summary>
    /// Returns null when the last judgement was too short ago, or the tension is too low for one. The damage is null for a player who is too weak to
    /// do any.
    /// </summary>
    public (eFinalPinResult Result, float? Damage)? Judge()
    {
        int group = Data.playerData.GetTbStage()!.FinalFinGroupMatch;
        if (!CanBeJudged || TableData.Instance.GetTbFinalPinInfo(group, Tension / MaxTension) is not { Result: > 0 } row) return null;
        _judgementWait = _judgementPause = row.CoolTime;
        Tension -= Tension * row.TensionDecRate;
        var result = (eFinalPinResult)row.Result;
        float damage = NormalDamage * row.PinDamageMultiple;
        if (result == eFinalPinResult.Miss) SetPerfects(0);
        if (result == eFinalPinResult.Perfect)
        {
            SetPerfects(Perfects + 1);
            _fruitlessTime = 0;
            damage *= 1
                + TableData.Instance.GetTbStackBoostInfoDamageIncRate(LinesPassed)
                + (TableData.Instance.GetTbFinalPinCombo(ComboLevel)?.FinalPinDamageInc ?? 0);
            LinesPassed = 0;
        }
        if (damage <= 0) return (result, null);
        // What the running event changes about this resistance counts twice.
        const eFishAbilityType Resistance = eFishAbilityType.FinalPinDamageDec;
        float left = 1 - Fish(Resistance) * (1 + Data.fishEventData.GetFishEventAbility(Resistance));
        return (result, damage * ((1 + Player(eAbilityType.FinalPinDamageInc)) * left));
    }

    // ---- the fever: reeling fills it, high tension faster. It is spent on the partner's active skill or on some seconds of tapping ----

    public float Fever { get; private set; }             // up to CV_Define.MAX_FEVER
    float _normalRise, _highRise;                        // by how much the tension has risen since it last filled the fever

    public bool IsFeverFull => Fever >= CV_Define.MAX_FEVER;

    public void ResetFever()
    {
        Fever = 0;
        _normalRise = 0;
        _highRise = 0;
    }

    /// <summary>Returns false when nothing changes, as for an exhausted fish.</summary>
    public bool AddFever(float value)
    {
        if (value == 0 || value > 0 && IsFeverFull || IsExhausted || _isLost) return false;
        Fever = Math.Clamp(Fever + value, 0, CV_Define.MAX_FEVER);
        return true;
    }

    void FillFever(float rise)
    {
        float normal = 1 + Player(eAbilityType.NormalFeverInc) - Fish(eFishAbilityType.NormalFeverDec);
        if (Tension <= Global(eGlobal.MAX_NORMAL_TENSION))
        {
            _normalRise += rise;
            if (_normalRise < Global(eGlobal.NORMAL_TENSION_AMOUNT_FOR_FEVER)) return;
            _normalRise = 0;
            AddFever(Global(eGlobal.NORMAL_FEVER_DEFAULT_INC) * normal);
        }
        else
        {
            _highRise += rise;
            if (_highRise < Global(eGlobal.HIGH_TENSION_AMOUNT_FOR_FEVER)) return;
            _highRise = 0;
            float high = 1 + Player(eAbilityType.HighFeverInc) - Fish(eFishAbilityType.HighFeverDec);
            AddFever(Global(eGlobal.HIGH_FEVER_DEFAULT_INC) * normal * high);
        }
    }

    /// <summary>The damage of one tap during the fever.</summary>
    public float TapDamage => MathF.Max(1, NormalDamage)
        * Global(eGlobal.FEVER_NORMAL_DAMAGE_MULTIPLE)
        * (1 + Player(eAbilityType.FeverDamage) - Fish(eFishAbilityType.FeverDamageDec));

    /// <summary>The damage of a partner's skill. The fish can't dodge it, and it always loses something.</summary>
    public static float SkillDamage(float power)
    {
        float damage = (1 - Data.fishData.tbFish.Ability[(int)eFishAbilityType.DpPer]) * (power - Fish(eFishAbilityType.Dp));
        return damage <= 0 ? 1 : damage;
    }

    // ---- the fish's hit points ----

    public bool IsExhausted => Hp <= 0;
    public bool IsLimp;                                  // it has been exhausted for some time: a held reel pulls it in fast

    /// <summary>A stunned fish neither swims off nor begins an event.</summary>
    public static bool IsStunned => Data.fishStatusData.IsPlayFishStatusType(eFishStatusType.Stun);

    /// <summary>
    /// True for a common fish that a predator is to take. Until then it can be neither landed nor exhausted, or the predator would never come.
    /// </summary>
    public static bool IsPrey => Data.fishData is { IsReservePredator: true, tbFish.Rarity: <= 2 };

    /// <summary>No single blow takes more than a set part of the fish's hit points.</summary>
    public float Capped(float damage) => MathF.Min(damage, MaxHp * Global(eGlobal.LIMIT_MAX_FISH_DAMAGE));

    public void AddHp(float change)
    {
        // In guided lessons and in the damage race, the fish loses no hit points.
        if (!Lessons.IsSafe && !Data.IsDamageRace) Hp = MathF.Min(Hp + change, MaxHp);
        if (IsPrey) Hp = MathF.Max(Hp, 1);
    }

    // ---- the distance ----

    /// <summary>How far in front of the boat the fish is in the scene. Beyond the first limit, a metre is only half as long there.</summary>
    public float PlaceInScene => Distance <= CV_Define.POINT_FIRST_LIMIT
        ? Distance / CV_Define.CALCULATE_CASTING_FISH_POS_FOR_DISTANCE
        : (Distance + CV_Define.POINT_FIRST_LIMIT) / 5;

    public bool IsCaught => PlaceInScene <= CV_Define.POINT_ZERO;    // within 7.5 metres of the boat

    public void ChangeDistance()
    {
        Distance += IsReelHeld ? -Pull() : Escape();
        // In guided lessons and in the damage race, the fish neither gets away nor comes in too early. A prey doesn't come in either.
        if (Lessons.IsSafe || Data.IsDamageRace) Distance = MathF.Min(Distance, _castingDistance);
        if (Lessons.IsFishHeld || IsPrey || Data.IsDamageRace && !IsExhausted) Distance = MathF.Max(Distance, Global(eGlobal.QKX_MIN_DISTANCE));
        if (Distance <= CV_Define.POINT_ZERO) Distance = 0;
    }

    // By how many metres the held reel pulls the fish in. The more the tension has risen, the more.
    float Pull()
    {
        if (Event.IsStubborn) return 0;
        if (IsLimp)
        {
            // It comes in by a share of the line's length each second. From far away it comes faster.
            float line = Player(eAbilityType.LineLength);
            float share = (Distance / line) switch { < 0.2f => 0.3f, < 0.4f => 0.4f, < 0.6f => 0.5f, < 0.8f => 0.6f, _ => 0.7f };
            return line * share * Time.Delta;
        }

        float pull = (Player(eAbilityType.DragLength) + 1) * Global(eGlobal.DRAG_LENGTH) / Global(eGlobal.TENSION_VALUE_FOR_FISH_DRAG) * _rise;
        // During the fish event Reverse, a held reel lowers the tension, so the pull is below 0. Then the fish comes in by a metre a second,
        // and one that was exhausted meanwhile by a metre in each step.
        if (IsExhausted) return pull > 0 ? ExhaustedPull * pull : 1;
        return pull > 0 ? pull : Time.Delta;
    }

    // By how many metres the fish swims off while the reel is let go.
    float Escape()
    {
        if (IsExhausted || IsStunned) return 0;
        float speed;
        if (Lessons.IsSafe || Data.IsDamageRace)
            speed = Global(Distance switch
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
            float agility = Fish(eFishAbilityType.Dex) * 0.5f / 100;
            float slack = 1 - Player(eAbilityType.Elasticity) * (1 - Fish(eFishAbilityType.ElasticityDec));
            speed = Fish(eFishAbilityType.MoveSpeed) * (1 + agility + agility * slack);
        }
        return (speed > 0 ? speed : 1) * Time.Delta;
    }
}
