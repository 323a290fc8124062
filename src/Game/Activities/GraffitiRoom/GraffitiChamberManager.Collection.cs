/*
 * Names this activity to the limited collection through explicit members, which callers reach only
 * by way of ICollectSource.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>What the limited collection asks.</summary>
public sealed partial class GraffitiChamberManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.GraffitiChamber;

    int ICollectSource.CollectName => TextId.GraffitiRoom;
}
