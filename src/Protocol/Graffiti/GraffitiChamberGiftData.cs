namespace Brenvale.Protocol;

/// <summary>A gift of brushes along the bar of the graffiti room.</summary>
/// <param name="giftExchageNum">The uncovered cells at which it opens.</param>
/// <param name="buyBrushReward">The brushes for a player who pays the coins.</param>
public sealed record GraffitiChamberGiftData(
    int giftId, OpenGiftState openGiftState, int giftExchageNum, int getBrushReward, int buyBrushReward, int buyBrushCoinPrice);
