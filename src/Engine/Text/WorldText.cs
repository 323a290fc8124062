using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>A text that stands in space. As in a canvas, 100 units of its font size are one unit of the world.</summary>
public sealed class WorldText : FlatRenderer
{
    private const float UnitsPerMetre = 100;

    private const float CoarsestResolution = 1f / 64;
    private const float FinestResolution = 2;
    private int builtEdition;
    private float builtResolution;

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

    private protected override bool IsStale(Camera camera) =>
        builtEdition != App.Current.Get<GlyphAtlas>().Edition || builtResolution < FindResolution(camera);

    protected override void Build(UiMesh mesh, Camera camera)
    {
        (builtEdition, builtResolution) = (App.Current.Get<GlyphAtlas>().Edition, FindResolution(camera));
        var glyphs = Layout.Place(Layout.Width, Alignment.ToParts().X);
        App.Current.Get<TextPainter>().Paint(mesh, glyphs, UpperLeft, Color, Outline, builtResolution);
        foreach (ref var vertex in CollectionsMarshal.AsSpan(mesh.Vertices)) vertex.Position /= UnitsPerMetre;
    }

    /// <summary>Pixels for each unit of the text, doubled in steps while the camera comes closer.</summary>
    private float FindResolution(Camera camera)
    {
        var place = Owner.ToWorld;
        var height = new Vector3(place.M21, place.M22, place.M23).Length() / UnitsPerMetre;
        var seen = Math.Clamp(height * camera.PixelsAt(place.Translation), CoarsestResolution, FinestResolution);
        return MathF.Pow(2, MathF.Ceiling(MathF.Log2(seen)));
    }
}
