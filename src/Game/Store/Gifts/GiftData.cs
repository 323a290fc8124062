using static Brenvale.Game.Enums.GoodsType;

namespace Brenvale.Game.Store;

/// <summary>A sky-drop offer.</summary>
/// <param name="productOrderId">The product whose price is shown struck out.</param>
/// <param name="discountProductOrder">The product that is bought.</param>
/// <param name="Scene">The analytics scene of its goods.</param>
public sealed record GiftData(
    int Id, string productOrderId, PayProductEnum discountProductOrder, int Scene, Dictionary<GoodsType, int> itemDict)
{
    public static IReadOnlyList<GiftData> All =>
    [
        new(1001, ProductOrderID.coinPackage1Source, PayProductEnum.CoinPackage1, 4, new() { [Coin] = 82_000, [Tip] = 8 }),
        new(1002, ProductOrderID.coinPackage2Source, PayProductEnum.CoinPackage2, 3, new() { [Coin] = 43_000, [Tip] = 6 }),
        new(2001, ProductOrderID.diamondPackage1Source, PayProductEnum.DiamondPackage1, 3, new() { [Diamond] = 420, [Tip] = 8 }),
        new(2002, ProductOrderID.diamondPackage2Source, PayProductEnum.DiamondPackage2, 2, new() { [Diamond] = 220, [Tip] = 6 }),
        new(3001, ProductOrderID.specialPackageSource, PayProductEnum.SpecialPackage, 5, new() { [Diamond] = 60, [Coin] = 10_000 }),
    ];

    public GiftType Type => GiftPushData.TypeOf(Id);

    public string discountProductOrderId => PayMgr.Instance.GetProductIdByProductIdEnum(discountProductOrder);
}
