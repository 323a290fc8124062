using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Home;

/// <summary>The bar with the player's picture and goods at the top of the main screens.</summary>
[Pending("home")]
public sealed class TopInfoUI : Component
{
    /// <summary>Where the player's picture is, in the world.</summary>
    public Vector3 GetPlayerIconPos() => Owner.Position;
}
