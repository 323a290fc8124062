using System.Text.RegularExpressions;

namespace Brenvale.Desktop.Scripting;

/// <summary>The syntax of a script: commands end at ";", words at spaces, and neither inside double quotes; "#" starts a comment.</summary>
public static partial class ScriptLine
{
    /// <summary>The commands of a line as lists of words; a quoted word keeps its quotes.</summary>
    public static IEnumerable<string[]> Split(string line)
    {
        var words = new List<string>();
        foreach (var word in Word().Matches(line).Select(match => match.Value).TakeWhile(word => word[0] != '#').Append(";"))
        {
            if (word != ";") words.Add(word);
            if (word != ";" || words.Count == 0) continue;
            yield return [.. words];
            words.Clear();
        }
    }

    [GeneratedRegex("""
        "[^"]*"(@\d+)?|;|[^\s;]+
        """)]
    private static partial Regex Word();
}
