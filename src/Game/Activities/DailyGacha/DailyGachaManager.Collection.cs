/*
 * Gives the limited collection the source type, the name and the screen under which it lists the
 * daily gacha.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>What the limited collection asks.</summary>
public sealed partial class DailyGachaManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.DailyGacha;

    int ICollectSource.CollectName => TextId.DailyDraw;

    GameState ICollectSource.CollectScreen => GameState.DailyGachaPanel;
}
