using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Invite;

/// <summary>How the player gets to its models.</summary>
public sealed partial class InviteManager
{
    private protected override LevelRoute RouteOf(LevelEntry entry)
    {
        var isDrawn = IsForTimedDraw(entry.Level);
        return new(IsEnd() || isDrawn, GetIsShowEntrance, OpenInMyWorld) { Name = TextId.InviteFriends, IsLater = isDrawn };
    }

    /// <summary>Without other players, only the built-in friend's code brings a model, and only to a new player.</summary>
    private bool IsForTimedDraw(PuzzleName level) =>
        level != PuzzleName.MushroomHollowCottage || (!GetIsNewPlayer() && GetActivityOpenStateData() is not { redPoint: > 0 });

    private void OpenInMyWorld()
    {
        IsShowInvitePanel = true;
        HomeUi.Open<MyWorldPanel>(GameState.MyWorld).OrNone()?.OpenInvitePanel();
    }
}
