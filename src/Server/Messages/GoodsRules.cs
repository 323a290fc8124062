namespace Brenvale.Server;

/// <summary>What players are given, as counts by kind of goods.</summary>
internal sealed class GoodsRules
{
    /// <summary>With a new account.</summary>
    public Dictionary<int, int> Start { get; set; } = [];
}
