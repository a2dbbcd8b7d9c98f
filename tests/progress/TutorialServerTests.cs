using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class TutorialServerTests : ServerTest
{
    // The steps that a client reports; for each of them the step that the player has reached then, or -1 for a refusal; and the coins that it brings.
    [Theory]
    [InlineData(new[] { 0, 1, 1, 0, 2 }, new[] { 1, 2, 2, 2, 3 }, new[] { 0, 100, 0, 0, 50 })]
    [InlineData(new[] { 1, 0, 2, 1, 2, 3 }, new[] { -1, 1, -1, 2, 3, -1 }, new[] { 0, 0, 0, 100, 50, 0 })]
    public void Each_lesson_pays_once_and_none_can_be_skipped(int[] steps, int[] expected, int[] coins)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            int before = Lobby().player.coin;
            var reply = _angler.Ask(new UserTutorialStepUpService { Context = { step_idx = steps[i] } });
            Assert.Equal(
                (expected[i], coins[i]),
                (reply.code == ResultCode.Success ? reply.tutorial.current_step : -1, Lobby().player.coin - before));
        }
        // The first lesson also brings two presents for partners. The player had three.
        Assert.Equal(5, _angler.Succeed(new ReadPartnerInfoAllService()).partner_inven.Single(item => item.item_idx == 7301).count);
    }

    [Fact]
    public void What_was_explained_stays_explained()
    {
        _angler.Succeed(new UserConstentsTutoralService { Context = { contents_type = (int)eContentsTutorialType.AquaRoom } });
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new UserConstentsTutoralService { Context = { contents_type = 99 } }).code);
        Assert.Equal(
            [(int)eContentsTutorialType.AquaRoom],
            Lobby().contentstutorial.Where(content => content.contents_state).Select(content => content.contents_type));
    }
}
