namespace Brenvale.Game.Player;

/// <summary>One add that waits for the server. It keeps its uuid through every retry, so that it is booked once.</summary>
public sealed record GoodsSynOperateData(
    List<GoodsChangeData> goodsChangeList,
    Action<bool> callBack,
    AddGoodsFlagData? rewardFlag = null,
    bool isCostAds = false,
    bool isClaimedInCallback = false)
{
    public string uuid { get; } = U2Utils.GetGuid();
}
