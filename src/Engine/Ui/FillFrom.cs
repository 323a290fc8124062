namespace Brenvale.Engine;

/// <summary>The origin of a filled image.</summary>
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
