/*
 * Turns a sprite into one quad in the object's local xy plane. Area gives the rectangle around the
 * pivot, and both LocalBounds and Build use it, so the bounds match what is drawn.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Shows a sprite that stands in space, 100 of its units to one of the world.</summary>
public sealed class SpriteRenderer : FlatRenderer
{
    private const float UnitsPerMetre = 100;

    public Sprite? Sprite
    {
        get;
        set => Change(ref field, value);
    }

    public Color Color
    {
        get;
        set => Change(ref field, value);
    } = Color.White;

    public bool FlipX
    {
        get;
        set => Change(ref field, value);
    }

    public bool FlipY
    {
        get;
        set => Change(ref field, value);
    }

    public override Box3 LocalBounds
    {
        get
        {
            var area = Area;
            return new Box3(new Vector3(area.Centre, 0), new Vector3(area.Size / 2, 0));
        }
    }

    /// <summary>
    /// A sprite of 200 by 100 with its pivot at 0.5, 0.5 gives a corner at -1, -0.5 and a size of 2
    /// by 1.
    /// </summary>
    private Box2 Area
    {
        get
        {
            if (Sprite.OrNone() is not { } sprite) return default;
            var size = sprite.Size / UnitsPerMetre;
            return new Box2(-size * sprite.Pivot, size);
        }
    }

    protected override void Build(UiMesh mesh, Camera camera)
    {
        if (Sprite.OrNone() is not { } sprite) return;

        var uv = sprite.TextureArea;
        // Mirrors by starting at the far edge with a negative width: 0.25 with width 0.5 becomes
        // 0.75 with width -0.5.
        if (FlipX) uv = new Box2(uv.Max.X, uv.Min.Y, -uv.Width, uv.Height);
        if (FlipY) uv = new Box2(uv.Min.X, uv.Max.Y, uv.Width, -uv.Height);
        mesh.Use(sprite.Texture);
        mesh.AddQuad(Area, uv, Color);
    }
}
