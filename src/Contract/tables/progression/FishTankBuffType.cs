/*
 * Numbers the kinds of fish tank buff, with 0 for none.
 */
namespace Brinecast.Contract;

public enum FishTankBuffType
{
    None = 0, GrowthSpeedIncrease = 1, GainCurrencyIncrease = 2, SpecialCurrency = 3
}
