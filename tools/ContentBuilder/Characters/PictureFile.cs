using SkiaSharp;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>Writes square pictures into the content folder, with two pixels a unit.</summary>
internal static class PictureFile
{
    private const int Fineness = 2;

    public static void Save(string name, int size, Action<SKCanvas> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size * Fineness, size * Fineness));
        surface.Canvas.Scale(Fineness);
        paint(surface.Canvas);
        Directory.CreateDirectory(Path.GetDirectoryName(name)!);
        using var output = File.Create($"{name}@{Fineness}x.png");
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }
}
