/*
 * Shows the entrance while the super gift is the one that PushGiftManager currently offers; a
 * click leaves the showing to that manager, and a changed offer refreshes all entrances.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of the super gift.</summary>
public sealed class PushGiftEntrance : FeatureEntrance
{
    protected override GameState Panel => GameState.SkyDropGiftDialog;

    protected override bool IsOpen => PushGiftManager.Instance.GetCurShowGiftType() == GiftType.SkyDropSuperGift;

    public override void OnEnterClick() => PushGiftManager.Instance.ShowCurShowGift(GiftType.SkyDropSuperGift);

    protected override void OnCreated() => this.Listen(PushGiftManager.Instance.OfferChanged, RefreshAllEntrances);
}
