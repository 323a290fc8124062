namespace Brenvale.Engine;

/// <summary>
/// The mobile platform's classes by their full names. On a desktop they are stand-ins: plain objects whose methods have
/// the expected names.
/// </summary>
public sealed class JavaBridge : AppPart
{
    private readonly Dictionary<string, object> standIns = [];

    public void Register(string className, object standIn) => standIns[className] = standIn;

    /// <summary>The class of that name; throws <see cref="JavaException"/> when there is none.</summary>
    public JavaObject Find(string className) =>
        standIns.TryGetValue(className, out var standIn)
            ? new JavaObject(standIn)
            : throw new JavaException($"There is no class {className}.");

    public bool Has(string className) => standIns.ContainsKey(className);
}
