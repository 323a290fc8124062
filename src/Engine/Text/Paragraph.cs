namespace Brenvale.Engine;

/// <summary>The characters up to a line break.</summary>
internal readonly record struct Paragraph(int Start, int End);
