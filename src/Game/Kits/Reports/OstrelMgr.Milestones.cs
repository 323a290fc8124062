/*
 * Turns counts that callers pass in into named events, sent when a count equals a listed threshold
 * or lies in a range. Reach writes the count as the event's value, and SendAfData hands the event
 * to InstallAttribution. Only the day milestone is remembered, in Settings; the other events go
 * out again whenever a caller repeats the same count, so a caller should report a count once, when
 * it changes.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Milestones of a player, by which an installation is valued. The callers keep the counts.</summary>
public sealed partial class OstrelMgr
{
    /// <summary>Takes part in the counts that are greater than 0.</summary>
    public void SendAFData(
        int DayCount,
        int InterAdCount = -1,
        int RewardAdCount = -1,
        int PayNum = -1,
        int PayValue = -1,
        int finishCount = -1,
        int payFailCount = -1)
    {
        // On a listed day the first call sends the day and goes on; a later call for that day
        // returns here, before the other counts are looked at. A day outside the list, such as 4,
        // goes straight on.
        if (DayCount is 1 or 2 or 3 or 5 or 7 or 10 or 14 or 30 && !ReportDayOnce(DayCount)) return;

        if (InterAdCount is 1 or 3 or 5 or 7 or 10 or 15) Reach($"interstitial_ad_{InterAdCount}", InterAdCount);
        // Without the first test a count of 0 would pass, because 0 % 3 is 0. This rule runs
        // beside the list above: 3 meets both, 9 only this one.
        if (InterAdCount > 0 && InterAdCount % 3 == 0)
        {
            SendAfData("af_ads", "1");
            SendAfData("af_ads", "1");
        }

        if (RewardAdCount is 1 or 3 or 5 or 7 or 10 or 15) Reach($"reward_ad_{RewardAdCount}", RewardAdCount);
        // Both values must be given, since either default of -1 suppresses the event.
        if (PayNum > 0 && PayValue > 0)
        {
            var purchase = new Dictionary<string, string> { ["purchase_number"] = $"{PayNum}", ["purchase_value"] = $"{PayValue}" };
            SendAfData("purchase", purchase);
        }

        if (finishCount is 6 or 12 or 18 or 24 or 36 or 48) Reach($"{finishCount}_level_finished", finishCount);
        if (payFailCount > 0) Reach("purchase_failed", payFailCount);
    }

    public void SendFinishKitCount(int finishKitCount)
    {
        if (finishKitCount >= 1) Reach($"af_theme{finishKitCount}", finishKitCount);
    }

    public void SendFinishCityCount(int finishCityCount, City city)
    {
        if (finishCityCount < 1) return;
        // A third city sends af_achievement_puch3 with the value 3, then a second event named
        // after the city itself.
        Reach($"af_achievement_puch{finishCityCount}", finishCityCount);
        SendAfData($"af_puch_{city}", "1");
    }

    /// <param name="iDay">Days since the installation, from 1.</param>
    /// <param name="iPuzzleCount">Levels finished in all.</param>
    /// <param name="iCurrentPuzzleCount">Levels finished today.</param>
    public void SendFinishPuzzleCount(int iDay, int iPuzzleCount, int iCurrentPuzzleCount)
    {
        if (!IsFirstWeek(iDay)) return;
        // The two lists share 18, 24 and 30. A total of 18 on day 2 sends both
        // af_date2_1_complete18 and af_date3_1_complete18; on day 3 it sends only the latter.
        var (inTwoDays, inThreeDays) = (
            iPuzzleCount is 12 or 14 or 16 or 18 or 20 or 22 or 24 or 26 or 30, iPuzzleCount is 18 or 21 or 24 or 27 or 30 or 36 or 42);
        if (iDay <= 2 && inTwoDays) Reach($"af_date2_1_complete{iPuzzleCount}", iPuzzleCount);
        if (iDay <= 3 && inThreeDays) Reach($"af_date3_1_complete{iPuzzleCount}", iPuzzleCount);
        if (iCurrentPuzzleCount is >= 1 and <= 20) Reach($"af_date1_{iDay}_complete{iCurrentPuzzleCount}", iCurrentPuzzleCount);
    }

    public void SendCurrentDayInterAd(int iday, int interCount) => ReachInFirstWeek("interstitial", iday, interCount);

    public void SendCurrentDayRewardAd(int iday, int RewardCount) => ReachInFirstWeek("reward", iday, RewardCount);

    public void SendAfRewardCoin(int iDay, int iNum) => SendReward("af_reward_coins", iDay, iNum);

    public void SendAfRewardLevel(int iDay, int iNum) => SendReward("af_reward_unlock", iDay, iNum);

    /// <param name="iType">The pack of coins.</param>
    public void SendAfBuyCoin(int iType)
    {
        // An unlisted number, 0 included, counts as the pack of 6000. Type 2 sends
        // af_redeem_50000coins and then the common af_redeem_coins.
        var pack = iType switch { 1 => "20000coins", 2 => "50000coins", 3 => "120kcoins", _ => "6000coins" };
        SendAfData("af_redeem_" + pack, "1");
        SendAfData("af_redeem_coins", "1");
    }

    public void SendTipsCount(int iCount)
    {
        if (iCount is 2 or 4 or 6 or 8) Reach($"af_prop{iCount}", iCount);
    }

    private static bool IsFirstWeek(int day) => day is >= 1 and <= 7;

    /// <summary>An event whose value is the count that was reached.</summary>
    private void Reach(string name, int count) => SendAfData(name, $"{count}");

    private void ReachInFirstWeek(string kindOfAd, int day, int count)
    {
        // Five rewarded ads on day 2 give af_date2_reward5; a fourth or tenth ad gives nothing.
        if (IsFirstWeek(day) && count is >= 5 and <= 9) Reach($"af_date{day}_{kindOfAd}{count}", count);
    }

    private void SendReward(string name, int day, int count)
    {
        // The 1 in the name is fixed text. On day 1 a count of 4 sends af_reward_coins_1_4 and
        // then af_reward_coins; on day 2 only the plain event goes out.
        if (day <= 1 && count is >= 1 and <= 10) SendAfData($"{name}_1_{count}", "1");
        SendAfData(name, "1");
    }

    /// <summary>False when that day was reported before.</summary>
    private bool ReportDayOnce(int day)
    {
        var (device, key) = (App.Current.Get<Settings>(), $"AfDayCount{day}");
        if (device.GetInt(key) == 1) return false;
        // The mark is stored before the event is sent, so a failure while sending does not make
        // the day count again.
        device.Set(key, 1);
        Reach($"Day{day}", day);
        return true;
    }
}
