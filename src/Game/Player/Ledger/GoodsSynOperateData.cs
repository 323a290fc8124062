namespace Brenvale.Game.Player;

/// <summary>One add that waits for the server. It keeps its uuid through every retry, so that it is booked once.</summary>
public sealed record GoodsSynOperateData(
    List<GoodsChangeData> GoodsChangeList,
    Action<bool> CallBack,
    AddGoodsFlagData? RewardFlag = null,
    bool IsCostAds = false,
    bool IsClaimedInCallback = false)
{
    public string Uuid { get; } = U2Utils.GetGuid();
}
