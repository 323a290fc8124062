/*
 * Answers the kit catalogue with fixed values: place 270, the adventure play mode and icon number
 * 129.
 */
using Brenvale.Game.Activities.Championships;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class AdventureManager : IPuzzleGiver, IRunningKits
{
    public override int KitPlace => 270;

    protected override PlayMode KitMode => PlayMode.PlayMode_Adventure;

    protected override int? KitIcon => 129;
}
