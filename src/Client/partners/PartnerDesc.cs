using Brinecast.Contract;

namespace Brinecast.Client;

// An owned partner. News about them come as a new object, so one that a screen keeps still tells how it was.
public class PartnerDesc
{
    public int PartnerIndex, Level = 1;
    public int Exp;                                      // counted from the very beginning
    public bool Selected, NameCheck, IsNew;              // NameCheck: had a name already, so the next one costs
    public string NickName = "";                         // empty until the player gives one
    public tb_Partner Item = new();
    public string Name => NickName == "" ? Item.GetName() : NickName;
}

// A page of the popup in which the player chooses who comes along.
public class PartnerProfileDesc
{
    public required PartnerSkillDesc Skill;
    public int PartnerIndex, PartnerLevel;
    public bool Selected;
    public string PartnerNickName = "";
}
