namespace Brenvale.Engine;

/// <summary>A component that changes the triangles of the graphic beside it.</summary>
public interface IMeshModifier
{
    void Modify(UiMesh mesh);
}
