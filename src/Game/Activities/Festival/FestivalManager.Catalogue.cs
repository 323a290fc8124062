/*
 * Tells the kit catalogue which kits the festival runs and how their boxes look. StateOf picks the
 * state by play mode; the festival's own kit and the kit pack then get a common look from
 * OfFestival, while the recharge kit keeps the layout for unlocking.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Festival;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class FestivalManager : IRunningKits
{
    private const int GiftKit = 72;

    public override int KitPlace => 320;

    public override IEnumerable<RunningKit> RunningKits => RunningKit.Of(this.IsShowAnniversaryGiftEntrance(), StartDate, GiftKit);

    internal override bool HasBox(Kit kit, PlayMode mode) =>
        mode is PlayMode.PlayMode_Anniversary or PlayMode.PlayMode_LimitedTimeGift;

    /// <summary>
    /// A null means that the mode is not the festival's. For the pack, the third and fourth
    /// arguments are opposites, both taken from the entrance check, and the clock stays empty when
    /// no time is left.
    /// </summary>
    internal override ActivityKitState? StateOf(Kit kit, PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_CumulateRecharge =>
            ActivityKitStates.Whole(this, kit, ActivityKitLayout.Unlock) with { IsUnlocked = IsFinished() },
        PlayMode.PlayMode_Anniversary => OfFestival(ActivityKitStates.Unlock(this, kit)),
        PlayMode.PlayMode_LimitedTimeGift => OfFestival(ActivityKitStates.State(
            kit, ActivityKitLayout.Festival, this.IsShowAnniversaryGiftEntrance(), !this.IsShowAnniversaryGiftEntrance(),
            this.IsAnniversaryGiftFinish(), GetRealLeftTime() is > 0 and var left ? ActivityKitStates.Clock(left) : "")),
        _ => null,
    };

    private static ActivityKitState OfFestival(ActivityKitState state) =>
        state with { Layout = ActivityKitLayout.Festival, BadgeText = TextId.KitFestival, Icon = 124 };
}
