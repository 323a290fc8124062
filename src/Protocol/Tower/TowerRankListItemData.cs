namespace Brenvale.Protocol;

/// <summary>One player of a tower's rank list.</summary>
public sealed class TowerRankListItemData
{
    public long id;

    /// <summary>The floors climbed.</summary>
    public int score;
    public string name = "";
    public string avatar = "";
    public string avatarFrame = "";

    /// <summary>From 1; -1 for a player without a place.</summary>
    public int rank = -1;
    public int charactor;
    public int charactorColor;
    public int petId;
}
