namespace Brenvale.Engine;

/// <summary>Shows a mesh that keeps its form.</summary>
public sealed class MeshRenderer : SolidRenderer;
