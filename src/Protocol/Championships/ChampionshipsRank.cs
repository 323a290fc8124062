namespace Brenvale.Protocol;

/// <summary>One player of a ranking.</summary>
public sealed class ChampionshipsRank
{
    public long id;
    public int score;
    public string name = "";
    public string avatar = "";
    public string avatarFrame = "";
    public int level;

    /// <summary>From 1; 0 for a player without a place.</summary>
    public int rank;

    /// <summary>Who stands on the podium for the player.</summary>
    public int charactor;
    public int charactorColor;
}
