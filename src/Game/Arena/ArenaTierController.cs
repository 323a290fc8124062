using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>The icon of an arena tier.</summary>
public sealed class ArenaTierController : Component
{
    [Pending("arena")]
    public void SetData(int tier)
    {
    }
}
