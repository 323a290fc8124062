/*
 * Keeps colours and parts in two dictionaries that TakeFrom fills from the direct children of an
 * element. ReadShared gathers those of all parts files into one book, and the copying constructor
 * starts another book from it. Whatever is taken later replaces an earlier entry of the same name.
 */
using System.Xml;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>Colours and parts that a recipe can use by name: its own, and those of the files in content/models/parts.</summary>
internal sealed class Cookbook
{
    private readonly Dictionary<string, Markup> parts = [];
    private readonly Dictionary<string, Color> colors = [];

    public Cookbook()
    {
    }

    /// <summary>
    /// Copies the entries into dictionaries of its own, so that what this book takes later does not
    /// show up in the shared one. The Markup objects themselves are shared.
    /// </summary>
    public Cookbook(Cookbook shared)
    {
        foreach (var (name, part) in shared.parts) parts[name] = part;
        foreach (var (name, color) in shared.colors) colors[name] = color;
    }

    public static string[] FilesIn(string contentFolder)
    {
        var folder = Path.Combine(contentFolder, "models/parts");
        // The fixed order decides which file wins when two define the same name: the later one. No
        // folder means no files.
        return Directory.Exists(folder) ? [.. Directory.EnumerateFiles(folder, "*.xml").Order(StringComparer.Ordinal)] : [];
    }

    public static Cookbook ReadShared(string contentFolder)
    {
        var shared = new Cookbook();
        foreach (var file in FilesIn(contentFolder)) shared.TakeFrom(Open(contentFolder, file));
        return shared;
    }

    /// <exception cref="RecipeException">The file is no XML.</exception>
    public static Markup Open(string contentFolder, string file)
    {
        var name = Path.GetRelativePath(contentFolder, file).Replace('\\', '/');
        try
        {
            using var stream = File.OpenRead(file);
            return MarkupReader.Read(stream, name);
        }
        catch (XmlException error)
        {
            // Only malformed XML is turned into a recipe error with its line; a file that cannot
            // be opened throws as it is.
            throw new RecipeException(new MarkupPlace(name, error.LineNumber), error.Message);
        }
    }

    /// <summary>Takes the colours and parts that stand directly in an element.</summary>
    public void TakeFrom(Markup element)
    {
        foreach (var inner in element.Children)
        {
            if (inner.Name == "colors") TakeColors(inner);
            else if (inner.Name == "part") parts[inner["id"] ?? throw new RecipeException(inner.Place, "a part needs an id")] = inner;
        }
    }

    public Markup? FindPart(string name) => parts.GetValueOrDefault(name);

    /// <summary>
    /// The text is tried as a colour value first, so a named colour counts only if its name is not
    /// itself a valid value.
    /// </summary>
    public bool TryFindColor(string name, out Color color) => Color.TryParse(name, out color) || colors.TryGetValue(name, out color);

    private void TakeColors(Markup element)
    {
        foreach (var value in element.Values)
        {
            // Each attribute is a name with its colour. The value has to be a colour itself, as
            // other names are not looked up here.
            if (!Color.TryParse(value.Text, out var color))
                throw new RecipeException(value.Place, $"{value.Name}=\"{value.Text}\" should be #RRGGBB");
            colors[value.Name] = color;
        }
    }
}
