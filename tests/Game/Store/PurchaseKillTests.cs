/*
 * Cuts a purchase off at a chosen moment and checks that later starts complete it exactly once.
 * KillAt hooks Game.KillHere into the purchase before it begins; the running game still finishes,
 * which gives the expected result, and Restart then goes on from the state at the kill. Belongings
 * turns client and server holdings into one text for comparison.
 */
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>The game starts again from what stood on the disk at one moment of a purchase.</summary>
public sealed class PurchaseKillTests() : StoreTest("cnArm")
{
    public enum Moment { Booked, Granted, Recorded, Announced, DialogClosed }

    /// <summary>
    /// Five moments times three products make fifteen cases.
    /// </summary>
    public static IEnumerable<object[]> Kills =>
        from moment in Enum.GetValues<Moment>()
        from product in new[] { PayProductEnum.SaleAirtickets, PayProductEnum.SrCharacterGetGift, PayProductEnum.MonthCard_Id }
        select new object[] { moment, product };

    [Theory]
    [MemberData(nameof(Kills))]
    public void APurchaseThatIsKilledGivesWhatAnUndisturbedOneGives(Moment moment, PayProductEnum product)
    {
        var before = Belongings();
        KillAt(moment);
        Buy(product);
        var expected = Belongings();
        Assert.NotEqual(before, expected);

        Restart();
        Assert.Equal(expected, Belongings());
        // The second start must find nothing left to deliver, or the goods would come twice.
        Restart();
        Assert.Equal(expected, Belongings());
    }

    [Fact]
    public void WhatIsSpentAfterARecoveredPurchaseStaysSpent()
    {
        KillAt(Moment.Recorded);
        Buy(PayProductEnum.SaleAirtickets);
        Restart();
        Assert.NotEqual(0, PlayerKeys.Tickets.Value);
        // Spending comes after the recovery, so a start that applied the recovered purchase again
        // would bring the tickets back.
        PlayerKeys.Tickets.Value = 0;
        Restart();
        Assert.Equal(0, PlayerKeys.Tickets.Value);
    }

    [Fact]
    public void SeveralWithheldResultsAreAllDelivered()
    {
        var coins = Owned(GoodsType.Coin);
        // One product comes twice, so results that were kept by product alone would lose one of
        // them.
        foreach (var product in new[] { PayProductEnum.SaleAirtickets, PayProductEnum.CoinPackage2, PayProductEnum.SaleAirtickets })
        {
            Store.WithholdsResult = true;
            OpenSheet(product);
            Click("PaymentSheet/ConfirmBtn");
        }

        Restart();
        Assert.Equal((coins + 49_000, coins + 49_000), (Owned(GoodsType.Coin), OnServer(GoodsType.Coin)));
    }

    private void KillAt(Moment moment)
    {
        var push = UserDataManager.Instance.Push;
        switch (moment)
        {
            case Moment.Booked:
                // Handlers run in the order of adding. Taking the game's own out and adding it
                // behind the kill makes the kill see the state before the purchase is handled.
                PELLIXPurchaseManager.purchaseCompleteEvent.Remove(Pay.OnPurchased);
                PELLIXPurchaseManager.purchaseCompleteEvent.Add(_ => Game.KillHere());
                PELLIXPurchaseManager.purchaseCompleteEvent.Add(Pay.OnPurchased);
                break;
            case Moment.Granted:
                Pay.Success.Granted.Add(Game.KillHere);
                break;
            case Moment.Recorded:
                // Once the goods are granted, each push first calls KillHere and then goes out as
                // before. The lambda below reads the variable push at every call, so it picks up
                // this later change; assigning the delegate itself would not.
                Pay.Success.Granted.Add(() => push = ((_, _) => Game.KillHere()) + push);
                UserDataManager.Instance.Push = (key, value) => push!(key, value);
                break;
            default:
                Count(moment == Moment.Announced ? Pay.PurchaseSucceeded : Pay.SuccessDialogClosed, Game.KillHere);
                break;
        }
    }

    /// <summary>
    /// Lists each item that the server holds as client count/server count, so a difference between
    /// the two sides shows up as well as a wrong amount.
    /// </summary>
    private string Belongings()
    {
        var onServer = Ask<GoodsDailySynSubData>(NetMessageId.DAILY_SYN_GOODS_DATA).Data!.itemList.FindAll(item => item.itemNum > 0);
        var goods = onServer.Select(item => $"{(GoodsType)item.itemId} {Owned((GoodsType)item.itemId)}/{item.itemNum}");
        return $"{string.Join(", ", goods)}; tickets {Player.CurrentTheTicketCount}; card {VipDataManager.Instance.EndDate()}; "
            + $"purchases {PlayerPurchaseData.Instance.GetBuyGoodsSuccessCount()}";
    }
}
