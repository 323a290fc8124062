namespace Brenvale.Game.Activities.Hub;

/// <summary>Notes on this device that something has happened today.</summary>
public readonly record struct DailyFlag(string Key)
{
    /// <summary>A later date counts too, so that a clock that is set back repeats nothing.</summary>
    public bool IsSet => Day >= TimeManager.Now.Date;

    /// <summary>The last day on which it happened; null for never.</summary>
    public DateTime? Day => UserDataManager.Instance.GetDataTime(Key, null, KeyStore.Account)?.Date;

    public void Set()
    {
        if (!IsSet) SetUntil(TimeManager.Now);
    }

    public void SetUntil(DateTime day) => UserDataManager.Instance.SetDataTime(Key, day, KeyStore.Account);
}
