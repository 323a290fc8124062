namespace Brenvale.Server;

/// <summary>A played floor.</summary>
internal sealed class TowerResult
{
    public int Floor { get; set; }

    public bool IsWon { get; set; }

    /// <summary>What its plain reward holds.</summary>
    public int Reward { get; set; }

    public bool IsTaken { get; set; }
}
