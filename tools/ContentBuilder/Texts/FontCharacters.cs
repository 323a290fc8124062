/*
 * Loads the faces listed in fonts.xml and tells, character by character, whether a text can be
 * drawn. Each attribute of a family besides its name becomes one choice, a list of faces of which
 * a single one with the glyph is enough. A character counts as present only if every choice has
 * it. Answers are kept in a dictionary, so the fonts are asked once per character.
 */
using System.Text;
using System.Xml.Linq;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Texts;

/// <summary>Tells which characters the game's fonts can write, in every family and weight.</summary>
internal sealed class FontCharacters
{
    private readonly List<SKFont[]> choices = [];
    private readonly Dictionary<Rune, bool> known = [];

    private FontCharacters(string fontFolder)
    {
        var list = XElement.Load(Path.Combine(fontFolder, "fonts.xml"));
        // Several faces may name the same file, which is loaded once and shared.
        var files = list.Elements("face").Select(face => face.Attribute("file")!.Value).Distinct()
            .ToDictionary(file => file, file => new SKFont(SKTypeface.FromFile(Path.Combine(fontFolder, file))));
        var faces = list.Elements("face").ToDictionary(face => face.Attribute("name")!.Value, face => files[face.Attribute("file")!.Value]);
        foreach (var names in list.Elements("family").Attributes().Where(attribute => attribute.Name != "name"))
            choices.Add([.. names.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => faces[name])]);
    }

    /// <summary>Null for content without fonts.</summary>
    public static FontCharacters? Read(string contentFolder) =>
        Path.Combine(contentFolder, "fonts") is var folder && Directory.Exists(folder) ? new FontCharacters(folder) : null;

    /// <summary>The characters of a text that some title or line could not show.</summary>
    public string Missing(string text) => string.Concat(text.EnumerateRunes().Distinct().Where(rune => !Has(rune)));

    private bool Has(Rune rune)
    {
        // Control and format characters, such as a line break or a zero-width joiner, need no
        // glyph.
        if (Rune.IsControl(rune) || Rune.GetUnicodeCategory(rune) == System.Globalization.UnicodeCategory.Format) return true;
        if (!known.TryGetValue(rune, out var has))
            known[rune] = has = choices.TrueForAll(faces => faces.Any(face => face.ContainsGlyph(rune.Value)));
        return has;
    }
}
