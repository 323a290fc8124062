using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The rows of the product table under the store ids of this release channel.</summary>
internal static class ProductTable
{
    private static readonly AppLocal<Dictionary<string, PlayerHierarchy_Product>?> rows = new();

    public static Dictionary<string, PlayerHierarchy_Product> Rows => rows.Value ??= Read();

    public static PlayerHierarchy_Product? Find(string productId) => Rows.GetValueOrDefault(productId);

    public static string IdOf(int product) => Rows.FirstOrDefault(entry => entry.Value.Id == product).Key ?? "";

    /// <summary>False for the rows that are only priced by their store id: no product value leads to them.</summary>
    public static bool IsMapped(PlayerHierarchy_Product row) => (PayProductEnum)row.Id is not (PayProductEnum.FastFuriousGiftPackageId
        or PayProductEnum.ClimbTowerGiftPackageId or PayProductEnum.GiftPackgageSourceId or PayProductEnum.MonthCardSource_Id);

    /// <summary>A lasting product is bought once and can be restored.</summary>
    public static bool IsLasting(PlayerHierarchy_Product row) => row.IsConsume == 1;

    /// <summary>The month card has an id of its own on two channels.</summary>
    public static string ForChannel(string productId) =>
        productId == "com.brenvale3dcn.monthcardnew" ? ProductOrderID.MonthcCardPackageId : productId;

    private static Dictionary<string, PlayerHierarchy_Product> Read()
    {
        var isOverseas = Channel.IsHuaWeiOverSeas();
        ProductOrderID.Init(Channel.IsHuaWei(), isOverseas);
        return Tables.PlayerHierarchy_Product.GetAllBeans()
            .ToDictionary(row => isOverseas ? row.ProductIdentifier_hwabroad : ForChannel(row.ProductIdentifier_cn));
    }

    /// <summary>The product's name for the player, with its count or the kit that it unlocks: "Diamonds ×380".</summary>
    public static string TitleOf(PlayerHierarchy_Product row)
    {
        var title = Texts.Get(row.TitleId);
        if (row.GoodsNum > 0) return $"{title} {Texts.Times(row.GoodsNum)}";
        return OfferUi.KitName((Kit)row.KitId) is { Length: > 0 } kit ? $"{title} · {kit}" : title;
    }
}
