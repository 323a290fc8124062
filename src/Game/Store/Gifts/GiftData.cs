using static Brenvale.Game.Enums.GoodsType;

namespace Brenvale.Game.Store;

/// <summary>A sky-drop offer.</summary>
/// <param name="ProductOrderId">The product whose price is shown struck out.</param>
/// <param name="DiscountProductOrder">The product that is bought.</param>
/// <param name="Scene">The analytics scene of its goods.</param>
public sealed record GiftData(
    int Id, string ProductOrderId, PayProductEnum DiscountProductOrder, int Scene, Dictionary<GoodsType, int> ItemDict)
{
    public static IReadOnlyList<GiftData> All =>
    [
        new(1001, ProductOrderID.CoinPackage1Source, PayProductEnum.CoinPackage1, 4, new() { [Coin] = 82_000, [Tip] = 8 }),
        new(1002, ProductOrderID.CoinPackage2Source, PayProductEnum.CoinPackage2, 3, new() { [Coin] = 43_000, [Tip] = 6 }),
        new(2001, ProductOrderID.DiamondPackage1Source, PayProductEnum.DiamondPackage1, 3, new() { [Diamond] = 420, [Tip] = 8 }),
        new(2002, ProductOrderID.DiamondPackage2Source, PayProductEnum.DiamondPackage2, 2, new() { [Diamond] = 220, [Tip] = 6 }),
        new(3001, ProductOrderID.SpecialPackageSource, PayProductEnum.SpecialPackage, 5, new() { [Diamond] = 60, [Coin] = 10_000 }),
    ];

    public GiftType Type => GiftPushData.TypeOf(Id);

    public string DiscountProductOrderId => PayMgr.Instance.GetProductIdByProductIdEnum(DiscountProductOrder);
}
