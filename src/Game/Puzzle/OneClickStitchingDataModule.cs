using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>Counts how often a level may assemble itself.</summary>
[Pending("puzzle play")]
public sealed class OneClickStitchingDataModule : IDataModule
{
    public int GetName() => (int)DataName.OneClickStitchingDataModule;

    public void RegisterEvents(EventSystemManager manager)
    {
    }

    public void UnRegisterEvents(EventSystemManager manager)
    {
    }
}
