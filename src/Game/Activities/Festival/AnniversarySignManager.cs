using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The sign-in rewards of the anniversary.</summary>
public sealed class AnniversarySignManager : InnerSingleton<AnniversarySignManager>
{
    [Pending("sign-in")]
    public void Init()
    {
    }
}
