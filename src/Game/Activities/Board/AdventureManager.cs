using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Board;

/// <summary>The journey over the dice board.</summary>
public sealed class AdventureManager : PendingKitActivity<AdventureManager>;
