
namespace Brinecast.Client;

// The skills that always help. "index" is the one to begin with.
public sealed class PartnerPassiveInfoViewController : PartnerLessonPopup
{
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(parameters.GetValueOrDefault<int>("index"));
    }

    protected override PartnerLesson[] Lessons() => PartnerLessons.Passive();
}
