/*
 * Adapts the common purchase calls to PellixChinaPayUtils. Constructing it starts that bridge with
 * the user and the product list, the only parts of the setup it uses. Calls it does not override,
 * such as remedyTransaction, keep the empty body of the base class.
 */
namespace Brenvale.Game.Store;

/// <summary>Pays through the release channel's utility. The game chooses it on every channel.</summary>
public sealed class PELLIXPurchaseManagerChina : PELLIXPurchaseInterface
{
    public PELLIXPurchaseManagerChina(PellixPurchaseData setup) => Bridge.InitChinaPaySDK(setup.userID, setup.productIdJsonArray);

    private static PellixChinaPayUtils Bridge => PellixChinaPayUtils.Instance;

    public override void setDebugLogShow(bool isShowLog) => Bridge.isShowLog = isShowLog;

    public override void requestProducts(string productIds) => Bridge.requestProducts(productIds);

    public override void buyProduct(string userID, string platformType, string productID, string productName, string price) =>
        Bridge.buyProduct(userID, productID, productName, price);

    public override void restoreCompletedTransactions(string query) => Bridge.restoreCompletedTransactions(query);

    public override void gameExit() => Bridge.gameExit();
}
