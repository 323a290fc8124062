namespace Brenvale.Server;

/// <summary>Which names players may take.</summary>
internal sealed class TextRules
{
    public int Longest { get; set; } = 50;

    /// <summary>What must not stand in a name, in small letters.</summary>
    public List<string> Forbidden { get; set; } = [];
}
