namespace Brenvale.Game.Framework;

/// <summary>
/// Marks a member that only answers as a feature with nothing in it yet; whoever builds the member removes the mark.
/// Such members never share a file with real code. A class that inherits all its stand-ins marks its constructor.
/// </summary>
[AttributeUsage(
    AttributeTargets.Constructor | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event)]
public sealed class PendingAttribute(string feature) : Attribute
{
    public string Feature { get; } = feature;
}
