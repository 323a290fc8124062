using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tower;

/// <summary>The star challenge.</summary>
public sealed class ChallengeStarManager : PendingKitActivity<ChallengeStarManager>;
