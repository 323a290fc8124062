using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A value at a time; the ease applies to the segment from the previous key.</summary>
[Data]
public record struct ClipKey(float Time, Vector4 Value, Ease Ease = Ease.InOutSine);
