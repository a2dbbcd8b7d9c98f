using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The popup in which the partner learns the active or the auto skill (the parameter "skill_type") and its extras. When the parameter
/// "buff" is true, it explains the extra number "select_index" first.
/// </summary>
public sealed class PartnerSkillDetailViewController : PartnerLessonPopup
{
    readonly Label _kind;

    ePartnerSkillType _skillType = ePartnerSkillType.ActiveSkill;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _skillType = parameters.GetValueOrDefault<ePartnerSkillType>("skill_type");
        _kind.Text = CV_Localization.GetText(
            _skillType == ePartnerSkillType.ActiveSkill ? "PartnerSkill_Active" : "PartnerSkill_Auto", eTextCategory.Partner);
        Open(parameters.GetValueOrDefault<bool>("buff") ? 1 + parameters.GetValueOrDefault<int>("select_index") : 0);
    }

    protected override PartnerLesson[] Lessons() => PartnerLessons.Skill(_skillType, conditionMark: "");
}
