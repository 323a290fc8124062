using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A named rectangle of a texture.</summary>
public sealed class Sprite(Texture texture, Box2 area) : EngineObject
{
    public Sprite(Texture texture)
        : this(texture, new Box2(0, 0, texture.Width, texture.Height))
    {
    }

    public Texture Texture { get; } = texture;

    /// <summary>The rectangle in pixels of the texture; y counts from the top.</summary>
    public Box2 Area { get; } = area;

    /// <summary>The rectangle in parts of the texture, 0 to 1.</summary>
    public Box2 TextureArea
    {
        get
        {
            var whole = new Vector2(Texture.Width, Texture.Height);
            return new Box2(Area.Min / whole, Area.Size / whole);
        }
    }

    /// <summary>The size at which the picture was drawn, in canvas units.</summary>
    public Vector2 Size { get; init; } = area.Size;

    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>
    /// Widths of the left, lower, right and upper edges that keep their size when the picture is stretched, in canvas units.
    /// </summary>
    public Vector4 Border { get; init; }

    /// <summary>The sprite's pixels as a picture of its own.</summary>
    public Texture ToTexture()
    {
        var fineness = (float)Texture.PixelWidth / Texture.Width;
        var (left, top) = ((int)MathF.Round(Area.Min.X * fineness), (int)MathF.Round(Area.Min.Y * fineness));
        var width = Math.Min((int)MathF.Round(Area.Width * fineness), Texture.PixelWidth - left);
        var height = Math.Min((int)MathF.Round(Area.Height * fineness), Texture.PixelHeight - top);
        var pixels = new byte[width * height * 4];
        for (var row = 0; row < height; row++)
        {
            Texture.Pixels.AsSpan(((top + row) * Texture.PixelWidth + left) * 4, width * 4).CopyTo(pixels.AsSpan(row * width * 4));
        }

        if (Texture.IsPremultiplied) PixelMath.Unpremultiply(pixels);
        return new Texture(width, height, pixels) { Name = Name };
    }
}
