/*
 * Keeps the hunt's kit on sale in the catalogue until IsUnlockAll finds all its levels unlocked,
 * and sets its place there.
 */
using Brenvale.Game.Activities.Championships;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class TreasureHuntManager : IKitOwner, IPuzzleGiver, IRunningKits
{
    public bool SellsKit => !IsUnlockAll();

    public override int KitPlace => 60;

    protected override PlayMode KitMode => PlayMode.PlayMode_TreasureHunt;

    protected override int? KitIcon => 126;
}
