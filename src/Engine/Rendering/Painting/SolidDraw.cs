namespace Brenvale.Engine;

/// <summary>One part of a model, about to be drawn.</summary>
internal readonly record struct SolidDraw(SolidRenderer Renderer, int Part, LookBlock Look, float Alpha = 1);
