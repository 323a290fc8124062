namespace Brenvale.Game.Framework;

/// <summary>Holds one feature's data for the whole run and talks only through the event bus.</summary>
public interface IDataModule
{
    /// <summary>The module's <see cref="DataName"/>.</summary>
    int GetName();

    void RegisterEvents(EventSystemManager manager);

    void UnRegisterEvents(EventSystemManager manager);
}
