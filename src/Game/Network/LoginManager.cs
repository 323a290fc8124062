using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Login by phone.</summary>
[Pending("accounts")]
public sealed class LoginManager : InnerSingleton<LoginManager>
{
    public void Init()
    {
    }
}
