using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The number that pops up beside the fish when it is hit, or the word for a miss. Slow motion doesn't slow it.</summary>
public sealed class LW_InGame_EffectDamage : View
{
    const Ease aniEaseType = Ease.OutElastic;
    const float Line = 58;                               // units from one number to the next above it

    readonly Widget imageMiss, imageMaxDamage;
    readonly Label textNormalDamage, textCriDamage, textAddDamage;

    public void Init(LW_InGame_Ui _inGame, float _fishMaxHp, int _damage, int _addDamage, bool _isCri)
    {
        float most = CV_App.Instance.GetGlobal(CV_Enum.eGlobal.LIMIT_MAX_FISH_DAMAGE) * _fishMaxHp;
        // A guided lesson always shows the full number: its fish loses no hit points, but the player is to see that each Perfect does more damage.
        bool isMost = most <= _damage + _addDamage && !TutorialManager.Instance.IsSafe;
        if (isMost) (_damage, _addDamage) = ((int)most, 0);

        Place(_inGame, new(CV_Util.RandomRange(-50, 50), CV_Util.RandomRange(0, 50)));
        KeepOffOthers(_inGame.Extent.Y / 2 - _inGame.fishDamageParent.At.Y - Line / 2);
        if (isMost) Pop(imageMaxDamage, 1.5f, 0.8f);
        textAddDamage.Active = _addDamage >= 1;
        textAddDamage.Text = $"{_addDamage}";
        var text = _isCri ? textCriDamage : textNormalDamage;
        text.Active = true;
        text.Text = $"{_damage}";
        Pop(text.Parent!, 2, 1).OnDone(OnCompleteAni);   // both numbers as one: each by itself would cover the other while it is large
    }

    public void SetMiss(LW_InGame_Ui _inGame)
    {
        Place(_inGame, default);
        Pop(imageMiss, 1.5f, 0.8f).OnDone(OnCompleteAni);
    }

    void Place(LW_InGame_Ui page, Vector2 at)
    {
        foreach (var widget in new[] { imageMiss, imageMaxDamage, textNormalDamage, textCriDamage, textAddDamage }) widget.Active = false;
        page.fishDamageParent.At = page.fishInfo.At + new Vector2(30, 80);
        Object.SetParentLocalReset(page.fishDamageParent.Object);
        At = at;
    }

    // Two numbers on one line would read as one. When quick taps have piled them up to the top of the page, the oldest one makes room.
    void KeepOffOthers(float top)
    {
        var others = Object.Parent!.GetComponentsInChildren<LW_InGame_EffectDamage>(includeInactive: false).Where(other => other != this).ToList();
        var start = At;
        while (others.Find(other => MathF.Abs(other.At.Y - At.Y) < Line) is { } near)
        {
            At = At with { Y = near.At.Y + Line };
            if (At.Y <= top) continue;
            others[0].OnCompleteAni();
            others.RemoveAt(0);
            At = start;
        }
    }

    static Tween Pop(Widget widget, float from, float seconds)
    {
        widget.Active = true;
        widget.Scale = new(from);
        return Tween.Scale(widget.Object, 1, seconds, aniEaseType).Unscaled();
    }

    void OnCompleteAni() => CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Effect, Object);
}
