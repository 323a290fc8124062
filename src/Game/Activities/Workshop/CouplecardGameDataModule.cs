using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The cards that were paired.</summary>
[Pending("workshop")]
public sealed class CouplecardGameDataModule : IDataModule
{
    public int GetName() => (int)DataName.CouplecardGameDataModule;

    public void RegisterEvents(EventSystemManager manager)
    {
    }

    public void UnRegisterEvents(EventSystemManager manager)
    {
    }
}
