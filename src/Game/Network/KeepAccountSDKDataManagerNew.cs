using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Logs the player in and loads the cloud save.</summary>
[Pending("accounts")]
public sealed class KeepAccountSDKDataManagerNew : Component
{
    private static readonly AppLocal<KeepAccountSDKDataManagerNew?> instance = new();

    /// <summary>Raised whenever a login starts.</summary>
    public Action<bool>? OnStartLogin;

    public static KeepAccountSDKDataManagerNew? Instance => instance.Value.OrNone();

    public void Init()
    {
    }

    protected override void OnCreated() => instance.Value = this;
}
