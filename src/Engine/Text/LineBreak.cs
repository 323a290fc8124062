namespace Brenvale.Engine;

/// <summary>Whether a new line may begin at a character.</summary>
internal enum LineBreak : byte
{
    Never,

    /// <summary>Only when the line would otherwise run out of its box.</summary>
    IfNeeded,
    Allowed,
}
