using System.Collections.Concurrent;
using System.Collections.Frozen;

namespace Brenvale.Engine;

/// <summary>
/// What the lower-case elements of templates stand for: components, first values, and inner objects. kinds.xml lists them.
/// </summary>
internal static class ObjectKinds
{
    private static readonly Markup File = ReadFile();
    private static readonly FrozenDictionary<string, Markup> Kinds =
        File.Children.Where(element => element.Name != "short").ToFrozenDictionary(kind => kind.Name);

    private static readonly FrozenDictionary<string, (string Component, string Member)> Shorts =
        File.Children.Where(element => element.Name == "short").SelectMany(element => element.Values).ToFrozenDictionary(
            value => value.Name,
            value => (value.Text[..value.Text.IndexOf('.')], value.Text[(value.Text.IndexOf('.') + 1)..]));

    private static readonly ConcurrentDictionary<string, Type[]> Components = new();

    public static Markup? Find(string name) => Kinds.GetValueOrDefault(name);

    /// <summary>The components of a kind; the one that it is about comes first.</summary>
    public static Type[] ComponentsOf(string name) => Components.GetOrAdd(name, ReadComponents);

    /// <summary>Attributes that objects of every kind have, each the member of a component that comes with it.</summary>
    public static bool TryFindShort(string attribute, out string component, out string member)
    {
        (component, member) = Shorts.GetValueOrDefault(attribute, ("", ""));
        return component.Length > 0;
    }

    private static Type[] ReadComponents(string name)
    {
        var names = (Find(name)?["is"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return [.. names.Reverse().Select(component => ComponentTypes.Find(component, typeof(Component))!)];
    }

    private static Markup ReadFile()
    {
        using var stream = typeof(ObjectKinds).Assembly.GetManifestResourceStream("kinds.xml")!;
        return MarkupReader.Read(stream, "kinds.xml");
    }
}
