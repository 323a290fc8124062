namespace Brenvale.Engine;

/// <summary>Shows flat things in space: pictures, texts, particles. They share one order with all that is transparent.</summary>
public abstract class FlatRenderer : Renderer
{
    private readonly UiMesh mesh = new();

    /// <summary>
    /// Brings the triangles, in the object's own space, up to date for this camera. Called whenever one draws the object.
    /// </summary>
    protected abstract void Refresh(UiMesh mesh, Camera camera);

    /// <summary>The triangles as this camera sees them.</summary>
    public UiMesh CurrentMesh(Camera camera)
    {
        Refresh(mesh, camera);
        return mesh;
    }
}
