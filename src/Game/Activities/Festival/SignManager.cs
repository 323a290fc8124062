using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Rewards for coming every day.</summary>
public sealed class SignManager : InnerSingleton<SignManager>
{
    [Pending("sign-in")]
    public void Init()
    {
    }

    [Pending("sign-in")]
    public void ResetDataFromServer()
    {
    }
}
