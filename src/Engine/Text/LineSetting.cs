namespace Brenvale.Engine;

/// <summary>All that decides where a text breaks into lines, and how far they stand apart.</summary>
internal readonly record struct LineSetting(TextSize Size, float Width, float Spacing);
