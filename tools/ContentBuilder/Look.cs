using System.Globalization;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Shapes;
using Brenvale.ContentBuilder.Models.Studio;
using SkiaSharp;

namespace Brenvale.ContentBuilder;

/// <summary>Takes a picture of a recipe, for whoever writes one: look content/levels/Windmill.xml out.png [yaw] [pitch] [size].</summary>
internal static class Look
{
    public static int Run(string[] args)
    {
        var (recipe, output) = (Path.GetFullPath(args[1]), args[2]);
        var (yaw, pitch, size) = (Number(args, 3, 25), Number(args, 4, 20), Number(args, 5, 300));
        var content = recipe[..recipe.LastIndexOf(Path.DirectorySeparatorChar + "content" + Path.DirectorySeparatorChar, StringComparison.Ordinal)] + "/content";
        try
        {
            var root = Cookbook.Open(content, recipe);
            var book = new Cookbook(Cookbook.ReadShared(content));
            book.TakeFrom(root);
            var whole = new[] { new ModelMaker(book, new Tools(new Random(1), Path.Combine(content, "fonts"))).Make("look", root) }.Merge();
            var w = System.Diagnostics.Stopwatch.StartNew();
            var baked = LightBaker.Bake(whole, whole.ToTree());
            Console.WriteLine(w.ElapsedMilliseconds);
            var triangles = baked.Triangles.Values.Sum(list => list.Count / 3);
            var photo = new Camera(baked, View.From(pitch, yaw, size), _ => Surface.Paint).Take(8, hasShadow: true);
            Console.WriteLine(w.ElapsedMilliseconds);
            using var surface = SKSurface.Create(new SKImageInfo(photo.Width, photo.Height));
            surface.Canvas.Clear(new SKColor(0xF4, 0xDF, 0xC0));
            surface.Canvas.DrawImage(photo.ToImage(), 0, 0, SKSamplingOptions.Default);
            using var file = File.Create(output);
            surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
            Console.WriteLine($"{output}: {photo.Width} x {photo.Height}, {baked.Corners.Count} corners, {triangles} triangles");
            return 0;
        }
        catch (RecipeException error)
        {
            Console.WriteLine(error.ToProblem());
            return 1;
        }
    }

    private static float Number(string[] args, int index, float fallback) =>
        args.Length > index ? float.Parse(args[index], CultureInfo.InvariantCulture) : fallback;
}
