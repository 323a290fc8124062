using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Anything drawn in a canvas: it builds its triangles when it changed, and the painter places them every frame.</summary>
public abstract class Graphic : Component, IFades
{
    private Box2 builtArea;
    private bool isDirty = true;

    public Color Color
    {
        get;
        set => Change(ref field, value);
    } = Color.White;

    [NotStored]
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>A material instead of the default one.</summary>
    public Material? Material { get; set; }

    /// <summary>False lets touches through to what lies behind.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Multiplied with the colours: how a control shows its state without touching the graphic's own colour.</summary>
    internal Color Tint
    {
        get;
        set => Change(ref field, value);
    } = Color.White;

    /// <summary>What the triangles may cover, in the object's own space; outside of the screen they are left out.</summary>
    protected internal virtual Box2 DrawnArea => Rect!.Area;

    /// <summary>Turns the triangles' points into world points for the next picture.</summary>
    internal virtual Matrix4x4 DrawnPlace => Owner.ToWorld;

    internal override bool NeedsRect => true;

    /// <summary>True when something outside of the graphic asks for other triangles.</summary>
    private protected virtual bool IsStale => false;

    // Templates are never drawn, and there are many.
    private UiMesh Mesh => field ??= new UiMesh();

    /// <summary>Builds the triangles again before the next picture.</summary>
    public void MarkDirty() => isDirty = true;

    /// <summary>True when a point of the object's own space, inside its rectangle, belongs to the graphic.</summary>
    public virtual bool IsHit(Vector2 localPoint) => true;

    protected abstract void Build(UiMesh mesh);

    /// <summary>Sets a field that the triangles depend on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isDirty = true;
    }

    /// <summary>The triangles as they are now, built again if anything changed.</summary>
    public UiMesh CurrentMesh()
    {
        var area = Rect!.Area;
        if (!isDirty && area == builtArea && !IsStale) return Mesh;

        isDirty = false;
        builtArea = area;
        Mesh.Clear();
        Build(Mesh);
        foreach (var component in Owner.ComponentList)
        {
            if (component is IMeshModifier modifier && component.Enabled) modifier.Modify(Mesh);
        }

        if (Tint != Color.White) ApplyTint();
        return Mesh;
    }

    private void ApplyTint()
    {
        foreach (ref var vertex in CollectionsMarshal.AsSpan(Mesh.Vertices)) vertex.Color *= Tint;
    }
}
