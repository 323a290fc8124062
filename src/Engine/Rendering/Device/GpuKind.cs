namespace Brenvale.Engine;

/// <summary>What a graphics device keeps for us.</summary>
public enum GpuKind
{
    Texture,
    Target,
    Mesh,
    Program,
}
