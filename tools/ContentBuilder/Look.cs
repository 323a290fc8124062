using System.Globalization;
using Brenvale.ContentBuilder.Jigsaws;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Studio;
using SkiaSharp;

namespace Brenvale.ContentBuilder;

/// <summary>
/// Takes a picture of a model or level, for whoever writes its recipe: look content/levels/Jeju/JejuDrumTower.xml out.png, and if need be
/// how far round to stand, how far to look down (both in degrees), and how many pixels one unit takes. A jigsaw's picture is taken whole.
/// </summary>
internal static class Look
{
    // Cards and trays show their pictures smaller than they are taken, too.
    private const int Fineness = 2;
    private static readonly SKColor Paper = new(0xF4, 0xDF, 0xC0);

    public static int Run(string[] args)
    {
        if (args.Length < 3)
        {
            Console.WriteLine("look RECIPE PICTURE.png [YAW] [PITCH] [PIXELS]");
            return 1;
        }

        try
        {
            var recipe = Path.GetFullPath(args[1]);
            var content = ContentFolder.Above(recipe);
            if (JigsawFiles.IsJigsaw(content, recipe))
            {
                using var picture = new JigsawPainter(content).Paint(recipe);
                Save(picture, args[2]);
                PieceTwins.Check(picture);
                return 0;
            }

            var whole = RecipeFiles.Take(content, recipe);
            var baked = LightBaker.Bake(whole, whole.ToTree());
            var view = View.From(Number(args, 4, 18), Number(args, 3, -28), Number(args, 5, 300) * Fineness);
            Save(new Camera(baked, view, Surfaces.Find).Take(margin: 8, hasShadow: true), args[2]);
            Console.WriteLine($"{args[2]}: {baked.Corners.Count} corners, {baked.Triangles.Values.Sum(list => list.Count / 3)} triangles");
            return 0;
        }
        catch (RecipeException error)
        {
            Console.WriteLine(error.ToProblem());
            return 1;
        }
        catch (InvalidDataException error)
        {
            Console.WriteLine(error.Message);
            return 1;
        }
    }

    private static void Save(Photo photo, string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo(photo.Width / Fineness, photo.Height / Fineness));
        surface.Canvas.Clear(Paper);
        surface.Canvas.Scale(1f / Fineness);
        surface.Canvas.DrawImage(photo.ToImage(), 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        Save(surface.Snapshot(), file);
    }

    private static void Save(SKImage picture, string file)
    {
        using var output = File.Create(file);
        picture.Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }

    private static float Number(string[] args, int index, float fallback) =>
        args.Length > index ? float.Parse(args[index], CultureInfo.InvariantCulture) : fallback;
}
