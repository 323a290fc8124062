/*
 * Opens a jigsaw's recipe and reads from its root which sky and backdrop to use and how the camera
 * looks at the model. Paint then works from back to front on one canvas: the untinted sky, the
 * tinted backdrop, and the model that Stand photographs and tints with the same paint. If the sky
 * has lamps, LampsOf takes a second photo with glowing windows, and what it adds in brightness
 * goes on top, untinted. Camera values in model units become pixels through one scale.
 */
using System.Numerics;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Jigsaws;

/// <summary>
/// Paints a jigsaw's picture: the sky of a time of day, a landscape, and the photo of a model, both in the light of that sky.
/// </summary>
internal sealed class JigsawPainter(string contentFolder)
{
    private const float Fineness = ShotReader.Fineness;

    // Bright enough to tell windows and lanterns from everything else.
    private static readonly Surface LitWindow = new(0, 0, new Vector3(12));
    private static readonly Vector3 LampColor = new(1, 0.8f, 0.42f);
    private readonly SvgRenderer renderer = new(contentFolder);

    /// <exception cref="RecipeException">Something in the recipe can't be built.</exception>
    public SKImage Paint(string file)
    {
        var root = Cookbook.Open(contentFolder, file);
        // The fixed seed gives the same random numbers at each build.
        var values = new Attributes(root, new Scope(), new Random(1));
        var (sky, skyLook) = Read(values, "time", "skies");
        var (land, _) = Read(values, "backdrop", "backdrops");
        // The sky's own file decides the light on everything before it. White multiplies colours
        // by one, so a sky without data-light changes nothing.
        var tint = SKColor.Parse(skyLook.Attribute("data-light")?.Value ?? "#FFFFFF");
        var hasLamps = skyLook.Attribute("data-lamps") is not null;
        // Pixels for one model unit: the recipe's width is how many units span the picture. With
        // 2.4, that is 600 / 2.4 = 250 canvas units, times Fineness.
        var scale = JigsawShape.Width * Fineness / values.Number("width", 2.4f);
        var view = View.From(values.Number("pitch", 14), values.Number("yaw", -28), scale);
        var middle = values.Pair("middle", new Vector2(0, 1)) * scale;
        // Has to follow the last read of an attribute, the ones inside Read included.
        values.ExpectAllRead();

        var (width, height) = ((int)(JigsawShape.Width * Fineness), (int)(JigsawShape.Height * Fineness));
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        Cover(canvas, sky, info);
        using (var light = SKColorFilter.CreateLighting(tint, SKColors.Black))
        using (var paint = new SKPaint { ColorFilter = light })
        {
            // The colour filter works on the layer as a whole when Restore lays it over the sky,
            // so the sky keeps its own colours.
            canvas.SaveLayer(paint);
            Cover(canvas, land, info);
            canvas.Restore();
            Stand(canvas, file, view, middle, hasLamps, paint);
        }

        return surface.Snapshot();
    }

    private static void Cover(SKCanvas canvas, SKPicture picture, SKImageInfo size)
    {
        // Stretches each axis by itself, so a picture of other proportions than the jigsaw's is
        // distorted, not cropped.
        canvas.Save();
        canvas.Scale(size.Width / picture.CullRect.Width, size.Height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    /// <summary>Draws the model; where its windows are lit, their light comes on top.</summary>
    private void Stand(SKCanvas canvas, string file, View view, Vector2 middle, bool hasLamps, SKPaint inLight)
    {
        var whole = new[] { RecipeFiles.Follow(contentFolder, file) }.Merge();
        if (whole.IsEmpty) throw new InvalidDataException("there is nothing to take a picture of");
        var around = whole.ToTree();
        var seen = LightBaker.Bake(SeenParts.Of(whole, view), around);
        var photo = new Camera(seen, view, Surfaces.Find, around).Take(hasShadow: true);
        // Nothing clips the canvas at this point, so the clip's bounds are its full size.
        var centre = new Vector2(canvas.DeviceClipBounds.Width, canvas.DeviceClipBounds.Height) / 2;
        // Brings the point "middle" to the centre of the canvas. Its y counts upward while the
        // canvas counts downward, hence the plus: a middle of 0, 1 moves the model down by one
        // unit's pixels.
        var (x, y) = (centre.X + photo.Left - middle.X, centre.Y + photo.Top + middle.Y);
        canvas.DrawImage(photo.ToImage(), x, y, SKSamplingOptions.Default, inLight);
        if (!hasLamps) return;
        using var plus = new SKPaint { BlendMode = SKBlendMode.Plus };
        // The same place as the first photo, since both show the same solid in the same view.
        // Without the light filter, a dark sky doesn't dim the lamps.
        canvas.DrawImage(LampsOf(seen, around, view, photo).ToImage(), x, y, SKSamplingOptions.Default, plus);
    }

    /// <summary>
    /// Compares two photos byte by byte, so both must have the same size; they differ only in the
    /// surface of Glass and Glow.
    /// </summary>
    private static Photo LampsOf(Solid seen, TriangleTree around, View view, Photo unlit)
    {
        var camera = new Camera(seen, view, material => material is "Glass" or "Glow" ? LitWindow : Surfaces.Find(material), around);
        var lit = camera.Take(hasShadow: true);
        var lamps = new byte[lit.Pixels.Length];
        for (var i = 0; i < lamps.Length; i += 4)
        {
            // The strongest gain of the three channels sets the brightness, and LampColor the hue:
            // a gain of 100 gives 100, 80 and 42. Where nothing got brighter, clamping leaves
            // black, which adds nothing.
            var light = Enumerable.Range(i, 3).Max(channel => lit.Pixels[channel] - unlit.Pixels[channel]) * LampColor;
            for (var channel = 0; channel < 3; channel++) lamps[i + channel] = (byte)Math.Clamp(light[channel], 0, byte.MaxValue);
        }

        return lit with { Pixels = lamps };
    }

    private (SKPicture Picture, XElement Look) Read(Attributes values, string attribute, string folder)
    {
        // Returns the root along with the picture, because Paint takes the light and the lamps
        // from the sky's attributes.
        var name = values.Text(attribute) ?? throw values.Wrong(attribute, "is missing");
        var file = Path.Combine(contentFolder, JigsawFiles.Folder, folder, name + ".svg");
        if (!File.Exists(file)) throw values.Wrong(attribute, $"is no picture of {JigsawFiles.Folder}/{folder}");
        var document = XDocument.Load(file);
        return (renderer.Draw(document), document.Root!);
    }
}
