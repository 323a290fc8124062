/*
 * Presents the hunt to the limited collection as one of its sources, with its activity type and
 * title text.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>What the limited collection asks.</summary>
public sealed partial class TreasureHuntManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.TreasuerHunt;

    int ICollectSource.CollectName => TextId.TreasureHunt;
}
