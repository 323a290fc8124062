/*
 * Adds only this event's own activity report to the poster that EventPosterPanel provides.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>The poster of the lost pieces.</summary>
public sealed class LostPiecesPublicPanel : EventPosterPanel
{
    protected override void Report() => OstrelMgr.Instance.SendActivityReport1((int)ActivityScene.ActivityScene_Main, "0", 1, 1);
}
