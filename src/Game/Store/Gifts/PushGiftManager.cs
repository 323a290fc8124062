/*
 * Decides when a sky-drop offer is pushed, keeps its end in storage and tracks the one on display.
 * Init loads the stored records and has to run before a push is asked for. A push writes the
 * record through SetEnd and then opens the dialog, which makes the offer the current one and
 * raises OfferChanged. The minute tick and a purchase both lead to RefreshCurSkyDropGiftStatus,
 * which clears the current offer once its record has run out. The super offer follows rules of its
 * own: it waits for four other offers and does not count as live.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.PushGiftGlobal;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The sky-drop offers: packs that come with a countdown when the player has declined to make up a shortfall.</summary>
public sealed class PushGiftManager : InnerSingleton<PushGiftManager>
{
    private const int OffersBeforeSuper = 4;
    private const int LevelsBeforeSuper = 2;
    private const int SuperYears = 999;

    private static readonly StoredBool hasBought = new("PushGift_IsBuySuccessSkyDropGift");
    private static readonly StoredBool superShown = new("PushGift_SkyDropSuperGiftIsShown");
    private static readonly StoredBool superOnSale = new("PushGift_IsActiveSkyDropSuperGift");
    private static readonly StoredInt levelsFinished = new("PushGift_SDSGiftFinishModelCount", KeyStore.Account);

    private readonly Dictionary<int, GiftPushData> records = [];
    private bool isInited;

    /// <summary>Another offer falls from the sky, or none.</summary>
    public Signal OfferChanged { get; } = new();

    /// <summary>The offer that was shown last and still runs; 0 for none.</summary>
    public int CurActiveSkyDropGiftId { get; private set; }

    private static float PaySum => PlayerPurchaseData.Instance.GetPaySumUSDValue();

    /// <summary>
    /// A record stays after its offer has ended, so the count tells how many different offers have
    /// been pushed so far, and the second test waits until the last of them is over.
    /// </summary>
    private bool IsReadyForSuper =>
        records.Count >= OffersBeforeSuper && !records.Values.Any(record => record.IsActive) && PaySum < LEVE_SUPER_BY_PRICE;

    public void Init()
    {
        // A second run would subscribe to the minute tick twice.
        if (isInited) return;
        isInited = true;
        LoadData(false);
        TimeManager.OnMinutesChange.Add(_ => RefreshCurSkyDropGiftStatus());
        PopupWindowManager.Instance.Offer(GameState.SkyDropGiftDialog, TryStartSuperSale, true);
    }

    public void ResetDataFromServer() => LoadData(true);

    public void LoadData(bool isFromServer)
    {
        records.Clear();
        // A stored text that cannot be read still leaves a record, one that has just ended. The
        // end made up for a server load lies six days back, twice the pause, so such an offer is
        // due at once. The super offer gets a record this way too, which bars it from being pushed
        // again.
        foreach (var id in GiftData.All.Select(gift => gift.Id))
        {
            // On a new device, a player who has seen the super offer has seen all others long ago.
            if (Stored(id).Value is not "" and var text) (records[id] = new GiftPushData(id, default)).Read(KitMessage.Parse(text));
            else if (isFromServer && superShown.Value) SetEnd(id, TimeManager.Now.AddDays(-2 * PERIOD_DAYS));
        }

        // This may pick the super offer, unlike LiveOffer, and it sets the id without raising
        // OfferChanged.
        CurActiveSkyDropGiftId = records.Values.FirstOrDefault(record => record.IsActive)?.ID ?? 0;
    }

    public int GetCurActiveSkyDropGiftId() => CurActiveSkyDropGiftId;

    /// <summary>Null for an offer that was never pushed.</summary>
    public GiftPushData? GetGiftPushData(int id) => records.GetValueOrDefault(id);

    public bool IsHaveActiveSkyDropGift() => LiveOffer() is not null;

    /// <summary>Pushes an offer of a kind if the rules allow it now; true when it did.</summary>
    public bool IsPushSkyDropGift(GiftType type) => OfferPacing.AreOffersAllowed && type switch
    {
        GiftType.SkyDropGoldGift => TryPush(GIFT_GOLD_01, GIFT_GOLD_02),
        GiftType.SkyDropDiamondGift => TryPush(GIFT_DIAMOND_01, GIFT_DIAMOND_02),
        GiftType.SkyDropSuperGift => IsPushSkySuperGift(),
        _ => false,
    };

    /// <summary>
    /// Acts as well as asks: when all the tests hold, Push stores the offer and opens its dialog.
    /// The record that this leaves rules out a second push.
    /// </summary>
    public bool IsPushSkySuperGift() => IsReadyForSuper && !hasBought.Value && levelsFinished.Value >= LevelsBeforeSuper
        && !records.ContainsKey(GIFT_SUPER_01) && Push(GIFT_SUPER_01, TimeManager.Now.AddYears(SuperYears));

    public bool AddSkyDropSuperGiftFinishModelCount()
    {
        // Levels count only while IsReadyForSuper holds, and only up to two, so three calls in
        // that state return true, true and false.
        if (!IsReadyForSuper || levelsFinished.Value >= LevelsBeforeSuper) return false;
        levelsFinished.Value++;
        return true;
    }

    public bool TryStartSuperSale()
    {
        if (superShown.Value || !IsPushSkySuperGift()) return false;
        // A purchase clears superOnSale, but nothing in this class clears superShown, so the sale
        // starts once.
        return superShown.Value = superOnSale.Value = true;
    }

    /// <param name="isFromEntrance">Makes the dialog a page below <paramref name="parent"/> instead of a panel.</param>
    public SceneObject? PopSkyDropGiftDialog(int id, bool isFromEntrance = false, SceneObject? parent = null)
    {
        // The id is set before the dialog is made, so listeners hear of the offer even when no
        // dialog results and null is returned.
        SetLiveOffer(id);
        var dialog = !isFromEntrance ? TryShow(GameState.SkyDropGiftDialog)
            : parent == null ? null
            : Resources.Load<SceneObject>(PanelTable.Of(GameState.SkyDropGiftDialog)!.Template)?.Copy(parent);
        if (dialog != null && GiftData.All.FirstOrDefault(gift => gift.Id == id) is { } offer && GetGiftPushData(id) is { } record)
            dialog.Get<SkyDropGiftDialog>()?.Init(offer, record);
        return dialog;
    }

    /// <summary>
    /// When no offer is current, a super offer that is still on sale takes the place, so it comes
    /// back once a gold or diamond offer shown over it has ended.
    /// </summary>
    public GiftType GetCurShowGiftType() => GetGiftPushData(CurActiveSkyDropGiftId)?.Type
        ?? (superOnSale.Value && records.ContainsKey(GIFT_SUPER_01) ? GiftType.SkyDropSuperGift : GiftType.None);

    public SceneObject? ShowCurShowGift(GiftType type, bool isFromSaleEntrance = false, SceneObject? parent = null) => type switch
    {
        GiftType.SkyDropSuperGift => PopSkyDropGiftDialog(GIFT_SUPER_01, isFromSaleEntrance, parent),
        not GiftType.None when LiveOffer() is { } live => PopSkyDropGiftDialog(live.ID, isFromSaleEntrance, parent),
        _ => null,
    };

    public void BuySkyDropGiftSuccess(string productId)
    {
        if (GiftData.All.FirstOrDefault(gift => gift.DiscountProductOrderId == productId) is not { } offer) return;
        if (offer.Id == GIFT_SUPER_01) superOnSale.Value = false;
        foreach (var (type, count) in offer.ItemDict) AddLocally(type, count, offer.Scene);
        hasBought.Value = true;
        // The record must end before the refresh, which clears the current offer only if it finds
        // it inactive. The three-day pause now counts from the purchase.
        ResetGiftPushData(offer.Id);
        RefreshCurSkyDropGiftStatus();
    }

    /// <summary>Ends an offer now.</summary>
    public void ResetGiftPushData(int id) => SetEnd(id, TimeManager.Now);

    public void RefreshCurSkyDropGiftStatus()
    {
        // With the id at 0 no record is found, so the signal is raised once for an ended offer and
        // not again each minute.
        if (GetGiftPushData(CurActiveSkyDropGiftId) is { IsActive: false }) SetLiveOffer(0);
    }

    internal static StoredText Stored(int id) => new($"PushGift_{id}", KeyStore.Account);

    /// <summary>
    /// The super offer runs for 999 years; counting it here would hold back the gold and diamond
    /// offers for as long.
    /// </summary>
    private GiftPushData? LiveOffer() => records.Values.FirstOrDefault(record => record is { IsActive: true, ID: not GIFT_SUPER_01 });

    /// <summary>
    /// An offer without a record is due. One that ended at noon on day 1 is due after noon on day
    /// 4.
    /// </summary>
    private bool IsDue(int id) => GetGiftPushData(id) is not { } record || TimeManager.Now > record.ExpireTime.AddDays(PERIOD_DAYS);

    /// <summary>The larger offer comes first; only players who have paid little are offered the smaller one after it.</summary>
    private bool TryPush(int larger, int smaller)
    {
        if (IsHaveActiveSkyDropGift()) return false;
        var end = TimeManager.Now.AddHours(EFFECTIVE_HOURS);
        // A player at or above 9.98 dollars is only ever considered for the larger offer, and so
        // is anyone who has not had it yet.
        if (PaySum >= LEVEL_BY_PRICE || !records.ContainsKey(larger)) return IsDue(larger) && Push(larger, end);
        // Below that sum the two take turns. The smaller has no record at first, so it may follow
        // as soon as the larger has ended. Once the pauses of both are over, the larger runs
        // again; after that it is not due but the smaller still is, so the smaller follows.
        return IsDue(smaller) && Push(records.ContainsKey(smaller) && IsDue(larger) ? larger : smaller, end);
    }

    private bool Push(int id, DateTime end)
    {
        // The record has to exist before the dialog opens, because the dialog is initialised only
        // when one is found.
        SetEnd(id, end);
        PopSkyDropGiftDialog(id);
        return true;
    }

    private void SetEnd(int id, DateTime end)
    {
        // An existing record is changed in place, so whoever holds it sees the new end.
        if (!records.TryGetValue(id, out var record)) records[id] = record = new GiftPushData(id, end);
        record.ExpireTime = end;
        Stored(id).Value = record.GetJsonData().ToJsonString();
    }

    private void SetLiveOffer(int id)
    {
        CurActiveSkyDropGiftId = id;
        OfferChanged.Raise();
    }
}
