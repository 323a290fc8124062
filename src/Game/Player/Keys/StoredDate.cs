namespace Brenvale.Game.Player;

/// <summary>A stored date and time, in whole seconds.</summary>
internal sealed class StoredDate(string name, KeyStore store = KeyStore.Synced) : StoredKey(name, store)
{
    public DateTime? Value => UserData.GetDataTime(Name, null, Store);

    /// <summary>
    /// When something was last done. More than a day ahead, it was done while the clock was ahead, and counts as done now; the zones of a
    /// traveller make less.
    /// </summary>
    public DateTime? Last(DateTime now)
    {
        if (Value - now > TimeSpan.FromDays(1)) Set(now);
        return Value;
    }

    public void Set(DateTime time) => UserData.SetDataTime(Name, time, Store);
}
