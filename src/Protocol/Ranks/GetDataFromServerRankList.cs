namespace Brenvale.Protocol;

/// <summary>Some rows of a board with the player's own result.</summary>
public sealed class GetDataFromServerRankList : MyRankGetResult
{
    public List<RankListRow> rankList = [];
}
