using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Something that a partner can learn and improve, such as a skill or a cheer: what it does, what the next level does, and what that costs.
/// </summary>
public sealed class PartnerLesson(string picture, string textKey, int id)
{
    public readonly string Picture = picture;
    public readonly string Name = CV_Localization.GetText($"{textKey}Name_{id}", eTextCategory.Partner);
    public readonly string Text = CV_Localization.GetText($"{textKey}desc_{id}", eTextCategory.Partner);

    public int? Level, NextLevel;                        // null for an extra, which has no levels. NextLevel is also null at the highest level
    public bool IsLocked, IsNew, IsChosen;               // IsNew: has a mark, because the next level can be learned
    public string Now = "", Next = "";                   // what this level and the next one do; empty when there is nothing to tell
    public (string Of, int Level)? Condition;            // while locked: the name of the partner or skill, and the level that it has to reach
    public int? ListedFrom;                              // while locked: the level that is shown in the list
    public string ConditionMark = "";                    // stands before that level, to tell that it is the skill's and not the partner's
    public bool IsConditionMet = true;
    public bool HasGuide;                                // while locked: a text tells that it works by itself once it is unlocked
    public PartnerStep? Step;                            // what the next level costs
    public Func<WaitForResponse>? Learn;                 // null when nothing is left to learn

    public string LevelText => IsLocked ? ConditionMark + Lv(ListedFrom) : Lv(Level);
    public static string Lv(int? level) => level is { } number ? CV_Localization.GetLevel(number) : "";

    /// <summary>What the player has to pay for the next level. Unlocking costs nothing when it only depends on a level.</summary>
    public Need[] Needs() => Step == null || IsLocked && Condition != null ? [] :
    [
        .. Step.Materials
            .Append(new((int)eItemType.ConsumeItem, Step.CostType, Step.CostCount))
            .Where(need => need.Count > 0)
            .Select(need => new Need(need.ItemType, need.ItemIndex, need.Count) { IsGrouped = true }),
    ];
}

public sealed class PartnerLessonCell : Cell<PartnerLesson>
{
    readonly Picture _icon;
    readonly Label _name, _level;
    readonly Widget _lock, _chosen, _newMark;

    protected override void Show(PartnerLesson lesson)
    {
        _icon.Source = lesson.Picture;
        _icon.Alpha = lesson.IsLocked ? 0.5f : 1;
        (_name.Text, _level.Text) = (lesson.Name, lesson.LevelText);
        _lock.Active = lesson.IsLocked;
        _chosen.Active = lesson.IsChosen;
        _newMark.Active = lesson.IsNew;
    }

    public override void ShowSample() => Shown = new("Partner_Passive_101", "PartnerSkill", 101) { Level = 2, IsNew = true, IsChosen = true };
}

/// <summary>One line for an extra of a skill. It shows the name, or while locked the level of the skill that unlocks it.</summary>
public sealed class PartnerExtraCell : Cell<PartnerLesson>
{
    readonly Picture _icon;
    readonly Label _text;
    readonly Widget _lock, _newMark;

    protected override void Show(PartnerLesson extra)
    {
        _icon.Source = extra.Picture;
        _icon.Alpha = extra.IsLocked ? 0.5f : 1;
        _text.Text = extra.IsLocked ? extra.LevelText : extra.Name;
        (_lock.Active, _newMark.Active) = (extra.IsLocked, extra.IsNew);
    }

    public override void ShowSample() => Shown = new("Partner_ActiveBuff_112", "PartnerSkill", 112)
    {
        IsLocked = true, IsNew = true, ListedFrom = 3, ConditionMark = PartnerLessons.OfSkill,
    };
}
