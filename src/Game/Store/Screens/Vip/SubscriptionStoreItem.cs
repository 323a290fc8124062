namespace Brenvale.Game.Store;

/// <summary>The subscription's card in the store.</summary>
public sealed class SubscriptionStoreItem : SubscriptionOffer
{
    protected override void OnStateChanged(bool isJustBought) => Owner.Parent!.SetActive(false);
}
