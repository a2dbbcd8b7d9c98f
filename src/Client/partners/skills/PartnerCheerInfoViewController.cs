
namespace Brinecast.Client;

// Where the partner practises cheers. "index" is the one to begin with. Who leaves is back at the choice of one.
public sealed class PartnerCheerInfoViewController : PartnerLessonPopup
{
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(parameters.GetValueOrDefault<int>("index"));
    }

    protected override PartnerLesson[] Lessons() => PartnerLessons.Cheers();

    protected override void ButtonClose()
    {
        base.ButtonClose();
        Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerCheer, ActivePartnerMainInteraction.Nothing);
    }
}
