namespace Brenvale.Protocol;

/// <summary>One card of the lottery's board.</summary>
/// <param name="status">1 once it is turned.</param>
/// <param name="diamondPrice">The price of the next single card, whichever that will be.</param>
/// <param name="discount">A percentage from 1 to 99 is shown on the price.</param>
public sealed record CharLotteryItemData(int id, int status, int goods, int goodsNum, int diamondPrice, int discount = 0);
