using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha's screen.</summary>
public sealed class GachaPanel : Component
{
    /// <summary>1 when the player came for universal pieces.</summary>
    [Pending("gacha")]
    public int funcType;
}
