/*
 * Checks how the sale, the signs and the pop-up of a coin kit depend on the state of a limited
 * offer. The steps of a test share one mutable LimitedOffer: each changes a property and asks the
 * same rule again, so the order of the statements matters. xUnit builds the class anew for each
 * test, so these changes do not carry over to the next one.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

/// <summary>Coin kits and the limited offer that sells one of them at a time.</summary>
public sealed class LimitedKitTests : KitTest
{
    private const Kit Offered = Kit.Showa, Earlier = Kit.SavileStreet;

    private readonly LimitedOffer offer = new() { CurLimitedPurchaseKit = Offered, IsRunning = true, EarlierKits = [Earlier] };

    [Fact]
    public void AKitOfAnEarlierOfferIsOverAndTheCurrentOneRunsOut()
    {
        Assert.Equal((true, "2 d"), (Signs(Offered).IsLimitedOffer, Signs(Offered).Countdown));
        Assert.Equal((true, false), (Signs(Earlier).IsOver, Signs(Earlier).IsLimitedOffer));
        // Stopping the offer turns its kit from limited to over, yet the kit keeps its marker.
        offer.IsRunning = false;
        Assert.Equal((true, true, false), (Signs(Offered).IsOver, Signs(Offered).HasMarker, Signs(Offered).IsLimitedOffer));
        // Purchases count per kit: buying the earlier kit clears its signs, while the unbought one
        // stays over.
        offer.BoughtKits.Add(Earlier);
        Assert.Equal((new(), true), (Signs(Earlier), Signs(Offered).IsOver));
        offer.BoughtKits.Add(Offered);
        Assert.Equal(new(), Signs(Offered));
    }

    [Fact]
    public void ALimitedKitIsSoldWholeOnlyWhileItsOfferRuns()
    {
        Assert.NotNull(CoinKitOffer.SaleOf(Player.KitDataDic[Offered], offer));
        Assert.Null(CoinKitOffer.SaleOf(Player.KitDataDic[Earlier], offer));
        Assert.Null(CoinKitOffer.SaleOf(Player.KitDataDic[Offered], null));
        offer.IsRunning = false;
        Assert.Null(CoinKitOffer.SaleOf(Player.KitDataDic[Offered], offer));
    }

    [Fact]
    public void AnotherLargeKitIsSoldWholeUnlessItWasOnOfferBefore()
    {
        offer.CurLimitedPurchaseKit = Earlier;
        foreach (var wasOnOffer in new[] { false, true })
        {
            // As an earlier kit, Showa counts as limited although Savile Street is the current
            // one, so it is no longer sold whole.
            offer.EarlierKits = wasOnOffer ? [Kit.Showa] : [];
            Assert.Equal(!wasOnOffer, CoinKitOffer.SaleOf(Player.KitDataDic[Kit.Showa], offer) is not null);
        }
    }

    [Fact]
    public void ThePopUpOffersALimitedKitOnlyWhileItsOfferRuns()
    {
        // The flag and the level number make the pop-up due at first; otherwise the refusals below
        // would prove nothing.
        UserDataManager.Instance.SetInt(ShowaOfferedKey, 0, KeyStore.Account);
        Player.FinishLevelNum = 30;
        Assert.True(CoinKitOffer.IsPopUpDue(Offered, offer));
        Assert.False(CoinKitOffer.IsPopUpDue(Offered, null));
        offer.IsRunning = false;
        Assert.False(CoinKitOffer.IsPopUpDue(Offered, offer));
        // An offer runs again, but for another kit, so a running offer alone is not enough.
        offer.CurLimitedPurchaseKit = Earlier;
        offer.EarlierKits = [Offered];
        offer.IsRunning = true;
        Assert.False(CoinKitOffer.IsPopUpDue(Offered, offer));
    }

    private ActivityKitSigns Signs(Kit kit) => ActivityKitStates.SignsOfOffer(kit, offer);
}
