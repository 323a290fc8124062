using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// A font file, opened when the first text needs it. A damaged one has no characters. Measuring texts leaves the drawing
/// library alone, which takes long to start.
/// </summary>
internal sealed class FontFile(string name, Func<Blob?> open) : IDisposable
{
    private readonly Lock gate = new();
    private Blob data = Blob.Empty;
    private Face? face;
    private Font? font;
    private SKTypeface? typeface;
    private volatile bool isOpen;

    /// <summary>Shapes its texts, in <see cref="UnitsPerEm"/>; null for a damaged file.</summary>
    public Font? Font
    {
        get
        {
            if (!isOpen) Open();
            return font;
        }
    }

    public int UnitsPerEm { get; private set; } = 1;

    /// <summary>True for a font of pictures that bring their own colours.</summary>
    public bool HasColors { get; private set; }

    /// <summary>Draws its glyphs, in any thread; null for a damaged file.</summary>
    public SKTypeface? Typeface
    {
        get
        {
            lock (gate) return typeface ??= Font is null ? null : OpenTypeface();
        }
    }

    public bool Has(Rune rune) => Font?.TryGetNominalGlyph((uint)rune.Value, out _) ?? false;

    /// <summary>What a glyph covers around its origin, in ems; nothing for a space.</summary>
    public Box2 BoundsOf(ushort glyph)
    {
        if (Font is not { } measured || !measured.TryGetGlyphExtents(glyph, out var extents)) return default;
        // It is measured downward from its top.
        var (bottom, height) = (extents.YBearing + extents.Height, -extents.Height);
        return new Box2(new Vector2(extents.XBearing, bottom) / UnitsPerEm, new Vector2(extents.Width, height) / UnitsPerEm);
    }

    /// <summary>Reads what the first text would need, in any thread.</summary>
    public void Prepare()
    {
        lock (gate)
        {
            if (Typeface is not null) BoundsOf(glyph: 1);
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            typeface?.Dispose();
            font?.Dispose();
            // Objects that end after the fonts may still ask for measures.
            (typeface, font, isOpen) = (null, null, true);
            face?.Dispose();
            data.Dispose();
        }
    }

    private void Open()
    {
        lock (gate)
        {
            if (isOpen) return;
            try
            {
                Read();
            }
            finally
            {
                isOpen = true;
            }
        }
    }

    private void Read()
    {
        data = open() ?? Blob.Empty;
        face = new Face(data, 0);
        if (face.GlyphCount == 0)
        {
            App.Ambient.Log.Error($"The font {name} is missing or damaged; its characters are not shown.");
            return;
        }

        UnitsPerEm = face.UnitsPerEm;
        font = new Font(face);
        font.SetScale(UnitsPerEm, UnitsPerEm);

        // A table keeps the whole file in memory, and no finalizer releases it.
        using var pictures = face.ReferenceTable(new Tag('C', 'B', 'D', 'T'));
        HasColors = pictures.Length > 0;
    }

    // It reads the same memory, which lives longer.
    private unsafe SKTypeface OpenTypeface()
    {
        fixed (byte* start = data.AsSpan())
        {
            using var shared = SKData.Create((nint)start, data.Length);
            return SKTypeface.FromData(shared);
        }
    }
}
