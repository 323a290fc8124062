using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Store;

public sealed class OfferPacingTests : StoreTest
{
    private static UIManager Ui => UIManager.Instance;

    private static List<GameState> OpenOffers =>
        [.. new[] { GameState.LimitedPurchasePopPanel, GameState.SaleGiftDialog, GameState.SkyDropGiftDialog }.Where(Ui.IsOpenPanel)];

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void TheLimitedOfferComesAfterFiveLevelsAndOtherPopUpsWait(int finished, bool isOffered)
    {
        MakeTwoOffersDue();
        Player.finishLevelNum = finished;

        ReturnHome();
        Assert.Equal(isOffered ? [GameState.LimitedPurchasePopPanel] : [], OpenOffers);

        ReturnHome();
        Assert.Empty(OpenOffers);
    }

    [Fact]
    public void NoOfferOpensOverAGuide()
    {
        MakeTwoOffersDue();
        Ui.ShowUI(GameState.GuideForcePanel);

        PopupWindowManager.Instance.PopupCallBack();
        PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);
        SaleGiftManager.Instance.UpLevelWhenMaterialNotEnought(default);

        Assert.Empty(OpenOffers);
    }

    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(2, 0, true)]
    [InlineData(0, 16, true)]
    public void TheNextOfferWaitsForTwoLevelsOrAQuarterOfAnHour(int levels, int minutes, bool isOffered)
    {
        MakeTwoOffersDue();
        ReturnHome();
        Assert.Equal([GameState.LimitedPurchasePopPanel], OpenOffers);
        Click("CloseBtn");
        Game.App.Run(3);
        Assert.Empty(OpenOffers);

        FinishLevels(levels);
        TimeManager.Skip(TimeSpan.FromMinutes(minutes));
        ReturnHome();

        Assert.Equal(isOffered ? [GameState.SaleGiftDialog] : [], OpenOffers);
    }

    [Fact]
    public void TheLimitedOfferWaitsForTheFirstLevelAfterTheStart()
    {
        UserDataManager.Instance.SetDataTime(LimitedPurchaseManager.ShownKey, TimeManager.Now.AddDays(-1), true);
        ReturnHome();
        Assert.Empty(OpenOffers);

        FinishLevels(1);
        ReturnHome();
        Assert.Equal([GameState.LimitedPurchasePopPanel], OpenOffers);
    }

    private static void FinishLevels(int count)
    {
        for (var i = 0; i < count; i++) OfferPause.Instance.NoteFinishedLevel();
    }

    private static void MakeTwoOffersDue()
    {
        FinishLevels(2);
        UserDataManager.Instance.SetDataTime(LimitedPurchaseManager.ShownKey, TimeManager.Now.AddDays(-1), true);
        SaleGiftManager.Instance.UnlockNormalRole(1, default);
    }

    private void ReturnHome()
    {
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);

        // The tutorial hand keeps pop-ups away from the next visit.
        PopupWindowManager.Instance.SetSpecificPanelLockSate(GameState.MyWorld, false);
        Settle();
    }
}
