namespace Brinecast.Client;

/// <summary>The popup in which the partner learns cheers. It begins with the cheer in use. When it closes, the list of cheers opens again.</summary>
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
