namespace Brenvale.Game.SecondWorld;

/// <summary>The buffs that the player has bought for a level of the tower or the championships.</summary>
public sealed class ScoreBuffs
{
    private readonly BuffChance upgrade = new(lastPercent: 10);
    private readonly BuffChance doubling = new(lastPercent: 40);
    private List<GoodsType> items = [];

    /// <summary>The chance of <see cref="ScoreBuff.ComboUpgrade"/> in percent.</summary>
    public int UpgradeRate { get => upgrade.Rate; set => upgrade.Rate = value; }

    /// <summary>The chance of <see cref="ScoreBuff.DoubleScore"/> in percent.</summary>
    public int DoubleRate { get => doubling.Rate; set => doubling.Rate = value; }

    public IReadOnlyList<GoodsType> Items => items;

    public void Take(IEnumerable<GoodsType> goods) => items = [.. goods];

    public bool Has(ScoreBuff buff) => items.Exists(item => KindOf(item) == buff);

    /// <summary>The strength of a buff; 0 without it.</summary>
    public int StrengthOf(ScoreBuff buff) => items.FindLast(item => KindOf(item) == buff) is > 0 and var item
        ? GoodItemsManager.Instance.GetEffectCountByGoodsType(item)
        : 0;

    internal void StartLevel()
    {
        upgrade.Reset();
        doubling.Reset();
    }

    internal bool Upgrades(int piecesLeft, int pieces) => Has(ScoreBuff.ComboUpgrade) && upgrade.Hits(piecesLeft, pieces);

    internal bool Doubles(int piecesLeft, int pieces) => Has(ScoreBuff.DoubleScore) && doubling.Hits(piecesLeft, pieces);

    private static ScoreBuff KindOf(GoodsType item) => (ScoreBuff)GoodItemsManager.Instance.GetRelationIdByGoodsType(item);
}
