using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>Changes goods through the server's ledger, and logs in a debug run what each callback receives.</summary>
public sealed class GoodsDebugOptions : IDebugOptions
{
    public GoodsType Goods { get; set; } = GoodsType.Coin;

    public int Amount { get; set; } = 100;

    /// <summary>A row of the diamond price table.</summary>
    public int ItemId { get; set; } = 1;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void GainGoods() => Player.AddGoods(Goods, Amount, callBack: isAdded => Log.Info($"{Amount} {Goods}: {isAdded}."));

    public void SpendGoods() => Spend(Amount);

    /// <summary>The second spend, of 1, starts before the first is answered.</summary>
    public void SpendGoodsTwice()
    {
        Spend(Amount);
        Spend(1);
    }

    public void BuyItem() => Player.CostRecoveredGoods(
        GoodsType.Diamond,
        ItemId,
        DiamondConfigManager.Instance.GetDiamondCostNumById(ItemId),
        result => Log.Info($"Buying item {result.GoodsId}: code {result.ResCode}, {result.FinalNum} diamonds left."));

    private void Spend(int amount) =>
        Player.CostGoods(Goods, amount, result => Log.Info($"Spending {amount}: code {result.ResCode}, {result.FinalNum} left."));
}
