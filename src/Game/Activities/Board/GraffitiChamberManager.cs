/*
 * Gives the graffiti room its place among the kit activities through PendingKitActivity; here
 * loading does nothing, and no kit counts as the room's.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The room whose walls are painted.</summary>
public sealed class GraffitiChamberManager : PendingKitActivity<GraffitiChamberManager>
{
    [Pending("graffiti chamber")]
    public void LoadDataFromServer()
    {
    }

    [Pending("graffiti chamber")]
    public bool IsGraffitiChamberKit(Kit kit) => false;
}
