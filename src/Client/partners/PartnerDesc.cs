using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// A partner whom the player has. Each reply about the partner makes a new object, so a screen can keep an old one to compare with.
/// </summary>
public class PartnerDesc
{
    public int PartnerIndex, Level = 1;
    public int Exp;                                      // in total, over all levels
    public bool Selected, NameCheck, IsNew;              // NameCheck: was named before, so another name costs something
    public string NickName = "";                         // empty until the player gives one
    public tb_Partner Item = new();
    public string Name => NickName == "" ? Item.GetName() : NickName;
}

/// <summary>What Partner_PopupChange shows about a partner. There the player chooses who comes along.</summary>
public class PartnerProfileDesc
{
    public required PartnerSkillDesc Skill;
    public int PartnerIndex, PartnerLevel;
    public bool Selected;
    public string PartnerNickName = "";
}
