namespace Brenvale.Game.Pets;

/// <summary>What <see cref="HomeBattlePreviewPanel"/> shows.</summary>
/// <param name="Needed">How much of the currency reaches it; below 0 for none.</param>
/// <param name="IsFromPaidRow">Only the paid row of the pass gives it.</param>
public sealed record RewardPreviewData(GoodsType Goods, int Needed, bool IsFromPaidRow, GoodsType Currency = GoodsType.PetHomeBattleToken);
