namespace Brenvale.Game.Framework;

/// <summary>Lets events, data modules and states be named instead of numbered.</summary>
public static class FrameworkExpand
{
    public static void RegisterEvent(this EventSystemManager manager, LocalMessageName name, HandleEvent handle) =>
        manager.RegisterEvent((int)name, handle);

    public static void UnRegisterEvent(this EventSystemManager manager, LocalMessageName name, HandleEvent handle) =>
        manager.UnRegisterEvent((int)name, handle);

    public static void Dispatch(this EventSystemManager manager, LocalMessageName name, object? eventObject = null) =>
        manager.Dispatch((int)name, eventObject);

    public static void DispatchNow(this EventSystemManager manager, LocalMessageName name, object? eventObject = null) =>
        manager.DispatchNow((int)name, eventObject);

    public static T? GetDataModule<T>(this DataModuleManager manager, DataName name)
        where T : class, IDataModule => manager.GetDataModule<T>((int)name);

    public static T? GetState<T>(this StateManager manager, StateName name)
        where T : State => manager.GetState<T>((int)name);

    public static void ActiveState(this StateManager manager, StateName name) => manager.ActiveState((int)name);
}
