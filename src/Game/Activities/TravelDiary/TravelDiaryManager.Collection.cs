/*
 * Identifies the diary to the limited collection by a fixed source type and the text id of its
 * name.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>What the limited collection asks.</summary>
public sealed partial class TravelDiaryManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.TravelDiary;

    int ICollectSource.CollectName => TextId.TravelDiaryName;
}
