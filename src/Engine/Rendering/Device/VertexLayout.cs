namespace Brenvale.Engine;

/// <summary>The kinds of vertices that devices know.</summary>
public enum VertexLayout
{
    /// <summary><see cref="FlatVertex"/>: pictures, texts, particles.</summary>
    Flat,

    /// <summary><see cref="MeshVertex"/>: models.</summary>
    Solid,

    /// <summary><see cref="BoneWeights"/>, which stand beside a model's vertices.</summary>
    Bones,
}
