using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The screen of the daily gacha.</summary>
public sealed class DailyGachaPanel : Component
{
    [Pending("activities")]
    public void WillJumpToTimeGachaUi()
    {
    }
}
