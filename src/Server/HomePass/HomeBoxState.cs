namespace Brenvale.Server;

/// <summary>What is stored of the boxes that appear on the island.</summary>
internal sealed class HomeBoxState
{
    /// <summary>When the next one appears.</summary>
    public DateTimeOffset Next { get; set; }
}
