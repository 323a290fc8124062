namespace Brenvale.Game.Framework;

/// <summary>
/// Marks a member that only answers as a feature with nothing in it yet; whoever builds the member removes the mark.
/// Such members never share a file with real code. A class carries the mark only when it inherits all its answers.
/// </summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class PendingAttribute(string feature) : Attribute
{
    public string Feature { get; } = feature;
}
