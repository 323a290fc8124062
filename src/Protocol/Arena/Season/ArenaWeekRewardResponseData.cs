namespace Brenvale.Protocol;

/// <summary>What last week's rank paid, with the new counts.</summary>
public sealed class ArenaWeekRewardResponseData
{
    public int diamond;
    public int goodsTeamConfigId;
    public int token = -1;
    public int token2 = -1;
}
