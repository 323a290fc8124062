namespace Brenvale.Game.Store;

/// <summary>A product of the table, or one tier of a place that pushes offers.</summary>
/// <param name="IsConsume">It can be bought again and again.</param>
/// <param name="PushNum">The showings at this tier before the offer steps down.</param>
/// <param name="ReUpNeedBuyCount">The purchases that take the offer up again after it stepped down to this tier.</param>
public readonly record struct ProductItem(
    int Id, string ProductId, int Type, float Price, ProductHierarchy ProductHy, bool IsConsume, int GoodsNum, string PushId,
    int DiamondNum, int PushNum = 1, int ReUpNeedBuyCount = 1);
