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

    public static Markup? Find(string name) => Kinds.GetValueOrDefault(name);

    /// <summary>Attributes that objects of every kind have, each the member of a component that comes with it.</summary>
    public static bool TryFindShort(string attribute, out string component, out string member)
    {
        (component, member) = Shorts.GetValueOrDefault(attribute, ("", ""));
        return component.Length > 0;
    }

    private static Markup ReadFile()
    {
        using var stream = typeof(ObjectKinds).Assembly.GetManifestResourceStream("kinds.xml")!;
        return MarkupReader.Read(stream, "kinds.xml");
    }
}
