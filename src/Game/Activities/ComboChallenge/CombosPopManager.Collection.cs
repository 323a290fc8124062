/*
 * Identifies the combo challenge to the limited collection, by its source type and the text id of
 * its name.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>What the limited collection asks.</summary>
public sealed partial class CombosPopManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.CombosPop;

    int ICollectSource.CollectName => TextId.ComboChallenge;
}
