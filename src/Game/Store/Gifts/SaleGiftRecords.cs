/*
 * Keeps the state of each gift in user storage and adds the reading and writing of it to
 * SaleGiftManager as extension members. A gift has an offer window, stored as an end in
 * milliseconds, and a cycle, stored as "end_count" with an arena season behind it where one
 * applies. The window decides whether a gift is still active, and the cycle tells how often it has
 * been shown. Two lists hold the ids shown and the ids bought. Reading a count can also write,
 * since it clears a cycle that has run out.
 */
using System.Globalization;
using Brenvale.Game.Arena;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>What is stored of each sale gift: its offer window, its showings in the present cycle, and whether it was bought.</summary>
public static class SaleGiftRecords
{
    private static readonly StoredText shownIds = new("SaleGiftAllShownIdsKey");
    private static readonly StoredText boughtIds = new("SaleGiftAllBuyIdsKey");

    extension(SaleGiftManager gifts)
    {
        public string GetSaleGiftExpireDateKey(int configId) => $"SaleGiftExpireDateKey_{configId}";

        public string GetSaleGiftShownCountKey(int configId) => $"SaleGiftShownCountKey_{configId}";

        /// <summary>The milliseconds left of the offer window.</summary>
        public long GetSaleGiftLeftTimeStamp(int configId) =>
            Math.Max(UserData.GetLong(gifts.GetSaleGiftExpireDateKey(configId)) - NowMillis, 0);

        public bool IsSaleGiftHaveTimeLeft(int configId) => gifts.GetSaleGiftLeftTimeStamp(configId) > 0;

        // A purchase ends the offer even while its window is open. An unknown id gives false as
        // well.
        public bool GetIsSaleGiftActivated(int configId) => gifts.GetSaleGiftDataById(configId) is { buyTimeLimit: not -1 }
            && gifts.IsSaleGiftHaveTimeLeft(configId) && !gifts.HadBuySuccessBefore(configId);

        /// <param name="expireMinute">Below 1, it closes the window.</param>
        public void SetSaleGiftExpireTime(int configId, int expireMinute) => UserData.SetLong(
            gifts.GetSaleGiftExpireDateKey(configId), expireMinute < 1 ? 0 : NowMillis + (expireMinute * TimeSpan.MillisecondsPerMinute));

        public int GetSaleGiftShownCount(int configId) => gifts.GetSaleGiftShownCount(configId, out _, out _, out _);

        /// <summary>The showings in the present cycle. A cycle that has run out is cleared, and reported once.</summary>
        public int GetSaleGiftShownCount(int configId, out long expireTimeStamp, out bool isBeyondCycleTime, out int seasonId)
        {
            var key = gifts.GetSaleGiftShownCountKey(configId);
            var synced = UserData.GetString(key);
            // An empty text splits into a single part, so a gift without a record leaves at the
            // length test below with 0 and no run-out reported.
            var parts = (synced != "" ? synced : UserData.GetString(key, "", KeyStore.Account)).Split('_');
            (expireTimeStamp, isBeyondCycleTime, seasonId) = (NowMillis, false, IdList.Number(parts.ElementAtOrDefault(2)));
            if (parts.Length < 2) return 0;
            if (long.TryParse(parts[0], CultureInfo.InvariantCulture, out expireTimeStamp) && NowMillis < expireTimeStamp)
                return IdList.Number(parts[1]);

            // An end that cannot be read is treated like one that has passed. The season was read
            // before the text is cleared, so the caller still receives it.
            isBeyondCycleTime = true;
            UserData.SetString(key, "");
            return 0;
        }

        public int AddSaleGiftShownCount(int configId)
        {
            var gift = gifts.GetSaleGiftDataById(configId);
            var count = gifts.GetSaleGiftShownCount(configId, out var cycleEnd, out _, out _);
            var season = 0;
            // Only the first showing sets the end of the cycle; later ones keep it. With a
            // cycleTime of 3 it lies 259,200,000 milliseconds ahead, and an unknown gift gets one
            // day.
            if (count < 1)
            {
                cycleEnd = NowMillis + ((gift?.cycleTime ?? 1) * TimeSpan.MillisecondsPerDay);
                if (gift?.activateType == (int)SaleGiftActiveType.ArenaTotalWinTimes) season = ArenaManager.Instance.GetSeasonId();
            }

            // The first showing of an arena gift in season 7 is stored as "end_1_7", that of any
            // other gift as "end_1".
            UserData.SetString(gifts.GetSaleGiftShownCountKey(configId), $"{cycleEnd}_{++count}" + (season > 0 ? $"_{season}" : ""));
            return count;
        }

        public List<int> GetAllShownGiftIds() => IdList.Parse(shownIds.Value);

        public List<int> GetAllActiveShownGiftIds() => gifts.GetAllShownGiftIds().FindAll(gifts.GetIsSaleGiftActivated);

        public void AddShownSaleGiftId(int configId) => Add(shownIds, configId);

        public bool HadBuySuccessBefore(int configId) => IdList.Parse(boughtIds.Value).Contains(configId);

        public void BuySuccessWithConfigIdAddToBuyList(int configId, string? clientRewards)
        {
            if (configId < 1) return;
            // The list takes an id once, but the rewards below are handed out on each call, so one
            // call must stand for one purchase.
            Add(boughtIds, configId);
            gifts.HandleOnClientRewards(clientRewards);
        }

        // Afterwards HadBuySuccessBefore is false again, and a window that is still open can make
        // the gift active once more.
        public void TryRemoveConfigIdFromBuyList(int configId) =>
            boughtIds.Value = string.Join('_', IdList.Parse(boughtIds.Value).Where(id => id != configId));
    }

    /// <summary>
    /// Union keeps the ids unique and in the order in which they first came in.
    /// </summary>
    private static void Add(StoredText list, int id) => list.Value = string.Join('_', IdList.Parse(list.Value).Union([id]));
}
