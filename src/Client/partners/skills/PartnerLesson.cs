using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Something at which a partner can get better: what it does now, what it would do next, and what that takes.
public sealed class PartnerLesson(string picture, string textKey, int id)
{
    public readonly string Picture = picture;
    public readonly string Name = CV_Localization.GetText($"{textKey}Name_{id}", eTextCategory.Partner), Text = CV_Localization.GetText($"{textKey}desc_{id}", eTextCategory.Partner);

    public int? Level, NextLevel;                        // null for what has no levels
    public bool IsLocked, IsNew, IsChosen;               // IsNew: can be learned or practised now
    public string Now = "", Next = "";                   // what it does; empty when there is nothing to tell
    public (string Of, int Level)? Condition;            // for what is locked: who or what has to reach which level
    public int? ListedFrom;                              // the level that its cell names meanwhile
    public string ConditionMark = "";                    // before that level, where it isn't plain whose it is
    public bool IsConditionMet = true;
    public bool HasGuide;                                // while locked, it tells what unlocking is good for
    public PartnerStep? Step;                            // what the next level takes
    public Func<WaitForResponse>? Learn;                 // null when nothing is left to learn

    public string LevelText => IsLocked ? ConditionMark + Lv(ListedFrom) : Lv(Level);
    public static string Lv(int? level) => level is { } number ? CV_Localization.GetLevel(number) : "";

    // What opens with a level asks for nothing else.
    public Need[] Needs() => Step == null || IsLocked && Condition != null ? [] :
    [
        .. Step.Materials.Append(new((int)eItemType.ConsumeItem, Step.CostType, Step.CostCount)).Where(need => need.Count > 0).Select(need => new Need(need.ItemType, need.ItemIndex, need.Count) { IsGrouped = true }),
    ];
}

public sealed class PartnerLessonCell : Cell<PartnerLesson>
{
    readonly Picture _icon;
    readonly Label _name, _level;
    readonly Widget _lock, _chosen, _newMark;

    protected override void Show(PartnerLesson lesson)
    {
        (_icon.Source, _icon.Alpha) = (lesson.Picture, lesson.IsLocked ? 0.5f : 1);
        (_name.Text, _level.Text) = (lesson.Name, lesson.LevelText);
        (_lock.Active, _chosen.Active, _newMark.Active) = (lesson.IsLocked, lesson.IsChosen, lesson.IsNew);
    }

    public override void ShowSample() => Shown = new("Partner_Passive_101", "PartnerSkill", 101) { Level = 2, IsNew = true, IsChosen = true };
}

// An extra of a skill in one line: its name, or from which level of the skill on it can be learned.
public sealed class PartnerExtraCell : Cell<PartnerLesson>
{
    readonly Picture _icon;
    readonly Label _text;
    readonly Widget _lock, _newMark;

    protected override void Show(PartnerLesson extra)
    {
        (_icon.Source, _icon.Alpha, _text.Text) = (extra.Picture, extra.IsLocked ? 0.5f : 1, extra.IsLocked ? extra.LevelText : extra.Name);
        (_lock.Active, _newMark.Active) = (extra.IsLocked, extra.IsNew);
    }

    public override void ShowSample() => Shown = new("Partner_ActiveBuff_112", "PartnerSkill", 112) { IsLocked = true, IsNew = true, ListedFrom = 3, ConditionMark = PartnerLessons.OfSkill };
}
