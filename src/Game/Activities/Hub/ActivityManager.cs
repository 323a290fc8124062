/*
 * Keeps the tries and the time of their last reset in device storage. Init loads the count into
 * memory, where AddLotteryTimes changes it before storing it again.
 */
using System.Globalization;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Counts the lottery tries that are left today, on this device.</summary>
public sealed class ActivityManager : InnerSingleton<ActivityManager>
{
    private const int PerLotteryTimes = 3;
    private static readonly StoredInt timesLeft = new("lotteryTimesKey", KeyStore.Device, PerLotteryTimes);
    private static readonly StoredText lastReset = new("lastGetLotteryTimeKey", KeyStore.Device);

    private int curLeftLotteryTimes = PerLotteryTimes;

    public void Init()
    {
        // A missing, unreadable or non-positive stamp counts as no reset yet, so the tries start
        // at 3 and the present time is stored.
        var isKnown = long.TryParse(lastReset.Value, CultureInfo.InvariantCulture, out var reset) && reset > 0;
        if (isKnown && U2TimeUtils.IsToday(reset) == 0)
        {
            curLeftLotteryTimes = GetLeftLotteryTimes();
            return;
        }

        lastReset.Value = U2TimeUtils.GetTimeStamp().ToString(CultureInfo.InvariantCulture);
        ResetLotteryTimes();
    }

    public void ResetLotteryTimes() => timesLeft.Value = PerLotteryTimes;

    public int GetLeftLotteryTimes() => timesLeft.Value;

    public void AddLotteryTimes(int times)
    {
        // A negative number uses up tries: 3 with -1 stores 2.
        if (curLeftLotteryTimes >= 0) timesLeft.Value = curLeftLotteryTimes += times;
    }
}
