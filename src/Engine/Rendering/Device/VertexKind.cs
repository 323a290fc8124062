namespace Brenvale.Engine;

/// <summary>The vertex format that a shader takes.</summary>
internal enum VertexKind
{
    Flat,
    Solid,
    Bones,
}
