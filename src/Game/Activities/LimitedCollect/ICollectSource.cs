using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>An activity whose kits and characters bring tokens of the limited collection.</summary>
internal interface ICollectSource : IKitActivity
{
    LimitedCollectActivityType CollectSource { get; }

    /// <summary>The text of its name.</summary>
    int CollectName { get; }

    /// <summary>Its own screen; none for one with a tab.</summary>
    GameState CollectScreen => GameState.NONE;

    OverallActivityType Kind { get; }

    bool BringsTokens(Kit kit) => IsActivated(kit);
}
