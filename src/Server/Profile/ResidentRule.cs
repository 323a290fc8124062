namespace Brenvale.Server;

/// <summary>One resident. What is not given here is drawn from the seed.</summary>
internal sealed class ResidentRule
{
    public string Name { get; set; } = "";

    /// <summary>The share of the game that is finished on the first day, from 0 to 1. With 0 the resident never plays.</summary>
    public double? Progress { get; set; }

    public string? World { get; set; }

    /// <summary>The small house that stands in the world "SmallHouse".</summary>
    public ResidentHouse? House { get; set; }

    public bool IsVip { get; set; }

    public bool IsClosed { get; set; }
}
