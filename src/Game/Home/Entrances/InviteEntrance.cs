/*
 * Takes its visibility and dot from InviteManager and leaves the refreshing to FeatureEntrance.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;

namespace Brenvale.Game.Home;

/// <summary>The entrance of the invitations.</summary>
public sealed class InviteEntrance : FeatureEntrance
{
    protected override GameState Panel => GameState.InvitePanel;

    protected override bool IsOpen => InviteManager.Instance.GetIsShowEntrance();

    /// <summary>
    /// With 11 finished models it stays hidden even if InviteManager allows it.
    /// </summary>
    protected override int ModelsNeeded => 12;

    protected override bool HasRedPoint => InviteManager.Instance.IsRedPoint();

    protected override IEnumerable<Signal> Changes => [InviteManager.Instance.EntranceChanged];
}
