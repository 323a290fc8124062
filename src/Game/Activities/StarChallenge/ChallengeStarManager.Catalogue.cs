/*
 * Offers the kit for sale only while its config row has a product and the player still lacks a
 * model of it.
 */
using Brenvale.Game.Activities.Championships;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class ChallengeStarManager : IPuzzleGiver, IRunningKits
{
    public bool SellsKit => IsShowGiftInIcon() && !IsUnlockAll();

    public override int KitPlace => 290;

    protected override PlayMode KitMode => PlayMode.PlayMode_ChallengeStar;

    protected override int? KitIcon => 131;
}
