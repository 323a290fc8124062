/*
 * Tests the prize wheel in a running game: spinning, paying for another spin and giving the wheel
 * up. The server's answers end up in World.Wheel, where isReceive marks the prizes won, so tests
 * count those after running the game long enough for a spin.
 */
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

/// <summary>The wheel of prizes that a scored level wins.</summary>
public sealed class SecondWorldWheelTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private Hand Hand => game.Hand;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheWheelPaysWhatItShowsAndAsksBeforeItIsGivenUp()
    {
        game.Open(GameState.SecondWorldTurnTablePanel);
        Hand.Click("btnStart");
        game.App.Run(9);
        Assert.Equal(1, World.Wheel.turntableData.Count(slot => slot.isReceive == 1));

        // Exactly the price is enough.
        var price = World.Wheel.consumeRewardList[0];
        Purse.Set((GoodsType)price.itemId, price.itemNum);
        Hand.Click("btnStart");
        game.App.Run(1);
        Hand.Click("closeBtn");
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonDialog)); // It still turns.
        // With the step before the close button this makes 9 again, as long as the first spin was
        // given.
        game.App.Run(8);
        Assert.Equal(2, World.Wheel.turntableData.Count(slot => slot.isReceive == 1));

        Hand.Click("closeBtn");
        // Cancel in this question means giving up: it closes the panel and empties the wheel.
        Hand.Click("CancelBtnObj");
        game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.SecondWorldTurnTablePanel));
        Assert.Empty(World.Wheel.turntableData);
    }

    [Fact]
    public void ASecondTapOnTheWheelSpinsItNoSecondTime()
    {
        game.Open(GameState.SecondWorldTurnTablePanel);
        var start = Hand.Sight.Find("btnStart").Get<Button>()!;
        // The delay keeps the first request unanswered while the second tap arrives, the moment in
        // which a double spin could happen.
        game.App.Get<Lockstep>().Latency = 30;
        start.Click();
        start.Click();
        game.App.Run(2);
        Assert.Equal(1, World.Wheel.turntableData.Count(slot => slot.isReceive == 1));
    }

    [Theory]
    [InlineData("YesBtnObj", true)]
    [InlineData("CancelBtnObj", false)]
    public void WhoCannotGiveTheWheelUpTriesAgainOrLeavesItAllTheSame(string answer, bool isGivenUp)
    {
        game.Open(GameState.SecondWorldTurnTablePanel);
        Hand.Click("btnStart");
        game.App.Run(9);
        // Loses the reply to giving up, which leads to a second question. Yes tries again and
        // empties the wheel; Cancel leaves with its prizes still there. The panel closes either
        // way.
        NetWorkManager.Instance.LostReplyId = NetMessageId.WORLD2_DELETE_TURNTABLE;
        Hand.Click("closeBtn");
        Hand.Click("CancelBtnObj");
        game.App.Run(1);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.SecondWorldTurnTablePanel));

        Hand.Click(answer);
        game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.SecondWorldTurnTablePanel));
        Assert.Equal(isGivenUp, World.Wheel.turntableData.Count == 0);
    }
}
