/*
 * Turns an SVG document into a picture, after giving it copies of the shared elements it refers
 * to. The constructor loads the shared elements and lists the fonts once; either may be missing.
 * Draw then follows the ids that the document uses and puts what it finds into a defs element at
 * the top before parsing. It changes the document it is handed.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>
/// Draws vector pictures with the game's own fonts, and with the gradients, filters and symbols of pictures/shared.svg, which
/// any picture can use by their ids.
/// </summary>
internal sealed partial class SvgRenderer
{
    public const string SharedFile = "shared.svg";
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";
    private readonly Dictionary<string, XElement> shared = [];
    private readonly List<ITypefaceProvider> fonts = [];

    public SvgRenderer(string contentFolder)
    {
        var file = Path.Combine(contentFolder, "pictures", SharedFile);
        if (File.Exists(file))
        {
            // Only outermost elements with an id are kept: a gradient with an id inside a symbol
            // with an id comes along within that symbol, but can't be found alone.
            foreach (var element in XDocument.Load(file).Descendants()
                .Where(element => element.Attribute("id") is not null && !IsInside(element)))
            {
                shared[element.Attribute("id")!.Value] = element;
            }
        }

        var folder = Path.Combine(contentFolder, "fonts");
        if (!Directory.Exists(folder)) return;
        foreach (var font in Directory.EnumerateFiles(folder, "*.ttf").Order(StringComparer.Ordinal))
            fonts.Add(new CustomTypefaceProvider(font, 0));
    }

    public SKPicture Draw(XDocument document)
    {
        AddShared(document.Root!);
        var svg = new SKSvg();
        foreach (var font in fonts) svg.Settings.TypefaceProviders!.Insert(0, font);
        return svg.FromSvg(document.ToString(SaveOptions.DisableFormatting)) ?? throw new InvalidDataException("it is no SVG picture");
    }

    private static bool IsInside(XElement element) => element.Ancestors().Any(outer => outer.Attribute("id") is not null);

    // What a shared part uses itself comes along with it.
    private void AddShared(XElement root)
    {
        if (shared.Count == 0) return;
        var own = root.Descendants().Attributes("id").Select(id => id.Value).ToHashSet();
        var open = new Queue<XElement>([root]);
        var added = new XElement(Svg + "defs");
        while (open.TryDequeue(out var element))
        {
            foreach (var id in IdsUsedBy(element))
            {
                // The picture's own ids win over shared ones. Adding the id here also lets a part
                // in only once, so that parts which refer to each other can't keep the queue
                // going.
                if (!shared.TryGetValue(id, out var part) || !own.Add(id)) continue;
                // The part still has a parent in the shared document, so LINQ to XML adds a clone
                // and the loaded one stays whole for the next picture.
                added.Add(part);
                open.Enqueue(part);
            }
        }

        if (added.HasElements) root.AddFirst(added);
    }

    private static IEnumerable<string> IdsUsedBy(XElement element) =>
        element.DescendantsAndSelf().Attributes().SelectMany(attribute => Use().Matches(attribute.Value))
            .Select(match => match.Groups[1].Value);

    /// <summary>
    /// Finds "glow" in both "#glow" and "url(#glow)". A colour such as "#ffcc00" matches too, but
    /// is dropped unless a shared part has that id.
    /// </summary>
    [GeneratedRegex(@"(?:^|url\()#([\w-]+)(?:\)|$)")]
    private static partial Regex Use();
}
