namespace Brenvale.Server;

/// <summary>Which names players may take.</summary>
internal sealed class TextRules
{
    public int Longest { get; set; } = 50;

    /// <summary>The forbidden words, in lower case.</summary>
    public List<string> Forbidden { get; set; } = [];
}
