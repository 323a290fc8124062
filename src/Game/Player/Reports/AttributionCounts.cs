/*
 * Keeps the day number and the counts of ads, purchases, finishes and unlocks that go to the
 * attribution reporter. InitAfData has to run before the day is read: it builds player.AfData from
 * the time of the first start and zeroes the daily counts on a new day. LoadAttributionDay may
 * then raise the day to the one kept with the account. Each Set method passes its amount to Add,
 * which raises the stored counts, and sends the new totals only if Add accepted it.
 */
using System.Globalization;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>Counts what install attribution asks about; the reporter decides which counts are milestones.</summary>
public static class AttributionCounts
{
    private static OstrelMgr Reporter => OstrelMgr.Instance;

    /// <summary>The timestamp of the first start on this device; 0 before it.</summary>
    public static long FirstStart =>
        long.TryParse(AttributionKeys.FirstStart.Value, CultureInfo.InvariantCulture, out var stamp) ? stamp : 0;

    /// <summary>
    /// Takes the larger of the day set at the start and the day by the clock. With AfData.Day
    /// raised to 40 by the account and a device on its day 3, the answer is 40.
    /// </summary>
    extension(PlayerDataManager player)
    {
        /// <summary>The player's day, from 1. It goes on while the game stays open, unlike the day that the counts belong to.</summary>
        public int GetDay() => Math.Max(player.AfData.Day, DayAt(U2TimeUtils.GetTimeStamp()));

        // Counts midnights passed since the first start, so it begins at 0, while GetDay begins at
        // 1.
        public int GetAfDay() => player.AfData.DayNative;

        /// <summary>This start is the first of a new day.</summary>
        public bool GetFirstOpen() => player.AfData.IsFirstOpenCurrentDay;

        public void InitAfData()
        {
            var now = U2TimeUtils.GetTimeStamp();
            // Written once and kept by later starts. It has to come before DayAt, which subtracts
            // FirstStart: with 0 there, the whole timestamp would count as elapsed time.
            if (AttributionKeys.FirstStart.Value == "") AttributionKeys.FirstStart.Value = now.ToString(CultureInfo.InvariantCulture);

            var day = DayAt(now);
            // Day counts full 24-hour spans and DayNative the change of date in the timestamp. A
            // first start at 23:00 and a start at 01:00 that night give Day 1 but DayNative 1
            // instead of 0.
            player.AfData = new AfData
            {
                Day = day,
                DayNative = (int)((now / TimeSpan.MillisecondsPerDay) - (FirstStart / TimeSpan.MillisecondsPerDay)),
                IsFirstOpenCurrentDay = AttributionKeys.Day.Value < day,
            };
            // A later start on the same day, or a clock set back, leaves the daily counts as they
            // are.
            if (!player.AfData.IsFirstOpenCurrentDay) return;

            AttributionKeys.Day.Value = day;
            foreach (var count in AttributionKeys.Daily) count.Value = 0;
        }

        /// <summary>Adds and reports each amount above 0.</summary>
        public void SetAfData(
            int addInterAd = -1,
            int addRewardAd = -1,
            int addPayNum = -1,
            int addPayValue = -1,
            int addFinish = -1,
            int addPayFailCount = -1,
            int addFinishKitCount = -1)
        {
            // The reporter's arguments go by position, and -1 fills the places of counts that did
            // not change.
            var data = player.AfData;
            if (Add(addInterAd, AttributionKeys.Interstitials, AttributionKeys.InterstitialsToday))
            {
                Reporter.SendAFData(-1, data.InterAdCount);
                Reporter.SendCurrentDayInterAd(data.Day, data.CurrentInterstitialAdCount);
            }

            if (Add(addRewardAd, AttributionKeys.Videos, AttributionKeys.VideosToday))
            {
                Reporter.SendAFData(-1, -1, data.RewardAdCount);
                Reporter.SendCurrentDayRewardAd(data.Day, data.CurrentRewardAdCount);
            }

            // Sends nothing by itself. It runs before the purchase value is added because that
            // report carries the number of purchases too.
            Add(addPayNum, AttributionKeys.Purchases);
            if (Add(addPayValue, AttributionKeys.PurchaseValue)) Reporter.SendAFData(-1, -1, -1, data.PayCount, data.PayValue);
            if (Add(addFinish, AttributionKeys.Finishes, AttributionKeys.FinishesToday))
            {
                Reporter.SendAFData(-1, -1, -1, -1, -1, data.FinishLevelCount);
                Reporter.SendFinishPuzzleCount(data.Day, data.FinishLevelCount, data.FinishCurrentPuzzleCount);
            }

            if (Add(addPayFailCount, AttributionKeys.FailedPurchases)) Reporter.SendAFData(-1, -1, -1, -1, -1, -1, data.PayFailCount);
            if (Add(addFinishKitCount, AttributionKeys.Kits)) Reporter.SendFinishKitCount(data.FinishKitCount);
        }

        public void SetAfDataToCityFinish(int count, City city)
        {
            if (Add(count, AttributionKeys.Cities)) Reporter.SendFinishCityCount(player.AfData.FinishCityCount, city);
        }

        public void SetAfDataRewardCoin(int count)
        {
            if (Add(count, AttributionKeys.CoinRewardsToday))
                Reporter.SendAfRewardCoin(player.AfData.Day, player.AfData.RewardCurrentCoinNum);
        }

        public void SetAfDataRewardUnlock(int count)
        {
            if (Add(count, AttributionKeys.VideoUnlocksToday))
                Reporter.SendAfRewardLevel(player.AfData.Day, player.AfData.RewardCurrentUnlockNum);
        }

        /// <param name="type">The index of the coin pack.</param>
        public void SetAfDataBuyCoin(int type)
        {
            if (type >= 0) Reporter.SendAfBuyCoin(type);
        }

        /// <summary>After an unlock: announces a kit whose levels are all unlocked, and reports it the first time.</summary>
        public void ReportThinkData(PuzzleName level)
        {
            var kit = player.GetKitByPuzzleName(level);
            if (!player.IsAllLevelUnlockedInKit(kit)) return;

            // Raised at each unlock that finds the kit complete; only the reports below are
            // limited to one per kit.
            player.KitUnlocked.Raise(kit);
            if (PlayerKeys.KitReported(kit).IsSet) return;

            PlayerKeys.KitReported(kit).IsSet = true;
            Reporter.SendAfData("af_theme_finish", "1");
            var type = LimitedCollectManager.Instance.GetThemeReportType(kit);
            // A discarded kit still sends af_theme_finish but no theme_success event.
            if (!player.IsDiscardKit(kit)) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.theme_success, type, (int)kit);
        }

        public bool IsDiscardKit(Kit kit) => kit == Kit.OrientExpress;

        /// <summary>An account that is older than this device keeps its day.</summary>
        internal void LoadAttributionDay() =>
            AttributionKeys.DayOfAccount.Value = player.AfData.Day = Math.Max(player.AfData.Day, AttributionKeys.DayOfAccount.Value);
    }

    /// <summary>
    /// The division drops the fraction: 0 to 86,399,999 ms after the first start is day 1, and
    /// 86,400,000 ms is day 2.
    /// </summary>
    private static int DayAt(long now) => (int)((now - FirstStart) / TimeSpan.MillisecondsPerDay) + 1;

    /// <summary>
    /// Answers whether there is something to report. Both 0 and the default -1 change nothing and
    /// answer false; otherwise each given count, such as total and today, grows by the same amount.
    /// </summary>
    private static bool Add(int amount, params ReadOnlySpan<StoredInt> counts)
    {
        if (amount < 1) return false;

        foreach (var count in counts) count.Value += amount;
        return true;
    }
}
