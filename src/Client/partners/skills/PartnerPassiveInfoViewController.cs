namespace Brinecast.Client;

/// <summary>The popup in which the partner learns passive skills. The parameter "index" tells which skill to explain first.</summary>
public sealed class PartnerPassiveInfoViewController : PartnerLessonPopup
{
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(parameters.GetValueOrDefault<int>("index"));
    }

    protected override PartnerLesson[] Lessons() => PartnerLessons.Passive();
}
