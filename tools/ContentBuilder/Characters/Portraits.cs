using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>The pictures of one form of a character.</summary>
internal sealed class Portraits(ModelNode model)
{
    private const float PixelsPerUnit = 720;

    private static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Lazy<Photo> whole = new(() => Take([model]));
    private readonly Lazy<Photo> head = new(() => Take(model.Children.Where(node => node.Name == "Head")));

    /// <summary>The whole figure, standing on the lower edge; all characters have one scale unless they would not fit.</summary>
    public Drawing Whole(string name, Vector2 size) => Frame(name, size, whole.Value, size.Y / 1.3f, sinks: 0);

    /// <summary>From the waist up.</summary>
    public Drawing Bust(string name, Vector2 size) => Frame(name, size, whole.Value, size.Y, sinks: 0.26f);

    public Drawing Head(string name, Vector2 size) => Frame(name, size, head.Value, size.Y * 2, sinks: 0);

    private static Photo Take(IEnumerable<ModelNode> nodes) =>
        new Camera(nodes.Merge(), View.From(6, -10, PixelsPerUnit), Surfaces.Find).Take();

    /// <param name="sinks">How much of the model lies below the lower edge, in its own units.</param>
    private static Drawing Frame(string name, Vector2 size, Photo photo, float largestUnit, float sinks)
    {
        var (width, height) = (photo.Width, photo.Height - sinks * PixelsPerUnit);
        var scale = Math.Min(largestUnit / PixelsPerUnit, Math.Min(size.X / width, size.Y / height));
        var area = SKRect.Create((size.X - width * scale) / 2, size.Y - height * scale, width * scale, photo.Height * scale);
        return new Drawing(name, size, Vector4.Zero, new Vector2(0.5f), false, Paint) { IsPhoto = true };

        void Paint(SKCanvas canvas)
        {
            using var image = photo.ToImage();
            canvas.ClipRect(SKRect.Create(size.X, size.Y));
            canvas.DrawImage(image, area, Sampling);
        }
    }
}
