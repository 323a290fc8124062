/*
 * Routes levels of the exchange play mode to this tie-in's tab, or tells the player that the sale
 * has ended; other levels get null.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>How the player gets to its level.</summary>
public sealed partial class TamberloManager : ILockedLevels
{
    LevelRoute? ILockedLevels.RouteTo(LevelEntry entry) =>
        entry.Data.PlayMode == PlayMode.PlayMode_Exchange ? LevelRoute.Always(OpenTab) : null;

    private void OpenTab()
    {
        if (IsOverAllActivated()) Hub.OpenOverallActivityUI(Kind);
        else HomeUi.Tell(Texts.Get(TextId.SaleEnded));
    }
}
