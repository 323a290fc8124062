/*
 * Builds every instrument when the book is made, so a mistake in the markup shows up then and not
 * at the first tone. Each child element of the book becomes an instrument, and each child of that
 * becomes a layer, whose kind follows from the element's name.
 */
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>The instruments of content/sounds/instruments.xml by name.</summary>
internal sealed class InstrumentBook
{
    public const string File = "sounds/instruments.xml";
    private readonly Dictionary<string, Instrument> instruments = [];

    public InstrumentBook(Markup book)
    {
        foreach (var element in book.Children)
        {
            var id = element["id"] ?? throw new RecipeException(element.Place, "an instrument needs an id");
            // When two instruments share an id, the later one replaces the earlier.
            instruments[id] = Read(element);
        }
    }

    /// <summary>
    /// Null when no instrument has the name; the caller decides what that means.
    /// </summary>
    public Instrument? Find(string name) => instruments.GetValueOrDefault(name);

    private static Instrument Read(Markup element)
    {
        if (element.Children.Count == 0) throw new RecipeException(element.Place, "the instrument makes no sound");
        return new Instrument([.. element.Children.Select(ReadLayer)]);
    }

    private static Layer ReadLayer(Markup element)
    {
        var values = new Attributes(element, new Scope(), new Random(0));
        Layer layer = element.Name switch
        {
            "bar" => Ringing.Bar(values),
            "string" => Ringing.String(values),
            "breath" => new Singing(values),
            "noise" => new Rustling(values),
            _ => throw new RecipeException(element.Place,
                $"instruments are made of <bar>, <string>, <breath> and <noise>, not of <{element.Name}>"),
        };
        // Has to come after the layer is made, since making it is what reads the attributes.
        values.ExpectAllRead();
        return layer;
    }
}
