/*
 * Checks what happens to diamonds, coins and prizes when the server answers late, taps come twice
 * or midnight passes. Tests that need the panel open it with OpenWheel, act through the inherited
 * click helpers, let time pass with Settle and then compare balances, taken slots and
 * FortunePrizes. Won prizes wait in FortunePrizes until they are paid, so an empty queue means
 * that nothing is owed any more.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Tests.Activities;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>The lucky wheel with a slow server, a hasty player or the end of the day.</summary>
public sealed class WheelPaymentTests : ActivityTest
{
    private const float SecondsOfARoll = 8;

    private static TurnTableManager Wheel => TurnTableManager.Instance;

    private int LatencyInFrames
    {
        set => Game.App.Get<Lockstep>().Latency = value;
    }

    /// <param name="buttons">What the player presses before leaving the wheel, while the server still counts the diamonds.</param>
    /// <param name="areAll">Whether that buys all prizes, and not a single spin.</param>
    [Theory]
    [InlineData("SpinBtn", false)]
    [InlineData("BuyAllBtn,YesBtnObj", true)]
    public void WhoLeavesBeforeTheServerAnswersGetsThePrizesNevertheless(string buttons, bool areAll)
    {
        TurnTableKeys.FreeSpins.Value = 1;
        Own(GoodsType.Diamond, TurnTableManager.BuyAllPrice);
        OpenWheel();
        // Summed before the clicks, and for gold alone, because the comparison below is made in
        // coins.
        var prizes = Wheel.Slots.Where(slot => slot.Item.ItemType == TurnTableItemType.Gold).Sum(slot => slot.Item.ItemCount);
        var coins = Player.GetGoods(GoodsType.Coin);
        // Set once the wheel has opened, so that it is the answers to the clicks that come late.
        LatencyInFrames = 30;
        foreach (var button in buttons.Split(',')) Game.Hand.Click(button);
        Ui.HideUI(GameState.TurnTablePanel);
        // The answers arrive in this time, when the panel is already hidden.
        Settle(2);
        Assert.True(FortunePrizes.IsEmpty);
        if (areAll) Assert.Equal(coins + prizes, Player.GetGoods(GoodsType.Coin));
        else Assert.Single(Wheel.Slots, slot => slot.IsTaken);
    }

    [Fact]
    public void ASpinIsPaidAndItsPrizeTakenOnceHoweverOftenTheyAreTapped()
    {
        TurnTableKeys.FreeSpins.Value = 1;
        Own(GoodsType.Diamond, 100);
        OpenWheel();
        var price = Wheel.GetNeedDiamondNum();
        ClickTwice("SpinBtn");
        // Two clicks cost one price; a second charge would leave 100 less twice the price.
        Assert.Equal(100 - price, Player.GetGoods(GoodsType.Diamond));
        Assert.Single(Wheel.Slots, slot => slot.IsTaken);
        Settle(SecondsOfARoll);
        ClickTwice("TurnTableRewardDialog/Shade");
        Assert.Equal((true, false), (FortunePrizes.IsEmpty, Ui.IsOpenPanel(GameState.TurnTableRewardPanel)));
    }

    [Fact]
    public void PrizesThatAreWonWhileOthersArePaidComeOnceEach()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        LatencyInFrames = 30;
        coins += GoldOf(Wheel.TakeAll());
        // The second call comes while the first payment is still unanswered and must not bring the
        // same coins again.
        FortunePrizes.Pay();
        FortunePrizes.Pay();
        Settle(2);
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));

        coins += GoldOf(Wheel.TakeAll());
        FortunePrizes.Pay();
        // Won after the payment has left, so its answer must not drop these prizes as paid. The
        // next Pay brings them.
        coins += GoldOf(Wheel.TakeAll());
        Settle(2);
        FortunePrizes.Pay();
        Settle(2);
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));

        static int GoldOf(List<TurnTableSlot> won) =>
            won.Where(slot => slot.Item.ItemType == TurnTableItemType.Gold).Sum(slot => slot.Item.ItemCount);
    }

    [Fact]
    public void TheWheelStaysUntilItHasStoppedEvenWhenANewDayBegins()
    {
        OpenWheel();
        Click("SpinBtn");
        // The wheel still turns here, so neither this key nor midnight may close the panel or
        // clear the taken slot.
        Game.Hand.Key(Key.Back);
        SkipTo(TimeManager.Now.Date.AddDays(1));
        Assert.True(Ui.IsOpenPanel(GameState.TurnTablePanel));
        Assert.Single(Wheel.Slots, slot => slot.IsTaken);

        // Once the roll is over and the prize dialog closed, the new day takes effect: no slot is
        // taken, the free ticket shows again and the back key closes the panel.
        Settle(SecondsOfARoll);
        Click("TurnTableRewardDialog/Shade");
        Assert.DoesNotContain(Wheel.Slots, slot => slot.IsTaken);
        Assert.True(Wheel.IsShowFreeTicketRedPoint());
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.TurnTablePanel));
    }

    /// <summary>In Chinese a price is said in tenths.</summary>
    [Fact]
    public void ThePriceOfAllIsSaidAsTheLanguageDoes()
    {
        OpenWheel();
        // 20 percent off leaves 80 percent, or 8 tenths. The same text object is read twice, so
        // the open panel has to rewrite it when the language changes.
        var sale = Panel<TurnTablePanel>(GameState.TurnTablePanel).PriceOffText;
        Assert.Contains("20", sale.Text, StringComparison.Ordinal);
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseSimplified);
        Settle();
        Assert.Contains("8", sale.Text, StringComparison.Ordinal);
    }

    private void OpenWheel()
    {
        Ui.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
        Settle();
    }
}
