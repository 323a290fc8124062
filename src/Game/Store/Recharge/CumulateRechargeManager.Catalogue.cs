/*
 * Answers the catalogue only for kits that IsCurKit accepts; others get null or false. StateOf
 * also requires the top-up play mode, while HasBox ignores the mode.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Store;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class CumulateRechargeManager : IKitCard, IKitOwner
{
    public int KitPlace => 90;

    public KitRun? RunOf(Kit kit) => IsCurKit(kit) ? new(IsActivated(kit), IsEnd(kit)) : null;

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => IsCurKit(kit);

    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode) =>
        mode == PlayMode.PlayMode_CumulateRecharge && IsCurKit(kit) ? ActivityKitStates.Unlock(this, kit) : null;
}
