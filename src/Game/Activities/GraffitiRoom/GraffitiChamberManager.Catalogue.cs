/*
 * Gives the kit catalogue fixed answers: place 100, icon 115 and the play mode under which this
 * activity's kits run.
 */
using Brenvale.Game.Activities.Championships;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class GraffitiChamberManager : IKitOwner, IPuzzleGiver, IRunningKits
{
    public override int KitPlace => 100;

    protected override PlayMode KitMode => PlayMode.PlayMode_GraffitiChamber;

    protected override int? KitIcon => 115;
}
