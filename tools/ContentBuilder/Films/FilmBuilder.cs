using System.Globalization;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Pictures;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Films;

/// <summary>Makes short films of moving pictures: content/films/Gacha.xml becomes the bundle gacha, which the game downloads.</summary>
public static class FilmBuilder
{
    private const int Width = 540;
    private const int Height = 960;
    private const float UnitsWide = 720;
    private const int FramesPerSecond = 20;
    private const float Quality = 85;
    private static readonly SKImageInfo Frame = new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, "films");
        if (!Directory.Exists(folder)) return;
        var films = Directory.GetFiles(folder, "*.xml");
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(films, film => found.Try(film, () => BuildOne(contentFolder, outputFolder, film)));
        found.AddTo(problems);
        BundleStore.DeleteOthers(outputFolder, "films", films.Select(film => Path.GetFileNameWithoutExtension(film)));
    }

    private static void BuildOne(string contentFolder, string outputFolder, string film)
    {
        var name = Path.GetFileNameWithoutExtension(film);
        var store = new BundleStore(outputFolder, "films/" + name);
        var recipe = Cookbook.Open(contentFolder, film);
        var sounds = recipe.Children.FindAll(part => part.Name == "sound");
        recipe.Children.RemoveAll(sounds.Contains);
        var pictures = recipe.Children.Select(layer => PictureOf(contentFolder, layer["picture"] ?? ""));
        var scores = sounds.Select(sound => FilmSound.ScoreOf(contentFolder, sound));
        string[] inputs = [film, Path.Combine(contentFolder, "pictures", SvgRenderer.SharedFile), .. pictures, .. scores];
        var stamp = WorkFiles.Stamp(outputFolder, "films/" + name, MakerCode.Films, inputs);
        if ((stamp.IsCurrent && store.IsComplete) || BuildCache.Take(stamp, outputFolder)) return;
        (string, byte[]) picture = (name + ".webp", Shoot(contentFolder, recipe));
        if (sounds.Count == 0) store.Add(name.ToLowerInvariant(), picture);
        else store.Add(name.ToLowerInvariant(), picture, (name + SoundFile.Extension, FilmSound.Record(contentFolder, sounds)));
        store.Finish();
        BuildCache.Put(stamp, outputFolder, store.Files);
    }

    private static byte[] Shoot(string contentFolder, Markup recipe)
    {
        if (!float.TryParse(recipe["seconds"], CultureInfo.InvariantCulture, out var seconds) || seconds <= 0)
            throw new RecipeException(recipe.Place, "a film should say how long it is: seconds=\"5\"");

        var reader = new DrawingReader(contentFolder, new SvgRenderer(contentFolder));
        var layers = recipe.Children.ConvertAll(layer => new FilmLayer(layer, name => FindPicture(contentFolder, reader, name, layer)));
        var frames = new SKBitmap[(int)(seconds * FramesPerSecond)];
        for (var i = 0; i < frames.Length; i++) frames[i] = Paint(layers, (float)i / FramesPerSecond);
        using var data = SKWebpEncoder.EncodeAnimated(
            Array.ConvertAll(frames, frame => new SKWebpEncoderFrame(frame, TimeSpan.FromSeconds(1.0 / FramesPerSecond))),
            new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality));

        // The encoder itself holds none of them, so without this they could be collected while it reads them.
        foreach (var frame in frames) frame.Dispose();
        return data!.ToArray();
    }

    private static string PictureOf(string contentFolder, string name) => Path.Combine(contentFolder, "pictures", name + ".svg");

    private static Drawing FindPicture(string contentFolder, DrawingReader reader, string name, Markup layer)
    {
        var file = PictureOf(contentFolder, name);
        return File.Exists(file) ? reader.Read(file) : throw new RecipeException(layer.Place, $"there is no picture {name}");
    }

    private static SKBitmap Paint(List<FilmLayer> layers, float time)
    {
        var frame = new SKBitmap(Frame);
        using var canvas = new SKCanvas(frame);
        canvas.Clear(SKColors.Black);
        canvas.Translate(Width / 2f, Height / 2f);
        canvas.Scale(Width / UnitsWide);
        foreach (var layer in layers) layer.Paint(canvas, time);
        return frame;
    }
}
