/*
 * Identifies itself by the number of its DataName entry; both event methods are empty, so
 * registering it subscribes to nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The cards that were paired.</summary>
public sealed class CouplecardGameDataModule : IDataModule
{
    [Pending("workshop")]
    public int GetName() => (int)DataName.CouplecardGameDataModule;

    [Pending("workshop")]
    public void RegisterEvents(EventSystemManager manager)
    {
    }

    [Pending("workshop")]
    public void UnRegisterEvents(EventSystemManager manager)
    {
    }
}
