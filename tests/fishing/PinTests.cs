/*
 * Checks the grades of casts and brakes at and around their limits, without a running game.
 */
using Brinecast.Client;

namespace Brinecast.Tests;

public class PinTests
{
    [Theory]
    [InlineData(350, 5, eCastResult.Good)]
    [InlineData(100, 109, eCastResult.Perfect)]
    [InlineData(100, 131, eCastResult.Miss)]
    [InlineData(-1000, 805, eCastResult.Perfect)]            // the rings turn on and on: 1805 degrees are five turns and 5 degrees
    public void A_cast_is_as_good_as_the_pins_are_close(float inside, float outside, eCastResult expected) =>
        Assert.Equal(expected, LW_InGameCast.Grade(inside, outside));

    [Theory]
    [InlineData(-20, eBrakeResult.Perfect)]
    [InlineData(50, eBrakeResult.Good)]
    [InlineData(50.5, eBrakeResult.Miss)]
    public void A_brake_is_as_good_as_its_pin_is_central(float pin, eBrakeResult expected) => Assert.Equal(expected, LW_InGameBrake.Grade(pin));
}
