using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Store;

/// <summary>The list of the festival's limited gifts.</summary>
public sealed class Anniversary2PurchaseLimitItem : Component
{
    /// <summary>The hidden card that is copied.</summary>
    public AnniversaryPurchaseLimitSubItem GiftTemplate = null!;

    protected override void OnStart() => GiftTemplate.ShowCopies(FestivalManager.Instance.EventGifts, (card, gift) =>
    {
        card.Owner.Name = $"EventGift{gift.Id}";
        card.InitData(gift);
    });
}
