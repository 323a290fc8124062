namespace Brenvale.Game.Ui;

/// <summary>Goods that are sold for other goods.</summary>
/// <param name="GoodsId">What is sold, a <see cref="GoodsType"/>.</param>
/// <param name="BuyType">What it is paid with.</param>
/// <param name="BuyPrice">How much of that one costs.</param>
public sealed record CommonBuyGoodsData(int GoodsId, int BuyType, int BuyPrice);
