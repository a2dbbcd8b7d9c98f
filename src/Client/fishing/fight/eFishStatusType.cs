namespace Brinecast.Client;

public enum eFishStatusType { None, Bleeding, Stun, Slow, Weak, MAX }
public enum eFishStatusBuffType { None, Partner_Skill_Active, Partner_Skill_Auto }
