namespace Brenvale.Protocol;

/// <summary>The outcome of a like.</summary>
public sealed class ArenaLikeData
{
    public string toUserId = "";

    /// <summary>The likes that this player has now.</summary>
    public int toUserLikeNum;
    public List<CBagItem> changeItemList = [];
    public int leftLikeNum;
}
