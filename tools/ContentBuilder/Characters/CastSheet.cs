/*
 * Paints every form of every character into one PNG, in a grid that is filled row by row. Save
 * makes the models and takes their photos in parallel, then paints them on one thread. Run turns a
 * mistake in a recipe into a printed problem and the exit code 1.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Recipes;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>Shows all characters side by side, large and as head icons, for whoever writes their recipes: cast content out.png.</summary>
internal static class CastSheet
{
    private const int Columns = 7;

    private static readonly Vector2 Cell = new(280, 360);
    private static readonly SKColor Paper = new(0xF4, 0xDF, 0xC0);

    public static int Run(string contentFolder, string picture)
    {
        // The parallel query wraps what its workers throw in an AggregateException; one that does
        // not begin with a RecipeException goes on to the caller.
        try
        {
            Save(Path.GetFullPath(contentFolder), picture);
            return 0;
        }
        catch (AggregateException errors) when (errors.InnerException is RecipeException error)
        {
            Console.WriteLine(error.ToProblem());
            return 1;
        }
    }

    private static void Save(string contentFolder, string picture)
    {
        // AsOrdered keeps the order of Figure.All, so that a character's forms stay neighbours.
        // The photos are taken in here too, as Whole and Head read them at once.
        var forms = Figure.All(contentFolder).AsParallel().AsOrdered()
            .SelectMany(figure => figure.Forms.Select(form => new Portraits(figure.Make(form))))
            .Select(form => new[] { form.Whole("", Cell), form.Head("", new Vector2(56)) }).ToList();
        // The row count is rounded up: 8 forms give (8 + 6) / 7 = 2 rows.
        using var surface = SKSurface.Create(new SKImageInfo(Columns * (int)Cell.X, (forms.Count + Columns - 1) / Columns * (int)Cell.Y));
        surface.Canvas.Clear(Paper);
        for (var i = 0; i < forms.Count; i++)
        {
            using var restore = new SKAutoCanvasRestore(surface.Canvas);
            surface.Canvas.Translate(i % Columns * Cell.X, i / Columns * Cell.Y);
            // The small head is painted second, over the figure, in the upper left corner of the
            // cell.
            foreach (var drawing in forms[i]) drawing.Paint(surface.Canvas);
        }

        using var output = File.Create(picture);
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }
}
