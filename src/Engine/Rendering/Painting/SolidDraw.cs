namespace Brenvale.Engine;

/// <summary>One part of a model, about to be drawn, under lights of its own if it has any.</summary>
internal readonly record struct SolidDraw(SolidRenderer Renderer, int Part, UniformBlock Look, float Alpha = 1, LightRig? Lights = null);
