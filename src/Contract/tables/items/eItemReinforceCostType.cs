namespace Brinecast.Contract;

// The ways to pay for a step of reinforcement. Item: coins, pearls and mostly a thing.
public enum eItemReinforceCostType { Item, Coral, Coupon }
