/*
 * Fills tables of named colours, numbers, assets and styles from the theme files and lays styles
 * together into ready sets of attributes. Reload empties the tables and adds file after file in
 * the store's order, so a colour or number can only build on those read before it. Dress joins a
 * cached look, which LookOf and LayStyle put together from kind and styles, with the element's own
 * attributes.
 */
namespace Brenvale.Engine;

/// <summary>
/// The game's look as data: colours, numbers and assets by name, and styles, which are attributes that many objects share.
/// It is all files of the content folder "theme" together.
/// </summary>
public sealed class Theme : AppPart
{
    private readonly Dictionary<string, Color> colors = [];
    private readonly Dictionary<string, float> numbers = [];
    private readonly Dictionary<string, string> assets = [];
    private readonly Dictionary<string, Markup> styles = [];
    /// <summary>
    /// Keyed by the style text as written, since the order of names matters: "a b" and "b a" are
    /// two looks.
    /// </summary>
    private readonly Dictionary<(string Kind, string Style), Markup> looks = [];

    public Theme() => Reader = new ValueReader(this);

    public IReadOnlyDictionary<string, Color> Colors => colors;

    public IReadOnlyDictionary<string, float> Numbers => numbers;

    /// <summary>Resource paths by name: the sound of a press, the picture of a frame.</summary>
    public IReadOnlyDictionary<string, string> Assets => assets;

    /// <summary>Reads values that may name entries of this theme.</summary>
    public ValueReader Reader { get; }

    /// <summary>Reads all files again.</summary>
    public void Reload()
    {
        colors.Clear();
        numbers.Clear();
        assets.Clear();
        styles.Clear();
        looks.Clear();
        foreach (var path in App.Get<AssetStore>().FilesIn("theme", ".xml"))
        {
            // Open returns what Templates remembers, so a changed file is seen only if ForgetFiles
            // ran before, as in TemplateReload.Run.
            if (App.Get<Templates>().Open(path) is { } file) Add(file);
        }
    }

    /// <summary>Resolves an element: its kind's defaults, overridden by its style, overridden by its own attributes.</summary>
    internal Markup Dress(Markup element)
    {
        var style = element["style"] ?? "";
        if (!looks.TryGetValue((element.Name, style), out var look)) looks[(element.Name, style)] = look = LookOf(element, style);
        // The cached look serves later elements of the same kind and style too, so this element's
        // attributes go onto a copy.
        var dressed = MarkupLayers.Copy(look, element.Place, element.Values.Count);
        MarkupLayers.Lay(dressed, element);
        return dressed;
    }

    protected override void OnStart() => Reload();

    private void Add(Markup file)
    {
        foreach (var group in file.Children)
        {
            switch (group.Name)
            {
                case "colors": AddColors(group); break;
                case "numbers": AddNumbers(group); break;
                case "assets": group.Values.ForEach(value => assets[value.Name] = value.Text); break;
                case "style": AddStyle(group); break;
                default: Report(group.Place, $"{group} should be colors, numbers, assets or style"); break;
            }
        }
    }

    private void AddColors(Markup group)
    {
        foreach (var value in group.Values)
        {
            // The table is in use while it fills, and a repeated name replaces the earlier colour.
            if (Reader.TryReadColor(value.Text, out var color)) colors[value.Name] = color;
            else Report(value.Place, $"{value} should be a colour such as #2E8B57 or an earlier colour's name");
        }
    }

    private void AddNumbers(Markup group)
    {
        foreach (var value in group.Values)
        {
            if (Reader.TryReadNumber(value.Text, out var number)) numbers[value.Name] = number;
            else Report(value.Place, $"{value} should be a number");
        }
    }

    private void AddStyle(Markup style)
    {
        // Unlike a repeated colour or number, a second style of the same name is refused and the
        // first one stays.
        if (style["name"] is not { } name) Report(style.Place, "a style needs a name");
        else if (!styles.TryAdd(name, style)) Report(style.Place, $"the style {name} exists already: {styles[name].Place}");
    }

    private Markup LookOf(Markup element, string names)
    {
        var look = new Markup(element.Name, element.Place);
        if (ObjectKinds.Find(element.Name) is { } kind)
        {
            look = MarkupLayers.Copy(kind, element.Place);
            look.Children.RemoveAll(child => !child.IsComponent);
        }

        // A style named like the kind applies unasked and lies below the named ones, which follow
        // from left to right, so the last one wins.
        if (styles.ContainsKey(element.Name)) LayStyle(look, element.Name, element.Place, []);
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries)) LayStyle(look, name, element.Place, []);
        return look;
    }

    /// <summary>
    /// Lays the "like" chain first and the style's own attributes over it: if b is like a, a goes
    /// down before b. The set holds the names passed so far, and meeting one twice ends a chain
    /// that would otherwise never stop.
    /// </summary>
    private void LayStyle(Markup look, string name, MarkupPlace place, HashSet<string> above)
    {
        if (!styles.TryGetValue(name, out var style))
        {
            Report(place, $"the theme has no style \"{name}\"");
            return;
        }

        if (!above.Add(name))
        {
            Report(style.Place, $"the style {name} builds on itself");
            return;
        }

        if (style["like"] is { } like) LayStyle(look, like, style.Place, above);
        var own = MarkupLayers.Copy(style, style.Place);
        // Both belong to the style, not to the objects that wear it. They are taken off a copy
        // because the stored style is needed again.
        own.Values.RemoveAll(value => value.Name is "name" or "like");
        MarkupLayers.Lay(look, own);
    }

    private void Report(MarkupPlace place, string problem) => App.Get<Templates>().Report(place, problem);
}
