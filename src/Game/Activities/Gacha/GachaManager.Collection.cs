/*
 * Presents the gacha to the limited collection as a source, with the name and the screen that
 * belong to it.
 */
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>What the limited collection asks.</summary>
public sealed partial class GachaManager : ICollectSource
{
    LimitedCollectActivityType ICollectSource.CollectSource => LimitedCollectActivityType.Gacha;

    int ICollectSource.CollectName => TextId.LuckyDraw;

    GameState ICollectSource.CollectScreen => GameState.GachaPanel;
}
