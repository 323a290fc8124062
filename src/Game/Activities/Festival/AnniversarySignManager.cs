using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Rewards for coming during the anniversary.</summary>
[Pending("sign-in")]
public sealed class AnniversarySignManager : InnerSingleton<AnniversarySignManager>
{
    public void Init()
    {
    }
}
