namespace Brenvale.Engine;

/// <summary>Work on whole pictures of 8-bit RGBA pixels.</summary>
public static class PixelMath
{
    /// <summary>Multiplies colours by their opacity, as drawing needs them.</summary>
    public static void Premultiply(ReadOnlySpan<byte> from, Span<byte> to)
    {
        for (var i = 0; i + 3 < from.Length; i += 4)
        {
            var alpha = from[i + 3];
            to[i + 3] = alpha;
            to[i] = Multiply(from[i], alpha);
            to[i + 1] = Multiply(from[i + 1], alpha);
            to[i + 2] = Multiply(from[i + 2], alpha);
        }
    }

    /// <summary>Undoes <see cref="Premultiply"/>, for pictures that leave the game.</summary>
    public static void Unpremultiply(Span<byte> pixels)
    {
        for (var i = 0; i + 3 < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha is 0 or 255) continue;
            for (var at = i; at < i + 3; at++) pixels[at] = (byte)Math.Min((pixels[at] * 255 + alpha / 2) / alpha, 255);
        }
    }

    /// <summary>Makes one pixel of each block of two by two.</summary>
    public static byte[] Halve(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var half = new byte[width / 2 * (height / 2) * 4];
        var row = width * 4;
        var to = 0;
        for (var y = 0; y + 1 < height; y += 2)
        {
            for (var at = y * row; at + 7 < (y + 1) * row; at += 8)
            {
                for (var part = at; part < at + 4; part++)
                {
                    half[to++] = (byte)((pixels[part] + pixels[part + 4] + pixels[part + row] + pixels[part + row + 4] + 2) / 4);
                }
            }
        }

        return half;
    }

    /// <summary>A white disc that fades towards its edge.</summary>
    public static byte[] SoftDot(int size)
    {
        var pixels = new byte[size * size * 4];
        pixels.AsSpan().Fill(255);
        for (var i = 0; i < size * size; i++)
        {
            var (x, y) = ((i % size + 0.5f) / size * 2 - 1, (i / size + 0.5f) / size * 2 - 1);
            var inside = Math.Clamp(1 - MathF.Sqrt(x * x + y * y), 0, 1);
            pixels[i * 4 + 3] = (byte)(inside * inside * (3 - 2 * inside) * 255);
        }

        return pixels;
    }

    /// <summary>Turns the rows upside down.</summary>
    public static void Flip(Span<byte> pixels, int width)
    {
        var row = width * 4;
        Span<byte> kept = new byte[row];
        for (var (top, bottom) = (0, pixels.Length - row); top < bottom; top += row, bottom -= row)
        {
            pixels.Slice(top, row).CopyTo(kept);
            pixels.Slice(bottom, row).CopyTo(pixels[top..]);
            kept.CopyTo(pixels[bottom..]);
        }
    }

    // Exact division by 255, without a division.
    private static byte Multiply(int value, int alpha)
    {
        var product = value * alpha + 128;
        return (byte)((product + (product >> 8)) >> 8);
    }
}
