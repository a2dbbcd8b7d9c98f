/*
 * Keeps the last combo count and turns it into a step index, which picks the one cheer widget to
 * show and tells SetCombo when the cheer changes. SetActive shows or hides the view by that stored
 * count.
 */
using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Cheers for a high combo: many Perfects without a Miss between them.</summary>
public sealed class InGame_HighComboEffect : View
{
    static readonly int[] Steps = [5, 10, 20, 30];       // from each of these combos on, the cheer is a greater one

    readonly Label textComboCount;
    readonly List<Widget> textComboValue = [];
    int _comboCount;

    public void SetActive(bool isActive, bool isReset)
    {
        // Tests the count before the reset below clears it.
        Alpha = isActive && _comboCount >= Steps[0] ? 1 : 0;
        if (isReset) _comboCount = 0;
    }

    public void SetCombo(int count)
    {
        var (before, now) = (StepOf(_comboCount), StepOf(count));
        _comboCount = count;
        if (now < 0) return;
        if (count == Steps[0])
        {
            Alpha = 1;
            Swell(Object);
            CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Open);
        }
        textComboCount.Text = $"{count}";
        Swell(textComboCount.Object);
        for (int i = 0; i < textComboValue.Count; i++) textComboValue[i].Active = i == now;
        if (now != before) Swell(textComboValue[now].Object);
    }

    /// <summary>
    /// 12 gives 1, as 10 is the last step reached; below 5 it gives -1.
    /// </summary>
    static int StepOf(int count) => Array.FindLastIndex(Steps, step => count >= step);

    static void Swell(SceneObject thing)
    {
        Tween.Kill(thing);
        thing.LocalScale = new Vector3(1.5f);
        Tween.Scale(thing, 1, 0.3f, Ease.OutBack);
    }

    public override void ShowSample()
    {
        // 10 skips the opening at exactly 5, so SetActive must follow to show the view.
        SetCombo(10);
        SetActive(true, false);
    }
}
