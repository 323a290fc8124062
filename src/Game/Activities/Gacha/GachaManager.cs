using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha.</summary>
public sealed class GachaManager : PendingKitActivity<GachaManager>
{
    [Pending("gacha")]
    public List<int> kitIds { get; } = [];
}
