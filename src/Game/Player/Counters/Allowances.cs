using System.Globalization;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>What the player may do only so often: coin rewards for ads, rewarded shares and free helps.</summary>
public static class Allowances
{
    private const int RewardedShares = 3;
    private const int Unchanged = -1;

    extension(PlayerDataManager player)
    {
        /// <summary>Today in the player's time zone, as "2025/3/7".</summary>
        public string GetLocalCurDate(out DateTime time) => DayOf(time = TimeManager.Now);

        /// <summary>Today in universal time, as "2025/3/7".</summary>
        public string GetCurDate(out DateTime time) => DayOf(time = TimeManager.Moment.UtcDateTime);

        public int GetDailyFinishNewLevelCount() => PlayerKeys.NewLevelsToday.Value;

        public void AddDailyFinishNewLevelCount(int count) => PlayerKeys.NewLevelsToday.Value += count;

        public void ClearDailyFinishNewLevelCount() => PlayerKeys.NewLevelsToday.Value = 0;

        public int GetDailyPopAdPanelCount() => PlayerKeys.AdPanelsToday.Value;

        public void AddDailyPopAdPanelCount(int count) => PlayerKeys.AdPanelsToday.Value += count;

        /// <summary>Sets how many coin rewards and lotteries are left today; -1 keeps a count.</summary>
        public void SaveAdLotteryGetCoin(int adCount, int lotteryCount)
        {
            if (adCount != Unchanged) player.AdGetCoinCount = adCount;
            if (lotteryCount != Unchanged) player.LotteryGetCoinCount = lotteryCount;
            (PlayerKeys.AdCoinsLeft.Value, PlayerKeys.LotteriesLeft.Value) = (player.AdGetCoinCount, player.LotteryGetCoinCount);
        }

        public int GetAdGetCoinCount() => player.AdGetCoinCount;

        public void AddAdGetCoinCount(int count) => PlayerKeys.AdCoinsLeft.Value = player.AdGetCoinCount += count;

        public int GetLotteryGetCoinCount() => CNChannelTools.Instance.IsAdAvaiable() ? player.LotteryGetCoinCount : 0;

        public void AddLotteryGetCoinCount(int count) => PlayerKeys.LotteriesLeft.Value = player.LotteryGetCoinCount += count;

        public void AddAdRewardCoinCount(int count) => PlayerKeys.AdCoinOffers.Value = player.ShowAdRewardCoinCount += count;

        public int GetHelpMeBtnTimes() => PlayerKeys.HelpsLeft.Value;

        public void SetHelpMeBtnTimes(int times) => PlayerKeys.HelpsLeft.Value = times;

        public void AddHelpMeBtnTimes(int times) => PlayerKeys.HelpsLeft.Value += times;

        public bool IsHelpMeBtnHaveFreeTimes() => player.GetHelpMeBtnTimes() > 0;

        /// <summary>Whether sharing a result would be rewarded now. The count restarts on the day after it was used up.</summary>
        public bool CheckPuzzleResultShare()
        {
            var (now, isUsedUp) = (TimeManager.Now, PlayerKeys.Shares.Value >= RewardedShares);
            var last = PlayerKeys.LastShare.Last(now) ?? now;
            if (last.Date == now.Date) return !isUsedUp;
            if (now < last) return false;

            if (isUsedUp) SetShares(0);
            return true;
        }

        /// <summary>Counts a share; true when it earns the reward.</summary>
        public bool SetPuzzleResultShareCount()
        {
            if (PlayerKeys.Shares.Value >= RewardedShares) return false;

            SetShares(PlayerKeys.Shares.Value + 1);
            return true;
        }

        internal void LoadAdCoinAllowances()
        {
            (player.ShowAdRewardCoinCount, player.IsCrossDayForAdCoin) = (PlayerKeys.AdCoinOffers.Value, false);
            (player.AdGetCoinCount, player.LotteryGetCoinCount) = (PlayerKeys.AdCoinsLeft.Value, PlayerKeys.LotteriesLeft.Value);
            player.RenewAdCoinAllowances();
        }

        /// <summary>Restores the coin rewards for ads on a new day, at a start as in a game that stays open over midnight.</summary>
        internal void RenewAdCoinAllowances()
        {
            var renewed = PlayerKeys.FirstStartToday.Value;
            if (long.TryParse(renewed, CultureInfo.InvariantCulture, out var stamp) && U2TimeUtils.IsToday(stamp) == 0) return;

            player.IsCrossDayForAdCoin = renewed != "";
            PlayerKeys.FirstStartToday.Value = U2TimeUtils.GetTimeStamp().ToString(CultureInfo.InvariantCulture);
            player.SaveAdLotteryGetCoin(player.AdGetCoinInitCount, player.LotteryGetCoinInitCount);
        }
    }

    private static string DayOf(DateTime time) => time.ToString("yyyy/M/d", CultureInfo.InvariantCulture);

    private static void SetShares(int count)
    {
        PlayerKeys.Shares.Value = count;
        PlayerKeys.LastShare.Set(TimeManager.Now);
    }
}
