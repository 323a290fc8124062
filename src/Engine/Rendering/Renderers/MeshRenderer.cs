namespace Brenvale.Engine;

/// <summary>Shows a static mesh.</summary>
public sealed class MeshRenderer : SolidRenderer;
