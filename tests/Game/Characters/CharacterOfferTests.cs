/*
 * Follows limited offers through the running game, with time moved by TimeManager instead of
 * waiting. Tests open a dialog, click through the payment and skip hours or days, then check
 * whether the offer is still there. The order of skip and click matters, since an offer may run
 * out while a payment is under way.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterOfferTests : CharacterScreenTest
{
    [Fact]
    public void ThePackForRareCharactersIsOfferedTwiceADay()
    {
        Assert.Equal([true, true, false], [IsOffered(), IsOffered(), IsOffered()]);
        // A day later the count of two offers has begun anew.
        TimeManager.Skip(TimeSpan.FromDays(1));
        Assert.True(IsOffered());

        static bool IsOffered()
        {
            // The time of the running offer is cleared first. Otherwise a positive rest from the
            // call before would look like a new offer.
            Characters.ClearSsrCharacterGiftLeftTime();
            Characters.OfferSsrGift();
            return Characters.GetSsrCharacterGiftLeftTime() > 0;
        }
    }

    [Fact]
    public void ThePackClosesWhenTheLastPaymentIsDeclinedAfterItsTime()
    {
        Game.Open(GameState.CharacterSaleGiftDialog);
        Settle();
        // Declining while the offer still runs leaves the dialog open for another try.
        Click("BuyBtn", "PaymentSheet/CancelBtn");
        Assert.True(Ui.IsOpenPanel(GameState.CharacterSaleGiftDialog));
        Click("BuyBtn");
        // The four hours pass with the payment sheet open. The sheet can still be cancelled
        // afterwards, and that cancel must close the dialog, unlike the first.
        TimeManager.Skip(TimeSpan.FromHours(4));
        Settle(2);
        Click("PaymentSheet/CancelBtn");
        Settle(1);
        Assert.False(Ui.IsOpenPanel(GameState.CharacterSaleGiftDialog));
    }

    [Fact]
    public void OpeningThePromotionAgainDoesNotProlongIt()
    {
        Game.Open(GameState.CharacterPromotionBuyPanel);
        var left = Characters.GetCharacterPromotionLeftTimeStamp();
        Ui.HideUI(GameState.CharacterPromotionBuyPanel);
        TimeManager.Skip(TimeSpan.FromHours(1));
        Game.Open(GameState.CharacterPromotionBuyPanel);
        // The time is in milliseconds, so at least one hour (3,600,000) must be gone. A restarted
        // promotion would show about as much as before and fail.
        Assert.InRange(Characters.GetCharacterPromotionLeftTimeStamp(), 1, left - 3_600_000);
    }

    [Fact]
    public void ThePromotionGivesWayToTheStoreWhenCoinsAreMissing()
    {
        // Paying out the whole stock leaves 0 coins, so the purchase cannot be paid, whatever the
        // price is.
        Player.CostGoods(GoodsType.Coin, Player.GetGoods(GoodsType.Coin));
        Game.Open(GameState.CharacterPromotionBuyPanel);
        Settle();
        Click("BuyBtn");
        Confirm();
        Confirm();
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.StorePanel), Ui.IsOpenPanel(GameState.CharacterPromotionBuyPanel)));
    }
}
