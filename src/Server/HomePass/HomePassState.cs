namespace Brenvale.Server;

/// <summary>What is stored of a player in one season of the pet home's pass.</summary>
internal sealed class HomePassState
{
    /// <summary>The levels whose free reward was taken.</summary>
    public HashSet<int> Free { get; set; } = [];

    /// <summary>The levels whose paid reward was taken.</summary>
    public HashSet<int> Paid { get; set; } = [];

    /// <summary>The goods of the track that the player owned at the start.</summary>
    public HashSet<int> Owned { get; set; } = [];

    /// <summary>How often hearts were bought.</summary>
    public int Purchases { get; set; }
}
