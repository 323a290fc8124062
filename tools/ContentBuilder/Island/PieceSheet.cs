/*
 * Draws the icons of the given recipes into one PNG, four to a row. Run is the entry and turns a
 * faulty recipe into a printed problem and exit code 1; Save makes the models in parallel,
 * photographs them as the real build does and paints them one after another.
 */
using Brenvale.ContentBuilder.Models.Recipes;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Island;

/// <summary>Shows the icons of some pieces side by side, for whoever writes their recipes: pieces out.png content/island/*.xml.</summary>
internal static class PieceSheet
{
    private const int Columns = 4;
    private const int Cell = 300;
    private const int Fineness = 1;

    private static readonly SKColor Paper = new(0xF4, 0xDF, 0xC0);

    public static int Run(string picture, string[] files)
    {
        try
        {
            Save(picture, files);
            return 0;
        }
        catch (AggregateException errors) when (errors.InnerException is RecipeException error)
        {
            // The parallel query wraps what its threads throw, so the recipe's error is the inner
            // one. Only the first is printed; errors of another type go on to the caller.
            Console.WriteLine(error.ToProblem());
            return 1;
        }
    }

    private static void Save(string picture, string[] files)
    {
        // AsOrdered keeps the icons in the order of the files, whichever is finished first.
        var icons = files.AsParallel().AsOrdered().Select(Path.GetFullPath).Select(file =>
        {
            var recipe = new PieceRecipe(ContentFolder.Above(file), file);
            return IslandBuilder.Photograph(recipe, recipe.Make());
        }).ToList();
        // Rounds up: 5 icons give (5 + 3) / 4 = 2 rows.
        var rows = (icons.Count + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * Cell * Fineness, rows * Cell * Fineness));
        surface.Canvas.Clear(Paper);
        surface.Canvas.Scale(Fineness);
        foreach (var (index, icon) in icons.Index())
        {
            using var restore = new SKAutoCanvasRestore(surface.Canvas);
            // Puts the icon's middle on the middle of its cell: index 5 is column 1 of row 1, so
            // its centre lies at 450, 450.
            surface.Canvas.Translate((index % Columns + 0.5f) * Cell - icon.Size.X / 2, (index / Columns + 0.5f) * Cell - icon.Size.Y / 2);
            icon.Paint(surface.Canvas);
        }

        using var output = File.Create(picture);
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }
}
