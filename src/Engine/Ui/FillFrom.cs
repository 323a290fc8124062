namespace Brenvale.Engine;

/// <summary>Where a picture that is only partly shown begins.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Around the middle, beginning at the top.</summary>
    Clockwise,
    CounterClockwise,
}
