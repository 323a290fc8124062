namespace Brenvale.Engine;

/// <summary>A point of a curve, with its slopes on both sides.</summary>
[Data]
public record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);
