using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Speaks to the account service.</summary>
[Pending("accounts")]
public sealed class KeepAccountUtils
{
    private static readonly AppLocal<KeepAccountUtils> instance = new(() => new());

    public static KeepAccountUtils GetInstance() => instance.Value;

    /// <summary>Stores one value in the cloud save.</summary>
    public void DoOfflineOperationByKey(string key, string value)
    {
    }
}
