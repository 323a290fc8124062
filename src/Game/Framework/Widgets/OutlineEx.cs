using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Draws an edge and a shadow around the text or picture on its object. Those of a text are measured at the font size 50 and
/// grow with the font; those of a picture are canvas units.
/// </summary>
public sealed class OutlineEx : Component, IMeshModifier
{
    private const string SHADER_NAME = "Custom/UI-OutlineEx";
    private readonly Material material = new(SHADER_NAME);

    public Color OutlineColor = Color.Black;
    public float OutlineWidth = 1;
    public Vector2 ShadowOffset = new(0, -6);

    /// <summary>How far the side of the letters that turns away from the shadow moves with it, 0 to 1.</summary>
    public float ShadowGradient = 1;

    private TextOutline TextOutline =>
        new() { Color = OutlineColor, Width = OutlineWidth, Shadow = ShadowOffset, ShadowGradient = ShadowGradient };

    /// <summary>Shows changed settings.</summary>
    public void NotifyRefresh()
    {
        var graphic = Get<Graphic>();
        if (graphic is Text text) text.Outline = IsRunning ? TextOutline : null;
        else if (graphic is not null) graphic.Material = IsRunning ? material : null;
        graphic?.MarkDirty();
    }

    void IMeshModifier.Modify(UiMesh mesh)
    {
        if (Get<Graphic>() is Text || mesh.Vertices.Count == 0) return;

        var (min, max) = (mesh.Vertices[0].Uv, mesh.Vertices[0].Uv);
        foreach (var vertex in mesh.Vertices) (min, max) = (Vector2.Min(min, vertex.Uv), Vector2.Max(max, vertex.Uv));
        mesh.Grow(OutlineWidth + ShadowOffset.Length());

        var scale = Rect!.Canvas?.ScaleFactor ?? 1;
        material.Set("_Area", new Vector4(min, max.X, max.Y));
        material.Set("_OutlineColor", OutlineColor);
        material.Set("_Width", OutlineWidth * scale);
        material.Set("_Shadow", new Vector4(ShadowOffset * scale, 0, 0));
    }

    protected override void OnEnabled() => NotifyRefresh();

    protected override void OnDisabled() => NotifyRefresh();
}
