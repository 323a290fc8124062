namespace Brenvale.Engine;

/// <summary>What a shader is fed with.</summary>
internal enum VertexKind
{
    Flat,
    Solid,
    Bones,
}
