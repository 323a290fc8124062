using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The championships.</summary>
public sealed class ChampionshipsManager : PendingKitActivity<ChampionshipsManager>
{
    [Pending("championships")]
    public bool IsActivedNotDelay() => false;

    [Pending("championships")]
    public void HandleOnCloudDataComplete()
    {
    }

    [Pending("championships")]
    public bool IsCanUseProp { get; set; } = true;
}
