namespace Brenvale.Engine;

/// <summary>A file and line of the content, for error messages.</summary>
public readonly record struct MarkupPlace(string File, int Line)
{
    public override string ToString() => Line > 0 ? $"{File}({Line})" : File;
}
