using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>A font on the disk, opened when the first text needs it. A damaged one has no characters.</summary>
internal sealed class FontFile(string name, Func<SKData?> open) : IDisposable
{
    private const int Unopened = 0;
    private SKData? data;
    private Face? face;
    private Font? font;
    private int unitsPerEm = Unopened;

    public string Name { get; } = name;

    public SKTypeface? Typeface { get; private set; }

    /// <summary>What shapes its texts, in <see cref="UnitsPerEm"/>.</summary>
    public Font? Font => IsOpen ? font : null;

    public int UnitsPerEm => unitsPerEm;

    /// <summary>True for a font of pictures that bring their own colours.</summary>
    public bool HasColors { get; private set; }

    private bool IsOpen
    {
        get
        {
            if (unitsPerEm == Unopened) Open();
            return font is not null;
        }
    }

    public bool Has(Rune rune) => IsOpen && font!.TryGetNominalGlyph((uint)rune.Value, out _);

    public void Dispose()
    {
        font?.Dispose();
        face?.Dispose();
        Typeface?.Dispose();
        data?.Dispose();
    }

    private void Open()
    {
        unitsPerEm = 1;
        data = open();
        Typeface = data is null ? null : SKTypeface.FromData(data);
        if (Typeface is null || Typeface.GlyphCount == 0)
        {
            Log.Error($"The font {Name} is missing or damaged; its characters are not shown.");
            return;
        }

        // Both libraries read the same memory, which lives as long as this object.
        face = new Face(new Blob(data!.Data, (int)data.Size, MemoryMode.ReadOnly), 0);
        unitsPerEm = face.UnitsPerEm;
        font = new Font(face);
        font.SetScale(unitsPerEm, unitsPerEm);
        HasColors = Typeface.GetTableSize(new Tag('C', 'B', 'D', 'T')) > 0;
    }
}
