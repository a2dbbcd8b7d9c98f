
namespace Brinecast.Client;

// Where the partner practises cheers. It begins with the one in use. Who leaves is back at the choice of one.
public sealed class PartnerCheerInfoViewController : PartnerLessonPopup
{
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(Array.FindIndex(Partners.GetPartnerCheerData(), cheer => cheer.Selected));
    }

    protected override PartnerLesson[] Lessons() => PartnerLessons.Cheers();
    protected override bool HasMarks => true;

    protected override void ButtonClose()
    {
        base.ButtonClose();
        Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerCheer, ActivePartnerMainInteraction.Nothing);
    }
}
