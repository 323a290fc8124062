using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The triangles of a text. They are built for the pixels that it covers now.</summary>
public abstract partial class TextGraphic
{
    private int builtEdition;

    /// <summary>Pixels a canvas unit.</summary>
    private protected abstract float Resolution { get; }

    private protected override bool IsStale => builtEdition != App.Current.Get<GlyphAtlas>().Edition;

    /// <summary>The upper left corner of the box in which the lines are placed.</summary>
    private Vector2 UpperLeft
    {
        get
        {
            var box = Box;
            return new Vector2(box.Min.X, box.Max.Y - (box.Height - Layout.Height) * Alignment.ToParts().Y);
        }
    }

    private List<PlacedGlyph> Glyphs => Layout.Place(Box.Width, Alignment.ToParts().X);

    protected override void Build(UiMesh mesh)
    {
        builtEdition = App.Current.Get<GlyphAtlas>().Edition;
        if (Text.Length > 0) App.Current.Get<TextPainter>().Paint(mesh, Glyphs, UpperLeft, Color, Outline, Resolution);
    }
}
