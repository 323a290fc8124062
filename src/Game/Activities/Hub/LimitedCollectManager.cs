/*
 * Gives fixed answers: null rather than an empty list for the level ids, and report type 2 for any
 * kit.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The limited collection.</summary>
public sealed class LimitedCollectManager : PendingKitActivity<LimitedCollectManager>
{
    [Pending("activity hub")]
    public List<int>? GetSyncLevelIds() => null;

    [Pending("activity hub")]
    public int GetThemeReportType(Kit kit) => 2;
}
