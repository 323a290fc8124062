using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A pack of goods for diamonds. Each purchase changes its price.</summary>
/// <param name="Contents">The present pack.</param>
/// <param name="Price">In diamonds.</param>
/// <param name="Buy">Gets what to do when it is bought.</param>
public sealed record PackOffer(Func<List<CBagItem>> Contents, Func<int> Price, Action<Action> Buy)
{
    /// <summary>What each purchase adds to the price; 0 keeps that to itself.</summary>
    public int Step { get; init; }
}
