namespace Brenvale.Game.Framework;

/// <summary>A node of the trie of forbidden words.</summary>
internal sealed class WordNode
{
    private readonly Dictionary<char, WordNode> children = [];

    /// <summary>A word ends here; longer ones may go on.</summary>
    public bool IsEnd { get; private set; }

    public static WordNode Grow(IEnumerable<string> words)
    {
        var root = new WordNode();
        foreach (var word in words) root.Add(word);
        return root;
    }

    public WordNode? Next(char letter) => children.GetValueOrDefault(letter);

    private void Add(string word)
    {
        var node = this;
        foreach (var letter in word)
        {
            if (!node.children.TryGetValue(letter, out var next)) node.children[letter] = next = new WordNode();
            node = next;
        }

        node.IsEnd = true;
    }
}
