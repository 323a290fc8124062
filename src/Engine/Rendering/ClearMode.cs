namespace Brenvale.Engine;

/// <summary>How a camera clears its target before it draws.</summary>
public enum ClearMode
{
    Sky,

    /// <summary>The sky, and below it a table on which everything stands that stands at the height of 0.</summary>
    Table,
    Color,
    DepthOnly,
    Nothing,
}
