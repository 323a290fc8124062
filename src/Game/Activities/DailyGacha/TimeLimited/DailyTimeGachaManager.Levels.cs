using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>How the player gets to its models.</summary>
public sealed partial class DailyTimeGachaManager : ILockedLevels, IPuzzleGiver
{
    public PuzzleWay? WayTo(PlayMode mode, Kit kit) => mode == PlayMode.PlayMode_DailyTimeGacha && IsTimeUpActivated(kit)
        ? PuzzleWay.ToPanel("icons/capsules", TextId.TimedDraw, () => Screen)
        : null;

    LevelRoute? ILockedLevels.RouteTo(LevelEntry entry) =>
        entry.Data.PlayMode == PlayMode.PlayMode_DailyTimeGacha ? RouteOf(entry.Kit) : null;

    /// <summary>Kits of other events return here: the player's pick at once, others when their event is closed.</summary>
    internal LevelRoute? RouteInsteadOf(LevelRoute own, Kit kit) =>
        IsTimeUpActivated(kit) || ((own.IsEnded || !own.IsRunning()) && IsCurrentKitCanOpenInTimeUp(kit)) ? RouteOf(kit) : null;

    private LevelRoute RouteOf(Kit kit) =>
        new(IsOtherKitPicked(kit), () => !IsOtherKitPicked(kit), () => UIManager.Instance.GoTo(Screen)) { Name = TextId.DailyDraw };
}
