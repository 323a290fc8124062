using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A value at a time; the ease shapes the way to it from the key before.</summary>
[Data]
public record struct ClipKey(float Time, Vector4 Value, Ease Ease = Ease.InOutSine);
