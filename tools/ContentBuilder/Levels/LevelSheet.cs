/*
 * Draws a picture with a field for each recipe and prints what is wrong with the levels. Run reads
 * the recipes side by side into rows of finished photos, then draws the rows one after another,
 * because they share one canvas. A recipe that can't be read leaves its field empty, while faults
 * found in a readable level are printed and the level is still drawn.
 */
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Studio;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// Shows whoever writes levels what the build makes of them: the finished model from two sides, its tray, and every fault of its
/// pieces.
/// </summary>
internal static class LevelSheet
{
    private const int Across = 2;
    private const int Width = 730;
    private const int Height = 480;
    private const int ModelHeight = 334;
    /// <summary>
    /// 730 / 48 gives 15 cells in a line, and the 146 pixels below the models hold three lines, so
    /// 45 pieces have room.
    /// </summary>
    private const int Cell = 48;
    private static readonly SKColor Paper = new(0xF4, 0xDF, 0xC0);

    public static int Run(string picture, string[] recipes)
    {
        var levels = new Row?[recipes.Length];
        // Each recipe writes to its own index, which needs no lock and keeps the order of the
        // arguments.
        Parallel.For(0, recipes.Length, i => levels[i] = TryRead(Path.GetFullPath(recipes[i])));
        // Rounds up: three recipes need (3 + 1) / 2 = 2 lines.
        var lines = (recipes.Length + Across - 1) / Across;
        using var surface = SKSurface.Create(new SKImageInfo(Width * Across, Height * lines));
        surface.Canvas.Clear(Paper);
        for (var i = 0; i < levels.Length; i++)
        {
            if (levels[i] is not { } row) continue;
            surface.Canvas.Save();
            surface.Canvas.Translate(i % Across * Width, i / Across * Height);
            Draw(surface.Canvas, row);
            surface.Canvas.Restore();
        }

        using var output = File.Create(picture);
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
        // Just an unreadable recipe makes the result 1; faults of pieces are printed without
        // changing it.
        return levels.Contains(null) ? 1 : 0;
    }

    private static Row? TryRead(string recipe)
    {
        try
        {
            return Read(LevelReader.Read(ContentFolder.Above(recipe), recipe));
        }
        catch (RecipeException error)
        {
            Console.WriteLine(error.ToProblem());
            return null;
        }
    }

    private static Row Read(Level level)
    {
        // The order matters from here on: the sides are chosen and the light is baked into the
        // level before its pieces are photographed, and BakePieces needs the finished model's
        // light.
        Report(level, () => PieceSupport.Check(level));
        Report(level, () => PieceOverlap.Check(level));
        var tree = new LevelTree(level);
        foreach (var piece in level.Pieces.Where(piece => piece.From != Side.None))
            Report(level, () => LevelRules.CheckSides(level, tree, piece));
        Sides.Choose(level, tree);

        var finished = LevelLight.BakeFinished(level, tree);
        LevelLight.BakePieces(level, tree, finished);
        // The loose pieces would lie among the finished model, and the ground would make its
        // picture smaller.
        var whole = LevelModel.Make(level, finished, tree.Whole).Children
            .Where(node => !node.Name.EndsWith("_item", StringComparison.Ordinal) && node.Name != LevelModel.Ground).Merge();
        var photos = LevelPhotos.TakePhotos(level);
        Report(level, () => TrayTwins.Check(photos));
        Console.WriteLine($"{level.Name}: {photos.Count} pieces, {whole.Corners.Count} corners");
        // The two yaws are 178 degrees apart, so what one photo hides at the back, the other
        // shows.
        return new Row(level.Name, TakeModel(whole, -28), TakeModel(whole, 150), photos);
    }

    /// <summary>
    /// A check stops at its first fault, but the next check still runs. That is why CheckSides is
    /// reported piece by piece. The level's name is printed too, as lines of levels read at the
    /// same time may mix.
    /// </summary>
    private static void Report(Level level, Action check)
    {
        try
        {
            check();
        }
        catch (InvalidDataException fault)
        {
            Console.WriteLine($"{level.Name}: {fault.Message}");
        }
    }

    private static Photo TakeModel(Solid whole, float yaw) =>
        new Camera(whole, View.From(18, yaw, 400), Surfaces.Find).Take(margin: 8, hasShadow: true);

    private static void Draw(SKCanvas canvas, Row row)
    {
        using var font = new SKFont(SKTypeface.Default, 11);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        DrawInto(canvas, row.Front, new SKRect(4, 4, Width / 2 - 4, ModelHeight));
        DrawInto(canvas, row.Back, new SKRect(Width / 2 + 4, 4, Width - 4, ModelHeight));
        canvas.DrawText(row.Name, 6, 14, SKTextAlign.Left, font, ink);
        for (var i = 0; i < row.Tray.Count; i++)
        {
            var (line, column) = Math.DivRem(i, Width / Cell);
            var cell = SKRect.Create(column * Cell, ModelHeight + line * Cell, Cell, Cell);
            DrawInto(canvas, row.Tray[i].Photo, SKRect.Inflate(cell, -3, -3));
            canvas.DrawText(row.Tray[i].Piece.Id[1..], cell.Left, cell.Top + 9, SKTextAlign.Left, font, ink);
        }
    }

    private static void DrawInto(SKCanvas canvas, Photo photo, SKRect place)
    {
        // The smaller scale keeps the photo's shape and fits it in: 600 by 300 in a cell of 42
        // becomes 42 by 21, centred.
        var scale = Math.Min(place.Width / photo.Width, place.Height / photo.Height);
        var size = new SKSize(photo.Width * scale, photo.Height * scale);
        canvas.DrawImage(photo.ToImage(), SKRect.Create(place.MidX - size.Width / 2, place.MidY - size.Height / 2, size.Width, size.Height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private sealed record Row(string Name, Photo Front, Photo Back, List<(Piece Piece, Photo Photo)> Tray);
}
