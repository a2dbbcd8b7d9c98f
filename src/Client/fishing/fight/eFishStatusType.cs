namespace Brinecast.Client;

/// <summary>The effects that the partner's skills put on a fish.</summary>
public enum eFishStatusType { None, Bleeding, Stun, Slow, Weak, MAX }

/// <summary>The skill that puts an effect on the fish. What the skill has learned makes the effect stronger.</summary>
public enum eFishStatusBuffType { None, Partner_Skill_Active, Partner_Skill_Auto }
