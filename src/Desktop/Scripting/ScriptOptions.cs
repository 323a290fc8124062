/*
 * Lets a script read, set and call the public members of the debug option sections through
 * reflection. One instance of each section is made with this object and kept, so what Use sets
 * shows up in later calls and in Describe. Both look only at members that a section's own class
 * declares.
 */
using System.Reflection;
using Brenvale.Game.Framework;

namespace Brenvale.Desktop.Scripting;

/// <summary>The debug console's options, set and called by name.</summary>
internal sealed class ScriptOptions
{
    /// <summary>
    /// Without DeclaredOnly, methods such as GetHashCode would be listed and callable as actions.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
    private readonly List<IDebugOptions> sections = [.. Implementations.Create<IDebugOptions>()];

    public string Describe() => string.Join('\n', sections.Select(section =>
    {
        var settings = section.GetType().GetProperties(Own).Select(setting => $"{setting.Name}={setting.GetValue(section)}");
        return $"{section.GetType().Name}: {string.Join(' ', settings.Concat(ActionsOf(section).Select(action => action.Name)))}";
    }));

    /// <summary>A name that several sections have can be written as "StoreDebugOptions.Reset".</summary>
    public void Use(string name, string? value)
    {
        foreach (var section in sections)
        {
            // "StoreDebugOptions.Reset" becomes "Reset" in that section. Elsewhere the prefix
            // stays, and as no member name has a dot, nothing matches.
            var member = name.Replace(section.GetType().Name + ".", "", StringComparison.Ordinal);
            if (value is not null && section.GetType().GetProperty(member, Own) is { } setting)
            {
                setting.SetValue(section, DebugConsole.Parse(value, setting.PropertyType));
                return;
            }

            if (value is not null || ActionsOf(section).FirstOrDefault(action => action.Name == member) is not { } called) continue;
            called.Invoke(section, null);
            return;
        }

        throw new InvalidOperationException("There is no such option.");
    }

    /// <summary>
    /// Property accessors are methods too, and IsSpecialName keeps them out.
    /// </summary>
    private static IEnumerable<MethodInfo> ActionsOf(object section) =>
        section.GetType().GetMethods(Own).Where(method => !method.IsSpecialName && method.GetParameters().Length == 0);
}
