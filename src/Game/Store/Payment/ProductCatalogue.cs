using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The store's prices by product id. The last list is cached, so prices show before the store has answered.</summary>
internal sealed class ProductCatalogue
{
    private static readonly StoredText cache = new("PayPricePar", KeyStore.Device);
    private static readonly StoredText cacheChannel = new("PayPriceChannel", KeyStore.Device);

    private readonly Dictionary<string, productInfo> products = [];

    public productInfo? Find(string productId) => products.TryGetValue(productId, out var product) ? product : null;

    /// <summary>Prices that were cached on another release channel are in another currency, and are ignored.</summary>
    public void LoadCache()
    {
        if (cacheChannel.Value == KitSettings.Channel) Merge(cache.Value);
    }

    public void Merge(string productList)
    {
        var entries = KitMessage.Parse(productList).Items;
        if (entries.Count > 0)
        {
            cache.Value = productList;
            cacheChannel.Value = KitSettings.Channel;
        }

        foreach (var entry in entries.Where(entry => entry["productId"] != ""))
        {
            products[entry["productId"]] = new productInfo
            {
                productIdentifier = entry["productId"],
                type = entry["type"],
                price = entry["price"],
                priceAmount = entry["price_amount"],
                priceAmountMicros = entry["price_amount_micros"],
                priceCurrencyCode = entry["price_currency_code"],
                title = entry["title"],
                description = entry["description"],
            };
        }
    }

    /// <summary>Entries that the store has sent are kept.</summary>
    public void AddChineseProducts()
    {
        foreach (var row in Tables.Production_CN.GetAllBeans())
        {
            var id = ProductTable.ForChannel(row.ProductIdentifier);
            var (price, realPrice, micros) = HasHardCorePrice(id)
                ? ("¥128.00", "12800", "128000000")
                : (row.Price, row.RealPrice, row.PriceAmountMicros);
            products.TryAdd(id, new productInfo
            {
                productIdentifier = id,
                price = price,
                priceAmountMicros = micros,
                title = row.Title,
                description = row.Description,
                realPrice = realPrice,
                productName = row.ProductName,
                payProductEnum = (PayProductEnum)row.PayProductEnum,
            });
        }
    }

    private static bool HasHardCorePrice(string id) =>
        id is ProductOrderID.actKitSuzhouLionForest or ProductOrderID.coinkitLimitedSuzhouLionUnder
        && GameManager.Instance?.GetPlatFormType() == PlatFormType.Android_CN_HardCore;
}
