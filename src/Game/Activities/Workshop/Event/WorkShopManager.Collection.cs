/*
 * Presents the workshop to the limited collection as a source of tokens; the kit asked about plays
 * no part in the answer.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the limited collection asks.</summary>
public sealed partial class WorkShopManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.WorkShop;

    int ICollectSource.CollectName => TextId.WorkshopName;

    bool ICollectSource.BringsTokens(Kit kit) => IsActivated();
}
