using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>When the gift for a new SSR character and the character promotion are on offer. Times are milliseconds.</summary>
public static class CharacterOffers
{
    public const int ExpireHours = 4;
    public const int MaxCanShowSsrGiftNum = 2;

    private const long Hour = 3_600_000;
    private const string GiftStart = "DailySsrCharactorGiftShowDateKey";
    private const string PromotionEnd = "CharactorPromotionExpireDateKey";

    private static readonly StoredText NewSsrIds = new("UnlockNewSsrCharactorIdsKey");
    private static readonly StoredText GiftShows = new("DailySsrCharactorGiftShowCountKey", KeyStore.Account);
    private static readonly StoredBool PetPieceReceived = new("HadPetPieceReceivedKey", KeyStore.Account);

    private static UserDataManager Save => UserDataManager.Instance;

    private static long Now => U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now);

    extension(CharacterDataManager manager)
    {
        public List<int> GetAllUnlockNewSsrCharactors() => IdList.Parse(NewSsrIds.Value);

        public void AddUnlockNewSsrCharactor(int id) =>
            NewSsrIds.Value = string.Join('_', manager.GetAllUnlockNewSsrCharactors().Union([id]));

        public void SetDailyFirstShowSsrCharactorGetGiftTime(long time) => Save.SetLong(GiftStart, time);

        public bool IsSsrCharactorGiftHadShown() => Save.GetLong(GiftStart) > 0;

        public long GetSsrCharactorGiftLeftTime() =>
            manager.IsSsrCharactorGiftHadShown() ? Math.Max(0, Save.GetLong(GiftStart) + ExpireHours * Hour - Now) : 0;

        public void ClearSsrCharactorGiftLeftTime()
        {
            Save.SetLong(GiftStart, 0);
            StoreServices.RefreshGiftEntrances();
        }

        /// <summary>A new SSR character opens the entrance of its gift, at most twice a day.</summary>
        public void OfferSsrGift()
        {
            if (manager.GetDailySsrCharactorGiftShowCount() >= MaxCanShowSsrGiftNum) return;

            manager.AddDailySsrCharactorGiftShowCount(1);
            manager.SetDailyFirstShowSsrCharactorGetGiftTime(Now);
            StoreServices.RefreshGiftEntrances();
        }

        public int GetDailySsrCharactorGiftShowCount() =>
            GiftShows.Value.Split('_') is [var day, var count] && day == DayText(TimeManager.Now) ? IdList.Number(count) : 0;

        public void AddDailySsrCharactorGiftShowCount(int count) =>
            GiftShows.Value = $"{DayText(TimeManager.Now)}_{manager.GetDailySsrCharactorGiftShowCount() + count}";

        public bool GetIsCharactorPromtionExchanged(int id) => PromotionBought(id).Value;

        public void SetCharactorPromtionExchanged(int id) => PromotionBought(id).Value = true;

        public bool HadShownCharactorPromotion(int id) => PromotionShown(id).Value;

        public void SetCharactorPromotionHadShown(int id) => PromotionShown(id).Value = true;

        public void SetCharactorPromotionExpireTime(int hours)
        {
            if (hours >= 1) Save.SetLong(PromotionEnd, Now + hours * Hour);
        }

        public long GetCharactorPromotionLeftTimeStamp() => Math.Max(0, Save.GetLong(PromotionEnd) - Now);

        public bool GetIsCharactorPromotionActived() => manager.GetCharactorPromotionLeftTimeStamp() > 0;

        public bool GetIsShowCharactorGiftEntrance(int id)
        {
            if (manager.GetCharacterDataById(id) is { } data && (data.IsCanUnLock() || data.IsUnLocked())) return false;

            return !PromotionBought(id).Value && manager.GetIsCharactorPromotionActived();
        }

        /// <summary>Whether the last purchase of a product is long enough ago.</summary>
        public bool IsCanBuy(string productId, int seconds) =>
            seconds == 0 || (TimeManager.Now - PayMgr.Instance.GetLastBuyTime(productId)).TotalSeconds >= seconds;

        public bool GetIsPetPieceReceived() => PetPieceReceived.Value;

        public void SetIsPetPieceReceived(bool value) => PetPieceReceived.Value = value;
    }

    internal static string DayText(DateTime time) => $"{time.Year}/{time.Month}/{time.Day}";

    private static StoredBool PromotionBought(int id) => new($"IsHadCharactorPromtionExchangeKey_{id}");

    private static StoredBool PromotionShown(int id) => new($"CharactorPromotionHadShownKey_{id}", KeyStore.Account);
}
