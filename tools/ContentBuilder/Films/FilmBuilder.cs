/*
 * Turns each film recipe into a bundle with an animated WebP and, if the recipe has sound
 * elements, one sound file. BuildOne splits the recipe into sounds and layers and collects the
 * files they depend on, to see whether the old result can be reused. Shoot then paints all frames
 * in parallel, and Pack stores each as the patch by which it differs from the frame before. All
 * frames are in memory at once, so a film's length decides how much of it is needed.
 */
using System.Globalization;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Pictures;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Films;

/// <summary>Makes short films of moving pictures: content/films/Gacha.xml becomes the bundle gacha, which the game downloads.</summary>
public static class FilmBuilder
{
    private const string Folder = "films";

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, Folder);
        if (!Directory.Exists(folder)) return;
        var films = Directory.GetFiles(folder, "*.xml");
        BuildResult.DeleteOthers(outputFolder, Folder, films.Select(film => Path.GetFileNameWithoutExtension(film)));
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(films, film => found.Try(film, () => BuildOne(contentFolder, outputFolder, film)));
        found.AddTo(problems);
    }

    private static void BuildOne(string contentFolder, string outputFolder, string film)
    {
        var name = Path.GetFileNameWithoutExtension(film);
        var recipe = Cookbook.Open(contentFolder, film);
        var sounds = recipe.Children.FindAll(part => part.Name == "sound");
        // What remains are the layers: Shoot makes a FilmLayer of every child, and that would
        // refuse a sound.
        recipe.Children.RemoveAll(sounds.Contains);
        // A layer that names no picture does not fail on this line; FilmLayer reports it together
        // with its place.
        var pictures = recipe.Children.Select(layer => PictureOf(contentFolder, layer["picture"] ?? ""));
        var scores = sounds.Select(sound => FilmSound.ScoreOf(contentFolder, sound));
        var symbols = Path.Combine(contentFolder, "pictures", SvgRenderer.SharedFile);
        string[] inputs = [film, symbols, .. pictures, .. scores, Path.Combine(contentFolder, InstrumentBook.File)];
        var result = new BuildResult(outputFolder, $"{Folder}/{name}", MakerCode.Films, inputs);
        if (result.TryReuse()) return;

        var bundles = new BundleWriter(outputFolder);
        (string, byte[]) picture = (name + ".webp", Shoot(contentFolder, recipe));
        if (sounds.Count == 0) bundles.Add(name.ToLowerInvariant(), picture);
        else bundles.Add(name.ToLowerInvariant(), picture, (name + SoundFile.Extension, FilmSound.Record(contentFolder, sounds)));
        result.Keep(bundles.Files);
    }

    private static byte[] Shoot(string contentFolder, Markup recipe)
    {
        // A missing value fails to parse and so gets the same message as zero or a negative one.
        // The invariant culture reads 0.5 alike on every machine.
        if (!float.TryParse(recipe["seconds"], CultureInfo.InvariantCulture, out var seconds) || seconds <= 0)
            throw new RecipeException(recipe.Place, "a film should say how long it is: seconds=\"5\"");

        var reader = new DrawingReader(contentFolder, new SvgRenderer(contentFolder));
        var layers = recipe.Children.ConvertAll(layer => new FilmLayer(layer, name => FindPicture(contentFolder, reader, name, layer)));
        using var painter = new FilmPainter(layers);
        // Five seconds give 5 * 20 = 100 frames, the last at 4.95 seconds; a fraction of a frame
        // is cut off.
        var frames = new SKBitmap[(int)(seconds * FilmPainter.FramesPerSecond)];
        // The order of painting does not matter: each frame begins as a copy of the backdrop,
        // depends on its time alone and has its own slot.
        Parallel.For(0, frames.Length, i => frames[i] = painter.Paint((float)i / FilmPainter.FramesPerSecond));
        return Pack(frames);
    }

    private static byte[] Pack(SKBitmap[] frames)
    {
        var patches = new FramePatch[frames.Length];
        Parallel.For(0, frames.Length, i => patches[i] = new FramePatch(i == 0 ? null : frames[i - 1], frames[i]));
        // Every frame but the last is read twice, for its own patch and for the next one, so none
        // may be disposed of before all patches are made. Pack thereby ends the life of its
        // caller's bitmaps.
        foreach (var frame in frames) frame.Dispose();

        var film = new WebpFilm(FilmPainter.Width, FilmPainter.Height);
        for (var (i, next) = (0, 0); i < frames.Length; i = next)
        {
            // Frames that change nothing are not added but lengthen the one before. If frames 1
            // and 2 look like frame 0, next stops at 3, and frame 0 is shown for 3 * 1000 / 20 =
            // 150 milliseconds.
            for (next = i + 1; next < frames.Length && patches[next].Area.IsEmpty;) next++;
            film.Add(patches[i].Area, (next - i) * 1000 / FilmPainter.FramesPerSecond, patches[i].Picture);
        }

        return film.ToArray();
    }

    private static string PictureOf(string contentFolder, string name) => Path.Combine(contentFolder, "pictures", name + ".svg");

    private static Drawing FindPicture(string contentFolder, DrawingReader reader, string name, Markup layer)
    {
        var file = PictureOf(contentFolder, name);
        // The error carries the place of the layer, since that is where the wrong name is written.
        return File.Exists(file) ? reader.Read(file) : throw new RecipeException(layer.Place, $"there is no picture {name}");
    }
}
