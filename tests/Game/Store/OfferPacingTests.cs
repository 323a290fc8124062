/*
 * Checks when the game may greet the player with an offer on the way home. MakeTwoOffersDue
 * prepares a limited purchase and a sale gift, ReturnHome plays one arrival at MyWorld, and
 * OpenOffers tells which offers came up. Since two are due, a test sees both a missing offer and
 * one too many.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class OfferPacingTests : StoreTest
{
    /// <summary>
    /// The result follows the order of this array, not the order of opening.
    /// </summary>
    private static List<GameState> OpenOffers =>
        [.. new[] { GameState.LimitedPurchasePopPanel, GameState.SaleGiftDialog, GameState.SkyDropGiftDialog }.Where(Ui.IsOpenPanel)];

    /// <summary>
    /// Both conditions are needed: four levels with a look bring nothing, five with a look bring
    /// the offer, five without one do not.
    /// </summary>
    [Theory]
    [InlineData(4, true, false)]
    [InlineData(5, true, true)]
    [InlineData(5, false, false)]
    public void TheLimitedOfferComesAfterFiveLevelsAndALookAtMyWorldAndOtherPopUpsWait(int finished, bool hasLooked, bool isOffered)
    {
        MakeTwoOffersDue();
        if (hasLooked) UserDataManager.Instance.SetDataTime(MyWorldTutorialHand.ShownKey, TimeManager.Now, KeyStore.Account);
        Player.FinishLevelNum = finished;

        ReturnHome();
        Assert.Equal(isOffered ? [GameState.LimitedPurchasePopPanel] : [], OpenOffers);

        // The sale gift is still due, yet the second return brings nothing in any row.
        ReturnHome();
        Assert.Empty(OpenOffers);
    }

    [Fact]
    public void NoOfferOpensOverAGuide()
    {
        MakeTwoOffersDue();
        Ui.ShowUI(GameState.GuideForcePanel);

        PopupWindowManager.Instance.Ask();
        PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);
        SaleGiftManager.Instance.UpLevelWhenMaterialNotEnough(default);

        Assert.Empty(OpenOffers);
    }

    [Fact]
    public void AnOfferWaitsForAReturnHomeWithoutAGuide()
    {
        MakeTwoOffersDue();
        HomeVisit.Begin();
        // The guide step falls into a visit that Begin has already started, hence hasPlayed: false
        // below. That return stays empty, and the offer comes with the next one.
        GuideMgr.Instance.FinishModuleStep(GuideModuleKeys.ExchangeCharacter, 0);
        ReturnHome(hasPlayed: false);
        Assert.Empty(OpenOffers);

        ReturnHome();
        Assert.Equal([GameState.LimitedPurchasePopPanel], OpenOffers);
    }

    [Fact]
    public void OneOfferGreetsEachReturnHome()
    {
        MakeTwoOffersDue();
        foreach (var expected in new[] { GameState.LimitedPurchasePopPanel, GameState.SaleGiftDialog })
        {
            ReturnHome();
            Assert.Equal([expected], OpenOffers);

            Click("CloseBtn");
            Game.App.Run(3);
            Assert.Empty(OpenOffers);
        }
    }

    [Fact]
    public void NoOfferGreetsAPlayerWhoHasNotPlayed()
    {
        MakeTwoOffersDue();
        ReturnHome();
        Ui.HideUI(GameState.LimitedPurchasePopPanel);

        ReturnHome(hasPlayed: false);
        Assert.Empty(OpenOffers);
    }

    private static void MakeTwoOffersDue()
    {
        // The limited offer counts as last shown seven days ago; unlocking a role makes the sale
        // gift due.
        UserDataManager.Instance.SetDataTime(LimitedPurchaseManager.ShownKey, TimeManager.Now.AddDays(-7), KeyStore.Account);
        SaleGiftManager.Instance.UnlockNormalRole(1, default);
    }

    private void ReturnHome(bool hasPlayed = true)
    {
        // Begin marks that the player has been away playing; without it the arrival brings no
        // offer.
        if (hasPlayed) HomeVisit.Begin();
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle();
    }
}
