namespace Brenvale.Engine;

/// <summary>The settings for line wrapping and line spacing.</summary>
internal readonly record struct LineSetting(TextSize Size, float Width, float Spacing);
