using Brenvale.Game.Framework;

namespace Brenvale.Game.Home;

/// <summary>The personalised settings of my world.</summary>
public sealed class MyWorldManager : InnerSingleton<MyWorldManager>
{
    [Pending("home")]
    public void LoadData()
    {
    }
}
