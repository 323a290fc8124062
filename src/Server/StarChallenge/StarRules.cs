using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the star challenge decides by, beside its row in the tables.</summary>
internal sealed class StarRules
{
    /// <summary>How many stars each floor has; further floors have as many as the last one.</summary>
    public int[] Stars { get; set; } = [4, 9];

    /// <summary>Given at the start of each round.</summary>
    public int Cards { get; set; } = 1;

    public int Videos { get; set; } = 5;

    public int VideoSeconds { get; set; } = 30;

    /// <summary>The product that each round sells only so many times.</summary>
    public int SaleProduct { get; set; }

    public int SalePacks { get; set; } = 3;

    public Dictionary<ChallengeStarTaskType, StarTaskRule> Tasks { get; set; } = [];

    public static StarRules Of(Player player) => player.Rules.On<StarRules>("StarChallenge");
}
