using Brenvale.Game.Activities.Festival;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Previews, until the game ends, what the workshop and the treasure hunt sell.</summary>
public sealed class OfferDebugOptions : IDebugOptions
{
    public void ShowAnniversaryPack() => FestivalManager.Instance.ShowAnniversaryGiftPanel();

    public void ShowWorkshopKit() => new OffersPlayerSetup().TryOpen(GameState.BuyKitDialog);

    /// <summary>The finish button of a level then offers a pack.</summary>
    public void SpendAutoFinishProps() =>
        PlayerData.CostGoods(GoodsType.AutoFinishLevel, PlayerData.GetGoods(GoodsType.AutoFinishLevel), _ => { });
}
