using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The room whose walls are painted.</summary>
public sealed class GraffitiChamberManager : InnerSingleton<GraffitiChamberManager>
{
    [Pending("board and idle activities")]
    public bool IsActived() => false;
}
