namespace Brenvale.Game.Tower;

/// <summary>What the player's save holds of one board.</summary>
internal sealed class RankBoardKeys(string suffix, int board)
{
    private readonly string end = $"{suffix}{board}";

    public StoredBool HasEntered => new($"MyRankListCurrentHaveInit{end}");

    /// <summary>When the player's time began, in milliseconds since 1970; the server's word replaces the device's.</summary>
    public StoredText StartTime => new($"MyRankListStartTime{end}");

    /// <summary>The player's final place, from 1; the model of the kit shows it.</summary>
    public StoredInt Place => new($"MyRankListMyRank{end}");

    /// <summary>The prize was claimed, or can't be won any more.</summary>
    public StoredBool IsSettled => new($"MyRankListPrizeGetState{end}");

    /// <summary>A finished model that the server has not heard of yet.</summary>
    public StoredBool OwesReport => new($"UpdateRefreshDataFaile{end}");

    /// <summary>The end of the round whose final place is still to be asked for.</summary>
    public StoredDate FollowedEnd => new($"MyRankListLastActivityEndTime{suffix}");
}
