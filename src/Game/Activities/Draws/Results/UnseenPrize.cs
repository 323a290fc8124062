using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>A prize as it is stored until the player has seen it.</summary>
internal sealed class UnseenPrize
{
    public HunchItem item = new();

    /// <summary>See <see cref="Prize.Before"/>.</summary>
    public int before;
}
