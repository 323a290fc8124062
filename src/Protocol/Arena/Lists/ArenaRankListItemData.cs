namespace Brenvale.Protocol;

/// <summary>One player in a rank list.</summary>
public sealed class ArenaRankListItemData
{
    public string avatar = "";
    public string avatarFrame = "";
    public int charactor;
    public int charactorColor;
    public long id;
    public string name = "";

    /// <summary>From 0; -1 for none.</summary>
    public int rank = -1;

    /// <summary>The honor.</summary>
    public int score;
    public List<string> sysAchievement = [];
    public int like;

    /// <summary>The arena badges that the player wears.</summary>
    public List<string> achievementId = [];
    public int petId;
}
