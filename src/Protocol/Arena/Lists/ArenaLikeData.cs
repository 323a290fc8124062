namespace Brenvale.Protocol;

/// <summary>The outcome of a like.</summary>
public sealed class ArenaLikeData : IGoodsTotals
{
    /// <summary>The refusal when all likes of the day are given.</summary>
    public const int NoneLeft = 125;

    public string toUserId = "";

    /// <summary>The likes that this player has now.</summary>
    public int toUserLikeNum;
    public List<CBagItem> changeItemList { get; set; } = [];
    public int leftLikeNum;
}
