namespace Brenvale.Engine;

/// <summary>Something that casts a shadow, with its box in the world.</summary>
internal readonly record struct ShadowCaster(SolidDraw Draw, Box3 Bounds, bool IsSeen);
