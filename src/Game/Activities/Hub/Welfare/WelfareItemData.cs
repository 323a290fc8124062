namespace Brenvale.Game.Activities.Hub;

/// <summary>One reward of an activity's welfare, and the condition that earns it.</summary>
public abstract class WelfareItemData(WelfareActivityModel model, int id, string? reward)
{
    private const int CoinsPerTicket = 20;

    private bool isReceiving;

    public int Id => id;

    public OverallActivityType ActivityType => model.ActivityType;

    /// <summary>As the table has them, in its order.</summary>
    public OrderedDictionary<GoodsType, int> Rewards { get; } = WelfareRewards.Parse(reward);

    public WelfareItemStatus Status =>
        IsReceived ? WelfareItemStatus.Finished : IsReached ? WelfareItemStatus.CanRecieve : WelfareItemStatus.Doing;

    internal bool IsReceived { get; set; }

    protected abstract bool IsReached { get; }

    protected IWelfare Activity => model.Manager;

    public abstract string GetDesc();

    /// <summary>The rewards as they will be granted: a finished workshop pays coins for its own goods.</summary>
    public OrderedDictionary<GoodsType, int> GetRewardEx()
    {
        if (ActivityType != OverallActivityType.WorkShop || IsReceived || !Activity.IsActFinished()) return Rewards;

        var granted = new OrderedDictionary<GoodsType, int>(Rewards);
        granted.Remove(GoodsType.WorkShopTicket, out var tickets);
        granted.Remove(GoodsType.WorkShopFlower, out var flowers);
        if (granted.ContainsKey(GoodsType.Coin)) granted[GoodsType.Coin] += tickets * CoinsPerTicket + flowers;
        return granted;
    }

    /// <summary>Grants the rewards once. When the server does not book them, the item stays claimable.</summary>
    public void SynReward(Action? successCallBack)
    {
        if (isReceiving || Status != WelfareItemStatus.CanRecieve) return;

        isReceiving = true;
        WelfareRewards.Grant(GetRewardEx(), onFailed: () => isReceiving = false, onGranted: () =>
        {
            (isReceiving, IsReceived) = (false, true);
            model.SaveData();
            successCallBack?.Invoke();
        });
    }
}
