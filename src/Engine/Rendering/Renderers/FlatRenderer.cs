namespace Brenvale.Engine;

/// <summary>Shows flat things in space: pictures, texts, particles. They share one order with all that is transparent.</summary>
public abstract class FlatRenderer : Renderer
{
    private readonly UiMesh mesh = new();
    private bool isDirty = true;

    /// <summary>Builds the triangles again before the next picture.</summary>
    public void MarkDirty() => isDirty = true;

    /// <summary>The triangles as this camera sees them, built again if anything changed.</summary>
    public UiMesh CurrentMesh(Camera camera)
    {
        if (!isDirty && !IsStale(camera)) return mesh;
        isDirty = false;
        mesh.Clear();
        Build(mesh, camera);
        return mesh;
    }

    /// <summary>True when something outside of the renderer asks for other triangles.</summary>
    private protected virtual bool IsStale(Camera camera) => false;

    /// <summary>Adds the triangles, in the object's own space.</summary>
    protected abstract void Build(UiMesh mesh, Camera camera);

    /// <summary>Sets a field that the triangles depend on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isDirty = true;
    }
}
