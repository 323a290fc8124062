using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Login by phone.</summary>
[Pending("accounts")]
public sealed class LoginManager : InnerSingleton<LoginManager>
{
    /// <summary>The player's data have been loaded since the last login.</summary>
    public bool isLoaded { get; private set; }

    public void Init()
    {
    }
}
