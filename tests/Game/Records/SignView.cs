using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a page tells without words: the signs and pictures that its code chooses.</summary>
internal static class SignView
{
    /// <summary>The line that lists them.</summary>
    public const string Signs = "(signs)";

    private const int MostOfAName = 6;
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = new();

    /// <summary>Adds how many of each sign show, which buttons look switched off, and the pictures by name.</summary>
    public static void AddTo(Dictionary<string, string> texts, SceneObject panel)
    {
        var members = panel.GetAllBelow<Component>().SelectMany(component => FieldsOf(component.GetType())
            .Select(field => (field.Name, Value: field.GetValue(component)))).ToList();
        var signs = members.Where(member => Owner(member.Value) is { IsActive: true }).GroupBy(member => member.Name)
            .OrderBy(sign => sign.Key, StringComparer.Ordinal).Select(sign => sign.Count() == 1 ? sign.Key : $"{sign.Key} ×{sign.Count()}");
        var off = members.Where(member => member.Value is Control { IsRunning: true } control && (control.IsFaded || !control.IsUsable));
        Add(Signs, signs);
        Add("(off)", off.Select(member => member.Name).Distinct().Order(StringComparer.Ordinal));
        foreach (var pictures in members.GroupBy(member => member.Name))
            Add($"{pictures.Key} (picture)", pictures.Select(member => Describe(member.Value)).Where(name => name != "").Take(MostOfAName));

        void Add(string name, IEnumerable<string> values)
        {
            if (string.Join(" | ", values) is not "" and var text) texts[name] = text;
        }
    }

    /// <summary>Those that templates fill with objects of the page.</summary>
    private static FieldInfo[] FieldsOf(Type type) => fieldsOf.GetOrAdd(type, static key => key.Namespace == typeof(Component).Namespace
        ? []
        : [.. key.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => IsOnPage(field.FieldType))]);

    private static bool IsOnPage(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Image)) || type.IsAssignableTo(typeof(Control));

    private static SceneObject? Owner(object? value) => value switch
    {
        SceneObject { IsDestroyed: false } sign => sign,
        Component { IsDestroyed: false } part => part.Owner,
        _ => null,
    };

    private static string Describe(object? value)
    {
        if (value is not Image { IsRunning: true } image) return "";
        var share = image.FillAmount is > 0 and < 1 ? image.FillAmount.ToString("0%", CultureInfo.InvariantCulture) : "";
        return $"{Path.GetFileNameWithoutExtension(image.Sprite?.Name)} {share}".Trim();
    }
}
