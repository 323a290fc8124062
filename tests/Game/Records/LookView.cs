using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>How a page's objects look if not plain: coloured, turned, flipped or faint, and where its lists are scrolled to.</summary>
internal static class LookView
{
    private const int MostOfAName = 6, QuarterTurn = 90;
    private const float Steps = 20;
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> coloursOf = new();

    public static IEnumerable<string> Of(IEnumerable<PageMember> members) =>
        Tell(members.Where(member => member.Owner.IsActive).Select(member => (member.Name, Describe(member))));

    /// <summary>The lists that don't stand at their beginning.</summary>
    public static IEnumerable<string> PlacesOf(SceneObject panel) => Tell(panel.GetAllBelow<ScrollView>()
        .Where(view => view is { IsRunning: true, Content: not null })
        .Select(view => (PageView.NameOf(view.Owner.Name), PlaceOf(view))));

    /// <summary>Leaves out the names whose objects are all plain.</summary>
    private static IEnumerable<string> Tell(IEnumerable<(string Name, string Look)> items)
    {
        foreach (var looks in items.GroupBy(item => item.Name, item => item.Look).OrderBy(looks => looks.Key, StringComparer.Ordinal))
        {
            var kinds = looks.Distinct().ToList();
            if (kinds is [""]) continue;
            var told = kinds.Count == 1 ? kinds : ShortList.Shorten([.. looks.Select(look => look == "" ? "plain" : look)], MostOfAName);
            yield return $"{looks.Key} {string.Join(", ", told)}";
        }
    }

    private static string Describe(PageMember member)
    {
        var graphic = member.Item as Graphic ?? member.Owner.Get<Graphic>().OrNone();
        var (scale, turn) = (member.Owner.LocalScale, member.Owner.LocalAngles.Z);
        string[] looks =
        [
            graphic is null ? "" : ColourOf(member.Part, graphic.Color),
            scale.X < 0 || scale.Y < 0 ? "flipped" : "",

            // What has another angle or is faded to an uneven share is on its way.
            turn != 0 && turn % QuarterTurn == 0 ? $"turned {turn:0}" : "",
            graphic?.Alpha is > 0 and < 1 and var alpha && MathF.Abs(alpha * Steps - MathF.Round(alpha * Steps)) < 0.001f ? "faint" : "",
        ];
        return string.Join(' ', looks.Where(look => look != ""));
    }

    /// <summary>The name that the component has for it.</summary>
    private static string ColourOf(Component part, Color colour)
    {
        if (IsSame(Color.White)) return "";
        foreach (var field in coloursOf.GetOrAdd(part.GetType(), FindColours))
        {
            if (field.GetValue(part) is Color named && IsSame(named)) return field.Name;
            if (field.GetValue(part) is List<Color> list && list.FindIndex(IsSame) is >= 0 and var place) return $"{field.Name}{place + 1}";
        }

        return "";

        bool IsSame(Color other) => other.WithAlpha(1) == colour.WithAlpha(1);
    }

    private static FieldInfo[] FindColours(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Where(field => field.FieldType == typeof(Color) || field.FieldType == typeof(List<Color>)).ToArray();

    private static string PlaceOf(ScrollView view)
    {
        var (x, y) = (view.Position.X, 1 - view.Position.Y);
        return string.Join(' ', new[] { view.Horizontal ? x : 0, view.Vertical ? y : 0 }
            .Select(place => MathF.Round(place * Steps) / Steps).Where(place => place != 0)
            .Select(place => place.ToString("0%", CultureInfo.InvariantCulture)));
    }
}
