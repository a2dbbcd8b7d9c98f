namespace Brinecast.Contract;

/// <summary>The ways to pay for a step of reinforcement. Item stands for coins and pearls and, for most steps, an item.</summary>
public enum eItemReinforceCostType { Item, Coral, Coupon }
