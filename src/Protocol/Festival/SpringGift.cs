namespace Brenvale.Protocol;

/// <summary>One bag of the chain.</summary>
/// <param name="varCost">A price in coins or diamonds, or a product.</param>
/// <param name="discount">The part of the usual price that is left to pay, in percent; 0 for no discount.</param>
public sealed record SpringGift(
    int id, int orderId, SpringGiftType type, int varCost, int discount, SpringGiftState state, List<CBagItem> rewardItem);
