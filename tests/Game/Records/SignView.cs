/*
 * Collects the visible state of a page into named rows of a shared dictionary. AddTo gathers the
 * page's components and the members that they refer to once, and the other methods filter these
 * lists or walk the scene around them. Rows turns name and flag pairs into short texts, while
 * Images and Describe do the same for pictures. A row without content is left out, so a missing
 * key means that nothing of the kind showed.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a page tells without words: the signs and pictures that its code chooses.</summary>
internal static class SignView
{
    /// <summary>The lines that list them.</summary>
    public const string Signs = "(signs)", Dots = "(dots)";

    private const int MostOfAName = 6;
    private static readonly char[] digits = [.. "0123456789"];

    /// <summary>Adds which signs and red dots show, which controls are ticked or look switched off, and the pictures by name.</summary>
    public static void AddTo(Dictionary<string, string> texts, PageParts page)
    {
        // Both are made into lists because several rows below go through them again.
        var parts = page.All<Component>().ToList();
        var members = parts.SelectMany(PageMember.Of).ToList();
        var controls = members.Where(member => member.Item is Control).Select(member => (member.Name, Item: (Control)member.Item)).ToList();
        var signs = members.Where(member => member.Item is not (Text or RewardPicture or AudioSource))
            .Select(member => (member.Name, member.Owner.IsActive));
        // The owners of all members, texts and pictures included, are passed on, so that Switched
        // lists only objects that no component refers to.
        Add(Signs, Rows([.. signs, .. Switched(page, [.. members.Select(member => member.Owner)])]));
        Add("(places)", PlaceView.Of(page));
        Add("(order)", PlaceView.OrderOf(page));
        Add("(looks)", LookView.Of(page, members));
        Add("(scrolled)", LookView.PlacesOf(page));
        // Only running controls count; a control is listed when it is faded or unusable, even if
        // it is just one of the two.
        Add("(off)", Rows(controls.Where(control => control.Item.IsRunning)
            .Select(control => (control.Name, control.Item.IsFaded || !control.Item.IsUsable))));
        Add("(on)", Rows(parts.OfType<Toggle>().Select(toggle => (PageView.NameOf(toggle.Owner.Name), toggle.IsOn))));
        Add(Dots, Rows(parts.OfType<RedDot>().Select(dot => ($"{PlaceOf(dot)}{(dot.IsQuiet ? " quiet" : "")}", true))));
        // One row for each name; pictures that do not show come back as "" and are dropped before
        // the first six are kept.
        foreach (var pictures in Images(parts, members).GroupBy(picture => picture.Name, picture => Describe(picture.Image)))
            Add($"{pictures.Key} (picture)", ShortList.Shorten([.. pictures.Where(name => name != "")], MostOfAName));

        void Add(string name, IEnumerable<string> values)
        {
            // An existing entry with the same name is overwritten, but never by an empty text.
            if (string.Join(" | ", values) is not "" and var text) texts[name] = text;
        }
    }

    /// <summary>What no component names, but code has switched on or off, together with its neighbours.</summary>
    private static IEnumerable<(string Name, bool IsShown)> Switched(PageParts page, HashSet<SceneObject> named)
    {
        foreach (var parent in page.All<UiRect>())
        {
            // Objects without an origin have nothing to be compared with, and copies and texts are
            // left out here too.
            var items = parent.Owner.Children.Except(named)
                .Where(item => item.Origin is not null && !PageView.IsCopy(item) && item.Get<Text>() is null).ToList();
            // One changed child is enough to list all its siblings, since Rows needs the unchanged
            // ones for places and count. Names lose their digits: if "star1" to "star3" have only
            // the second on, the row reads "star 2 of 3".
            if (!items.Exists(item => item.ActiveSelf != item.Origin!.ActiveSelf)) continue;
            foreach (var item in items) yield return (PageView.NameOf(item).TrimEnd(digits), item.ActiveSelf);
        }
    }

    /// <summary>
    /// The images that components name, have on their own object, or find by the name "Icon", and others that code has changed.
    /// </summary>
    private static IEnumerable<(string Name, Image? Image)> Images(IReadOnlyList<Component> parts, IReadOnlyList<PageMember> members)
    {
        // The image is null for members of other types; Describe turns that into "", which is
        // dropped later.
        var named = members.Select(member => (member.Name, Image: member.Item as Image)).ToList();
        // An image already named by a member is not listed again under its object's name, and
        // ExceptBy also keeps just one entry for an image reached through several components. Only
        // these others pass the widget filter; named images are kept regardless.
        var others = parts
            .Where(part => part.GetType().Assembly == typeof(RewardPicture).Assembly
                || (part is Image image && (image.Name == "Icon" || IsChanged(image))))
            .Select(part => (Name: PageView.NameOf(part.Owner), Image: part.Owner.Get<Image>()))
            .Where(picture => !IsPartOfWidget(picture.Image))
            .ExceptBy(named.Select(picture => picture.Image), picture => picture.Image);
        return named.Concat(others).Distinct();
    }

    /// <summary>The names of what shows; where only some of several do, with their places among them.</summary>
    private static IEnumerable<string> Rows(IEnumerable<(string Name, bool IsShown)> items)
    {
        // Groups keep the order in which items came, and places count from 1. Flags true, false,
        // true under "star" give "star 1 3 of 3"; three times true gives "star ×3"; a single true
        // gives "star"; none gives no row.
        foreach (var rows in items.GroupBy(item => item.Name, item => item.IsShown).OrderBy(rows => rows.Key, StringComparer.Ordinal))
        {
            var shown = rows.Index().Where(row => row.Item).Select(row => row.Index + 1).ToList();
            if (shown.Count == 0) continue;
            var count = rows.Count();
            yield return count == 1 ? rows.Key
                : shown.Count == count ? $"{rows.Key} ×{count}"
                : $"{rows.Key} {string.Join(' ', ShortList.Shorten([.. shown.Select(row => $"{row}")], MostOfAName))} of {count}";
        }
    }

    /// <summary>The control to which a red dot belongs.</summary>
    private static string PlaceOf(RedDot dot)
    {
        // Climbs to the nearest object with a control, beginning with the dot's own; if there is
        // none, the topmost parent gives the name.
        var place = dot.Owner;
        while (place.Parent is { } parent && place.Get<Control>() is null) place = parent;
        return PageView.NameOf(place.Name);
    }

    /// <summary>Templates choose these.</summary>
    private static bool IsPartOfWidget(Image? image) => image?.Sprite.OrNone() is not { } sprite
        || (image.Color.WithAlpha(1) == Color.White && sprite.Texture.Name.StartsWith("ui ", StringComparison.Ordinal));

    /// <summary>
    /// Compares sprite and fill only, so a new colour alone does not count; without an origin or an
    /// image on it, nothing counts as changed.
    /// </summary>
    private static bool IsChanged(Image image) =>
        image.Owner.Origin?.Get<Image>() is { } usual && (image.Sprite, image.FillAmount) != (usual.Sprite, usual.FillAmount);

    private static string Describe(Image? image)
    {
        // Joins sprite name, fill and colour, leaving out what is usual. A white "hat.png" filled
        // by half gives "hat 50%"; a full or empty fill and white of any opacity add nothing.
        if (image is not { IsRunning: true }) return "";
        var share = image.FillAmount is > 0 and < 1 ? image.FillAmount.ToString("0%", CultureInfo.InvariantCulture) : "";
        var colour = image.Color.WithAlpha(1) == Color.White ? "" : $"{image.Color}"[1..7];
        string[] looks = [Path.GetFileNameWithoutExtension(image.Sprite?.Name) ?? "", share, colour];
        return string.Join(' ', looks.Where(look => look != ""));
    }
}
