using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The skills of one partner.</summary>
public class PartnerSkillDesc
{
    public int PartnerIndex;
    public PartnerPassiveSkillDesc[] Passive = [];
    public PartnerCommonSkillDesc Active = new(), Auto = new();
}

public class PartnerPassiveSkillDesc
{
    public int SkillIndex, SkillId, Level;
    public bool Unlocked;
    public tb_PartnerSkillPassiveEx Item = new();
    public tb_PartnerSkillPassiveEx? NextItem;           // null at the top level
}

/// <summary>A partner's active skill, which the player starts, or the auto skill, which the partner starts.</summary>
public class PartnerCommonSkillDesc
{
    public int SkillIndex, SkillId, Level;
    public bool Unlocked;
    public PartnerSkillDetailDesc Item = new();
    public PartnerSkillDetailDesc? NextItem;
    public Func<int, PartnerSkillDetailDesc?> Detail = _ => null;    // finds the row of a level
    public PartnerSkillBuffDesc[] Buffs = [];

    public bool IsBuffNotifications(PartnerSkillBuffDesc buff) => !buff.Unlocked && Level >= buff.ConditionLevel;
}

/// <summary>One level of an active or auto skill. The times are seconds between two uses.</summary>
public class PartnerSkillDetailDesc
{
    public int SkillIndex, Statuseffect1, Statuseffect2, damage;
    public float skillTimeMin, skillTimeMax;
    public float[] Abilities = [];
    public PartnerStep? Step;                            // the price of this level; null when the tables lack the level

    public PartnerSkillDetailDesc() { }

    public PartnerSkillDetailDesc(tb_PartnerSkillActiveEx row) : this(row.Index, row.Step, row.Ability)
    {
        Statuseffect1 = row.SkillStatuseffect;
        Statuseffect2 = row.SkillStatuseffect2;
        damage = row.Damage;
    }

    public PartnerSkillDetailDesc(tb_PartnerSkillAutoEx row) : this(row.Index, row.Step, row.Ability)
    {
        Statuseffect1 = row.SkillStatusEffect;
        Statuseffect2 = row.SkillStatusEffect2;
        damage = row.Damage;
        (skillTimeMin, skillTimeMax) = (row.SkillTimeMin, row.SkillTimeMax);
    }

    PartnerSkillDetailDesc(int index, PartnerStep step, float[] abilities)
    {
        SkillIndex = index;
        Step = step;
        Abilities = abilities;
    }
}

/// <summary>An extra effect, which can be learned once the active or auto skill has reached a certain level.</summary>
public class PartnerSkillBuffDesc
{
    public int SkillId, ConditionLevel;
    public bool Unlocked;
    public float[] Abilities = [];
}
