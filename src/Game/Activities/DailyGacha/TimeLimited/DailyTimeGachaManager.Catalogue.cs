/*
 * Answers the catalogue from the manager's current pick: whether it runs, which kit it is and when
 * it ends.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class DailyTimeGachaManager : IKitCard, IRunningKits
{
    public int KitPlace => 300;

    public IEnumerable<RunningKit> RunningKits => RunningKit.Of(IsRunning, Period.StartDate, TimeUpCurKit);

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => mode == PlayMode.PlayMode_DailyTimeGacha && IsTimeUpActivated(kit);

    bool IKitCard.IsRecommended(Kit kit, PlayMode mode) => mode == PlayMode.PlayMode_DailyTimeGacha;

    /// <summary>
    /// Another mode gives null. The icon is set on the result of State alone, because "with" binds
    /// more tightly than the conditional, so it is not applied to null.
    /// </summary>
    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode) => mode != PlayMode.PlayMode_DailyTimeGacha ? null : ActivityKitStates.State(
        kit, ActivityKitLayout.Gacha, IsTimeUpActivated(kit), IsOtherKitPicked(kit),
        PlayerDataManager.Instance.IsAllLevelFinishedInKit(kit), ActivityKitStates.Clock((long)Period.End.Left.TotalMilliseconds)) with
    {
        Icon = 127,
    };
}
