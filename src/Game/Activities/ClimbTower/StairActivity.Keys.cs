using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The keys with which levels are entered, and the videos that help in a level.</summary>
public abstract partial class StairActivity
{
    private const int VideosALevel = 3;

    private readonly StoredInt keys;
    private readonly StoredInt keysBoughtToday;
    private readonly StoredDate lastRefill;
    private readonly StoredInt revivals;
    private readonly StoredInt tipVideos;

    /// <summary>The change in keys, the card tickets that came with them, and whether to show them fly.</summary>
    public Signal<int, int, bool> KeysChanged { get; } = new();

    public int CurrentLevelWatchVideoResurrectionCount => revivals.Value;

    /// <summary>The tip videos that were watched in the running level.</summary>
    public int CurrentLevelWatchVideoTipsCount => tipVideos.Value;

    public int GetHadKeyCount() => keys.Value;

    /// <summary>The keys for a level, which a won level gives back, and for the way up to the next stair.</summary>
    public int GetConsumeTicketCount() => rules.Price;

    public virtual int GetEveryDayFreeGiveKeyCount() => rules.FreeKeys;

    public int MaxBuyTicketCountEveryDay() => rules.KeyPrices.Length;

    public int GetTodayBuyTicketCount() => keysBoughtToday.Value;

    /// <summary>The diamonds for the next purchase of the day.</summary>
    public int GetKeyPrice() => rules.KeyPrices[Math.Min(GetTodayBuyTicketCount(), rules.KeyPrices.Length - 1)];

    /// <summary>The player holds as many keys as possible.</summary>
    public bool HasMostKeys => keys.Value >= rules.MostKeys;

    /// <summary>False when the player must wait for the next day's keys.</summary>
    public virtual bool CanGetKeysToday() => GetTodayBuyTicketCount() < MaxBuyTicketCountEveryDay();

    public void AddTodayBuyTicketCount(int count) => keysBoughtToday.Value += count;

    /// <param name="cardVolumeNum">The card tickets that come with them, for the animation alone.</param>
    public void ChangeUpStairKeyCount(int ticketNum, int cardVolumeNum = 0, bool isShowAnimation = false)
    {
        keys.Value = Math.Clamp(keys.Value + ticketNum, rules.LeastKeys, rules.MostKeys);
        KeysChanged.Raise(ticketNum, cardVolumeNum, isShowAnimation);
        OnKeysOrTicketsChanged();
    }

    /// <summary>
    /// Buys the keys for a level with diamonds. They arrive even if the screen has closed meanwhile. Nothing happens during another
    /// purchase.
    /// </summary>
    public void BuyKeys(int diamonds, int scene, Action? onBought = null)
    {
        if (CurrencyVerifyWebRequestManager.Instance.IsSendLoading || GetTodayBuyTicketCount() >= MaxBuyTicketCountEveryDay()) return;
        if (HasMostKeys) return;
        Player.CostGoods(GoodsType.Diamond, diamonds, result =>
        {
            if (!result.IsPaid) return;
            ChangeUpStairKeyCount(GetConsumeTicketCount());
            AddTodayBuyTicketCount(1);
            App.Current.Get<Settings>().SaveAgainstKill();
            onBought?.Invoke();
        }, scene);
    }

    /// <summary>Tops the keys up once a day. Boards call it when they open.</summary>
    public void FreshTicketByDate() => FreshTicketByDate(TimeManager.Now);

    public void FreshTicketByDate(DateTime currentTime)
    {
        if (!IsUnderWay || lastRefill.Last(currentTime)?.Date >= currentTime.Date) return;
        var free = GetEveryDayFreeGiveKeyCount();
        if (rules.ResetsKeys) keys.Value = free;
        else if (keys.Value < free) keys.Value = Math.Clamp(keys.Value + free, 0, free);
        keysBoughtToday.Value = 0;
        lastRefill.Set(TimeManager.Now);
        OnNewDay();
        KeysChanged.Raise(0, 0, false);
    }

    /// <summary>A reward mail has given keys. The mailbox itself has already raised their number.</summary>
    public void AddData(string key, string value)
    {
        if (key == keys.Name) ChangeUpStairKeyCount(0);
    }

    /// <summary>A repair mail has set the keys.</summary>
    public void CoverData(string key, string value) => AddData(key, value);

    /// <summary>0 on the channels without videos.</summary>
    public int GetMaxWatchVideoResurrectionCount() => CNChannelTools.Instance.IsAdAvaiable() ? VideosALevel : 0;

    /// <summary>0 on the channels without videos.</summary>
    public int GetMaxWatchVideoTipsCount() => GetMaxWatchVideoResurrectionCount();

    /// <summary>False when the level allows no more revivals by video.</summary>
    public bool AddWatchVideoResurrectionCount(int count) => Count(revivals, count);

    /// <summary>False when the level allows no more tips by video.</summary>
    public bool AddWatchVideoTipsCount(int count) => Count(tipVideos, count);

    /// <summary>The player has left the level.</summary>
    public void ResetResurrectionAndTipsCount() => revivals.Value = tipVideos.Value = 0;

    private protected virtual void OnNewDay()
    {
    }

    private protected virtual void OnKeysOrTicketsChanged()
    {
    }

    private bool Count(StoredInt videos, int count)
    {
        if (videos.Value >= GetMaxWatchVideoTipsCount()) return false;
        videos.Value += count;
        return true;
    }
}
