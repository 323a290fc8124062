using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>How the player gets to its models.</summary>
public sealed partial class CumulateRechargeManager : ILockedLevels
{
    /// <summary>The festival gives the other models of this play mode.</summary>
    LevelRoute? ILockedLevels.RouteTo(LevelEntry entry) =>
        entry.Data.PlayMode == PlayMode.PlayMode_CumulateRecharge && IsCurKit(entry.Kit)
            ? LevelRoute.To(this, entry.Kit, () => Panels.ShowUI(GameState.CumulateRechargePanel, UIGroup.SECOND)) with
            {
                Name = TextId.StoreTopUpGifts,
            }
            : null;
}
