/*
 * Builds the store query for owned products and turns the answer into grants. Query names the ids
 * to ask for as JSON; Receive parses the reply, passes the owned ids to ProductGrants and ends
 * with a toast through ShowOutcome.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Gives back the lasting products that the store says the player owns. Goods are never paid a second time.</summary>
internal static class PurchaseRestore
{
    private const float ToastHeight = -300;

    public static string[][] Subscriptions => [[ProductOrderID.SubscriptionPackageID]];

    private static IEnumerable<string> LastingIds =>
        ProductTable.Rows.Where(entry => ProductTable.IsLasting(entry.Value)).Select(entry => entry.Key);

    public static string Query(bool isOnlySubscription)
    {
        var query = new Dictionary<string, object> { ["Auto-Renewable Subscriptions"] = Subscriptions };
        if (!isOnlySubscription) query["Non-Consumable"] = LastingIds.ToList();
        return Json.Write(query);
    }

    public static void Receive(string text)
    {
        var answer = KitMessage.Parse(text);
        HideIfOpen(GameState.Loading);
        // An empty status only ends the waiting: the loading panel is closed, but nothing is
        // granted and no toast appears.
        if (answer["status"] == "") return;

        if (answer.Status == PayStatus.Restored)
        {
            var owned = answer.Results.Select(entry => entry["productId"]);
            // Intersect drops ids that are not lasting products and yields each id once, so a
            // product listed twice in the answer is granted once.
            foreach (var id in LastingIds.Append(ProductOrderID.SubscriptionPackageID).Intersect(owned))
                Guard(() => ProductGrants.Grant(new Purchase(id, PayStatus.Restored, text)));
        }

        ShowOutcome(answer.Status == PayStatus.Restored);
    }

    public static void ShowOutcome(bool isRestored)
    {
        HideIfOpen(GameState.Loading);
        Panels.ShowToast(Texts.Get(isRestored ? TextId.PurchasesRestored : TextId.PurchasesNotRestored), yPos: ToastHeight);
    }
}
