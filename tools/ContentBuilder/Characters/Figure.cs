/*
 * Reads the recipe of one character and makes the model of each of its forms. Nothing read is
 * stored: Forms, Voice and Make each go through Open again, so a caller that needs a value often
 * should hold on to it. Make cuts both the recipe and the shared parts down to one form, gathers
 * them in a Cookbook, has the ModelMaker build the model and bakes the light last.
 */
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Shapes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>The recipe of one character, content/characters/NAME.xml.</summary>
internal sealed class Figure(string contentFolder, string name)
{
    public const string First = "First";
    public const string Second = "Second";

    private const string Form = "form";
    private const string Sound = "sound";

    public string Name => name;

    /// <summary>A second form exists when the recipe has colours for it.</summary>
    public string[] Forms => Open().Children.Exists(child => child[Form] == Second) ? [First, Second] : [First];

    public Markup Voice => Open().Children.Find(child => child.Name == Sound) ?? throw new InvalidDataException("the voice is missing");

    public string File => Path.Combine(contentFolder, "characters", name + ".xml");

    /// <summary>All files that decide what the model looks like.</summary>
    public IEnumerable<string> Inputs => [File, PartsFile];

    private string PartsFile => Path.Combine(contentFolder, "characters/shared/parts.xml");

    /// <summary>
    /// Looks at the folder's own files and not below it, so shared/parts.xml is not taken for a
    /// character. The ordinal order makes the sequence independent of file system and language.
    /// </summary>
    public static IEnumerable<Figure> All(string contentFolder) => Directory.GetFiles(Path.Combine(contentFolder, "characters"), "*.xml")
        .Order(StringComparer.Ordinal).Select(file => new Figure(contentFolder, Path.GetFileNameWithoutExtension(file)));

    /// <summary>One form with its light baked in, facing -z.</summary>
    public ModelNode Make(string form)
    {
        var recipe = KeepForm(Open(), form);
        // The voice is no part of the model, so it goes before the cookbook and the maker see the
        // recipe.
        recipe.Children.RemoveAll(child => child.Name == Sound);
        var book = new Cookbook();
        book.TakeFrom(KeepForm(Cookbook.Open(contentFolder, PartsFile), form));
        book.TakeFrom(recipe);
        var model = new ModelMaker(book, Tools.For(File, contentFolder)).Make(name, recipe);
        model.Bake(new[] { model }.Merge().ToTree());
        return model;
    }

    /// <summary>Takes away what belongs to the other form.</summary>
    private static Markup KeepForm(Markup element, string form)
    {
        // The mark goes from the element itself, whose parent has already tested it; children are
        // tested below before the recursion removes theirs. For First, a child marked Second is
        // dropped, while one marked First or not at all stays, without a mark. The tree is changed
        // in place.
        element.Values.RemoveAll(value => value.Name == Form);
        element.Children.RemoveAll(child => child[Form] is { } only && only != form);
        foreach (var child in element.Children) KeepForm(child, form);
        return element;
    }

    private Markup Open() => Cookbook.Open(contentFolder, File);
}
