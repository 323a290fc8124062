namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Notes on this device that the shop was opened for one kit; its key holds whether the red dot still shows.</summary>
internal readonly record struct ShopVisit(string Key)
{
    public bool IsSet => !UserDataManager.Instance.GetBoolean(Key, true, KeyStore.Account);

    public void Set() => UserDataManager.Instance.SetBoolean(Key, false, KeyStore.Account);
}
