namespace Brenvale.Protocol;

/// <summary>Where a message is posted to, below the server's base address. A message without it is never sent.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PathAttribute(string path) : Attribute
{
    public string Path => path;
}
