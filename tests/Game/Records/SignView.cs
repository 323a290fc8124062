using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a page tells without words: the signs and pictures that its code chooses.</summary>
internal static class SignView
{
    /// <summary>The line that lists them.</summary>
    public const string Signs = "(signs)";

    private const int MostOfAName = 6;
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = new();

    /// <summary>Adds which signs and red dots show, which controls are ticked or look switched off, and the pictures by name.</summary>
    public static void AddTo(Dictionary<string, string> texts, SceneObject panel)
    {
        var parts = panel.GetAllBelow<Component>();
        var members = parts.SelectMany(MembersOf).ToList();
        var controls = members.Where(member => member.Item is Control).Select(member => (member.Name, Item: (Control)member.Item)).ToList();
        Add(Signs, Rows(members.Select(member => (member.Name, OwnerOf(member.Item).IsActive))));
        Add("(off)", Rows(controls.Where(control => control.Item.IsRunning)
            .Select(control => (control.Name, control.Item.IsFaded || !control.Item.IsUsable))));
        Add("(on)", Rows(parts.OfType<Toggle>().Select(toggle => (PageView.NameOf(toggle.Owner.Name), toggle.IsOn))));
        Add("(dots)", Rows(parts.OfType<RedDot>().Select(dot => ($"{PlaceOf(dot)}{(dot.IsQuiet ? " quiet" : "")}", true))));
        var rewards = parts.OfType<RewardPicture>()
            .Select(picture => (Name: PageView.NameOf(picture.Owner.Name), Image: picture.Owner.Get<Image>()));
        var images = members.Select(member => (member.Name, Image: member.Item as Image)).Concat(rewards).Distinct();
        foreach (var pictures in images.GroupBy(picture => picture.Name, picture => Describe(picture.Image)))
            Add($"{pictures.Key} (picture)", pictures.Where(name => name != "").Take(MostOfAName));

        void Add(string name, IEnumerable<string> values)
        {
            if (string.Join(" | ", values) is not "" and var text) texts[name] = text;
        }
    }

    /// <summary>The names of what shows; where only some of several do, with their places among them.</summary>
    private static IEnumerable<string> Rows(IEnumerable<(string Name, bool IsShown)> items)
    {
        foreach (var rows in items.GroupBy(item => item.Name, item => item.IsShown).OrderBy(rows => rows.Key, StringComparer.Ordinal))
        {
            var shown = rows.Index().Where(row => row.Item).Select(row => row.Index + 1).ToList();
            if (shown.Count == 0) continue;
            var count = rows.Count();
            yield return count == 1 ? rows.Key
                : shown.Count == count ? $"{rows.Key} ×{count}"
                : $"{rows.Key} {string.Join(' ', shown.Take(MostOfAName))} of {count}";
        }
    }

    /// <summary>The objects of the page that a part names.</summary>
    private static IEnumerable<(string Name, object Item)> MembersOf(Component part)
    {
        foreach (var field in FieldsOf(part.GetType()))
        {
            var value = field.GetValue(part);
            foreach (var item in value is IEnumerable list ? list.Cast<object?>() : [value])
            {
                if (item is SceneObject { IsDestroyed: false } or Component { IsDestroyed: false }) yield return (field.Name, item);
            }
        }
    }

    /// <summary>Those that templates fill with objects of the page.</summary>
    private static FieldInfo[] FieldsOf(Type type) => fieldsOf.GetOrAdd(type, static key => key.Namespace == typeof(Component).Namespace
        ? []
        : [.. key.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => IsOnPage(field.FieldType))]);

    private static bool IsOnPage(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Image)) || type.IsAssignableTo(typeof(Control))
        || (type.IsAssignableTo(typeof(IList)) && (type.GetElementType() ?? type.GetGenericArguments().FirstOrDefault()) is { } item
            && IsOnPage(item));

    private static SceneObject OwnerOf(object item) => item as SceneObject ?? ((Component)item).Owner;

    /// <summary>The control to which a red dot belongs.</summary>
    private static string PlaceOf(RedDot dot)
    {
        var place = dot.Owner;
        while (place.Parent is { } parent && place.Get<Control>() is null) place = parent;
        return PageView.NameOf(place.Name);
    }

    private static string Describe(Image? image)
    {
        if (image is not { IsRunning: true }) return "";
        var share = image.FillAmount is > 0 and < 1 ? image.FillAmount.ToString("0%", CultureInfo.InvariantCulture) : "";
        return $"{Path.GetFileNameWithoutExtension(image.Sprite?.Name)} {share}".Trim();
    }
}
