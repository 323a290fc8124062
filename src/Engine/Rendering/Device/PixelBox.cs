namespace Brenvale.Engine;

/// <summary>A rectangle of whole pixels, from the lower left.</summary>
public readonly record struct PixelBox(int X, int Y, int Width, int Height)
{
    /// <summary>The pixels that an area touches.</summary>
    public static PixelBox Around(Box2 area)
    {
        var (x, y) = ((int)MathF.Floor(area.Min.X + 0.01f), (int)MathF.Floor(area.Min.Y + 0.01f));
        return new PixelBox(x, y, (int)MathF.Ceiling(area.Max.X - 0.01f) - x, (int)MathF.Ceiling(area.Max.Y - 0.01f) - y);
    }

    public bool Overlaps(PixelBox other) =>
        X < other.X + other.Width && other.X < X + Width && Y < other.Y + other.Height && other.Y < Y + Height;

    /// <summary>The smallest box that holds both.</summary>
    public PixelBox Join(PixelBox other)
    {
        var (x, y) = (Math.Min(X, other.X), Math.Min(Y, other.Y));
        return new PixelBox(x, y, Math.Max(X + Width, other.X + other.Width) - x, Math.Max(Y + Height, other.Y + other.Height) - y);
    }
}
