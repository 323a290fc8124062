using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Rewards for coming every day.</summary>
[Pending("sign-in")]
public sealed class SignManager : InnerSingleton<SignManager>
{
    public void Init()
    {
    }
}
