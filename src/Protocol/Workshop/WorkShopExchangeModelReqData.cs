namespace Brenvale.Protocol;

/// <summary>Trades fragments for a model.</summary>
/// <param name="costGold">The coins for missing flowers, as the player was told; the server works them out itself.</param>
public sealed record WorkShopExchangeModelReqData(int activityId, int levelId, int type, int costGold)
{
    public const int Plain = 1;
    public const int WithFlowersForCoins = 2;
}
