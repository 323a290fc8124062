namespace Brenvale.Engine;

/// <summary>A tag inside a text, such as &lt;size=40&gt;; a closing one only has its kind.</summary>
internal readonly record struct TextTag(TextTagKind Kind, bool IsClosing, int Length)
{
    public float Size { get; init; }

    public Color Color { get; init; }

    public string? Link { get; init; }
}
