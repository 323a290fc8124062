namespace Brenvale.Game.Framework;

/// <summary>
/// Marks a member that only answers as a feature with nothing in it yet; whoever builds the member removes the mark.
/// Such members never share a file with real code.
/// </summary>
[AttributeUsage(AttributeTargets.All & ~AttributeTargets.Class)]
public sealed class PendingAttribute(string feature) : Attribute
{
    public string Feature { get; } = feature;
}
