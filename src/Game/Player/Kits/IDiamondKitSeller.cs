using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>A seller whose table decides between a store product and diamonds.</summary>
public interface IDiamondKitSeller : IKitSeller
{
    /// <summary>0 for the store product, 1 for diamonds.</summary>
    int GetLevelKitBuyType();

    /// <summary>The price in diamonds.</summary>
    int GetLevelKitBuyValue();

    int GetLevelKitBuyGoodsId();

    /// <summary>Where the diamonds go in the reports.</summary>
    ThinkingDiamondsConsumeScene KitPaymentScene { get; }

    /// <summary>Gives the kit, which has been paid for.</summary>
    void DeliverKit();
}
