/*
 * Asks the server for shop rows, shop gifts and exchanges, and keeps the funds' state and the list
 * of mystery kits. Requests go out through StoreRequest.Send, whose callback gets null when no
 * readable answer came; the callback may show a refusal and tells listeners through a signal, so
 * no request returns a result. Prices and row ids are looked up in the configuration tables.
 * ApplyOpenState brings the funds' state on which the dots depend, while InitLocalData and OpenKit
 * fill the kit list.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The item shop, the funds and the mystery store.</summary>
public sealed partial class SecretDataManager : InnerSingleton<SecretDataManager>, IOpenStateReceiver
{
    private const string NewFundsKey = "HasNewSecretTip";
    private const int KitRow = 3;
    private const int OwnsEverything = 310;

    public Signal<RemoteCallBackState, SelectShopResData?> ShopAnswered { get; } = new();
    public Signal<RemoteCallBackState, SelectShopResData?> ShopBuyAnswered { get; } = new();
    public Signal<RemoteCallBackState, ShopGiftResData?> GiftsAnswered { get; } = new();
    public Signal<RemoteCallBackState, ShopGiftResData?> GiftBuyAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestShopExchangeParse?> ExchangeAnswered { get; } = new();

    /// <summary>A fund or a shop row was bought for money.</summary>
    public Signal<PayProductEnum> GiftBought { get; } = new();
    public Signal GoodsChanged { get; } = new();

    /// <summary>The row of the latest exchange.</summary>
    public int CurSecretShopId;

    /// <summary>The funds' state as the activity hub has it from the server: 1 when a claim waits, one was bought, all are gone.</summary>
    public int RedPoint;
    public int IsBuy;
    /// <summary>
    /// Starts at 1, which keeps HasNewSecretRed false until ApplyOpenState brings the server's
    /// state.
    /// </summary>
    public int IsRemove = 1;

    public List<int> CurMysteryStoreKitId { get; } = [];

    public DateTime MysteryStoreStartDate => DateTime.MinValue.AddDays(1);

    public ActivityOpenStateType OpenStateType => ActivityOpenStateType.GiftReward;

    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        (RedPoint, IsBuy, IsRemove) = (record.redPoint, record.isBuy, record.isRemove);
        // Raised only after all three fields are set, so that listeners who ask for the dots here
        // read the new state.
        StoreManager.Instance.RedPointChanged.Raise();
    }

    public void InitLocalData()
    {
        foreach (var row in Tables.ShopConfig_ShopConfig.GetAllBeans().Where(row => row.Type == KitRow))
        {
            // Rows whose SecretShopId has no LevelKit entry are passed over. Running this again
            // lists nothing twice, since AddMysteryStoreKitId skips ids already held.
            if (Tables.LevelKit_LevelKit.GetBeanById(row.SecretShopId) is not null) AddMysteryStoreKitId(row.SecretShopId);
        }
    }

    public void AddMysteryStoreKitId(int kitId)
    {
        if (!CurMysteryStoreKitId.Contains(kitId)) CurMysteryStoreKitId.Add(kitId);
    }

    public bool IsMysteryStoreActivated() => true;

    public bool IsMysteryStoreEnd() => false;

    public bool IsMysteryStoreFinished() => false;

    public bool HasNewSecretRed() => IsRemove == 0 && IsBuy == 0 && UserData.GetBoolean(NewFundsKey, true, KeyStore.Account);

    /// <summary>Takes the "new" dots away for good.</summary>
    public void MarkFundsSeen() => UserData.SetBoolean(NewFundsKey, false, KeyStore.Account);

    public bool HasRewardRedPoint() => RedPoint == 1;

    public void OnBought(PayProductEnum product) => GiftBought.Raise(product);

    /// <summary>Opens a mystery kit that was tapped in the store.</summary>
    public void OpenKit(int kitId)
    {
        AddMysteryStoreKitId(kitId);
        PlayerData.SetCurrentKit((Kit)kitId);
        Panels.GoTo(GameState.KitInfoPanel);
    }

    public int GetSecretShopIdByLevelId(PuzzleName level) => GetShopConfigSecretShop((int)level, ArenaBuyType.KitLevel)?.Id ?? 0;

    /// <summary>
    /// Takes the first row with this ItemID. The buy type narrows the search only for Charactor,
    /// where the form must match too, so a character asked for with CharacterForm.None gets null.
    /// </summary>
    public ShopConfig_SecretShop? GetShopConfigSecretShop(int itemId, ArenaBuyType buyType, CharacterForm form = CharacterForm.None) =>
        Tables.ShopConfig_SecretShop.GetAllBeans().FirstOrDefault(row => row.ItemID == itemId
            && (buyType != ArenaBuyType.Charactor || (form != CharacterForm.None && MysteryExchange.FormOf(row) == form)));

    /// <summary>
    /// The second comma-separated part of the price is the amount: "2,150" gives 150. A missing row
    /// or a price without a comma gives 0.
    /// </summary>
    public int GetShopPriceNum(int itemId, ArenaBuyType buyType, CharacterForm form = CharacterForm.None) =>
        GetShopConfigSecretShop(itemId, buyType, form)?.ItemPrice.Split(',') is [_, var count, ..] ? IdList.Number(count) : 0;

    public int GetShopPriceNum(PuzzleName level) => GetShopPriceNum((int)level, ArenaBuyType.KitLevel);

    public void ShowErrorDialog(string text) => Alert(text);

    public void RequestSelectShopData(int type) => StoreRequest.Send<SelectShopResData, SelectShopData>(
        NetMessageId.SELECT_SHOP_MESSAGE, new SelectShopReqData { type = type }, StoreRequest.Quiet, reply =>
        {
            // A refusal becomes null here, so listeners of ShopAnswered get FAILED for it just as
            // for a lost answer, and SUCCESS means an OK reply.
            if (reply?.code != NetWorkErrorCode.OK) reply = null;
            if (reply is not null) GoodsChanged.Raise();
            ShopAnswered.Announce(reply);
        });

    /// <param name="consumeGoodsId">What the row is paid with, for the text of a refusal.</param>
    public void RequestBuyShopData(int id, int consumeGoodsId) =>
        StoreRequest.Send<SelectShopResData, SelectShopData>(
            NetMessageId.BUY_SHOP_MESSAGE,
            new BuyShopReqData { id = id },
            StoreRequest.Quiet with { AlertWithoutNetwork = true, OfferRetry = true, Scenes = StoreScenes.ShopRow },
            reply =>
            {
                if (reply is not null && RefusalText(reply, (GoodsType)consumeGoodsId) is { } text) ShowErrorDialog(text);
                // A reply without data ends here, after its dialog, and raises no signal. A null
                // reply goes on and is announced as FAILED; a refusal with data goes out as
                // SUCCESS with its code.
                if (reply is { data: null }) return;
                if (reply is not null) GoodsChanged.Raise();
                ShopBuyAnswered.Announce(reply);
            });

    public void RequestBuyShopGiftSelectData() => StoreRequest.Send<ShopGiftResData, ShopGiftData>(
        NetMessageId.BUY_SHOPGIFT_SELECT, null, StoreRequest.Quiet, reply =>
        {
            if (reply?.code != NetWorkErrorCode.OK) reply = null;
            if (reply is not null) GoodsChanged.Raise();
            GiftsAnswered.Announce(reply);
        });

    public void RequestBuyShopGiftData(int id) => StoreRequest.Send<ShopGiftResData, ShopGiftData>(
        NetMessageId.BUY_SHOPGIFT, new BuyShopGiftReqData { id = id }, StoreRequest.Quiet, reply =>
        {
            var wasClaimed = reply?.code == NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;
            // An already claimed gift is announced even without data, while other replies without
            // data are kept from the listeners. A null reply does not match the data pattern, so a
            // lost answer is announced as FAILED.
            if (wasClaimed || reply is not { data: null }) GiftBuyAnswered.Announce(reply);
            if (wasClaimed) ShowErrorDialog(Texts.Get(TextId.ShopAlreadyClaimed));
        });

    public void RequestShopExchange(int shopId)
    {
        // Set before sending, so it names the latest exchange asked for, answered or not. The
        // callback uses its own shopId, because another request may have changed this field by
        // then.
        CurSecretShopId = shopId;
        StoreRequest.Send<ArenaRequestShopExchangeParse, ArenaShopExchangeData>(
            NetMessageId.SHOP_EXCHANGE_MESSAGE,
            new ShopExchangeReqData { id = shopId },
            StoreRequest.Chosen with { AlertWithoutNetwork = true, RetryText = TextId.ConnectionLost },
            reply =>
            {
                ExchangeAnswered.Announce(reply);
                MysteryExchange.Receive(shopId, reply);
            });
    }

    /// <summary>
    /// OK gives null, and with it no dialog. The OwnsEverything arm needs a reply that lists an
    /// item whose name can be built; otherwise that code ends at the general failure text.
    /// </summary>
    private static string? RefusalText(SelectShopResData reply, GoodsType paid) => reply.code switch
    {
        NetWorkErrorCode.USER_RESOURCE_NOTENOUGH =>
            paid == GoodsType.Diamond ? Texts.Get(TextId.GoodsTooFewDiamonds) : GoodItemsManager.Instance.TooFew(paid),
        NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH => Texts.Get(TextId.ShopTooFewCoins),
        NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR => Texts.Get(TextId.ShopAlreadyClaimed),
        NetWorkErrorCode.REACH_MAX_LIMITED => Texts.Get(TextId.ShopCountLeft, 0),
        OwnsEverything when reply.data?.itemList is [var item, ..] && NameOf(item.id) is { } name => Texts.Get(TextId.ShopOwnsAll, name),
        NetWorkErrorCode.OK => null,
        _ => Texts.Failure(reply.code),
    };

    /// <summary>
    /// A name of one part is a text key. With two parts, the first is the key of a format and the
    /// second the key of the text put into it; other counts give null.
    /// </summary>
    private static string? NameOf(int rowId) => IdList.Parse(Tables.ShopConfig_ShopConfig.GetBeanById(rowId)?.Name) switch
    {
        [var name] => Texts.Get(name),
        [var format, var name] => Texts.Get(format, Texts.Get(name)),
        _ => null,
    };
}
