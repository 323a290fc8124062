using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The profanity filter for players' texts.</summary>
public sealed class SensitiveWordManager : InnerSingleton<SensitiveWordManager>
{
    private const string SensitiveFilePath = "SensitiveWord/sensitivewords";
    private WordNode? treeRoot;

    public void Init() => LoadData(SensitiveFilePath);

    /// <summary>Reads a list with one word a line; words count exactly as they are written there.</summary>
    public void LoadData(string path)
    {
        var list = App.Current.Get<AssetStore>().ReadFile(path + ".txt");
        if (list is null)
        {
            Log.Error($"{path}.txt is missing; no word is refused.");
            return;
        }

        var words = Encoding.UTF8.GetString(list).Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > 0) treeRoot = WordNode.Grow(words);
    }

    public bool IsContainSensitiveWord(string? text) => CheckWord(text) is { Count: > 0 };

    /// <summary>Replaces the letters of forbidden words; true when there were none.</summary>
    public bool CheckSensitiveWord(ref string word, char replaceChar)
    {
        if (CheckWord(word) is not { Count: > 0 } found) return true;

        var letters = word.ToCharArray();
        foreach (var place in found) letters[place] = replaceChar;
        word = new string(letters);
        return false;
    }

    /// <summary>
    /// The places of all letters of forbidden words, each once; null when there is no list or no text. Where a longer word breaks
    /// off, the search goes on at the letter that broke it.
    /// </summary>
    public List<int>? CheckWord(string? text)
    {
        if (treeRoot is null || string.IsNullOrEmpty(text)) return null;

        var found = new List<int>();
        var start = 0;
        var node = treeRoot;
        for (var i = 0; i < text.Length; i++)
        {
            if (node.Next(text[i]) is not { } next)
            {
                // The letter that breaks a word may begin another one.
                if (node != treeRoot) i--;
                (node, start) = (treeRoot, i + 1);
                continue;
            }

            node = next;
            if (!node.IsEnd) continue;

            for (var place = Math.Max(start, found.LastOrDefault(-1) + 1); place <= i; place++) found.Add(place);

            var isLonger = i + 1 < text.Length && node.Next(text[i + 1]) is not null;
            if (!isLonger) (node, start) = (treeRoot, i + 1);
        }

        return found;
    }
}
