namespace Brenvale.Game.Progress;

/// <summary>Tells the device-side tasks of a new day, once the server's clock has confirmed it.</summary>
public sealed class DailyTaskController : InnerSingleton<DailyTaskController>
{
    private const string LocalTimeKey = "DAILYTASK_TLOCALTIME_KEY";

    private bool isInit;

    private static DailyTaskDataModule Module => GameApp.Data.GetDataModule<DailyTaskDataModule>(DataName.DailyTaskDataModule)!;

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        TimeManager.OnMinutesChanage.Add(FreshTicketByDate);
        if (UserDataManager.Instance.GetDataTime(LocalTimeKey, null, KeyStore.Account) is null) SetLocalRefreshTime();
    }

    public void SyncServerTime() => ServerTimeUtils.GetRealServerTime(GetRealServerTimeCallBack);

    /// <summary>True when a task can be claimed now.</summary>
    public bool IsShowIconRedDot()
    {
        GameApp.Event.DispatchNow(LocalMessageName.CC_DATA_DailyTaskDataModule_RefreshData);
        return Module.GetTaskDatas(true).Values.Any(task => task.NodeData is { m_isOpen: true, m_isCanReceive: true, m_isFinished: false });
    }

    private static void SetLocalRefreshTime() => UserDataManager.Instance.SetDataTime(LocalTimeKey, TimeManager.Now, KeyStore.Account);

    /// <summary>A record without a day takes the server's, or it would never see a later one.</summary>
    private static void GetRealServerTimeCallBack(bool isKnown, DateTime time)
    {
        var last = Module.GetLastSeverTime();
        if (!isKnown || last?.Date >= time.Date) return;

        GameApp.Event.DispatchNow(LocalMessageName.CC_DATA_DailyTaskDataModule_RefreshCurTime,
            new DailyTaskDataModule.TimeData(time, true));
        GameApp.Event.DispatchNow(LocalMessageName.CC_DATA_DailyTaskDataModule_RefreshData);
        if (last is null) return;

        NotificationMgr.Instance.PostNotification(null, "On_DailyTaskCrossDayRefresh");
        SetLocalRefreshTime();
    }

    private void FreshTicketByDate(DateTime now)
    {
        if (Module.GetLastSeverTime()?.Date < now.Date) SyncServerTime();
    }
}
