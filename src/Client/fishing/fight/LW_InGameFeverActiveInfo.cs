using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The bar of the running fever. It runs out while the player taps, and counts the damage that the taps do.</summary>
public sealed class LW_InGameFeverActiveInfo : View
{
    const float Seconds = 4;                             // until a full bar has run out

    readonly Bar feverBar;
    readonly Label textTotalDamage;

    LW_InGame_Ui? inGame;

    public int TotalDamage { get; private set; }

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        SetActive(false);
    }

    public void SetActive(bool isActive)
    {
        Active = isActive;
        if (!isActive) return;
        TotalDamage = 0;
        AddDamage(0);
        feverBar.Value = 1;
        var fishEvent = CV_DataManager.Instance.fishEventData;
        if (fishEvent.Rule.EndsInFever) fishEvent.InitFishEvent();
    }

    public void AddDamage(int damage)
    {
        TotalDamage += damage;
        textTotalDamage.Text = Numbers.Write($"{TotalDamage}");
        Tween.Kill(textTotalDamage.Object);
        textTotalDamage.Scale = new Vector2(1.2f);
        Tween.Scale(textTotalDamage.Object, 1, 0.1f);
    }

    protected override void OnFixedUpdate()
    {
        feverBar.Value -= Time.Delta / Seconds;
        if (feverBar.Value <= 0 && inGame?.nowFightingEvent == eFightingEvent.Fever_start) inGame.SetFightingEvent(eFightingEvent.Fever_result);
    }
}
