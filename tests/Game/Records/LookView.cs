using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>How a page's objects look otherwise than in their templates, and where its lists are scrolled to.</summary>
internal static class LookView
{
    private const int MostOfAName = 6;
    private const float Steps = 20;
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> coloursOf = new();

    /// <param name="page">The page, or a part of one.</param>
    /// <param name="members">What its components name: their names of colours are told instead of the colours.</param>
    public static IEnumerable<string> Of(PageParts page, IEnumerable<PageMember> members)
    {
        var parts = members.ToLookup(member => member.Owner, member => member.Part);
        return Tell(page.All<UiRect>().Select(rect => rect.Owner).Where(item => item.Origin is not null)
            .Select(item => (PageView.NameOf(item), string.Join(' ', ChangedLooks.Of(item, colour => NameOf(colour, parts[item]))))));
    }

    /// <summary>The lists that don't stand at their beginning.</summary>
    public static IEnumerable<string> PlacesOf(PageParts page) => Tell(page.All<ScrollView>()
        .Where(view => view is { IsRunning: true, Content: not null })
        .Select(view => (PageView.NameOf(view.Owner.Name), PlaceOf(view))));

    /// <summary>Leaves out what is plain; of several things with one name, the others come with their numbers.</summary>
    public static IEnumerable<string> Tell(IEnumerable<(string Name, string Look)> items)
    {
        foreach (var looks in items.GroupBy(item => item.Name, item => item.Look).OrderBy(looks => looks.Key, StringComparer.Ordinal))
        {
            var kinds = looks.Distinct().ToList();
            if (kinds is [""]) continue;
            var rows = looks.Index().Where(look => look.Item != "").GroupBy(look => look.Item, look => look.Index + 1)
                .Select(same => $"{string.Join(' ', same)}: {same.Key}");
            yield return $"{looks.Key} {string.Join(", ", kinds.Count == 1 ? kinds : ShortList.Shorten([.. rows], MostOfAName))}";
        }
    }

    private static string NameOf(Color colour, IEnumerable<Component> parts) =>
        parts.Select(part => NameOf(colour, part)).FirstOrDefault(name => name != "") ?? SceneThing.Describe(colour);

    private static string NameOf(Color colour, Component part)
    {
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

    /// <summary>The first row in sight, or the share of a page that lies before it.</summary>
    private static string PlaceOf(ScrollView view)
    {
        var rows = view.Content!.Owner.Children.Where(row => row is { IsActive: true, Rect: not null }).ToList();
        var window = (view.Viewport.OrNone() ?? view.Rect!).ScreenArea;
        var first = rows.FindIndex(row => window.Contains(row.Rect!.ScreenArea.Centre));
        if (first > 0 && view.Content.Owner.Get<LayoutGroup>() is not null) return $"row {first + 1}";

        var (x, y) = (view.Position.X, 1 - view.Position.Y);
        return string.Join(' ', new[] { view.Horizontal ? x : 0, view.Vertical ? y : 0 }
            .Select(place => MathF.Round(place * Steps) / Steps).Where(place => place != 0)
            .Select(place => place.ToString("0%", CultureInfo.InvariantCulture)));
    }
}
