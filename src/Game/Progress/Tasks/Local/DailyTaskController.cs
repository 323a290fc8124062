namespace Brenvale.Game.Progress;

/// <summary>Tells the device-side tasks of a new day, once the server's clock has confirmed it.</summary>
public sealed class DailyTaskController : InnerSingleton<DailyTaskController>
{
    private const string LocalTimeKey = "DAILYTASK_TLOCALTIME_KEY";

    private bool isInit;

    private static DailyTaskDataModule Module => DailyTaskDataModule.Instance;

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        TimeManager.OnMinutesChange.Add(FreshTicketByDate);
        if (UserDataManager.Instance.GetDataTime(LocalTimeKey, null, KeyStore.Account) is null) SetLocalRefreshTime();
    }

    public void SyncServerTime() => ServerTimeUtils.GetRealServerTime(OnServerTime);

    private static void SetLocalRefreshTime() => UserDataManager.Instance.SetDataTime(LocalTimeKey, TimeManager.Now, KeyStore.Account);

    /// <summary>A record without a day takes the server's, or it would never see a later one.</summary>
    private static void OnServerTime(bool isKnown, DateTime time)
    {
        var last = Module.GetLastServerTime();
        if (!isKnown || (last?.Date >= time.Date && !DailyTaskDataModule.IsFarAhead(last, time))) return;

        Module.SetTime(new(time, true));
        Module.Refresh();
        if (last is null) return;

        DailyTaskManager.Instance.RedPointChanged.Raise();
        SetLocalRefreshTime();
    }

    private void FreshTicketByDate(DateTime now)
    {
        if (Module.GetLastServerTime()?.Date < now.Date) SyncServerTime();
    }
}
