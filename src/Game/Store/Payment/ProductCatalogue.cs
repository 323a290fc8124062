/*
 * Keeps one dictionary of price entries, filled from the cached list, the list that the store
 * sends and the game's own Chinese table. PayMgr.Init loads the cache before it asks the store for
 * products. Merge overwrites entries while AddChineseProducts only fills gaps, so a merged entry
 * wins over one from the table, whichever comes first.
 */
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The store's prices by product id. The last list is cached, so prices show before the store has answered.</summary>
internal sealed class ProductCatalogue
{
    private static readonly StoredText cache = new("PayPricePar", KeyStore.Device);
    private static readonly StoredText cacheChannel = new("PayPriceChannel", KeyStore.Device);

    private readonly Dictionary<string, ProductInfo> products = [];

    /// <summary>
    /// ProductInfo is a struct, so an unknown id needs an explicit null; the default value would
    /// pass for a product.
    /// </summary>
    public ProductInfo? Find(string productId) => products.TryGetValue(productId, out var product) ? product : null;

    /// <summary>Prices that were cached on another release channel are in another currency, and are ignored.</summary>
    public void LoadCache()
    {
        if (cacheChannel.Value == KitSettings.Channel) Merge(cache.Value);
    }

    public void Merge(string productList)
    {
        var entries = KitMessage.Parse(productList).Items;
        // A list without entries must not overwrite the cache, or the last known prices would be
        // lost for the next start. The channel is stored along with the list because LoadCache
        // compares it.
        if (entries.Count > 0)
        {
            cache.Value = productList;
            cacheChannel.Value = KitSettings.Channel;
        }

        foreach (var entry in entries.Where(entry => entry["productId"] != ""))
        {
            // The whole entry is replaced, so RealPrice, ProductName and PayProductEnum that came
            // from the Chinese table fall back to their defaults.
            products[entry["productId"]] = new ProductInfo
            {
                ProductIdentifier = entry["productId"],
                Type = entry["type"],
                Price = entry["price"],
                PriceAmount = entry["price_amount"],
                PriceAmountMicros = entry["price_amount_micros"],
                PriceCurrencyCode = entry["price_currency_code"],
                Title = entry["title"],
                Description = entry["description"],
            };
        }
    }

    /// <summary>Entries that the store has sent are kept.</summary>
    public void AddChineseProducts()
    {
        foreach (var row in Tables.Production_CN.GetAllBeans())
        {
            var id = ProductTable.ForChannel(row.ProductIdentifier);
            // The two numbers must agree: PayMgr.GetCentsPriceByProductId divides 128000000 micros
            // by 10,000 and gets the same 12800.
            var (price, realPrice, micros) = HasHardCorePrice(id)
                ? ("¥128.00", "12800", "128000000")
                : (row.Price, row.RealPrice, row.PriceAmountMicros);
            products.TryAdd(id, new ProductInfo
            {
                ProductIdentifier = id,
                Price = price,
                PriceAmountMicros = micros,
                Title = row.Title,
                Description = row.Description,
                RealPrice = realPrice,
                ProductName = row.ProductName,
                PayProductEnum = (PayProductEnum)row.PayProductEnum,
            });
        }
    }

    private static bool HasHardCorePrice(string id) =>
        id is ProductOrderID.ActKitSuzhouLionForest or ProductOrderID.CoinkitLimitedSuzhouLionUnder
        && GameManager.Instance?.GetPlatFormType() == PlatFormType.Android_CN_HardCore;
}
