namespace Brenvale.Engine;

/// <summary>A line of a content file, for messages to whoever writes it.</summary>
public readonly record struct MarkupPlace(string File, int Line)
{
    public override string ToString() => Line > 0 ? $"{File}({Line})" : File;
}
