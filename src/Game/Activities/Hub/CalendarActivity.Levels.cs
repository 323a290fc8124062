using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>
/// How the player gets to the models of its <see cref="KitMode"/>. Their locked cards lead to its tab, and by <see cref="IPuzzleGiver"/> it
/// is a way to single models, too.
/// </summary>
public abstract partial class CalendarActivity : ILockedLevels
{
    public virtual PuzzleWay? WayTo(PlayMode mode, Kit kit) => IsKitMode(mode) && IsActivated(kit) ? PuzzleWay.ToTab(this) : null;

    LevelRoute? ILockedLevels.RouteTo(LevelEntry entry) => RouteTo(entry);

    internal virtual LevelRoute? RouteTo(LevelEntry entry) => IsKitMode(entry.Data.PlayMode) ? RouteOf(entry) : null;

    /// <summary>Of a level of its own.</summary>
    private protected virtual LevelRoute RouteOf(LevelEntry entry) => LevelRoute.ToTab(this, entry.Kit);
}
