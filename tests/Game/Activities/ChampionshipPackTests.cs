/*
 * Plays the ways in which a player comes to own championship models: by a pack, by the product of
 * a whole kit, or in exchange for materials. Much of it concerns what happens when a step is cut
 * off, such as a killed game, a lost answer or a failed payment, and what the next visit then
 * brings. Other tests move the clock past the end of the round, where exchange goes on for a while
 * but play does not. The constructor unlocks the event and starts its round, and the tests act
 * through the one shared manager, so they change its data directly where a special state is
 * needed.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ChampionshipPackTests : ActivityTest
{
    public ChampionshipPackTests()
    {
        // A level of the second city opens the model there that is sold for coins.
        UserDataManager.Instance.SetString("cityAchieveBase_1002", "9");
        Unlock(FunctionIdType.Championships);
        StartRound(ActivityOpenStateType.Championships);
    }

    private static ChampionshipsManager Championships => ChampionshipsManager.Instance;

    [Fact]
    public void APackOpensItsModelAlsoWhenTheGameIsKilledBeforeItComes()
    {
        Open();
        // The pack's model is the last one in the list, so it is this one that has to be locked
        // before and unlocked after.
        var model = (PuzzleName)Championships.Data!.champShipModel[^1].modelId;
        Assert.False(Player.GetIsUnlocked(model));
        Championships.RequestSaleGiftData(_ => { });
        Settle();
        Championships.BuyPack(Championships.Packs[0]);
        Settle();
        Click("ConfirmBtn");
        // Nothing settles between the confirmation and the kill, so the pack has to come from what
        // is known after the restart.
        Game.KillHere();

        Game.Restart();
        Unlock(FunctionIdType.Championships);
        Open();
        Settle(3);
        Assert.True(Player.GetIsUnlocked(model) && Championships.GetIsBuySaleGift());
        Assert.False(Panel<ChampionshipsMainPanel>(GameState.OverallActivtyBar).PackBtn.ActiveSelf);
        Assert.Equal(3, Player.GetGoods(GoodsType.AttributeTowerProps1));

        // The page may not know yet that another device has bought it.
        Championships.Data!.buySaleGiftFlag = 0;
        Ui.ShowUI(GameState.ChampionshipsSaleGiftPanel);
        Settle();
        Click("BuyBtn");
        Assert.Equal(Texts.Get(TextId.OwnedAlready), ToastText);
        // The flag is set back by hand because the rest of the test is about a player who has the
        // pack.
        Championships.Data.buySaleGiftFlag = 1;

        // In its period, levels have better chances.
        Championships.StartChallengeLevelRequest(model, _ => { });
        Settle();
        // The level's own counts are the base, and the pack adds 10 and 20 to them: counts of 5
        // and 5 would have to give 15 and 25. Comparing with the level keeps the test independent
        // of which model is in the list.
        var (level, buffs) = (Championships.Level!, SecondWorldPuzzleManager.Instance.Buffs);
        Championships.Play(character: 0, []);
        Assert.Equal((level.effectCount + 10, level.doubleScoreCount + 20), (buffs.UpgradeRate, buffs.DoubleRate));
    }

    /// <summary>
    /// The claim is disturbed only inside the using block. Once the proxy is disposed, opening the
    /// page again is enough to bring the model, without a second call of BuyPack.
    /// </summary>
    [Fact]
    public void APackWhoseClaimHasFailedComesAtTheNextVisit()
    {
        Open();
        var model = (PuzzleName)Championships.Data!.champShipModel[^1].modelId;
        using (new LossyProxy(Game.App, NetMessagePaths.Of(NetMessageId.CHAMPSHIP_SALEGIFT_REWARD)))
        {
            Championships.BuyPack(Championships.Packs[0]);
            Settle();
            Click("ConfirmBtn");
            Settle(3);
            Click("YesBtnObj");
            // Both have to be false here, or the success after the block would not show that the
            // later visit brought the pack.
            Assert.Equal((false, false), (Player.GetIsUnlocked(model), Championships.GetIsBuySaleGift()));
        }

        Open();
        Settle(3);
        Assert.Equal((true, true), (Player.GetIsUnlocked(model), Championships.GetIsBuySaleGift()));
    }

    [Fact]
    public void ATappedModelIsNamedWithItsKit()
    {
        Open();
        // The list is cut to one known model before the panel is shown, so that the tap can only
        // meet this one and the expected text can be written out.
        Championships.Data!.champShipModel = [new((int)PuzzleName.WindmillVillageSawmill, 0)];
        Ui.ShowUI(GameState.ChampionshipsSaleGiftPanel);
        Settle();
        Click("ChampionshipsSaleGiftPanel/Model");
        var bubble = Panel<ChampionshipsSaleGiftPanel>(GameState.ChampionshipsSaleGiftPanel).Tip.Bubble;
        Assert.Equal($"<b>Windmill Village</b>\n - {LevelNames.Of(PuzzleName.WindmillVillageSawmill)}", bubble.PuzzleNameText.Text);
    }

    /// <param name="status">The payment's last one.</param>
    /// <param name="isClientSuccess">1 when the store has taken the money.</param>
    /// <param name="mayArrive">Whether the player reads that the pack may still come.</param>
    [Theory]
    [InlineData(PayStatus.Cancelled, 0, false)]
    [InlineData(PayStatus.NoStoreService, 0, false)]
    [InlineData(PayStatus.NoStoreService, 1, true)]
    [InlineData(PayStatus.Failed, 0, true)]
    public void AFailedPurchaseTellsWhetherThePackMayStillCome(int status, int isClientSuccess, bool mayArrive)
    {
        Open();
        Ui.ShowUI(GameState.ChampionshipsSaleGiftPanel);
        Championships.BuyPack(Championships.Packs[0]);
        Settle();
        // The event is raised with the product's name, so the panel has to compare it. A failure
        // of another product must open no dialog here.
        Player.PaymentFailed.Raise("another product", status, isClientSuccess);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));

        Player.PaymentFailed.Raise(PayMgr.Instance.GetProductIdByProductIdEnum(Championships.Packs[0]), status, isClientSuccess);
        Settle();
        Assert.Contains(Texts.Get(TextId.PurchaseFailed), DialogText);
        // The first text comes with each of the failures, the second only in some. For the same
        // status NoStoreService it is isClientSuccess that decides: 0 leaves the text out, 1 adds
        // it.
        Assert.Equal(mayArrive, DialogText.Contains(Texts.Get(TextId.PurchaseMayArrive)));
    }

    /// <summary>
    /// Answers are raised by hand instead of buying, so that the rewards can be chosen freely. An
    /// answer without rewards must open nothing, and one with rewards shows first the common panel
    /// and then one panel for each new model.
    /// </summary>
    [Fact]
    public void EachNewModelOfAPackIsRevealedAfterTheOther()
    {
        var models = Player.LevelsOf((Kit)Championships.GetLevelKitId()).ToList();
        var rewards = models.ConvertAll(model => new ChampionshipsGiftRewardItem(ChampionshipsGiftRewardItem.Level, (int)model, 1, 0));

        // The player has had the last one, and gets diamonds instead.
        rewards[^1] = rewards[^1] with { typeIdToId = (int)GoodsType.Diamond };
        Ui.ShowUI(GameState.ChampionshipsSaleGiftPanel);
        Settle();
        Championships.PackAnswered.Raise(new() { Data = new(1, [], []) });
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.CommonRewardInfoPanel));
        Championships.PackAnswered.Raise(new() { Data = new(1, rewards, []) });
        Settle();
        Click("CommonRewardInfoPanel/Shade");
        // The count ends one short of the number of models, since the last reward is diamonds and
        // reveals none. With 4 models the panel would show 1, 2 and 3 of 4, and the next Back
        // would have closed it for good.
        for (var revealed = 1; revealed < models.Count; revealed++)
        {
            var progress = Panel<CommonRewardKitPanel>(GameState.CommonRewardKitPanel).SliderText.Text;
            Assert.Equal(KitLook.Unlocked(revealed, models.Count), progress);
            Game.Hand.Key(Key.Back);
            Settle();
        }

        Assert.False(Ui.IsOpenPanel(GameState.CommonRewardKitPanel));
    }

    /// <summary>
    /// Follows the exchange from a player without materials to the model that is built after the
    /// end of the round. The button on the page has to be off before the materials are there and on
    /// after them.
    /// </summary>
    [Fact]
    public void AfterTheEndMaterialsStillBuyModels()
    {
        Open();
        Assert.False(Panel<ChampionshipsMainPanel>(GameState.OverallActivtyBar).ExchangeBtn.Enabled);
        var price = Championships.GetLeveExchangeData(PuzzleName.StadiumDistrictStadium);
        foreach (var item in price) Own((GoodsType)item.itemId, item.itemNum);
        Assert.True(Championships.GetCanExchangeLevel());
        foreach (var material in new[] { GoodsType.Championships__Material1, GoodsType.Championships__Material2 }) Own(material, 9);
        // The page is already open, so it is told of the new amounts before its button is looked
        // at again.
        Championships.Changed.Raise();
        Assert.True(Panel<ChampionshipsMainPanel>(GameState.OverallActivtyBar).ExchangeBtn.Enabled);
        SkipTo(Championships.EndDate.AddHours(1));
        // Closing may be null, so it is read only after the clock has passed the end of the round.
        // The second jump stops 3 hours before the exchange ends as well.
        SkipTo(Championships.Closing!.Value.End.AddHours(-3));
        Open();
        // The 3 hours that are left read as 1 day, so the number of days is rounded up and a
        // player who can still exchange does not read 0.
        Assert.Equal(Texts.Get(TextId.ExchangeDaysLeft, 1), Panel<ChampionshipNotice>(GameState.OverallActivtyBar).BodyText.Text);
        Assert.True(Game.Hand.Sight.CanTouch("ModelsBtn"));
        Click("ModelsBtn");
        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
        Click("ExchangeBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Assert.True(Player.GetIsUnlocked(PuzzleName.StadiumDistrictStadium));
        // What is left follows from the 9 handed out above and from the price of the model, so a
        // new price needs a new number here.
        Assert.Equal(1, Player.GetGoods(GoodsType.Championships__Material2));
    }

    /// <summary>
    /// The materials are handed out in just the amount of the price. That all of them are gone at
    /// the end shows that the model was paid for and not given away.
    /// </summary>
    [Fact]
    public void AModelWhoseExchangeHadNoAnswerIsThereAtTheNextVisit()
    {
        const PuzzleName Model = PuzzleName.StadiumDistrictStadium;
        Open();
        var price = Championships.GetLeveExchangeData(Model);
        foreach (var item in price) Own((GoodsType)item.itemId, item.itemNum);
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.CHAMPSHIP_PIECE_EXCHANGE;
        Championships.RequestPieceExchangeData(Model, _ => { });
        Settle();
        // Without the answer the game must not yet count the model as unlocked; only the next
        // visit tells it.
        Assert.False(Player.GetIsUnlocked(Model));

        Open();
        Settle();
        Assert.True(Player.GetIsUnlocked(Model));
        Assert.All(price, item => Assert.Equal(0, Player.GetGoods((GoodsType)item.itemId)));
    }

    [Fact]
    public void AfterTheEndNobodyIsSentToPlayForMaterials()
    {
        SkipTo(Championships.EndDate.AddHours(1));
        // An hour after the end the round's own kit still counts as activated, because its
        // exchange is open, while a kit outside the round does not.
        Assert.Equal((true, false), (Championships.IsActivated((Kit)Championships.GetLevelKitId()), Championships.IsActivated(Kit.Showa)));
        Ui.ShowUI(GameState.ChampionshipsExchangePanel, UIGroup.SECOND);
        Settle();
        var exchange = Panel<ChampionshipsExchangePanel>(GameState.ChampionshipsExchangePanel);
        // The button cannot be pressed and says why, instead of leading to a play that is over.
        // Compare the test below that begins in the running round, where it does lead there.
        Assert.Equal(
            (Texts.Get(TextId.CharacterNeedsPieces), Texts.Get(TextId.CharacterWayEnded), false),
            (exchange.InfoText.Text, exchange.ExchangeBtnText.Text, exchange.ExchangeBtn.Interactable));
    }

    [Fact]
    public void AnEndedChampionshipOffersNoExchangeToWhomHasAllModels()
    {
        // All models are opened before the clock moves on, while the current product is still that
        // of the running round.
        Championships.BuyKitSuccess(Championships.GetCurrentProductId(), isRestore: false);
        SkipTo(Championships.EndDate.AddHours(1));
        Open();
        var page = Panel<ChampionshipsMainPanel>(GameState.OverallActivtyBar);
        Assert.Contains(page.Owner.GetAllBelow<Text>(), text => text.Text == Texts.Get(TextId.StoreEventEnded));
        Assert.DoesNotContain(page.Owner.GetAllBelow<Text>(), text => text.Text == Texts.Get(TextId.StoreExchange));

        // At first the places are still counted.
        page.Notice.Show(new() { settleAccountsStatus = 1, settleRestTime = 60_000 }, () => { });
        Assert.Equal(
            (Texts.Get(TextId.PlacesAreCounted), true, false),
            (page.Notice.BodyText.Text, page.Notice.Scene.ActiveSelf, page.Notice.ThanksText.ActiveSelf));
    }

    /// <summary>
    /// Only the status differs between the two passes, the remaining time is the same. So it is the
    /// status that decides whether the time left or the button to play on is shown, and never both.
    /// </summary>
    [Fact]
    public void WhoHasAllModelsCanPlayOnButNotWhileThePlacesAreCounted()
    {
        Championships.BuyKitSuccess(Championships.GetCurrentProductId(), isRestore: false);
        Open();
        var notice = Panel<ChampionshipNotice>(GameState.OverallActivtyBar);
        foreach (var isCounting in new[] { true, false })
        {
            notice.Show(new() { settleAccountsStatus = isCounting ? 1 : 0, settleRestTime = 60_000 }, () => { });
            Assert.Equal((isCounting, !isCounting), (notice.LeftText.Owner.ActiveSelf, notice.PlayOnBtn.ActiveSelf));
        }

        Click("PlayOnBtn");
        Assert.True(Game.Hand.Sight.CanTouch("Model"));
        // After the player has chosen to play on, showing the notice again must leave it hidden.
        notice.Show(new(), () => { });
        Assert.False(notice.Owner.ActiveSelf);
    }

    [Fact]
    public void WhoLacksMaterialIsLedFromTheKitToThePlay()
    {
        // The kit panel shows the current kit, so this has to be set before it opens. No materials
        // are handed out, which is what makes the button lead to the event and close the kit.
        Player.CurrentKit = (Kit)Championships.GetLevelKitId();
        Ui.ShowUI(GameState.KitInfoPanel);
        Ui.ShowUI(GameState.ChampionshipsExchangePanel, UIGroup.SECOND);
        Settle(1);
        Click("ExchangeBtn");
        Settle(1);
        Assert.Equal((GameState.OverallActivtyBar, false), (Ui.GetCurrentState(), Ui.IsOpenPanel(GameState.KitInfoPanel)));
    }

    /// <summary>Also while another kit is offered, such as for a purchase that is restored.</summary>
    [Fact]
    public void EachKitHasAProductOfItsOwnThatOpensAllOfItsModels()
    {
        var rows = LocalModelManager.Instance.ChampionshipConfig_ChampionshipActivityItem.GetAllBeans();
        var products = rows.DistinctBy(row => row.KitId).ToDictionary(row => (Kit)row.KitId, row => row.ProductEnumId);
        // If two kits shared a product, there would be fewer distinct products than kits, and a
        // purchase could not tell which of them to open.
        Assert.Equal(products.Count, products.Values.Distinct().Count());
        foreach (var (kit, product) in products)
        {
            // The kit is found by the product's name alone, so a restored purchase opens it
            // whichever kit is offered at the moment.
            Championships.BuyKitSuccess(PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)product), isRestore: true);
            Assert.True(Player.IsAllLevelUnlockedInKit(kit));
        }
    }

    [Fact]
    public void ARowWithoutAProductSellsNoKitAndPacksWithoutOneAreLeftOut()
    {
        Open();
        var page = Panel<ChampionshipsMainPanel>(GameState.OverallActivtyBar);
        Assert.Equal((true, true), (page.KitBtn.ActiveSelf, Championships.SellsKit));
        foreach (var row in LocalModelManager.Instance.ChampionshipConfig_ChampionshipActivityItem.GetAllBeans())
            (row.ProductEnumId, row.ProductEnumIdNew) = (0, $"{(int)PayProductEnum.MonthCard_Id}|x|0|-3");
        Championships.Changed.Raise();
        Assert.Equal((false, false), (page.KitBtn.ActiveSelf, Championships.SellsKit));
        Assert.Equal([PayProductEnum.MonthCard_Id], Championships.Packs);

        // Nor does a product without a name open the kit.
        Championships.BuyKitSuccess("", isRestore: true);
        Assert.False(Championships.IsUnlockAllLevel());
    }

    private void Open()
    {
        // Unlocking comes with each visit, so that a test can open the page again after a restart
        // as well as in the same game.
        Unlock(FunctionIdType.Championships);
        Open(OverallActivityType.Championships);
    }
}
