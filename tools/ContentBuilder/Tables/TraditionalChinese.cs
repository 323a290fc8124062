using System.Text;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>Writes Simplified Chinese in the characters of Taiwan. Where a character has several, the word around it decides.</summary>
internal sealed class TraditionalChinese
{
    private const string WordList = "texts/traditional/words.txt";
    private readonly Dictionary<string, string> words;
    private readonly int longest;

    private TraditionalChinese(Dictionary<string, string> words) =>
        (this.words, longest) = (words, words.Keys.Select(word => word.Length).DefaultIfEmpty().Max());

    /// <summary>Without a list of words, texts stay as they are.</summary>
    public static TraditionalChinese Read(string contentFolder)
    {
        var file = Path.Combine(contentFolder, WordList);
        var lines = File.Exists(file) ? File.ReadLines(file) : [];
        return new TraditionalChinese(lines.Select(line => line.Split(' ')).ToDictionary(pair => pair[0], pair => pair[1]));
    }

    public string Convert(string simplified)
    {
        var text = new StringBuilder(simplified.Length);
        for (var i = 0; i < simplified.Length;)
        {
            var (length, word) = FindWord(simplified.AsSpan(i));
            text.Append(word);
            i += length;
        }

        return text.ToString();
    }

    /// <summary>The longest listed word at the beginning, or the first character.</summary>
    private (int Length, string Word) FindWord(ReadOnlySpan<char> text)
    {
        var list = words.GetAlternateLookup<ReadOnlySpan<char>>();
        for (var length = Math.Min(longest, text.Length); length > 0; length--)
        {
            if (list.TryGetValue(text[..length], out var word)) return (length, word);
        }

        return (1, text[..1].ToString());
    }
}
