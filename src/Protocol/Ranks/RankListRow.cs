namespace Brenvale.Protocol;

/// <summary>One player on a board.</summary>
public sealed class RankListRow
{
    public string userId = "";

    /// <summary>The number of a PlayerIcon, like that of a PlayerIconBg in <see cref="playerIconBg"/>.</summary>
    public string headId = "";
    public string playerIconBg = "";

    /// <summary>Encoded as in a web address.</summary>
    public string userName = "";

    /// <summary>From 0 on the wire; the game counts from 1.</summary>
    public int rank;

    /// <summary>The finished models of the kit.</summary>
    public string curStep = "";

    /// <summary>In milliseconds.</summary>
    public string useTime = "";

    /// <summary>The player's favourite character, with its form.</summary>
    public int charactor;
    public int charactorColor;

    /// <summary>0 for none.</summary>
    public int petId;
}
