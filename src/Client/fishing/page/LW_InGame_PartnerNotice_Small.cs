/*
 * Fills a small notice with the selected partner's portrait, name and a randomly chosen line for
 * the occasion, and unfolds it by growing its height from 0 to 1. The auto skill's notice folds up
 * by itself after 2.5 seconds, while the exhausted fish's stays until AniPlayPopOff or Despawn is
 * called.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A small notice with which the partner tells that the auto skill is used, or that the fish is exhausted.</summary>
public sealed class LW_InGame_PartnerNotice_Small : View
{
    const float autoSkillActiveTime = 2.5f;

    readonly Widget objTransform;
    readonly Picture iconPartner;
    readonly Label textParnterName, comment;

    public void OpenAutoSkill()
    {
        // Opens before the timer is set, because Open calls Despawn, whose CancelInvoke would drop
        // the timer again.
        Open("Auto");
        Invoke(AniPlayPopOff, autoSkillActiveTime);
    }

    public void OpenFishDie() => Open("Groggy");

    void Open(string occasion)
    {
        Despawn();
        Active = true;
        LW_InGame_PartnerNotice.Introduce(iconPartner, textParnterName, 0);
        int partner = GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex;
        comment.Text = CV_Localization.GetText($"InGame_PartnerNotice_{occasion}_{CV_Util.RandomRange(1, 4)}_{partner}", eTextCategory.InGame);
        objTransform.Scale = new(1, 0);
        Tween.ScaleY(objTransform.Object, 1, 0.1f, Ease.OutCubic);
    }

    public void AniPlayPopOff() => Tween.ScaleY(objTransform.Object, 0, 0.1f, Ease.OutCubic).OnDone(Despawn);

    public void Despawn()
    {
        CancelInvoke();
        Tween.Kill(objTransform.Object);
        Active = false;
    }
}
