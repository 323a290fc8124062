using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities.Festival;

/// <summary>Where the festival's tasks, bags and packs lead, also when something has changed meanwhile.</summary>
public sealed class FestivalWayTests : ActivityTest
{
    public FestivalWayTests()
    {
        Unlock(FunctionIdType.Gacha);
        StartRound(ActivityOpenStateType.Festival);
        Click("FestivalEnter");
    }

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <param name="type">What the task asks for.</param>
    /// <param name="condition">The number of the character or kit.</param>
    /// <param name="place">The screen on which it can be won now.</param>
    [Theory]
    [InlineData(FestivalCollectTaskType.GetNormalRole, "7", GameState.DailyGachaPanel)]
    [InlineData(FestivalCollectTaskType.GetHeteroRole, "7", GameState.DailyGachaPanel)]
    [InlineData(FestivalCollectTaskType.UnlockKit, "27", GameState.GachaMakeWishPanel)]
    [InlineData(FestivalCollectTaskType.UnlockKit, "110", GameState.KitInfoPanel)]
    [InlineData(FestivalCollectTaskType.UnlockKit, "33", GameState.KitInfoPanel)]
    public void ATaskLeadsToWhereItCanBeDone(FestivalCollectTaskType type, string condition, GameState place)
    {
        FestivalRoutes.GoTo(new FestivalTask(new(1, type, condition, FestivalTaskStatus.UnExchange, 17900, [])));
        Settle();
        Assert.Equal((true, false), (Ui.IsOpenPanel(place), Ui.IsOpenPanel(GameState.FestivalMainPanel)));
    }

    /// <param name="redPoint">1 while something waits on the first tab, which has ended.</param>
    /// <param name="isRewards">Whether the entrance leads to the second tab, that of the rewards.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void OnceItsFirstPartIsOverTheEntranceLeadsToTheRewards(int redPoint, bool isRewards)
    {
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
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MainUI);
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
        const string KitOfTheDraw = "27";
        GachaManager.Instance.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        var task = new SpringCollectTaskData(1, FestivalCollectTaskType.UnlockKit, KitOfTheDraw, FestivalTaskStatus.UnExchange, 17900, []);
        FestivalRoutes.GoTo(new FestivalTask(task));
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
    }

    [Fact]
    public void ABoxInABagCanBeLookedAtButNotChosenFrom()
    {
        var bag = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.GetBelow<EndlessGiftBagItem>()!;
        var content = new CBagItem { itemId = (int)GoodsType.Piece_Random_Bag1, itemNum = 1 };
        bag.InitBagItem(Festival.Data.springGifts[0] with { rewardItem = [content] }, isLast: false, _ => { });
        Click("Bag1/PreviewBtn");
        var box = Panel<FestivalSelfChosePanel>(GameState.FestivalSelfChosePanel);
        Game.Hand.Click(box.Owner.GetAllBelow<FestivalSelfChoseItem>()[0].Owner);
        Assert.DoesNotContain(box.Owner.GetAllBelow<FestivalSelfChoseItem>(), choice => choice.HasSelectedObj.ActiveSelf);
    }

    [Fact]
    public void ABoxWithTwoPicksTakesAChoiceBackAndNoThirdOne()
    {
        const GoodsType Box = GoodsType.Piece_Random_Bag1;
        var tables = LocalModelManager.Instance;
        tables.Goods_GoodsItem.GetBeanById((int)Box)!.EffectCount = 2;
        FestivalBox.Show(Box, isBrowse: false);
        Settle();
        var panel = Panel<FestivalSelfChosePanel>(GameState.FestivalSelfChosePanel).Owner;
        foreach (var (tapped, count) in new[] { (0, 1), (0, 0), (0, 1), (1, 2), (2, 2) })
        {
            Game.Hand.Click(panel.GetAllBelow<FestivalSelfChoseItem>()[tapped].Owner);
            Settle();
            Assert.Equal(count, panel.GetAllBelow<FestivalSelfChoseItem>().Count(choice => choice.HasSelectedObj.ActiveSelf));
        }

        // A box that has nothing to choose from is not offered.
        Own(Box, 1);
        Assert.Equal(Box, FestivalBox.FindHeld());
        foreach (var row in tables.Goods_RandomBag.GetAllBeans()) row.GroupId = 0;
        Assert.Null(FestivalBox.FindHeld());
    }

    [Fact]
    public void ABagForMoneyWaitsForItsOwnPayment()
    {
        var bag = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner.GetBelow<EndlessGiftBagItem>()!;
        var gift = Festival.Data.springGifts[0] with { type = SpringGiftType.Iap, varCost = (int)PayProductEnum.Diamond_60 };
        bag.InitBagItem(gift, isLast: false, _ => { });
        foreach (var product in new[] { PayProductEnum.Diamond_210, PayProductEnum.Diamond_60 })
        {
            PayMgr.Instance.SuccessDialogClosed.Raise(PayMgr.Instance.GetProductIdByProductIdEnum(product));
            Assert.Equal(product == PayProductEnum.Diamond_210, bag.CanGetBtnObj.Interactable);
        }
    }

    [Fact]
    public void WithoutAReachedTargetThereIsNothingToClaim()
    {
        var page = Panel<FestivalMainPanel>(GameState.FestivalMainPanel).Owner;
        page.GetBelow<FestivalLevelExchange>(withInactive: true)!.OnReceiveAllBtnClick();
        Settle();
        Assert.Equal(Texts.Get(TextId.NothingToClaim), ToastText);
    }

    [Fact]
    public void CoinsThatAnotherDeviceHasSpentAreOfferedAgain()
    {
        Own(GoodsType.Coin, 500);
        Click("Bag1/CanGetBtnObj");
        Settle(2);
        Click("Shade");
        using (new BadLine(Game.App) { Fault = LineFault.SpentBefore }) Click("Bag2/CanGetBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.BuyCoinDialog));
        Assert.Equal(SpringGiftState.CanBuy, Festival.Data.springGifts[1].state);
    }

    [Fact]
    public void TheDrawHasNoTabHereAndLeadsToTheRewards()
    {
        Click("FestivalMainPanel/BackBtn");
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
        SkipTo(Festival.EndDate.AddHours(1));
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.FestivalMainPanel), Ui.IsOpenPanel(GameState.MyWorld)));
    }

    [Fact]
    public void ThePackOfTheFestivalsKitIsOfferedUntilItIsBought()
    {
        Assert.Equal((true, false), (Festival.IsActivated(AnniversaryGift.PackKit), Festival.IsActivated(Kit.Showa)));
        Festival.HandleBuyAnniversaryGiftSuccess(PayProductEnum.Diamond_60, isRestore: false);
        Assert.False(Player.IsAllLevelUnlockedInKit(AnniversaryGift.PackKit));
        Assert.Equal((true, false), (Festival.IsShowAnniversaryGiftEntrance(), ActivityKitStates.SignsOf(AnniversaryGift.PackKit).IsOver));

        var config = LocalModelManager.Instance.SpringEvent_SpringConfig.GetBeanById(FestivalManager.ID)!;
        var pack = config.SalePackage;
        config.SalePackage = 0;
        Assert.False(Festival.IsShowAnniversaryGiftEntrance());
        config.SalePackage = pack;

        Festival.HandleBuyAnniversaryGiftSuccess(AnniversaryGift.PackProduct, isRestore: false);
        Player.UnlockKey(Player.LevelsOf(AnniversaryGift.PackKit).First()).IsSet = false;
        Assert.False(Festival.IsShowAnniversaryGiftEntrance());
        Festival.OfferAnniversaryGift();
        Assert.False(Ui.IsOpenPanel(GameState.AnniversaryGiftPanel));
    }
}
