using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A gift box that is taken as it is, or with more in it for coins.</summary>
/// <param name="Progress">What is still missing to fill it; empty for a full box.</param>
/// <param name="Take">Gets whether the player pays for more, and what to do when the box is taken.</param>
public sealed record GiftBoxOffer(string Title, string Progress, CBagItem Plain, CBagItem Larger, int Coins, Action<bool, Action> Take)
{
    public bool IsFull => Progress == "";
}
