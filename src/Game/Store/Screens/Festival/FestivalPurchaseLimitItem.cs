using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;

namespace Brenvale.Game.Store;

/// <summary>The list of the festival's diamond cards.</summary>
public sealed class FestivalPurchaseLimitItem : Component
{
    private readonly Dictionary<int, FestivalSevenDayDiamondItem> cards = [];

    /// <summary>The hidden card that is copied.</summary>
    public SceneObject sevenDayDiamondItem = null!;

    public void Refresh(FestivalConfigData? data)
    {
        foreach (var pack in data?.giftType ?? [])
        {
            if (!cards.TryGetValue(pack.id, out var card))
                cards[pack.id] = card = sevenDayDiamondItem.Copy(Owner).Get<FestivalSevenDayDiamondItem>()!;
            card.Owner.Name = $"DiamondCard{pack.id}";
            card.Owner.SetActive(true);
            card.Init(pack);
        }
    }
}
