using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The dice board.</summary>
public sealed class AdventurePanel : Component
{
    /// <summary>Where the red dice are counted.</summary>
    [Pending("adventure")]
    public SceneObject? RedDiceObj;
}
