using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>Reports that the player went from a tower into a level that had to be loaded first.</summary>
internal static class TowerEntry
{
    public static void Report(PlayKind? kind)
    {
        if (kind is not StairPlay { Activity: CardTower tower }) return;
        var hasBoughtKey = App.Current.World.FindComponent<StairBoard>() is { HasBoughtKey: true };
        if (!hasBoughtKey) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_enter, 1, tower.GetReportIndex(), 1);
    }
}
