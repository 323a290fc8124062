using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily gacha.</summary>
public sealed class DailyGachaManager : InnerSingleton<DailyGachaManager>
{
    [Pending("daily gacha")]
    public void Init()
    {
    }
}
