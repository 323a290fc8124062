/*
 * Checks what a level's card shows and what a tap on it starts, for levels that are free, paid,
 * shown for a video, tied to an activity or not yet out. Most tests set a play mode and price with
 * Price, give the player goods with Own, and then show or tap the card. They judge the result by
 * the offer, the unlocked state, the goods left and whether the game is in a level. Unbuilt serves
 * as the unfinished level and Windmill as the finished one.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Home;

public sealed class LevelCardTests : HomeTest
{
    [Fact]
    public void ACardIsGreyUntilItsLevelIsBuilt()
    {
        Assert.Equal("windmill", ShowCard(PuzzleName.Windmill).Titleimg.Sprite!.Name, ignoreCase: true);
        Assert.Equal("ramenshop_gray", ShowCard(Unbuilt).Titleimg.Sprite!.Name, ignoreCase: true);
    }

    [Fact]
    public void ABegunLevelIsMarkedAndContinuedFromHome()
    {
        Assert.False(ShowCard(Unbuilt).InProgress.ActiveSelf);
        // The doubled dollar sign makes double braces the placeholders, so the single braces stay
        // part of the JSON.
        Player.SetPuzzleProgress(Unbuilt, $$"""{ "{{Unbuilt}}": [1] }""");
        // The progress is written straight to the player's data, so the change is announced by
        // hand before the card is read again.
        Player.LevelLocksChanged.Raise();
        Assert.True(ShowCard(Unbuilt).InProgress.ActiveSelf);

        Click("backToWorldChoseGuideObj", "MyWorldBtn");
        Assert.Equal(Texts.Get(TextId.ContinueLevel), Panel<NextModelCard>(GameState.MyWorld).BuildText.Text);
    }

    [Fact]
    public void ACardWithoutAPictureShowsTheNeutralOne()
    {
        var (card, unknown) = (ShowCard(Unbuilt), (PuzzleName)99999);
        // The unnamed level borrows the data of a real one, so that only its picture is missing.
        Player.LevelDataDic[unknown] = Player.LevelDataDic[Unbuilt];

        card.Get<LevelTitleItem>()!.InitData(unknown);
        Settle();

        Assert.Equal((card.NeutralPicture, 1), (card.Titleimg.Sprite, card.Titleimg.Alpha));
    }

    [Theory]
    [InlineData("Kit/LevelShelf", 0)]
    [InlineData("MainPanel/WideCardRow", 1)]
    public void ALastLevelStandsOnTheLeftOfTwoAndInTheMiddleOfThree(string template, int place)
    {
        var row = Resources.Load<SceneObject>($"prefab/UI/{template}")!.Copy(Ui.UiCanvasList[0].Owner).Get<LevelCardRow>()!;
        row.Show([PuzzleName.Windmill], null, -1, City.None);
        LevelTitleItem?[] cards = [row.Puzzle1, row.Puzzle2, row.Puzzle3];
        // The pattern also skips cards that are null, so a row with fewer than three cards can be
        // checked in the same way.
        Assert.Equal([place], Enumerable.Range(0, 3).Where(index => cards[index] is { Owner.IsActive: true }));
    }

    [Fact]
    public void BadgesFollowThePlayMode()
    {
        (PlayMode, LevelOffer)[] cases =
        [
            (PlayMode.PlayMode_Free, default),
            (PlayMode.PlayMode_Ad, new(LevelBadge.Video)),
            (PlayMode.PlayMode_Pay, new(LevelBadge.Coins, 70)),
            (PlayMode.PlayMode_Diamond, new(LevelBadge.Diamonds, 70)),
            (PlayMode.PlayMode_CoomSoon, new(LevelBadge.ComingSoon)),
            (PlayMode.PlayMode_Gacha, new(LevelBadge.Activity, IsLocked: true)),
            (PlayMode.PlayMode_DailyGacha, new(LevelBadge.None, IsLocked: true)),
            (PlayMode.PlayMode_EntityModel, new(LevelBadge.Activity)),
        ];
        foreach (var (mode, offer) in cases)
        {
            Price(Unbuilt, mode, 70);
            Price(PuzzleName.Windmill, mode, 70);

            Assert.Equal(offer, LevelOffer.Of(Unbuilt, Player.LevelDataDic[Unbuilt]));
            // The finished level gets the same mode and price, yet its offer stays the default
            // one, without badge, price or lock.
            Assert.Equal(default, LevelOffer.Of(PuzzleName.Windmill, Player.LevelDataDic[PuzzleName.Windmill]));
        }
    }

    [Theory]
    [InlineData(PlayMode.PlayMode_Pay, GoodsType.Coin, 700)]
    [InlineData(PlayMode.PlayMode_Pay, GoodsType.Coin, 300)]
    [InlineData(PlayMode.PlayMode_Diamond, GoodsType.Diamond, 700)]
    [InlineData(PlayMode.PlayMode_Diamond, GoodsType.Diamond, 300)]
    public void ALevelIsBoughtOnlyWithEnoughAndPaidOnce(PlayMode mode, GoodsType goods, int owned)
    {
        Price(Unbuilt, mode, 300);
        // One less than the price of 300, so the tap must not unlock the level.
        Own(goods, 299);
        TapCard(Unbuilt);
        Ui.HideUI(GameState.CommonDialog);
        Assert.False(Player.GetIsUnlocked(Unbuilt));

        // The second round covers both an exact match, which leaves 0, and a surplus: 700 leaves
        // 400.
        Own(goods, owned);
        TapCard(Unbuilt);
        // The button is kept in a variable so that it can be clicked twice in a row. If both
        // clicks paid, 700 would shrink to 100 instead of 400.
        var yes = Game.Hand.Sight.Find("YesBtnObj").Get<Button>()!;
        yes.Click();
        yes.Click();
        Game.App.RunUntil(() => IsInLevel);
        Settle();
        // The restart shows that the unlocked level and the payment were saved, and not just held
        // in memory.
        Game.Restart();

        Assert.True(Player.GetIsUnlocked(Unbuilt));
        Assert.Equal(owned - 300, Player.GetGoods(goods));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnAdLevelOpensOnlyAfterTheWholeVideo(bool isWatched)
    {
        Price(Unbuilt, PlayMode.PlayMode_Ad);

        TapCard(Unbuilt);
        Game.Hand.WatchVideo(isWatched);
        Settle(2);

        // A video that was broken off must neither unlock the level nor start it, so both values
        // follow the same flag.
        Assert.Equal((isWatched, isWatched), (Player.GetIsUnlocked(Unbuilt), IsInLevel));
    }

    [Fact]
    public void WhileAdsAreGoneForSomeTimeAdLevelsNeedNoVideo()
    {
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        var end = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddDays(2));
        var path = NetMessagePaths.Of(NetMessageId.REMOVEADS_QUERYDATA);
        // The proxy answers the query for the end of the ad-free time with a date two days ahead.
        // Three braces mark the placeholder, and the space after it keeps the JSON's own closing
        // braces from running into it.
        using (new LossyProxy(Game.App, path, status: HttpStatusCode.OK, body: $$$"""{"code":0,"data":{"adsExpireTime":{{{end}}} }}"""))
        {
            // The purchase has to happen and settle inside the using block, because the prepared
            // answer is gone once the proxy is disposed.
            StoreManager.Instance.PurchaseLimitBuySuccess(PayProductEnum.Removeadslimit);
            Settle();
        }

        // The badge disappears although the level is still locked, so the tap below has to get
        // past the lock without a video.
        Assert.Equal((new(LevelBadge.None), false), (LevelOffer.Of(Unbuilt, Player.LevelDataDic[Unbuilt]), Player.GetIsUnlocked(Unbuilt)));
        TapCard(Unbuilt);
        Game.App.RunUntil(() => IsInLevel);
    }

    [Theory]
    [InlineData(false, LevelBadge.None)]
    [InlineData(true, LevelBadge.MonthCard)]
    public void WhoHasPaidBuildsAnAdLevelWithoutAVideo(bool isMember, LevelBadge badge)
    {
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        // Both ways of paying skip the video, but only the month card leaves a badge of its own on
        // the card.
        if (isMember) VipDataManager.Instance.BuyMonthCardSuccess();
        else Player.SetBuyRemoveAdNum(1);
        Assert.Equal(new(badge), LevelOffer.Of(Unbuilt, Player.LevelDataDic[Unbuilt]));

        TapCard(Unbuilt);
        Game.App.RunUntil(() => IsInLevel);
    }

    [Fact]
    public void ALevelWithAPhysicalModelStartsFromItsCard()
    {
        Price(Unbuilt, PlayMode.PlayMode_EntityModel);
        TapCard(Unbuilt);
        Game.App.RunUntil(() => IsInLevel);
        Assert.False(Ui.IsOpenPanel(GameState.MainUI));
    }

    [Fact]
    public void OfTwoCardsThatAreTappedAtOnceOnlyTheFirstStarts()
    {
        var first = ShowCard(Unbuilt).Get<LevelTitleItem>()!;
        var second = CityList.Owner.GetAllBelow<LevelTitleItem>().First(card => card != first);
        // The callbacks are called directly, one after the other, so the second start is requested
        // before the first level has had time to open.
        first.OnClickStartBtnCallBack();
        second.OnClickStartBtnCallBack();
        Game.App.RunUntil(() => IsInLevel);
        Assert.Equal(Unbuilt, PuzzleManager.Instance.LastLevel);
    }

    [Fact]
    public void NothingElseIsSoldWhileAPaymentIsOnItsWay()
    {
        Price(Unbuilt, PlayMode.PlayMode_Pay, 60);
        Own(GoodsType.Coin, 500);
        var card = ShowCard(Unbuilt).Get<LevelTitleItem>()!;
        TapCard(Unbuilt);
        Game.Hand.Sight.Find("YesBtnObj").Get<Button>()!.Click();
        // With the first payment confirmed but not finished, two more attempts follow: another
        // start of the same card and a direct question for 60 coins. Neither may open a dialog.
        card.OnClickStartBtnCallBack();
        Payment.Confirm("", GoodsType.Coin, 60, 0, () => { });
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        Game.App.RunUntil(() => IsInLevel);
        // One payment of 60 from 500 leaves 440; a second one would leave 380.
        Assert.Equal(440, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void ALevelThatComesLaterSaysSo()
    {
        Price(Unbuilt, PlayMode.PlayMode_CoomSoon);
        Assert.True(ShowCard(Unbuilt).Describe.ActiveSelf);
    }

    [Fact]
    public void LevelsOfActivitiesThatDoNotRunSaySoAndStayLocked()
    {
        var card = ShowCard(Unbuilt);
        // Takes the modes from PlayMode_Activity upwards by their enum value, so a mode added
        // there later is tested as well. The physical model is left out because it does start from
        // its card.
        var modes = Enum.GetValues<PlayMode>().Where(mode => mode >= PlayMode.PlayMode_Activity && mode != PlayMode.PlayMode_EntityModel);
        foreach (var mode in modes)
        {
            Price(Unbuilt, mode);
            Game.Hand.Click(card.Owner);

            Assert.True(Ui.GetCurrentState() is GameState.ToastPrefab or GameState.CommonDialog, $"{mode}");
            // The answer is closed and some frames pass, so that the next tap reaches the card and
            // not the message of the mode before.
            Ui.HideCurrentUI();
            Game.App.Frames(30);
        }

        Assert.False(IsInLevel);
    }
}
