/*
 * Tells the kit catalogue which kits the mystery store is running, which are still to come, and
 * how a kit of its play mode looks there. The answers are worked out from the store's state and
 * its current kit ids on each call.
 */
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class SecretDataManager : IKitCard, IRunningKits, IUpcomingKits
{
    public int KitPlace => 310;

    /// <summary>
    /// Kits are upcoming until the store opens, so a store that is active or has ended gives none.
    /// </summary>
    public IEnumerable<int> UpcomingKits =>
        IsMysteryStoreActivated() || IsMysteryStoreEnd() ? [] : CurMysteryStoreKitId.Where(kit => kit > 0);

    public IEnumerable<RunningKit> RunningKits => RunningKit.Of(
        IsMysteryStoreActivated(), MysteryStoreStartDate, CurMysteryStoreKitId.Where(kit => !PlayerData.IsKitComplete((Kit)kit)));

    bool IKitCard.HasBox(Kit kit, PlayMode mode) => mode == PlayMode.PlayMode_MysteryStore;

    /// <summary>
    /// Null leaves a kit of another play mode to others. The state comes from the shared festival
    /// layout, with the badge and icon replaced.
    /// </summary>
    ActivityKitState? IKitCard.StateOf(Kit kit, PlayMode mode) => mode != PlayMode.PlayMode_MysteryStore ? null : ActivityKitStates.State(
        kit, ActivityKitLayout.Festival, IsMysteryStoreActivated(), IsMysteryStoreEnd(), IsMysteryStoreFinished(), "") with
    {
        BadgeText = TextId.KitMysteryStore,
        Icon = 122,
    };
}
