using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Sorts players by what they have spent.</summary>
public static class PlayerHierarchyHelper
{
    [Pending("store")]
    public static void TryFirstChangePlayerHierarchy()
    {
    }
}
