/*
 * Decides when the gift packs are shown and hands over their prizes. Init reads the packs from the
 * tables, offers two pop-ups and listens for PlayerReturned, which opens a new return period.
 * Stored flags and dates then drive the icons, red points and pop-ups. A claimed free pack and a
 * bought pack both end in HandOver, which adds goods locally for bought packs alone, lets the
 * prizes grant the rest and raises GiftReceived. Init has to run first, since without it there are
 * no packs to hand over.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The four fixed packs: the starter pack, the value pack with its kit, and two for a player who comes back.</summary>
public sealed class GiftManager : InnerSingleton<GiftManager>
{
    public const int GiftMaxShowDays = 3;
    public const int ShowReturnGiftValueTimes = 3;
    private const int ReturnPeriodDays = 7;

    private static readonly StoredInt returnClaimed = new("BuyReturnGiftPackageKey");
    private static readonly StoredInt returnShown = new("IsShowReturnGiftKey", KeyStore.Account);
    private static readonly StoredInt discountBought = new("BuyReturnDiscountGiftPackageKey");
    private static readonly StoredInt discountShown = new("IsShowReturnValueGiftKey", KeyStore.Account);
    private static readonly StoredInt valueBought = new("BuyValueGifgPackageKey_SavileStreet");
    private static readonly StoredInt starterBought = new("BuyValueDiscountGifgPackageKey");
    private static readonly StoredInt isReturning = new("IsReturnPlayerForGiftKey");
    private static readonly StoredDate returnStart = new("ReturnDiscountGiftPackageStartTimeKey");
    private static readonly StoredDate discountEnd = new("ReturnDiscountGiftPackageEndTimeKey");
    private static readonly StoredDate returnEnd = new("PlayerEndTimeValueKey");

    /// <summary>Set once the server has told which activities run; the discount pack's pop-up waits for it.</summary>
    public bool IsLoadDataFromServer;
    public Signal<ReturnGiftType> GiftReceived { get; } = new();
    public Signal<ReturnGiftType, bool> RedPointChanged { get; } = new();
    public Signal<RemoteCallBackState, GiftManagerReturnGiftResData?> ReturnGiftAnswered { get; } = new();
    /// <summary>
    /// Filled by Init and kept. GetGiftByType returns these very lists, so a change made by a
    /// caller would alter the pack itself.
    /// </summary>
    private readonly Dictionary<ReturnGiftType, List<GiftPrizeItem>> packs = [];

    /// <summary>The kit that a kit prize unlocks; none while the game has no such kit.</summary>
    internal static Kit PrizeKit => (Kit)(Tables.LevelKit_LevelKit.GetBeanById(
        IdList.Number(Tables.GiftPackage_ItemData.GetBeanById((int)GiftPrizeItemType.Kit)?.ItemVal))?.Id ?? (int)Kit.None);

    public void Init()
    {
        // Filled packs mark a finished Init; a second run would offer the pop-ups and subscribe to
        // PlayerReturned again.
        if (packs.Count > 0) return;
        foreach (var row in Tables.GiftPackage_GiftItem.GetAllBeans())
        {
            packs[(ReturnGiftType)row.Id] =
                [.. GiftPrizes.Parse(row.RelateDatas).Select(prize => new GiftPrizeItem((GiftPrizeItemType)prize.Type, prize.Count))];
        }

        var popups = PopupWindowManager.Instance;
        popups.Offer(GameState.ReturnGiftPackagePanel, TryShowReturnGift, true);
        popups.Offer(GameState.ReturnValueGiftPackagePanel, TryShowReturnDiscount, true);
        PlayerData.PlayerReturned.Add(_ => StartReturnPeriod());
    }

    public void LoadDataFromServer()
    {
        // Unlocks the kit of a bought value pack again from the stored flag, so the purchase still
        // counts if the unlocked levels were not kept.
        if (valueBought.IsSet && GetValueGiftPackageKit() is not Kit.None and var kit) PlayerData.UnlockKitLevelByKit(kit);
    }

    /// <summary>The prizes of a pack. Those of activities that do not run are switched off.</summary>
    public List<GiftPrizeItem>? GetGiftByType(ReturnGiftType type)
    {
        // Null for a type without a row in the table, and before Init.
        var prizes = packs.GetValueOrDefault(type);
        prizes?.ForEach(prize => prize.RefreshEnabled());
        return prizes;
    }

    /// <summary>
    /// Both ends of the period count as inside. A date that was not set compares as false, so such
    /// a player is not returning.
    /// </summary>
    public bool IsReturnPlayer() => isReturning.IsSet && returnStart.Value <= TimeManager.Now && TimeManager.Now <= returnEnd.Value;

    public bool IsReturnValueGiftActivated() => TimeManager.Now <= discountEnd.Value;

    public TimeSpan GetValueGiftLeftTime() => new Deadline(discountEnd.Value ?? default).Left;

    public bool IsGetReturnGiftPackage() => returnClaimed.IsSet;

    public void MarkReturnGiftClaimed() => returnClaimed.IsSet = true;

    /// <summary>
    /// Owning all levels of the kit counts like a purchase, so the pack is not offered to a player
    /// who has nothing left to unlock in it.
    /// </summary>
    public bool IsGetValueGiftPackage() =>
        valueBought.IsSet || (GetValueGiftPackageKit() is not Kit.None and var kit && PlayerData.IsAllLevelUnlockedInKit(kit));

    public void SetIsShowReturnGiftPackage(bool isShown) => returnShown.IsSet = isShown;

    public void SetIsShowReturnValueGiftPackage(bool isShown) => discountShown.IsSet = isShown;

    /// <summary>
    /// Kit.None when the pack has no kit prize or the tables have no such kit; IsShowGiftIcon then
    /// hides the value pack.
    /// </summary>
    public Kit GetValueGiftPackageKit() =>
        GetGiftByType(ReturnGiftType.ValueGifgPackage)?.Exists(prize => prize.ItemType == GiftPrizeItemType.Kit) == true
            ? PrizeKit
            : Kit.None;

    /// <summary>
    /// Five days after a return, an unclaimed free pack still has its icon, as that period lasts
    /// seven days, while the discount pack's three days are over. Types not listed are shown.
    /// </summary>
    public bool IsShowGiftIcon(ReturnGiftType type) => type switch
    {
        ReturnGiftType.OneYuanGifgPackage => !Channel.IsHuaWeiOverSeas() && !starterBought.IsSet,
        ReturnGiftType.ValueGifgPackage => GetValueGiftPackageKit() != Kit.None && !IsGetValueGiftPackage(),
        ReturnGiftType.ReturnGiftPackage => IsReturnPlayer() && !returnClaimed.IsSet,
        ReturnGiftType.ReturnValueGiftPackage => IsReturnPlayer() && IsReturnValueGiftActivated() && !discountBought.IsSet,
        _ => true,
    };

    public bool IsShowGiftRedPoint(ReturnGiftType type) => type == ReturnGiftType.ReturnGiftPackage && !returnClaimed.IsSet;

    public bool TryShowReturnGift()
    {
        // Checked before the deep link, so a pack already claimed or shown leaves the link
        // unfinished and starts no new period.
        if (returnClaimed.IsSet || returnShown.IsSet) return false;
        if (DeepLinkManager.Instance.IsDeepLink(DeepLinkNames.ReturnGift))
        {
            // StartReturnPeriod listens to this signal since Init; it sets the flag and dates that
            // IsReturnPlayer tests below.
            PlayerData.PlayerReturned.Raise(true);
            DeepLinkManager.Instance.SetFinishedForDeepLinkNames(DeepLinkNames.ReturnGift);
        }

        return IsReturnPlayer() && TryShow(GameState.ReturnGiftPackagePanel) != null;
    }

    /// <summary>
    /// TryShow comes last because it opens the panel, which may happen only when all other
    /// conditions hold. The entry count restarts with the return period, so the pop-up waits for
    /// the third entry into the world.
    /// </summary>
    public bool TryShowReturnDiscount() =>
        IsLoadDataFromServer && IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage) && !discountShown.IsSet
        && PlayerData.GetEnterMyWorldTimes() >= ShowReturnGiftValueTimes && TryShow(GameState.ReturnValueGiftPackagePanel) != null;

    /// <summary>Claims the free pack, and takes it over before the screen hears of it.</summary>
    public void RequestReturnGiftResData() =>
        StoreRequest.Send<GiftManagerReturnGiftResData, GiftManagerReturnGiftData>(
            NetMessageId.SYSTEM_RETURN_GIFT,
            null,
            StoreRequest.Chosen with { AlertWithoutNetwork = true, RetryText = TextId.ConnectionLost },
            reply =>
            {
                if (reply is { code: NetWorkErrorCode.OK })
                {
                    // Runs before the pack is marked as claimed. If the discount pack was bought
                    // earlier, HandOver therefore still finds returnClaimed unset and the player
                    // keeps counting as returning until another pack is handed over.
                    HandOver(ReturnGiftType.ReturnGiftPackage, addsGoods: false);
                }

                // The second code also closes the pack and refreshes the entrances, but hands over
                // no prizes.
                if (reply is { code: NetWorkErrorCode.OK or NetWorkErrorCode.COMBOS_QIRIGIFT_ERROR })
                {
                    MarkReturnGiftClaimed();
                    RefreshAllEntrances();
                }

                // Sent for failed replies too, so that a waiting screen learns the outcome either
                // way.
                ReturnGiftAnswered.Announce(reply);
            });

    /// <param name="addsGoods">False when a reply has brought the new counts.</param>
    private void HandOver(ReturnGiftType type, bool addsGoods)
    {
        // Prizes of activities that do not run are dropped here, not kept for later.
        if (GetGiftByType(type)?.FindAll(prize => prize.IsItemEnable) is not { } prizes) return;
        // Prizes of the same goods become one change: coin prizes of 100 and 50 give a single
        // change of 150, with the scene of the first.
        var changes = prizes.Where(prize => prize.Goods != 0).GroupBy(prize => prize.Goods)
            .Select(kind =>
            new GoodsChangeData { Type = kind.Key, ChangeNum = kind.Sum(prize => prize.ItemNum), Scene = kind.First().Scene })
            .ToList();
        if (addsGoods) changes.ForEach(change => AddLocally(change.Type, change.ChangeNum, change.Scene));
        prizes.ForEach(prize => prize.HandOver());
        GiftReceived.Raise(type);

        // A player who has had both packs for returning stops counting as returned with the next pack.
        if (type != ReturnGiftType.ReturnValueGiftPackage && returnClaimed.IsSet && discountBought.IsSet) isReturning.IsSet = false;
    }

    /// <summary>Grants a pack that was bought for money. Its receipt takes the goods to the server, also across a kill.</summary>
    public void OnBuyGiftSuccess(ReturnGiftType type)
    {
        var bought = type switch
        {
            ReturnGiftType.OneYuanGifgPackage => starterBought,
            ReturnGiftType.ValueGifgPackage => valueBought,
            ReturnGiftType.ReturnValueGiftPackage => discountBought,
            _ => null,
        };
        // The free pack ends here as well, since it is granted through RequestReturnGiftResData.
        if (bought is null) return;

        // Set before the handover, because HandOver reads discountBought and listeners to
        // GiftReceived may ask whether the pack is still on offer.
        bought.IsSet = true;
        HandOver(type, addsGoods: true);
        if (type == ReturnGiftType.OneYuanGifgPackage) ShowStarterPrizes();
        if (type != ReturnGiftType.ValueGifgPackage) return;
        // The reward panel belongs over the player's world; elsewhere the prizes are granted
        // without it.
        if (Panels.IsOpenPanel(GameState.MyWorld)) TryShow(GameState.ValueGiftRewardPanel);
        HideIfOpen(GameState.ValueGiftPanel);
    }

    private static void StartReturnPeriod()
    {
        // A new period forgets the claims, purchases and pop-ups of the last one, so both packs
        // for returning can be had again. The starter and value packs keep their flags.
        returnClaimed.IsSet = returnShown.IsSet = discountBought.IsSet = discountShown.IsSet = false;
        isReturning.IsSet = true;
        returnStart.Set(TimeManager.Now);
        // A return at noon on day 1 keeps the discount until noon on day 4 and the whole period
        // until noon on day 8.
        discountEnd.Set(TimeManager.Now.AddDays(GiftMaxShowDays));
        returnEnd.Set(TimeManager.Now.AddDays(ReturnPeriodDays));
        PlayerData.ResetEnterMyWorldTimes();
        RefreshGiftEntrances();
    }

    private void ShowStarterPrizes()
    {
        HideIfOpen(GameState.OneYuanGiftPanel);
        // Coins and tips alone have a flying animation here; other prizes of the pack are granted
        // without one.
        var flown = packs[ReturnGiftType.OneYuanGifgPackage].Where(prize => prize.Goods is GoodsType.Coin or GoodsType.Tip);
        UIManager.Instance.GoodsArrived.Raise(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes =
                [.. flown.Select(prize => prize.Goods == GoodsType.Coin ? CommonAnimationType.Coin : CommonAnimationType.Prop)],
            UiGroup = UIGroup.SECOND,
        });
    }
}
