using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Rewards for coming during the anniversary.</summary>
public sealed class AnniversarySignManager : InnerSingleton<AnniversarySignManager>
{
    [Pending("sign-in")]
    public void Init()
    {
    }
}
