/*
 * Checks the shop's prices, limits and refusals by placing orders and comparing the goods, reply
 * codes or texts that follow. An order goes either through a manager's request, with Settle before
 * the result is read, or as a raw message through Ask or CodeOf, which hand back the reply's code.
 * Owned reads what the client holds and OnServer what the server holds. Skip takes days and moves
 * the clock, which is how limits and running offers are made to end.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class ShopTests : StoreTest
{
    private const int PhotoRow = 1;
    private const int TipRow = 2;

    [Fact]
    public void PhotosAreSoldForCoinsAndALimitedRowComesBackTheNextDay()
    {
        // 5000 coins cover the photos at 1000 and four tips at 400, so the refusal of the fourth
        // tip cannot come from an empty purse.
        Give(GoodsType.Coin, 5000);
        var (coins, photos) = (Owned(GoodsType.Coin), Owned(GoodsType.Photo));
        SecretDataManager.Instance.RequestBuyShopData(PhotoRow, (int)GoodsType.Coin);
        Settle();
        Assert.Equal((coins - 1000, photos + 20), (Owned(GoodsType.Coin), Owned(GoodsType.Photo)));

        // ToList places the four orders once and in turn; a bare Select would place them anew
        // whenever the assertion walked through it.
        Assert.Equal([0, 0, 0, NetWorkErrorCode.REACH_MAX_LIMITED], Enumerable.Range(0, 4).Select(_ => BuyTip()).ToList());
        Skip(1);
        Assert.Equal(0, BuyTip());

        int BuyTip() => Ask<SelectShopData>(NetMessageId.BUY_SHOP_MESSAGE, new BuyShopReqData { id = TipRow }).Code;
    }

    [Fact]
    public void AMysteryLevelCostsTokensOnceAndStaysUnlocked()
    {
        var level = (PuzzleName)4511;
        var order = new ShopExchangeReqData { id = SecretDataManager.Instance.GetSecretShopIdByLevelId(level) };
        // Without tokens the order fails for lack of them. After the purchase 250 - 100 leaves
        // 150, enough to pay again, so the same order can then be refused only for its count.
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, CodeOf(NetMessageId.SHOP_EXCHANGE_MESSAGE, order));
        Give(GoodsType.MysteryToken, 250);

        SecretDataManager.Instance.RequestShopExchange(order.id);
        Settle();
        Assert.True(Player.GetIsUnlocked(level));
        Assert.Equal(NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH, CodeOf(NetMessageId.SHOP_EXCHANGE_MESSAGE, order));
        // Reading after a restart shows that the level and the token count were stored, not just
        // held in memory.
        Restart();
        Assert.Equal((true, 150), (Player.GetIsUnlocked(level), Owned(GoodsType.MysteryToken)));
    }

    /// <summary>
    /// The kind becomes the row's ItemType: 2 sells the character's first form and 3 the second.
    /// </summary>
    [Theory]
    [InlineData(2, CharacterForm.First, CharacterForm.Second)]
    [InlineData(3, CharacterForm.Second, CharacterForm.First)]
    public void ACharacterFromTheMysteryStoreJoinsThePlayer(int kind, CharacterForm form, CharacterForm other)
    {
        const int Character = 5, Row = 4512;
        // The row is changed in the loaded table, so this has to come before the price is looked
        // up.
        var offer = LocalModelManager.Instance.ShopConfig_SecretShop.GetBeanById(Row)!;
        (offer.ItemType, offer.ItemID) = (kind, Character);
        var shop = SecretDataManager.Instance;
        // The form that the row sells has a price; the other form, found in no row, gives 0.
        Assert.Equal((150, 0), (Price(form), Price(other)));
        Assert.False(CharacterDataManager.Instance.CharacterIsUnlocked(Character, form));

        var info = new CharactorInfo { id = Character, level = 1, avatarUnLockList = [(int)form] };
        // A handmade reply is passed straight to the receiver, so no tokens are needed and only
        // the handling of the answer is tested.
        MysteryExchange.Receive(Row, new() { data = new() { shopConfigId = Row, charactor = info } });
        Assert.True(CharacterDataManager.Instance.CharacterIsUnlocked(Character, form));

        int Price(CharacterForm sold) => shop.GetShopPriceNum(Character, ArenaBuyType.Charactor, sold);
    }

    [Theory]
    [InlineData(NetWorkErrorCode.GOODS_NOT_IN_SHOP_NOTENOUGH, TextId.ActivityEnded)]
    [InlineData(NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4, TextId.CharacterNeedsPieces)]
    [InlineData(NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH, TextId.ShopLimitReached)]
    public void TheMysteryStoreTellsWhyItRefuses(int code, int text)
    {
        // The line answers with the given code whatever the player owns, and stays that way until
        // the test ends.
        using var line = new BadLine(Game.App) { Code = code, Fault = LineFault.Refusal };
        SecretDataManager.Instance.RequestShopExchange(4511);
        Settle();
        Assert.Equal(Texts.Get(text), DialogText);
    }

    [Fact]
    public void AWeeklyPackForMoneyIsRefusedTheSecondTime()
    {
        Buy(PayProductEnum.Charactor_UpLevel_Material1);
        Buy(PayProductEnum.Charactor_UpLevel_Material1);
        // One pack brings 2100 for 4.99; a second sale would show as 4200 and 9.98.
        Assert.Equal((2100, 4.99f), (OnServer(GoodsType.Charactor_UpLevel), PlayerPurchaseData.Instance.GetPaySumUSDValue()));
        Assert.Equal(TimeManager.Now.Date, Pay.GetLastBuyTime(ProductOrderID.Character_UpLevel_Material1).Date);
    }

    [Fact]
    public void AFundPaysOnEachOfItsDaysAndIsOnSaleAgainAfterwards()
    {
        Buy(PayProductEnum.Charactor_UpStar_Material2);
        for (var day = 0; day < 5; day++)
        {
            // On the first round this claim is too early, on the day of purchase; on later rounds
            // it repeats the claim made after the last Skip.
            Assert.Equal(NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR, Claim().Code);
            Skip(1);
            var fund = Claim().Data!.giftType.Single();
            // The days left run 4, 3, 2, 1, 0, and with the last claim the type returns to 0,
            // which means on sale. Claims use up no purchase, so surplusSum stays 2.
            Assert.Equal((day < 4 ? 2 : 0, 4 - day, 2), (fund.type, fund.surplusTime, fund.surplusSum));
        }

        // Five claims of 25 add 125 to the 60 that come without a claim: 185.
        Assert.Equal(60 + (5 * 25), OnServer(GoodsType.Charactor_UpStar));

        NetReply<ShopGiftData> Claim() => Ask<ShopGiftData>(NetMessageId.BUY_SHOPGIFT, new BuyShopGiftReqData { id = 3 });
    }

    [Fact]
    public void TheAdShopTakesVideosOrTicketsThreeTimesADay()
    {
        var store = StoreManager.Instance;
        Give(GoodsType.Diamond, 10);
        store.RequestStoreAdGlobalData(false);
        store.RequestBuyAdTicketResData(1);
        Settle();

        List<int> codes = [];
        store.AdGiftAnswered.Add((_, reply) => codes.Add(reply!.code));
        // One ticket was bought, so the first order passes and the second fails with 70. Two
        // videos then bring the count to three, and the fifth order meets the daily limit with
        // 228. Three gifts of 40 make 120.
        foreach (var withTicket in new[] { true, true, false, false, false })
        {
            store.RequestStoreAdReceiveGoodsData(1, 0, withTicket);
            Settle();
        }

        Assert.Equal([0, 70, 0, 0, 228], codes);
        Assert.Equal((120, 0), (Owned(GoodsType.Charactor_UpLevel), store.GetStoreAdGlobalData()!.itemList[0].surplusSum));
    }

    [Fact]
    public void ImpossibleOrdersChangeNothing()
    {
        Give(GoodsType.Diamond, 100);
        var diamonds = Owned(GoodsType.Diamond);
        // The number is an amount in the first three messages and a row id in the fourth. 9999
        // asks for more than the purse can pay, and int.MaxValue would overflow if multiplied by a
        // price in an int.
        foreach (var count in new[] { 0, -1, 9999, int.MaxValue })
        {
            Assert.True(Ask<object>(NetMessageId.BUY_ADS_ITEM, new BuyAdTicketReqData { num = count }).IsRefused);
            Assert.True(Ask<object>(NetMessageId.COST_ADS_ITEM, new CostAdTicketReqData { num = count }).IsRefused);
            Assert.True(Ask<object>(NetMessageId.SHOP_BUY_ITEM, new BuyItemReq { itemId = 3, itemNum = count }).IsRefused);
            Assert.True(Ask<object>(NetMessageId.BUY_SHOP_MESSAGE, new BuyShopReqData { id = count }).IsRefused);
        }

        // A gift and a row that are sold for money.
        Assert.True(Ask<object>(NetMessageId.SALE_GIFT_REWARD_DATA, new SaleGiftRewardReqData { id = 1 }).IsRefused);
        Assert.True(Ask<object>(NetMessageId.BUY_SHOP_MESSAGE, new BuyShopReqData { id = 7 }).IsRefused);
        Assert.Equal((diamonds, 0), (OnServer(GoodsType.Diamond), OnServer(GoodsType.Charactor_UpLevel)));
    }

    [Fact]
    public void ATowerPropCostsItsListedPriceAndIsNotSoldAboveTheCap()
    {
        const GoodsType Prop = GoodsType.AttributeTowerProps1;
        Give(GoodsType.Diamond, 100);
        var diamonds = Owned(GoodsType.Diamond);
        int Order(int count) => Ask<object>(NetMessageId.SHOP_BUY_ITEM, new BuyItemReq { itemId = (int)Prop, itemNum = count }).Code;

        StoreManager.Instance.RequestBuyCommonItemData((int)Prop, 2, BuyPropItemType.AttributeTower);
        Settle();
        // Two props for 40 diamonds make 20 apiece, so the 9999 ordered next would cost 199,980.
        Assert.Equal((2, diamonds - 40), (Owned(Prop), Owned(GoodsType.Diamond)));
        Assert.Equal(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, Order(9999));

        // Raises the 2 props to 999,999,999. One more is refused, and the unchanged diamonds show
        // that the refused order was not charged.
        Ask<object>(NetMessageId.PLAYER_GOODS_SYNGOODS, new GoodsSynAddSubData
        {
            addResourceBodyList = [new() { type = (int)Prop, addValues = 999_999_997 }],
        });
        Assert.Equal((NetWorkErrorCode.INVALID_PARAM, diamonds - 40), (Order(1), OnServer(GoodsType.Diamond)));
    }

    [Fact]
    public void TheLimitedRemoveAdsRunsThreeDays()
    {
        // The two skips add up to 3.1 days, so the offer is checked shortly before and shortly
        // after its end.
        Buy(PayProductEnum.Removeadslimit);
        Skip(2.9);
        Assert.True(StoreManager.Instance.IsLimitedRemoveAdActivated());
        Skip(0.2);
        Assert.False(StoreManager.Instance.IsLimitedRemoveAdActivated());
    }
}
