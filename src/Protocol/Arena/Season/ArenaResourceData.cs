namespace Brenvale.Protocol;

/// <summary>The player's tickets, tokens and purchases in the arena.</summary>
public sealed class ArenaResourceData
{
    /// <summary>The rows of the shop that were bought this week or ever.</summary>
    public List<ArenaShopBuyCount> arenaShopBuyCount = [];

    /// <summary>The tickets bought today.</summary>
    public int buyChallengeTime;
    public int challengeTimeLeft;
    public int curSeasonId;

    /// <summary>The milliseconds that are left of the week.</summary>
    public int endMill;
    public long refreshMill;
    public bool rewardStar;
    public bool rewardStarToken;
    public int rewardStarTokenTime;

    /// <summary>The battles that paid tokens today.</summary>
    public int rewardStartTime;
    public ArenaStatus seasonStatus;
    public int starToken;
    public int token;
    public int token2;
}
