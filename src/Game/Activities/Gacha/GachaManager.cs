/*
 * Keeps the client's view of a gacha round and sends the player's wishes, draws and exchanges to
 * the server. ApplyOpenState brings the kits and characters of the calendar record; Load fetches
 * the full state, which Adopt stores, and the draw flow is given the same Adopt. Config is null
 * until a state arrives and again when the round's end time changes, so its readers must allow for
 * null. Changes that can affect a red dot end in PostChange, which also alerts the anniversary and
 * the festival.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha: two kits and their characters, of which a wish favours one in each round.</summary>
public sealed partial class GachaManager : CalendarActivity<GachaManager>, IDrawActivity
{
    /// <summary>
    /// Also the row of the gacha's config table and the suffix of the key for the seen shop.
    /// </summary>
    public const int ID = 64;
    private const int WishMode = 1;

    /// <summary>Set by the pet's unlock screen before it opens the gacha, which then offers the pet pack once.</summary>
    public bool IsOpenBuyPet;

    /// <summary>The player has seen a new character or pet.</summary>
    public Signal UnlockScreenClosed { get; } = new();

    private readonly DrawFlow<GachaConfigData> draws;
    private readonly AccountLocal<GachaConfigData?> config = new();

    /// <summary>
    /// Both helpers need this manager, which a field initializer can't refer to, so they are made
    /// here.
    /// </summary>
    public GachaManager()
    {
        draws = new(this, Adopt);
        Tickets = new(this);
    }

    /// <summary>Whether the entrance is open, or its red dot, may have changed.</summary>
    public Signal EntranceChanged { get; } = new();

    /// <summary>Raised with the tickets and the coins that a dialog above the main screen has sold.</summary>
    public Signal<int, int> GoodsBought { get; } = new();

    public DrawSetup Setup { get; } = new()
    {
        Ticket = GoodsType.GaCha_Wish_1,
        TicketName = TextId.DrawTickets,
        LevelTypes = [(int)GachaRewardType.Level1, (int)GachaRewardType.Level2],
        EndCodes = [NetWorkErrorCode.GACHA_ACTIVITY_END],
        DrawMessage = NetMessageId.GACHA_HUNCH_ITEM,
        DetailsMessage = NetMessageId.GACHA_HUNCH_DETAILS,
        ShopMessage = NetMessageId.GACHA_HUNCH_SHOPLIST,
        BuyMessage = NetMessageId.GACHA_HUNCH_BUY,
        BuyTicketMessage = NetMessageId.GACHA_BUY_TICKET,
        SinglePanel = GameState.GachaSinglePanel,
        TenPanel = GameState.GachaTenPanel,
        KitProgressPanel = GameState.GachaRewardKitPanel,
        CharacterProgressPanel = GameState.GachaRewardCharactorPanel,
        CoinsSpentScene = 31,
        CoinsGainedScene = 30,
        DiamondsSpentScene = 32,
        TipsScene = (int)ThinkingTipsProductScene.Tips_Gacha,
    };

    public TicketPurchase Tickets { get; }

    /// <summary>The server's latest state of this round; null before the first.</summary>
    public GachaConfigData? Config => config.Value;

    public Deadline FreeAgain { get; private set; }

    public Deadline DailyOfferEnd { get; private set; }

    public bool IsDailyOfferLeft { get; private set; }

    public List<int> KitIds { get; private set; } = [];

    /// <summary>Paired with the kits by position.</summary>
    public List<int> Chars { get; private set; } = [];

    /// <summary>
    /// 0 while there is no state or no wish.
    /// </summary>
    public Kit WishedKit => (Kit)(Config?.selectId ?? 0);

    public bool IsRunning => IsActivated();

    /// <summary>
    /// The wished kit comes first, because false sorts before true; the sort is stable, so the
    /// others keep their order. Kits 7 and 9 with a wish for 9 give 9, 7.
    /// </summary>
    public IReadOnlyList<int> DetailsKits => [.. KitIds.OrderBy(kit => kit != (int)WishedKit)];

    public string Rules => GachaRulesText.For(KitIds, Chars);

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Gacha;

    protected override FunctionIdType? Function => FunctionIdType.Gacha;

    private static StoredBool HasSeenShop => new($"HadShowGachaShopPanelKey_{ID}", KeyStore.Account);

    public override void InitDataInfo() =>
        AnnounceDaily(GameState.GachaPublicityPanel, GachaPublicity.Shown.Key, GachaPublicity.ShowIfDue);

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        (KitIds, Chars) = (record.kitIds ?? [], record.chars ?? []);
        // A different end time means another round, whose wish and remaining prizes must not be
        // read from the old state.
        if (Config?.endTime != record.endTime) config.Value = null;
        PostChange();
    }

    public override bool IsCurKit(Kit kit) => KitIds.Contains((int)kit);

    public bool IsCharacterActivated(int charId) => Chars.Contains(charId);

    /// <summary>
    /// Needs a wish as well as an empty list of remaining prizes; without a state it is false.
    /// </summary>
    public override bool IsFinished() => Config is { selectId: not 0, gachaLess: [] };

    /// <summary>
    /// The calendar's record wins over the config table, and 0 stands in when neither has a mode.
    /// </summary>
    public int GetGachaMode() =>
        GetActivityOpenStateData()?.gachaMode ?? LocalModelManager.Instance.Gacha_GachaConfig.GetBeanById(ID)?.GachaMode ?? 0;

    public bool IsNeedWish() => GetGachaMode() == WishMode;

    public bool GetIsGiftHasRedPoint() => IsActivated() && Config is { } state && (state.giftRedPoint & GachaConfigData.GiftWaits) != 0;

    /// <summary>The pack is offered only on the way from the pet's unlock screen, so its button stays hidden.</summary>
    public bool IsShowBuyPetGift() => false;

    public bool IsShowShopRedPoint() => IsActivated() && !HasSeenShop.Value;

    /// <summary>Once everything is won, only a waiting gift counts.</summary>
    public override bool IsShowRedPoint() => Config is null
        ? base.IsShowRedPoint() || IsShowShopRedPoint()
        : GetIsGiftHasRedPoint() || (IsActivated() && !IsFinished() && (IsShowShopRedPoint() || Config.freeTimes > 0 || FreeAgain.IsOver));

    /// <summary>
    /// Takes the base answer, leaving out the gift, shop and free draw checks of the override
    /// above.
    /// </summary>
    public bool GetIsShowRedPointForAnniversary() => base.IsShowRedPoint();

    public void SetIsGiftHasRedPoint(bool has)
    {
        if (Config is null) return;

        // Rebuilds both bits rather than flipping one: with a gift waiting and no free draws, only
        // GiftWaits is set. The calendar record gets the same value, so the two agree.
        Config.giftRedPoint = (has ? GachaConfigData.GiftWaits : 0) | (Config.freeTimes > 0 ? GachaConfigData.FreeDrawWaits : 0);
        GetActivityOpenStateData()?.redPoint = Config.giftRedPoint;
        PostChange();
    }

    public void Load(Action? onLoaded = null, Action? onFailed = null) =>
        this.Request<GachaConfigData>(NetMessageId.GACHA_DATA_CONFIG, null, state =>
        {
            // Goods come first, since Adopt ends by raising the change signals and their listeners
            // should find the new counts.
            DrawGoods.Adopt(state, Setup.Ticket);
            Adopt(state);
            onLoaded?.Invoke();
        }, _ => onFailed?.Invoke());

    public void MakeWish(Kit kit, Action onWished) =>
        this.Request<MakeWishData>(NetMessageId.GACHA_MAKE_WISH, new MakeWishReqData((int)kit), wish =>
        {
            Config?.selectId = wish.selectId;
            // Reports the kit's position in the round, from 0, not its number.
            GachaReports.Wished(KitIds.IndexOf(wish.selectId));
            onWished();
        });

    /// <summary>Opens the ticket purchase instead when tickets are missing.</summary>
    /// <param name="onOver">Runs when the player has closed the prizes, or the dialog of a failure.</param>
    public void Draw(DrawType type, bool costAds, Action onOver)
    {
        // This path ends at the purchase dialog: nothing is requested and onOver isn't run.
        if (draws.MissingTickets(type) is > 0 and var missing)
        {
            UIManager.Instance.ShowUIWithInputData(GameState.GachaBuyCouponPanel, UIGroup.FIRST, missing);
            return;
        }

        GachaReports.Asked(type);
        // onOver is handed over twice: to the results for a success, and to the flow for a
        // failure.
        draws.Draw(type, costAds, (state, prizes) =>
        {
            this.ShowResults(prizes, onOver);
            GachaReports.Drawn(state, prizes);
            TravelDiaryManager.Instance.Refresh();
            // Added once for each successful request, whatever its draw type.
            DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinGacha);
        }, onOver);
    }

    public void ExchangeTicketsForCoins(Action onExchanged) =>
        this.Request<ExChangeCoinData>(NetMessageId.GACHA_TICKET_EXCHANGE_COIN, null, exchange =>
        {
            // The reply holds the new total, so the gain must be taken before that total is
            // adopted: 500 coins held and 800 in the reply make 300.
            var gain = (int)exchange.coin - DrawGoods.CountOf(GoodsType.Coin);
            DrawGoods.Adopt(GoodsType.Coin, exchange.coin);
            DrawGoods.Adopt(Setup.Ticket, 0);
            if (Config is not null) (Config.bottleNum, Config.exChangeCoinNum) = (0, 0);
            onExchanged();
            AnnounceBought(0, gain);
        });

    public void AnnounceBought(int tickets, int coins) => GoodsBought.Raise(tickets, coins);

    public void OpenShop()
    {
        // Set before PostChange, so that listeners no longer count the unseen shop.
        HasSeenShop.Value = true;
        UIManager.Instance.ShowUIWithInputData(GameState.GachaStorePanel, UIGroup.FIRST, this);
        PostChange();
    }

    public void OnShopListed(GachaShopData shop)
    {
        AdoptDailyOffer(shop.dailySaleShop);
        PostChange();
    }

    public void OnBought(GachaShopItemData offer) => GachaReports.Bought(offer);

    /// <summary>Usually the next round has begun by then, and the player is led to its wish.</summary>
    public void ShowEnded()
    {
        // Marks the round as ended at once, without waiting for the hub's answer.
        UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Hub.RequestActivityOpenStateData(true, TellOfEnd);
    }

    private static void PostChange()
    {
        Instance.EntranceChanged.Raise();
        AnniversaryManager.Instance.EntranceChanged.Raise();
        FestivalManager.Instance.EntranceChanged.Raise();
    }

    private void TellOfEnd()
    {
        // Read after the hub has answered, and kept, so that the message and the later jump to the
        // panel agree.
        var isNextRound = IsActivated();
        ActivityDialogs.Tell(Texts.Get(isNextRound ? TextId.GachaNextRound : TextId.ActivityEnded), () =>
        {
            PostChange();
            PlayerWorldManager.Instance.PlayMainSound();
            ActivityDialogs.GoHome();
            if (isNextRound) UIManager.Instance.ShowUI(GameState.GachaPanel);
        });
    }

    private void Adopt(GachaConfigData state)
    {
        (config.Value, FreeAgain) = (state, Deadline.In(TimeSpan.FromSeconds(state.freeLeftTime)));
        // An empty list in the state leaves the one from the calendar record in place.
        if (state.kitIds.Count > 0) KitIds = state.kitIds;
        if (state.chars.Count > 0) Chars = state.chars;
        AdoptDailyOffer(state.dailySaleShop);
        // Not idle, though it passes back its own answer: it refreshes the free draw bit, copies
        // the bits to the calendar record and raises the change signals. It has to follow the
        // assignments above, which it reads.
        SetIsGiftHasRedPoint(GetIsGiftHasRedPoint());
    }

    /// <summary>
    /// An offer needs both an id and purchases left; the deadline is set either way.
    /// </summary>
    private void AdoptDailyOffer(GachaShopSale sale) =>
        (IsDailyOfferLeft, DailyOfferEnd) = (sale is { id: > 0, leftTimes: > 0 }, Deadline.In(TimeSpan.FromSeconds(sale.resTime)));
}
