using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The partner says something, with her portrait, and slides in for it.
public sealed class LW_InGame_PartnerNotice : View
{
    const float startPosX = -720, animationTime = 0.25f;

    readonly Picture imagePartner;
    readonly Label textParnterName, comment;

    // Without a duration it stays until it is removed.
    public static LW_InGame_PartnerNotice Show(Widget parent, string comment, int emotion = 0, float duration = 0)
    {
        var notice = CV_PoolManager.Instance.SpawnUi("PartnerNotice").SetParentLocalReset(parent.Object).GetComponent<LW_InGame_PartnerNotice>()!;
        notice.Open(comment, emotion, duration);
        return notice;
    }

    public void Open(string _comment, int _emotionType, float _during)
    {
        At = new(startPosX, 0);
        Tween.LocalX(Object, 0, animationTime, Ease.OutCubic);
        Introduce(imagePartner, textParnterName, _emotionType);
        comment.Text = _comment;
        if (_during > 0) Invoke(RemoveNotice, _during);
    }

    public void RemoveNotice()
    {
        CancelInvoke();
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Ui, Object);
    }

    public static void Introduce(Picture portrait, Label name, int emotion)
    {
        var partner = GameIoc.PartnerViewModel.GetSelectedPartner();
        portrait.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner.PartnerIndex, emotion);
        name.Text = partner.Name;
    }

    public override void ShowSample()
    {
        Open("Perfect! I'm writing that down!", 1, 0);
        (imagePartner.Source, textParnterName.Text) = (ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, 70001, 1), "Wren");
    }
}
