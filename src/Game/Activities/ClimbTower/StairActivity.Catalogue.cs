/*
 * Answers the kit catalogue about an activity. Place, mode and icon come straight from its rules,
 * while a box or a state is given just for the kit that GetLevelKitId names.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the kit catalogue asks.</summary>
public abstract partial class StairActivity : IDailyTaskActivity, IKitOwner
{
    public override int KitPlace => rules.KitPlace;

    protected override PlayMode KitMode => rules.KitMode;

    protected override int? KitIcon => rules.KitIcon;

    internal PuzzleLevelEnterType? Route => rules.Route;

    /// <summary>
    /// The mode plays no part: the kit's id alone decides.
    /// </summary>
    internal override bool HasBox(Kit kit, PlayMode mode) => GetLevelKitId() == (int)kit;

    /// <summary>An event without a tab says nothing on its kit.</summary>
    internal override ActivityKitState? StateOf(Kit kit, PlayMode mode) => GetLevelKitId() == (int)kit && Kind != OverallActivityType.None
        ? ActivityKitStates.Finish(IsActivated(), IsEnd(), IsFinished(), LeftTime())
        : null;
}
