using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The journey over the dice board.</summary>
[Pending("board and idle activities")]
public sealed class AdventureManager : InnerSingleton<AdventureManager>
{
    public bool IsActived() => false;
}
