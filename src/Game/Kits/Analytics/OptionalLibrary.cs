using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>A class of a library that a build may leave out. Calls do nothing where it is missing.</summary>
internal sealed class OptionalLibrary(string name)
{
    private readonly Type? type =
        AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(name)).FirstOrDefault(found => found is not null);

    public bool Exists => type is not null;

    /// <summary>Calls the first static method of that name which takes as many arguments.</summary>
    public void Call(string method, params object[] arguments)
    {
        if (type is null) return;
        var found = Array.Find(
            type.GetMethods(BindingFlags.Public | BindingFlags.Static),
            known => known.Name == method && known.GetParameters().Length == arguments.Length);
        if (found is null) Log.Error($"{type.Name}.{method} method not found !");
        else found.Invoke(null, arguments);
    }
}
