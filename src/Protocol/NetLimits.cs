namespace Brenvale.Protocol;

/// <summary>What the server takes at the most; larger requests are refused.</summary>
public static class NetLimits
{
    /// <summary>The bytes of a request's body.</summary>
    public const int RequestBytes = 1 << 20;

    /// <summary>The length of a key of the cloud save.</summary>
    public const int SaveKeyLength = 256;

    /// <summary>The bytes of all keys and values of one account's cloud save.</summary>
    public const int SaveBytes = 16 << 20;

    /// <summary>The keys of one account's cloud save.</summary>
    public const int SaveKeys = 50_000;
}
