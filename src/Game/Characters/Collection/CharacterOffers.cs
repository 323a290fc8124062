/*
 * Keeps the clocks, counters and flags of two offers in stored values. OfferSsrGift starts the SSR
 * gift: it checks the day's count, raises it, saves the start and refreshes the entrances. The
 * time left is worked out from that start, and ClearSsrCharacterGiftLeftTime ends the gift by
 * saving 0. The promotion stores its end instead, with bought and shown flags for each character.
 * No timer runs here, so callers have to ask again to notice that an offer has ended.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>When the gift for a new SSR character and the character promotion are on offer. Times are milliseconds.</summary>
public static class CharacterOffers
{
    public const int ExpireHours = 4;
    public const int MaxCanShowSsrGiftNum = 2;

    /// <summary>
    /// A long keeps the products in range: 600 hours are 2,160,000,000 ms, more than an int holds.
    /// </summary>
    private const long Hour = 3_600_000;
    private const string GiftStart = "DailySsrCharactorGiftShowDateKey";
    private const string PromotionEnd = "CharactorPromotionExpireDateKey";

    private static readonly StoredText NewSsrIds = new("UnlockNewSsrCharactorIdsKey");
    private static readonly StoredText GiftShows = new("DailySsrCharactorGiftShowCountKey", KeyStore.Account);
    private static readonly StoredBool PetPieceReceived = new("HadPetPieceReceivedKey", KeyStore.Account);

    private static UserDataManager Save => UserDataManager.Instance;

    private static long Now => TimeManager.Moment.ToUnixTimeMilliseconds();

    extension(CharacterDataManager manager)
    {
        public List<int> GetAllUnlockNewSsrCharactors() => IdList.Parse(NewSsrIds.Value);

        // Union leaves out an id that is already listed: 3 and 7 with 7 added stay 3_7.
        public void AddUnlockNewSsrCharacter(int id) =>
            NewSsrIds.Value = string.Join('_', manager.GetAllUnlockNewSsrCharactors().Union([id]));

        public void SetDailyFirstShowSsrCharacterGetGiftTime(long time) => Save.SetLong(GiftStart, time);

        public bool IsSsrCharacterGiftHadShown() => Save.GetLong(GiftStart) > 0;

        // Four hours are 14,400,000 ms, so one hour after the start 10,800,000 are left; after the
        // end it stays at 0.
        public long GetSsrCharacterGiftLeftTime() =>
            manager.IsSsrCharacterGiftHadShown() ? Math.Max(0, Save.GetLong(GiftStart) + ExpireHours * Hour - Now) : 0;

        public void ClearSsrCharacterGiftLeftTime()
        {
            Save.SetLong(GiftStart, 0);
            StoreServices.RefreshGiftEntrances();
        }

        /// <summary>A new SSR character opens the entrance of its gift, at most twice a day.</summary>
        public void OfferSsrGift()
        {
            if (manager.GetDailySsrCharacterGiftShowCount() >= MaxCanShowSsrGiftNum) return;

            // Count and start are saved before the refresh, so the entrances can see the running
            // gift.
            manager.AddDailySsrCharacterGiftShowCount(1);
            manager.SetDailyFirstShowSsrCharacterGetGiftTime(Now);
            StoreServices.RefreshGiftEntrances();
        }

        // The text is day_count; another day or another shape counts as 0, which starts each day
        // afresh without a reset.
        public int GetDailySsrCharacterGiftShowCount() =>
            GiftShows.Value.Split('_') is [var day, var count] && day == DayText(TimeManager.Now) ? IdList.Number(count) : 0;

        public void AddDailySsrCharacterGiftShowCount(int count) =>
            GiftShows.Value = $"{DayText(TimeManager.Now)}_{manager.GetDailySsrCharacterGiftShowCount() + count}";

        public bool GetIsCharacterPromotionExchanged(int id) => PromotionBought(id).Value;

        public void SetCharacterPromotionExchanged(int id) => PromotionBought(id).Value = true;

        public bool HadShownCharacterPromotion(int id) => PromotionShown(id).Value;

        public void SetCharacterPromotionHadShown(int id) => PromotionShown(id).Value = true;

        public void SetCharacterPromotionExpireTime(int hours)
        {
            // Less than one hour leaves a running promotion as it is.
            if (hours >= 1) Save.SetLong(PromotionEnd, Now + hours * Hour);
        }

        public long GetCharacterPromotionLeftTimeStamp() => Math.Max(0, Save.GetLong(PromotionEnd) - Now);

        public bool GetIsCharacterPromotionActivated() => manager.GetCharacterPromotionLeftTimeStamp() > 0;

        public bool GetIsShowCharacterGiftEntrance(int id)
        {
            // The promotion is for a character still out of reach: one that is owned or can be
            // unlocked now gets no entrance.
            if (manager.GetCharacterDataById(id) is { } data && (data.IsCanUnlock() || data.IsUnlocked())) return false;

            return !PromotionBought(id).Value && manager.GetIsCharacterPromotionActivated();
        }

        /// <summary>Whether the last purchase of a product is long enough ago.</summary>
        public bool IsCanBuy(string productId, int seconds) =>
            seconds == 0 || (TimeManager.Now - PayMgr.Instance.GetLastBuyTime(productId)).TotalSeconds >= seconds;

        public bool GetIsPetPieceReceived() => PetPieceReceived.Value;

        public void SetIsPetPieceReceived(bool value) => PetPieceReceived.Value = value;
    }

    /// <summary>
    /// The day holds no underscore, so splitting the stored text gives exactly two parts.
    /// </summary>
    internal static string DayText(DateTime time) => $"{time.Year}/{time.Month}/{time.Day}";

    private static StoredBool PromotionBought(int id) => new($"IsHadCharactorPromtionExchangeKey_{id}");

    private static StoredBool PromotionShown(int id) => new($"CharactorPromotionHadShownKey_{id}", KeyStore.Account);
}
