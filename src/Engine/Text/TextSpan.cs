namespace Brenvale.Engine;

/// <summary>Characters of a text that share one look. What its tags leave open is 0 or null and comes from the text itself.</summary>
internal readonly record struct TextSpan(int Start, int End, bool IsBold, bool IsItalic)
{
    public float Size { get; init; }

    public Color? Color { get; init; }

    public string? Link { get; init; }
}
