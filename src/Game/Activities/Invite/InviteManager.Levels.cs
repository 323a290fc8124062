using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Invite;

/// <summary>How the player gets to its models.</summary>
public sealed partial class InviteManager
{
    private protected override LevelRoute RouteOf(LevelEntry entry) =>
        new(IsEnd(), GetIsShowEntrance, OpenInMyWorld) { Name = TextId.InviteFriends };

    private void OpenInMyWorld()
    {
        IsShowInvitePanel = true;
        HomeUi.Open<MyWorldPanel>(GameState.MyWorld).OrNone()?.OpenInvitePanel();
    }
}
