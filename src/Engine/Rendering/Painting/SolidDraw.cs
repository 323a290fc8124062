namespace Brenvale.Engine;

/// <summary>The draw call of one submesh, with its own lights if it has any.</summary>
internal readonly record struct SolidDraw(SolidRenderer Renderer, int Part, UniformBlock Look, float Alpha = 1, LightRig? Lights = null);
