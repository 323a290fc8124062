using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The data modules by their ids.</summary>
public sealed class DataModuleManager : Component
{
    private readonly Dictionary<int, IDataModule> m_dataModules = [];

    /// <summary>The bus that the modules listen to.</summary>
    public EventSystemManager m_eventSystemManager = null!;

    public void RegisterDataModule(IDataModule? dataModule)
    {
        if (dataModule is null) return;
        dataModule.RegisterEvents(m_eventSystemManager);
        m_dataModules[dataModule.GetName()] = dataModule;
    }

    public void UnRegisterDataModule(IDataModule? dataModule)
    {
        if (dataModule is null) return;
        dataModule.UnRegisterEvents(m_eventSystemManager);
        m_dataModules.Remove(dataModule.GetName());
    }

    /// <summary>The module of that id, or null when there is none.</summary>
    public T? GetDataModule<T>(int name)
        where T : class, IDataModule => (T?)m_dataModules.GetValueOrDefault(name);
}
