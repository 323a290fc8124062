namespace Brenvale.Engine;

/// <summary>An attribute as written: its name, its text, and where it stands.</summary>
public sealed record MarkupValue(string Name, string Text, MarkupPlace Place)
{
    public override string ToString() => $"{Name}=\"{Text}\"";
}
