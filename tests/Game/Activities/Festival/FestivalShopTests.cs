/*
 * Checks what the festival sells in dialogs and in the store: the kit pack, the diamond card that
 * pays daily, and the box with a choice. Purchases go through Buy, which clicks through payment
 * and confirmation. The card tests share BuyDiamondCard, then move the clock day by day and
 * compare the diamonds with the days left on the card, both while the festival runs and after its
 * end.
 */
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the festival sells outside its hub.</summary>
public sealed class FestivalShopTests : ActivityTest
{
    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>
    /// Looks inside the store panel, so the store has to be open when this is read.
    /// </summary>
    private static List<FestivalSevenDayDiamondItem> DiamondCards =>
        Panel<FestivalPurchaseLimitItem>(GameState.StorePanel).Owner.GetAllBelow<FestivalSevenDayDiamondItem>();

    /// <param name="isAmongGifts">Whether it is bought in the list of all gifts.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheKitPackShowsItsFourLevelsAndARestorePaysNothingAgain(bool isAmongGifts)
    {
        StartRound(ActivityOpenStateType.Festival);
        var coins = Player.GetGoods(GoodsType.Coin);
        List<int> gifts = [SaleGiftManager.AnniverGiftDialogConfigId];
        // The pack is reached either through the list of all gifts or through its own dialog; from
        // here on both ways must behave alike.
        if (isAmongGifts) Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, gifts);
        else Festival.ShowAnniversaryGiftPanel();
        Settle();

        Buy("BuyBtn");
        Settle(3);
        // Each of the four levels is presented on its own and has to be confirmed before the
        // button to the kit appears.
        for (var level = 0; level < 4; level++) Click("GetRewardBtn");
        Click("SuccessGotoBtn");

        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.KitInfoPanel), Ui.IsOpenPanel(GameState.SaleGiftAllPanel)));
        Assert.True(Player.IsAllLevelUnlockedInKit(AnniversaryGift.PackKit));
        Assert.False(Festival.IsShowAnniversaryGiftEntrance());

        Festival.HandleBuyAnniversaryGiftSuccess(AnniversaryGift.PackProduct, isRestore: true);
        // The 2000 coins come from the purchase alone. Had the restore paid too, there would be
        // 4000 more.
        Assert.Equal(coins + 2000, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void ADiamondCardPaysInTheStoreAlsoAfterTheFestival()
    {
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        BuyDiamondCard();
        // The card pays 300 at once and keeps 6 days, then 60 a day: 360 with 5 left, 420 with 4
        // left.
        Assert.Equal((diamonds + 300, 6), (Player.GetGoods(GoodsType.Diamond), Festival.Data.giftType[0].surplusTime));

        SkipTo(TimeManager.Now.AddDays(1));
        // Fetches the new day's state before coming home, where the claim panel for the card opens
        // on its own.
        Festival.LoadDataFromServer();
        Settle();
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle(2);
        Click("FestivalReceivedDiamondPanel/getRewardBtn");
        Assert.Equal((diamonds + 360, 5), (Player.GetGoods(GoodsType.Diamond), Festival.Data.giftType[0].surplusTime));

        // The festival is over, but the card still has paid days, so the store must go on showing
        // it.
        SkipTo(Festival.EndDate.AddDays(1));
        Ui.HideAllUI();
        Player.OnGoToShopStore(GoodsType.Diamond);
        Hub.RequestActivityOpenStateData(false);
        Settle();
        ClickRefused("DiamondCard4/BuyBtn");
        // After the refused claim a double tap follows, which must pay 60 once and use up one day,
        // not two.
        ClickTwice("DiamondCard4/BuyBtn");
        Assert.Equal((diamonds + 420, 4), (Player.GetGoods(GoodsType.Diamond), Festival.Data.giftType[0].surplusTime));
        Assert.Equal("DiamondCard4", Assert.Single(DiamondCards).Owner.Name);
    }

    [Fact]
    public void ADiamondCardThatHasPaidOnAnotherDeviceSaysSo()
    {
        BuyDiamondCard();
        SkipTo(TimeManager.Now.AddDays(1));
        var claim = new ReceiveGiftReq([Festival.Data.giftType[0].id], FestivalManager.ID);
        // Claims on the server without telling the client, whose answer handler does nothing. This
        // plays the other device: the store must find out by itself that today's diamonds are
        // taken.
        NetWorkManager.Instance.Send<FestivalConfigData>(NetMessageId.FESTIVAL_RECEIVE_GIFT, claim, _ => { });
        Settle();
        Ui.HideAllUI();
        Player.OnGoToShopStore(GoodsType.Diamond);
        Settle();
        var card = DiamondCards.Single(card => card.Owner.Name == "DiamondCard4");
        Assert.Equal(Texts.Get(TextId.ShopAlreadyClaimed), card.BuyBtnTxt.Text);
    }

    [Fact]
    public void ABoxWithTwoPicksTakesNoThirdUntilOneIsTakenBack()
    {
        // EffectCount is the number of picks the box allows. It is set before the box is shown.
        LocalModelManager.Instance.Goods_GoodsItem.GetBeanById((int)GoodsType.Piece_Random_Bag1)!.EffectCount = 2;
        FestivalBox.Show(GoodsType.Piece_Random_Bag1, isBrowse: false);
        Settle();
        var panel = Panel<FestivalSelfChosePanel>(GameState.FestivalSelfChosePanel);
        // Pairs of the tapped choice and what is chosen afterwards. A tap on a chosen one takes it
        // back; with 0 and 1 chosen, a tap on 2 changes nothing until 0 is released, after which 2
        // joins 1.
        foreach (var (tapped, chosen) in new (int, int[])[]
        {
            (0, [0]), (0, []), (0, [0]), (1, [0, 1]), (2, [0, 1]), (0, [1]), (2, [1, 2]),
        })
        {
            Game.Hand.Click(Choices()[tapped].Owner);
            Settle();
            Assert.Equal(chosen, Enumerable.Range(0, Choices().Count).Where(choice => Choices()[choice].HasSelectedObj.ActiveSelf));
            // The button stays faded until both picks are made, so one pick is not enough to
            // receive the box.
            Assert.Equal(chosen.Length < 2, panel.ReceiveBtnObj.IsFaded);
        }

        List<FestivalSelfChoseItem> Choices() => panel.Owner.GetAllBelow<FestivalSelfChoseItem>();
    }

    private void BuyDiamondCard()
    {
        StartRound(ActivityOpenStateType.Festival);
        Player.OnGoToShopStore(GoodsType.Diamond);
        Settle();
        Buy("DiamondCard4/BuyBtn");
    }

    /// <summary>
    /// The last click confirms the dialog that follows the payment; what the purchase brings is
    /// looked at only after that.
    /// </summary>
    private void Buy(string button) => Click(button, "PaymentSheet/ConfirmBtn", "CommonDialog/YesBtnObj");
}
