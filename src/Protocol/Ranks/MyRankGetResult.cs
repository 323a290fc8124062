namespace Brenvale.Protocol;

/// <summary>The player's own result on a board.</summary>
public class MyRankGetResult
{
    /// <summary>No model of the kit is finished yet.</summary>
    public const int WithoutPlace = -1;

    /// <summary>The server does not know the player on this board.</summary>
    public const int Unknown = -2;

    /// <summary>From 0 on the wire; the game counts from 1. Below that the player has no place.</summary>
    public int myRank = WithoutPlace;

    /// <summary>The players on the board.</summary>
    public int allusers;

    /// <summary>In milliseconds, like <see cref="useTime"/>.</summary>
    public string startTime = "";
    public string useTime = "";
}
