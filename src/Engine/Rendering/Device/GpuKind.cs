namespace Brenvale.Engine;

/// <summary>The kinds of GPU resources.</summary>
public enum GpuKind
{
    Texture,
    Target,
    Mesh,
    Program,
}
