/*
 * Ties the numbers of shop and receipt messages to their routes through Path. As constants they
 * are compiled into the code that uses them, so changing one means rebuilding its users too.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("shop/selectShopAd")] public const int STORE_AD_GLOABLE_MESSAGE = 1096;
    [Path("shop/receiveShopAd")] public const int STORE_AD_RECEIVE_MESSAGE = 1097;
    [Path("shop/selectShop")] public const int SELECT_SHOP_MESSAGE = 1111;
    [Path("shop/buyShopSuit")] public const int SHOP_EXCHANGE_MESSAGE = 1112;
    [Path("shop/buyShop")] public const int BUY_SHOP_MESSAGE = 1113;
    [Path("shop/buyShopGiftSelect")] public const int BUY_SHOPGIFT_SELECT = 1114;
    [Path("shop/buyShopGift")] public const int BUY_SHOPGIFT = 1115;
    [Path("shop/coinLookAds")] public const int STORE_AD_REWARD_GOODS = 1164;
    [Path("shop/buyItem")] public const int SHOP_BUY_ITEM = 1212;
    /// <summary>
    /// Receipts keep their own route prefix and number from 2001, apart from the shop's 1096 to
    /// 1212.
    /// </summary>
    [Path("receipt/book")] public const int RECEIPT_BOOK = 2001;
    [Path("receipt/settle")] public const int RECEIPT_SETTLE = 2002;
    [Path("receipt/list")] public const int RECEIPT_LIST = 2003;
}
