namespace Brenvale.Game.Framework;

/// <summary>Marks what only answers as a feature with nothing in it yet; whoever builds the feature removes the mark.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class PendingAttribute(string feature) : Attribute
{
    public string Feature { get; } = feature;
}
