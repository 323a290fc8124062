namespace Brenvale.Protocol;

/// <summary>What the home's level adds to a property.</summary>
public sealed class HomeAttribute
{
    /// <summary>The property, from 1.</summary>
    public int attribId;
    public int attribVal;
}
