namespace Brenvale.Server;

/// <summary>A round of an activity that a player has seen.</summary>
internal sealed class SeenRound
{
    /// <summary>It has ended, and what was earned and not claimed is paid.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The activity's own goods when the player left it.</summary>
    public int Tokens { get; set; }
}
