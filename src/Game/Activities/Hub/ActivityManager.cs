using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Counts the lottery tries that are left today, on this device.</summary>
public sealed class ActivityManager : InnerSingleton<ActivityManager>
{
    private const int PerLotteryTimes = 3;
    private const string TimesKey = "lotteryTimesKey";
    private const string ResetTimeKey = "lastGetLotteryTimeKey";

    private int curLeftLottertTimes = PerLotteryTimes;

    private static Settings Device => App.Current.Get<Settings>();

    public void Init()
    {
        var isKnown = long.TryParse(Device.GetText(ResetTimeKey), CultureInfo.InvariantCulture, out var reset) && reset > 0;
        if (isKnown && U2TimeUtils.IsToday(reset) == 0)
        {
            curLeftLottertTimes = GetLeftLotteryTimes();
            return;
        }

        Device.Set(ResetTimeKey, U2TimeUtils.GetTimeStamp().ToString(CultureInfo.InvariantCulture));
        ResetLotteryTimes();
    }

    public void ResetLotteryTimes() => Device.Set(TimesKey, PerLotteryTimes);

    public int GetLeftLotteryTimes() => Device.GetInt(TimesKey, PerLotteryTimes);

    public int GetLotteryTimes() => PerLotteryTimes;

    public void AddLotteryTimes(int times)
    {
        if (curLeftLottertTimes >= 0) Device.Set(TimesKey, curLeftLottertTimes += times);
    }
}
