using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The clock of a cup's fight. In a race against time it counts up. Where only the damage counts it counts down, and exhausts the fish at 0.
/// </summary>
public sealed class LW_InGame_MasterCupInfo : View
{
    readonly Label _time;
    readonly Widget _clock;

    LW_InGame_Ui inGame = null!;
    float limitTime;                                     // seconds
    DateTime suspendTime;

    public float maxScore;                               // the player's best damage in this cup so far

    static CV_DataManager Data => CV_DataManager.Instance;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        _clock.Active = false;
        if (!Data.IsCupPlay || GameIoc.MasterCupViewModel.GetNowMasterCupDesc() is not { } cup) return;
        maxScore = cup.MasterCups.MyRankingInfo.UserScore;
        limitTime = TableData.Instance.GetMastercup(cup.MasterCups.MasterCupIndex)?.LimitTime ?? 0;
    }

    public void SetActive(bool isActive) => Active = isActive;

    public void SetStartFighting()
    {
        SetActive(true);
        _clock.Active = Data.IsCupPlay && Data.masterCupType is eMasterCupType.TIME_ATTACK or eMasterCupType.QKX;
        SetTime(0);
        if (!Data.IsDamageRace) return;
        SetQkxDamage(0);
        SetMaxQkxDamage(maxScore);
    }

    public void SetTime(float flowTime)
    {
        if (Data.masterCupType == eMasterCupType.TIME_ATTACK) _time.Text = Numbers.Write($"{flowTime:F2}");
        if (!Data.IsDamageRace) return;
        int left = (int)MathF.Max(0, limitTime - flowTime);
        _time.Text = $"{left / 60}:{left % 60:D2}";
        _time.Colour = left < 10 ? "gold" : "white";
        if (flowTime >= limitTime && inGame.fish is { } fish && !fish.IsDie())
        {
            fish.SetFishDie();
            inGame.fishInfo.SetHp();
        }
    }

    public void SetQkxDamage(float damage) => inGame.fishInfo.SetQkxDamage(damage);
    public void SetMaxQkxDamage(float damage) => inGame.fishInfo.SetMaxQkxDamage(damage);

    // Adds the time for which the window was minimised or the computer slept, so that nobody stops the clock that way.
    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            suspendTime = CV_Time.GetNowUtc();
            return;
        }
        if (!_clock.Active || inGame.nowStatus != eInGameStatus.Fighting) return;
        inGame.fightingTime += (float)(CV_Time.GetNowUtc() - suspendTime).TotalSeconds;
        SetTime(inGame.fightingTime);
    }

    public override void ShowSample() => _time.Text = "1:05";
}
