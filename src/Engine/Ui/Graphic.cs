using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Anything drawn in a canvas: it builds its triangles when it changed, and the painter places them every frame.</summary>
public abstract class Graphic : Component, IFades
{
    private readonly UiMesh mesh = new();
    private Color color = Color.White;
    private Vector2 builtSize;
    private bool isDirty = true;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            MarkDirty();
        }
    }

    [NotStored]
    public float Alpha
    {
        get => color.A;
        set => Color = color.WithAlpha(value);
    }

    /// <summary>Its own look instead of the plain one.</summary>
    public Material? Material { get; set; }

    /// <summary>False lets touches through to what lies behind.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Builds the triangles again before the next picture.</summary>
    public void MarkDirty() => isDirty = true;

    /// <summary>True when a point of the object's own space, inside its rectangle, belongs to the graphic.</summary>
    public virtual bool IsHit(Vector2 localPoint) => true;

    protected abstract void Build(UiMesh mesh);

    internal UiMesh CurrentMesh()
    {
        var size = Rect?.Size ?? Vector2.Zero;
        if (!isDirty && size == builtSize) return mesh;

        isDirty = false;
        builtSize = size;
        mesh.Clear();
        Build(mesh);
        foreach (var component in Owner.Components)
        {
            if (component is IMeshModifier modifier && component.Enabled) modifier.Modify(mesh);
        }

        return mesh;
    }
}
