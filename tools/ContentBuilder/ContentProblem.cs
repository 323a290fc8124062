namespace Brenvale.ContentBuilder;

/// <summary>Something wrong with the content: where it is, and what was expected there.</summary>
/// <param name="File">Path of the file, below the content folder.</param>
/// <param name="Line">Line in the file, counted from 1; 0 for the whole file.</param>
/// <param name="Place">What in that line: a column, a field; empty for all of it.</param>
/// <param name="IsGap">The game runs without it: a text or picture that is still to be made.</param>
public sealed record ContentProblem(string File, int Line, string Place, string Message, bool IsGap = false)
{
    /// <summary>In the form that builds and editors recognise as an error of that line.</summary>
    public override string ToString()
    {
        var kind = IsGap ? "to do" : "error CONTENT";
        var place = Place.Length > 0 ? Place + ": " : "";
        return $"content/{File}({Math.Max(Line, 1)}): {kind}: {place}{Message}";
    }
}
