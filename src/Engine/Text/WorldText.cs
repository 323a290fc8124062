using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>A text that stands in space. As in a canvas, 100 units of its font size are one unit of the world.</summary>
public sealed class WorldText : FlatRenderer
{
    private const float UnitsPerMetre = 100;

    // Cameras may come close.
    private const float PixelsPerUnit = 2;
    private bool isDirty = true;
    private int builtEdition;

    /// <summary>May hold the same tags as a <see cref="TextGraphic.Text"/>.</summary>
    public string Text
    {
        get;
        set => Change(ref field, value ?? "");
    } = "";

    /// <summary>A family of the font list.</summary>
    public string Font
    {
        get;
        set => Change(ref field, value);
    } = FontBook.Body;

    public FontStyle FontStyle
    {
        get;
        set => Change(ref field, value);
    }

    public float FontSize
    {
        get;
        set => Change(ref field, value);
    } = 28;

    public Color Color
    {
        get;
        set => Change(ref field, value);
    } = Color.White;

    /// <summary>The part of the text that stands at the object's own place.</summary>
    public Alignment Alignment
    {
        get;
        set => Change(ref field, value);
    } = Alignment.Centre;

    /// <summary>An edge and a shadow; null for none.</summary>
    public TextOutline? Outline
    {
        get;
        set => Change(ref field, value);
    }

    public override Box3 LocalBounds
    {
        get
        {
            var half = new Vector2(Layout.Width, Layout.Height) / (2 * UnitsPerMetre);
            var centre = UpperLeft / UnitsPerMetre + half * new Vector2(1, -1);
            return new Box3(new Vector3(centre, 0), new Vector3(half, 0));
        }
    }

    private TextLayout Layout
    {
        get
        {
            var text = App.Current.Get<TextShaper>().Shape(Text, Font, FontStyle, hasTags: true);
            var setting = new LineSetting(new TextSize(FontSize), float.PositiveInfinity, 1);
            return field is not null && field.Text == text && field.Setting == setting ? field : field = new TextLayout(text, setting);
        }
    }

    private Vector2 UpperLeft => new Vector2(-Layout.Width, Layout.Height) * Alignment.ToParts();

    protected override void Refresh(UiMesh mesh, Camera camera)
    {
        var edition = App.Current.Get<GlyphAtlas>().Edition;
        if (!isDirty && builtEdition == edition) return;
        (isDirty, builtEdition) = (false, edition);
        mesh.Clear();
        var glyphs = Layout.Place(Layout.Width, Alignment.ToParts().X);
        App.Current.Get<TextPainter>().Paint(mesh, glyphs, UpperLeft, Color, Outline, PixelsPerUnit);
        foreach (ref var vertex in CollectionsMarshal.AsSpan(mesh.Vertices)) vertex.Position /= UnitsPerMetre;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isDirty = true;
    }
}
