using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A notice with which the partner says something. It slides in with the partner's portrait.</summary>
public sealed class LW_InGame_PartnerNotice : View
{
    /// <summary>The expressions of the portrait; 0 is the usual one.</summary>
    public const int Happy = 1, Worried = 2;

    const float startPosX = -720, animationTime = 0.25f;

    readonly Picture imagePartner;
    readonly Label textParnterName, comment;

    /// <summary>With a duration of 0, the notice stays until it is removed.</summary>
    public void Open(string _comment, int _emotionType, float _during)
    {
        RemoveNotice();
        Active = true;
        At = new(startPosX, 0);
        Tween.LocalX(Object, 0, animationTime, Ease.OutCubic);
        Introduce(imagePartner, textParnterName, _emotionType);
        comment.Text = _comment;
        if (_during > 0) Invoke(RemoveNotice, _during);
    }

    public void RemoveNotice()
    {
        CancelInvoke();
        Tween.Kill(Object);
        Active = false;
    }

    public static void Introduce(Picture portrait, Label name, int emotion)
    {
        var partner = GameIoc.PartnerViewModel.GetSelectedPartner();
        portrait.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner.PartnerIndex, emotion);
        name.Text = partner.Name;
    }

    public override void ShowSample()
    {
        Open("Perfect! I'm writing that down!", Happy, 0);
        imagePartner.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, 70001, Happy);
        textParnterName.Text = "Wren";
    }
}
