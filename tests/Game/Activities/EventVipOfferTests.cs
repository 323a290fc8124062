/*
 * Buys single dice or brushes one by one and notes after which piece the VIP panel appears. Both
 * tests unlock the function, start the round, open the event and its shop, and leave the buying to
 * Buy, which returns one flag per piece. Each buys one piece more than brings the offer, to show
 * that a declined offer does not return with the next one.
 */
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Players who buy single dice or brushes without VIP are told of it.</summary>
public sealed class EventVipOfferTests : ActivityTest
{
    private static bool IsOffered => Ui.IsOpenPanel(GameState.PuzzleModelVipPanel);

    [Fact]
    public void VipIsOfferedOnceAfterTheSecondDice()
    {
        Unlock(FunctionIdType.Adventure);
        StartRound(ActivityOpenStateType.Adventure);
        Open(OverallActivityType.Adventure);
        AdventureOffers.SellDice();
        Assert.Equal([false, true, false], Buy(GameState.AdventureBuyDicePanel, pieces: 3));
    }

    [Fact]
    public void VipIsOfferedOnceAfterTheThirdBrush()
    {
        Unlock(FunctionIdType.GraffitiChamber);
        StartRound(ActivityOpenStateType.GraffitiChamber);
        Open(OverallActivityType.GraffitiChamber);
        GraffitiOffers.SellBrush();
        Assert.Equal([false, false, true, false], Buy(GameState.GraffitiChamberBuyBushPanel, pieces: 4));
    }

    /// <summary>Tells for each piece whether its purchase brought the offer, which the player declines.</summary>
    private List<bool> Buy(GameState shop, int pieces)
    {
        Own(GoodsType.Coin, 10_000);
        List<bool> offers = [];
        for (var piece = 0; piece < pieces; piece++)
        {
            Click($"{shop}/button");
            Settle(3);
            // Noted before the offer is closed, because closing it resets IsOffered. It has to be
            // closed for the next click to reach the shop's button.
            offers.Add(IsOffered);
            if (IsOffered) Click("CommonActivityVipPanel/CloseBtn");
        }

        return offers;
    }
}
