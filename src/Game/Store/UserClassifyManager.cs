using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Groups of players.</summary>
[Pending("store")]
public sealed class UserClassifyManager : InnerSingleton<UserClassifyManager>
{
    public void Init()
    {
    }
}
