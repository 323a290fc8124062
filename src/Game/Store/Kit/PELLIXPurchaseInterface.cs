/*
 * Declares the calls that PELLIXPurchaseManager forwards to the kit it has started. A kit has to
 * implement the three abstract calls; the virtual ones do nothing until a subclass overrides them.
 * No call returns a result, because the bridges raise the answers later through the manager's
 * signals.
 */
namespace Brenvale.Game.Store;

/// <summary>What the game can ask of a purchase kit. A kit ignores what it does not offer.</summary>
public abstract class PELLIXPurchaseInterface
{
    public abstract void setDebugLogShow(bool isShowLog);

    public abstract void requestProducts(string productIds);

    public abstract void buyProduct(string userID, string platformType, string productID, string productName, string price);

    public virtual void setNonConsumableProducts(string productIds)
    {
    }

    public virtual void remedyTransaction()
    {
    }

    public virtual void restoreCompletedTransactions(string query)
    {
    }

    public virtual void requestNonConsumableProductStatusWithProductIDs(string query)
    {
    }

    public virtual void ViewSubscriptionsOnGPStore(string? sku)
    {
    }

    public virtual void setAppBunldeLinkId(string linkId)
    {
    }

    public virtual void requestCrossAppSubscriptionsStatus()
    {
    }

    public virtual void gameExit()
    {
    }
}
