/*
 * Prepares players and opens store dialogs with ready-made offers, without the game situation that
 * would bring them up. Advance writes the marks that keep announcements away and, for a veteran,
 * buys the month card by pressing the real buttons. TryOpen picks an action by state and runs it;
 * the small Show methods below it differ in whether data is passed along or the caller fills the
 * dialog through Init.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Opens the store's dialogs that need an offer.</summary>
public sealed class OffersPlayerSetup : IPlayerSetup
{
    /// <summary>
    /// The id of the sale gift that TryOpen shows, as both the source and the shown gift.
    /// </summary>
    private const int CoinGift = 4;

    /// <summary>
    /// The 10 is the goodsNum of the two exchange dialogs that show this text and must change with
    /// it.
    /// </summary>
    private static string ExchangeQuestion => Texts.Get(TextId.StoreExchangeQuestion, 10, 2000);

    /// <summary>Keeps the offers' announcements and the funds' introduction from prepared players. A veteran has a month card.</summary>
    public void Advance(PlayerStage stage)
    {
        // The latest possible time is stored as the time of showing, so no real date comes after
        // it.
        UserData.SetDataTime(LimitedPurchaseManager.ShownKey, DateTime.MaxValue, KeyStore.Account);
        UserData.SetBoolean(CumulateRechargeManager.PoppedUpKey, true, KeyStore.Account);
        SecretDataManager.Instance.MarkFundsSeen();
        // The check keeps a second run from buying another card while one is active.
        if (stage == PlayerStage.Veteran && !VipDataManager.Instance.MonthCardIsActivated()) BuyMonthCard();
    }

    /// <summary>Pays like a player, so that the server has the receipt.</summary>
    private static void BuyMonthCard()
    {
        var hand = new Hand(App.Current);
        VipDataManager.Instance.BuyMonthCard(MonthCardEnterType.Shop);
        // The order is that of the dialogs: the payment sheet is confirmed first, and the yes
        // button follows.
        foreach (var button in (string[])["PaymentSheet/ConfirmBtn", "CommonDialog/YesBtnObj"])
        {
            // A click needs a button that can be touched, so the app runs on until it is.
            App.Current.RunUntil(() => hand.Sight.CanTouch(button), wanted: button);
            hand.Click(button);
            // Lets the effects of the click settle before the next button is looked for.
            App.Current.RunUntilIdle();
        }
    }

    /// <summary>
    /// Returns false, and opens nothing, for a state that the switch does not list.
    /// </summary>
    public bool TryOpen(GameState state)
    {
        // The switch merely picks an action. Nothing is shown until the call below it, and null
        // marks an unknown state.
        Action? open = state switch
        {
            GameState.BuyDiamondDialog => () => Show<BuyDiamondDialog>(state).Init(payProduct: PayProductEnum.Diamond_760, buyNum: 760),
            GameState.BuyCoinDialog => () => Show<BuyCoinDialog>(state).Init(diamondNum: 100),
            GameState.BuyCoinByMoneyDialog => () =>
                Show<BuyCoinByMoneyDialog>(state).Init(payProduct: PayProductEnum.Diamond_380, buyNum: 20000),
            GameState.ExchangeByCurrencyDialog => () => Show<ExchangeByCurrencyDialog>(state).Init(
                Texts.Get(TextId.StoreExchange), ExchangeQuestion, goodSType: GoodsType.Diamond, goodsNum: 10,
                gain: OfferUi.IconOf(GoodsType.Coin)),
            GameState.ExchangePropsByDiamondDialog => () =>
                Show<ExchangePropsByDiamondDialog>(state).Init(Texts.Get(TextId.StoreExchange), ExchangeQuestion, goodsNum: 10),
            GameState.BuyGoodsDialog => () => Panels.ShowCommonBuyGoodsDialog(
                payProduct: PayProductEnum.Rewardvideopackage, goodsType: GoodsType.AdTicket, buyNum: 20,
                titleText: OfferUi.NameOf(GoodsType.AdTicket)),
            GameState.RewardGoodsDialog => () =>
                Show<RewardGoodsDialog>(state).Init(OfferUi.IconOf(GoodsType.Tip), OfferUi.NameOf(GoodsType.Tip), 3, Vector3.One),
            GameState.ConfirmBuyProductPanel => () => Show<ConfirmBuyPanel>(state).InitData(PayProductEnum.Diamond_380, default, true),
            GameState.BuyCoinKitPanel => () => ShowKitOffer(Kit.Jordan),
            GameState.BuyKitDialog => () => ShowWholeKit(LimitedPurchaseManager.Instance),
            GameState.SaleGiftDialog => () => ShowGift(CoinGift),
            GameState.SaleGiftAllPanel => () => ShowGifts([1, 3, 11]),
            GameState.AnniversaryGiftPanel => FestivalManager.Instance.ShowAnniversaryGiftPanel,
            GameState.StoreAdPanel => () => Show(state, new StoreAdPanelData(30, 3, 0, 1, (int)GoodsType.Charactor_UpLevel)),
            GameState.CommonLevelRewardPanel => () =>
                Show(state, new CommonLevelRewardData((int)PuzzleName.JordanTreasury, GameState.MyWorld, CommonLevelRewardType.Puzzle)),
            GameState.CumulateRechargeRewardPanel => () => Show(state, CumulateRechargeManager.Instance.GetModelDataList()[0].LevelId),
            GameState.SkyDropGiftDialog => () => Show<SkyDropGiftDialog>(state)
                .Init(GiftData.All[0], new GiftPushData(GiftData.All[0].Id, TimeManager.Now.AddHours(3))),
            _ => null,
        };
        open?.Invoke();
        return open is not null;
    }

    /// <summary>
    /// For dialogs that the caller fills through their own Init; the other Show hands the data over
    /// with the opening.
    /// </summary>
    private static T Show<T>(GameState state)
        where T : Engine.Component => Panels.Show<T>(state, UIGroup.SECOND)!;

    private static void Show(GameState state, object data) => Panels.ShowUIWithInputData(state, UIGroup.SECOND, data);

    private static void ShowGift(int id) => SaleGiftManager.Instance.ShowSaleGiftDialog(new() { FromConfigId = id, ShowConfigId = id });

    private static void ShowGifts(List<int> ids)
    {
        var gifts = SaleGiftManager.Instance;
        // The pages are filled through InitWithConfigId, which sets no expiry, so it must be
        // stored before the panel opens. An unknown gift gets 0 minutes.
        foreach (var id in ids) gifts.SetSaleGiftExpireTime(id, gifts.GetSaleGiftDataById(id)?.buyTimeLimit ?? 0);
        Show(GameState.SaleGiftAllPanel, ids);
    }

    private static void ShowWholeKit(LimitedPurchaseManager offer)
    {
        // A kit without data gives the text id 0; the one id serves as both names in Init.
        var name = PlayerData.GetKitDataById(offer.CurLimitedPurchaseKit)?.KitNameID ?? 0;
        Show<BuyKitDialog>(GameState.BuyKitDialog).Init(offer.CurrentKitPayProductEnum, offer.GetLevelKitId(), name, name);
    }

    private static void ShowKitOffer(Kit kit)
    {
        // Chosen before the panel opens, because ShowUI is given no kit.
        PlayerData.CurrentKit = kit;
        Panels.ShowUI(GameState.BuyCoinKitPanel, UIGroup.SECOND);
    }
}
