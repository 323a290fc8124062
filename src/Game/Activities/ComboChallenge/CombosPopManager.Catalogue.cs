/*
 * Keeps the kit on sale in the catalogue until its models are all unlocked; an empty level list
 * counts as unfinished.
 */
using Brenvale.Game.Activities.Championships;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class CombosPopManager : IKitOwner, IPuzzleGiver, IRunningKits
{
    public bool SellsKit => !IsAllFinished();

    public override int KitPlace => 80;

    protected override PlayMode KitMode => PlayMode.PlayMode_CombosPop;

    protected override int? KitIcon => 113;
}
