using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;

namespace Brenvale.Game.Store;

/// <summary>The list of the festival's limited gifts.</summary>
public sealed class Anniversary2PurchaseLimitItem : Component
{
    /// <summary>The hidden card that is copied.</summary>
    public SceneObject GiftTemplate = null!;

    protected override void OnStart()
    {
        foreach (var gift in FestivalManager.Instance.EventGifts)
        {
            var card = GiftTemplate.Copy(Owner);
            card.Name = $"EventGift{gift.Id}";
            card.SetActive(true);
            card.Get<AnniversaryPurchaseLimitSubItem>()!.InitData(gift);
        }
    }
}
