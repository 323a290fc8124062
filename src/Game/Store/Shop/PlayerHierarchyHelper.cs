/*
 * Builds the product list from the table, expands the push table into offers by tier, and works
 * out the player's own tier from past purchases. The list is built on first use and kept in an
 * AppLocal, and the other lookups search it. The player's tier is stored, so GetPlayerHierarchy
 * returns the result of the last Recalculate and not a fresh calculation. ProductPush uses both
 * the offers and the tier to choose what to show.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The products with their pay tiers, and the tier of the player.</summary>
public static class PlayerHierarchyHelper
{
    /// <summary>A new player keeps the tier <see cref="PlayerHierarchy.New"/> for this many days.</summary>
    internal const int NewPlayerDays = 3;

    private static readonly StoredInt tier = new("PlayerHierarchy_PlayerHierarchy", fallback: (int)PlayerHierarchy.New);
    private static readonly AppLocal<List<ProductItem>?> products = new();

    /// <summary>
    /// Day 3 still belongs to the first days; day 4 is the first one past them.
    /// </summary>
    internal static bool IsPastFirstDays => UserData.GetInt("CurrentDay") > NewPlayerDays;

    public static List<ProductItem> GetProductList() => products.Value ??=
    [
        .. from entry in ProductTable.Rows
           let row = entry.Value
           where row.Status == 0
           select new ProductItem(
               row.Id, entry.Key, row.Type, row.Price, (ProductHierarchy)row.Hierarchy, !ProductTable.IsLasting(row), row.GoodsNum,
               row.PushId, row.DiamondNum),
    ];

    /// <summary>The offers of a place, lowest tier first.</summary>
    public static List<ProductItem> GetPushProducts(PushScene scene) =>
        [.. Tables.PlayerHierarchy_Push.GetAllBeans().Where(row => row.SceneId == (int)scene).SelectMany(Offers).OrderBy(o => o.ProductHy)];

    /// <summary>
    /// For an unknown pair of push id and type, Find returns a default ProductItem, so id becomes 0
    /// and the result is an empty string.
    /// </summary>
    public static string GetProductIdByPushId(string pushId, int type, out int id)
    {
        var product = FindPushed(pushId, type);
        id = product.Id;
        return product.ProductId ?? "";
    }

    public static PlayerHierarchy GetPlayerHierarchy() => (PlayerHierarchy)tier.Value;

    /// <summary>The tier on whose products the player has spent most.</summary>
    public static PlayerHierarchy CalculateNewPlayerHierarchy()
    {
        // A consumable counts once per purchase, while a lasting product counts once however high
        // its stored count is. Products without a tier are left out.
        var sums = GetProductList()
            .Select(product => (Product: product, Count: PlayerPurchaseData.CountOf(product.ProductId)))
            .Where(bought => bought.Product.ProductHy != ProductHierarchy.None && bought.Count > 0)
            .GroupBy(bought => bought.Product.ProductHy, bought => bought.Product.Price * (bought.Product.IsConsume ? bought.Count : 1));
        // PlayerHierarchy.Ad is 2, so spending most on ProductHierarchy.Small, also 2, gives 4,
        // which is PlayerHierarchy.Small. Without any counted purchase the key is None and the
        // result is Ad. If two tiers have equal sums, the stable sort lets the one met later in
        // the product list win.
        return PlayerHierarchy.Ad + (int)(sums.OrderBy(prices => prices.Sum()).LastOrDefault()?.Key ?? ProductHierarchy.None);
    }

    /// <summary>
    /// Does nothing during the first days, so a new player keeps the stored tier until then.
    /// </summary>
    public static void TryFirstChangePlayerHierarchy()
    {
        if (IsPastFirstDays) Recalculate();
    }

    internal static void Recalculate() => tier.Value = (int)CalculateNewPlayerHierarchy();

    private static ProductItem FindPushed(string pushId, int type) =>
        GetProductList().Find(product => product.PushId == pushId && product.Type == type);

    /// <summary>
    /// Turns one row of the push table into up to six offers, from IceBreaking to Large. The order
    /// of the array matters, because the position of an entry sets its tier.
    /// </summary>
    private static IEnumerable<ProductItem> Offers(PlayerHierarchy_Push row)
    {
        (string PushId, int Showings, int Purchases)[] tiers =
        [
            (row.IceBreaking, row.IceBreakingCount, row.IceBreaking_ReUpNeedBuyCount),
            (row.Small, row.SmallCount, row.Small_ReUpNeedBuyCount),
            (row.MediumAndSmall, row.MediumAndSmallCount, row.MediumAndSmall_ReUpNeedBuyCount),
            (row.Medium, row.MediumCount, row.Mediuml_ReUpNeedBuyCount),
            (row.LargeAndMedium, row.LargeAndMediumCount, row.LargeAndMedium_ReUpNeedBuyCount),
            (row.Large, row.LargeCount, 1),
        ];
        // Index numbers the entries before the empty ones are dropped, so a gap does not shift the
        // tiers: with Small empty, MediumAndSmall still has index 2 and gets tier 1 + 2 = 3.
        foreach (var (index, (pushId, showings, purchases)) in tiers.Index().Where(entry => entry.Item.PushId != ""))
        {
            var product = FindPushed(pushId, row.Type);
            // The tier comes from the column of the push table and replaces the product's own. If
            // no product matches, the default one is used, and its null id becomes an empty
            // string.
            yield return product with
            {
                ProductId = product.ProductId ?? "",
                ProductHy = ProductHierarchy.IceBreaking + index,
                PushNum = showings,
                ReUpNeedBuyCount = purchases,
                DiamondNum = 1,
            };
        }
    }
}
