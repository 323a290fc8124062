using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The journey over the dice board.</summary>
public sealed class AdventureManager : InnerSingleton<AdventureManager>
{
    [Pending("board and idle activities")]
    public bool IsActived() => false;
}
