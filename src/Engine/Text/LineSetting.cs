namespace Brenvale.Engine;

/// <summary>The settings for line wrapping and line spacing.</summary>
/// <param name="IsBalanced">The lines of a paragraph are about equally long, in place of filling the width.</param>
internal readonly record struct LineSetting(TextSize Size, float Width, float Spacing, bool IsBalanced = false);
