using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Purchases.</summary>
public sealed partial class PayMgr : InnerSingleton<PayMgr>
{
    /// <summary>Under which id the store sells a product; empty when it does not.</summary>
    public string GetProductIdByProductIdEnum(PayProductEnum product) =>
        PayProductIds.Read().FirstOrDefault(entry => entry.Value == product).Key ?? "";
}
