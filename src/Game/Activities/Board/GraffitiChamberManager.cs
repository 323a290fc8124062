using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The room whose walls are painted.</summary>
[Pending("board and idle activities")]
public sealed class GraffitiChamberManager : InnerSingleton<GraffitiChamberManager>
{
    public bool IsActived() => false;
}
