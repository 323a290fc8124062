namespace Brenvale.Protocol;

/// <summary>What the server takes at the most; larger requests are refused.</summary>
public static class NetLimits
{
    /// <summary>The bytes of a request's body.</summary>
    public const int RequestBytes = 1 << 20;

    /// <summary>The letters in the name of a key of the cloud save.</summary>
    public const int SaveKeyLength = 256;
}
