namespace Brinecast.Contract;

/// <summary>The ways to pay for a step of reinforcement. Item: coins, pearls and mostly a thing.</summary>
public enum eItemReinforceCostType { Item, Coral, Coupon }
