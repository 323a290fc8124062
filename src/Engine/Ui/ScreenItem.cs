namespace Brenvale.Engine;

/// <summary>Something visible in a canvas, with what its surroundings do to it.</summary>
/// <param name="Source">A graphic, or a model or particle effect that stands among them.</param>
/// <param name="Canvas">The nearest canvas above it.</param>
/// <param name="Clip">The part of the screen, in pixels, outside of which it is neither drawn nor hit.</param>
/// <param name="Alpha">The opacity of all groups above it together.</param>
/// <param name="HidesRest">Nothing that lies behind it is seen.</param>
public readonly record struct ScreenItem(Component Source, Canvas Canvas, Box2 Clip, float Alpha, bool HidesRest);
