namespace Brenvale.Server;

/// <summary>What a redeem code gives, and to whom.</summary>
internal sealed class RedeemCode
{
    /// <summary>Counts by kind of goods.</summary>
    public Dictionary<int, int> Goods { get; set; } = [];

    /// <summary>A level that the code unlocks; 0 for none.</summary>
    public int Level { get; set; }

    /// <summary>A player can use one code of a group.</summary>
    public string Group { get; set; } = "";

    /// <summary>How many players can use the code; 0 for all.</summary>
    public int Players { get; set; }

    /// <summary>When the code ends.</summary>
    public DateTimeOffset Until { get; set; } = DateTimeOffset.MaxValue;
}
