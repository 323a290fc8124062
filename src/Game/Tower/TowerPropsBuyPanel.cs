using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Sells a prop for the levels of the attribute towers or the championships.</summary>
/// <remarks>Its data are an array of a <see cref="BuyGoodsPrice"/> and a <see cref="BuyPropItemType"/>.</remarks>
public sealed class TowerPropsBuyPanel : CommonPropsBuyPanel
{
    public override void Init(object? data)
    {
        if (data is not object[] parts) return;

        ItemType = parts.OfType<BuyPropItemType>().LastOrDefault();
        if (parts.OfType<BuyGoodsPrice>().LastOrDefault() is { } offer)
            base.Init(new CommonBuyGoodsData(offer.goodsId, offer.buyType, offer.buyPrice));
    }

    /// <summary>In the championships nothing flies.</summary>
    protected override Vector3? GetFlyTarget(CommonAnimationType type) =>
        HomeUi.Find<TowerPropsChoicePanel>(GameState.TowerPropsChoicePanel).OrNone()?.PlaceOf(Goods);
}
