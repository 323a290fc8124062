/*
 * Follows the ways into and out of the festival: from a task to the screen where it can be done,
 * from the entrance to a tab, and to the pack of the sold kit. The constructor unlocks the gacha,
 * starts the round and enters the hub, so tests of the entrance go back out first. Follow sends a
 * made-up task through FestivalRoutes.GoTo, and the tests then look at which panels are open.
 * Others change the draw, the banner, the clock or a config row in between, to see that the way
 * changes with it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Where the festival's entrance, tasks and pack lead, also when something has changed meanwhile.</summary>
public sealed class FestivalWayTests : ActivityTest
{
    /// <summary>
    /// While the draw runs, a task for this kit leads to GachaMakeWishPanel; once it has ended, the
    /// same task leads to KitInfoPanel.
    /// </summary>
    private const Kit KitOfTheDraw = Kit.AliceWonderland;

    public FestivalWayTests()
    {
        Unlock(FunctionIdType.Gacha);
        StartRound(ActivityOpenStateType.Festival);
        Click("FestivalEnter");
    }

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <param name="wanted">The character or kit that the task asks for.</param>
    /// <param name="place">The screen on which it can be won now.</param>
    [Theory]
    [InlineData(FestivalCollectTaskType.GetNormalRole, (int)CharacterEnum.WITCH, GameState.DailyGachaPanel)]
    [InlineData(FestivalCollectTaskType.GetHeteroRole, (int)CharacterEnum.WITCH, GameState.DailyGachaPanel)]
    [InlineData(FestivalCollectTaskType.UnlockKit, (int)KitOfTheDraw, GameState.GachaMakeWishPanel)]
    [InlineData(FestivalCollectTaskType.UnlockKit, (int)Kit.LanternFestival, GameState.KitInfoPanel)]
    [InlineData(FestivalCollectTaskType.UnlockKit, (int)Kit.Prague, GameState.KitInfoPanel)]
    public void ATaskLeadsToWhereItCanBeDone(FestivalCollectTaskType type, int wanted, GameState place)
    {
        Follow(type, wanted);
        Assert.Equal((true, false), (Ui.IsOpenPanel(place), Ui.IsOpenPanel(GameState.FestivalMainPanel)));
    }

    /// <param name="redPoint">1 while something waits on the first tab, which has ended.</param>
    /// <param name="isRewards">Whether the entrance leads to the second tab, that of the rewards.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void OnceItsFirstPartIsOverTheEntranceLeadsToTheRewards(int redPoint, bool isRewards)
    {
        // The first part is made to end while the festival is closed, since the tab is chosen on
        // entering. A gift that still waits keeps the entrance on the first tab; without one it
        // opens the rewards.
        Click("FestivalMainPanel/BackBtn");
        (Festival.Data.oneEndTime, Festival.Data.giftRedPoint) = (1, redPoint);
        Game.Hand.Click("FestivalEnter");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.FestivalMainPanel));
        Game.App.Frames(5);
        Assert.Equal(isRewards, Panel<FestivalMainPanel>(GameState.FestivalMainPanel).RewardPage.ActiveSelf);
    }

    [Fact]
    public void ALockedModelOfTheSoldKitLeadsToItsPackAboveTheCities()
    {
        // The festival is closed first, so that the exact list of open screens at the end holds
        // just the main screen and the pack. KitInfoPanel must be gone from it too.
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MainUI);
        // KitInfoPanel is opened without being told a kit, so CurrentKit has to be set before.
        Player.CurrentKit = AnniversaryGift.PackKit;
        Ui.ShowUI(GameState.KitInfoPanel);
        Settle();
        Click($"{Player.LevelsOf(AnniversaryGift.PackKit).First()}", "CommonDialog/YesBtnObj");
        Settle();
        Assert.Equal([GameState.MainUI, GameState.AnniversaryGiftPanel], Ui.OpenStates);
    }

    [Fact]
    public void AKitOfAClosedDrawIsShownInstead()
    {
        // The draw ends only after the festival was entered, so the route has to look at its state
        // at the moment the task is followed.
        GachaManager.Instance.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Follow(FestivalCollectTaskType.UnlockKit, (int)KitOfTheDraw);
        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
    }

    [Fact]
    public void WithoutAReachedTargetThereIsNothingToClaim()
    {
        var page = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner;
        // The handler is called directly and searched for among inactive objects too, because the
        // hub was not switched to the tab of the rewards.
        page.GetBelow<FestivalLevelExchange>(withInactive: true)!.OnReceiveAllBtnClick();
        Settle();
        Assert.Equal(Texts.Get(TextId.NothingToClaim), ToastText);
    }

    [Fact]
    public void TheDrawHasNoTabHereAndLeadsToTheRewards()
    {
        Click("FestivalMainPanel/BackBtn");
        // The type Gacha is still accepted, but must end on the page of the rewards instead of on
        // an empty screen.
        Festival.ShowFestivalUIByType(FestivalUIType.Gacha);
        Settle();
        Assert.True(Panel<FestivalMainPanel>(GameState.FestivalMainPanel).RewardPage.ActiveSelf);
    }

    [Fact]
    public void TheOfferOfTheDailyDrawGoesWithItsBanner()
    {
        Click("Anniversary1TabObj");
        var offer = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.GetBelow<FestivalTimeUpPanel>(withInactive: true)!.Offer;
        foreach (var state in new[] { ActivityOpenStateEnum.Started, ActivityOpenStateEnum.Ended })
        {
            // The panel is already open when the banner changes state, so a change of language is
            // raised to make it refresh before the offer is compared.
            DailyGachaManager.Instance.Banner.Adopt(-1, -1, (int)state, 0, 0, 0);
            LanguageManager.LanguageChanged.Raise();
            Assert.Equal(state == ActivityOpenStateEnum.Started, offer.ActiveSelf);
        }
    }

    [Fact]
    public void TheWayBackFromAKitLeadsHomeOnceTheFestivalIsOver()
    {
        Ui.GoTo(GameState.KitInfoPanel);
        Settle();
        // The festival ends while another screen covers it. Back must then skip the festival and
        // open MyWorld.
        SkipTo(Festival.EndDate.AddHours(1));
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.FestivalMainPanel), Ui.IsOpenPanel(GameState.MyWorld)));
    }

    [Fact]
    public void ThePackOfTheFestivalsKitIsOfferedUntilItIsBought()
    {
        Assert.Equal((true, false), (Festival.IsActivated(AnniversaryGift.PackKit), Festival.IsActivated(Kit.Showa)));
        // Buying a different product must neither unlock the kit nor end the offer.
        Festival.HandleBuyAnniversaryGiftSuccess(PayProductEnum.Diamond_60, isRestore: false);
        Assert.False(Player.IsAllLevelUnlockedInKit(AnniversaryGift.PackKit));
        Assert.Equal((true, false), (Festival.IsShowAnniversaryGiftEntrance(), ActivityKitStates.SignsOf(AnniversaryGift.PackKit).IsOver));

        var config = LocalModelManager.Instance.SpringEvent_SpringConfig.GetBeanById(FestivalManager.ID)!;
        var pack = config.SalePackage;
        // A SalePackage of 0 takes the entrance away. The row is shared by the whole game, so its
        // value is put back before the purchase below.
        config.SalePackage = 0;
        Assert.False(Festival.IsShowAnniversaryGiftEntrance());
        config.SalePackage = pack;

        Festival.HandleBuyAnniversaryGiftSuccess(AnniversaryGift.PackProduct, isRestore: false);
        // One model is locked again after the purchase, so the kit is no longer complete. The
        // entrance must stay away all the same, which shows that the purchase counts and not just
        // the unlocked models.
        Player.UnlockKey(Player.LevelsOf(AnniversaryGift.PackKit).First()).IsSet = false;
        Assert.False(Festival.IsShowAnniversaryGiftEntrance());
        Festival.OfferAnniversaryGift();
        Assert.False(Ui.IsOpenPanel(GameState.AnniversaryGiftPanel));
    }

    private void Follow(FestivalCollectTaskType type, int wanted)
    {
        // The route depends on the type and on the wanted id in the condition; the text and the
        // empty list of rewards play no part here.
        FestivalRoutes.GoTo(new(new(1, type, $"{wanted}", FestivalTaskStatus.UnExchange, taskLanguageId: 0, [])));
        Settle();
    }
}
