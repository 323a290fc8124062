using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily gacha.</summary>
[Pending("daily gacha")]
public sealed class DailyGachaManager : InnerSingleton<DailyGachaManager>
{
    public void Init()
    {
    }
}
