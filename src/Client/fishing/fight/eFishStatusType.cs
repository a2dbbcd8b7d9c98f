namespace Brinecast.Client;

// The effects that the partner's skills put on a fish.
public enum eFishStatusType { None, Bleeding, Stun, Slow, Weak, MAX }

// The skill that puts an effect on the fish. What the skill has learned makes the effect stronger.
public enum eFishStatusBuffType { None, Partner_Skill_Active, Partner_Skill_Auto }
