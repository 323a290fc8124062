/*
 * Picks one offer for a place and remembers the tier, the showings and the purchases still needed
 * in a PushState, separately for each place. FindPushProduct starts a place at the player's tier
 * and later continues from the stored one, stepping down after too many showings.
 * BuySuccessProductItem is called after a sale and steps up. Both rely on GetPushProducts
 * returning the offers with the lowest tier first.
 */
namespace Brenvale.Game.Store;

/// <summary>Chooses the offer of a place: it steps down a tier when it is shown without a purchase, and up when it is bought.</summary>
public static class ProductPush
{
    /// <summary>
    /// PlayerHierarchy runs two ahead of ProductHierarchy, so Medium, 6, becomes 4. A player at Ad
    /// starts at the lowest tier, and New or None starts at Small.
    /// </summary>
    public static ProductHierarchy GetProductHierarchy(PlayerHierarchy playerHierarchy) => playerHierarchy switch
    {
        PlayerHierarchy.Ad => ProductHierarchy.IceBreaking,
        >= PlayerHierarchy.IceBreaking and <= PlayerHierarchy.Large => (ProductHierarchy)(playerHierarchy - PlayerHierarchy.Ad),
        _ => ProductHierarchy.Small,
    };

    /// <summary>The index of the offer nearest to a tier; of two, the lower.</summary>
    public static int SearchDesiredProductIndex(IReadOnlyList<ProductItem> products, ProductHierarchy target) =>
        products.Index().MinBy(entry => Math.Abs(entry.Item.ProductHy - target)).Index;

    public static ProductItem? FindFirstPushProduct(PlayerHierarchy playerHierarchy, PushScene scene)
    {
        if (PlayerHierarchyHelper.GetPushProducts(scene) is not { Count: > 0 } offers) return null;
        var (state, offer) = (new PushState(scene), offers[SearchDesiredProductIndex(offers, GetProductHierarchy(playerHierarchy))]);
        state.MoveTo(offer);
        // Writing the count also creates the key that HasStarted looks for, so later calls
        // continue from the stored tier.
        state.Showings.Value++;
        return offer;
    }

    /// <param name="isUpdatePushNum">Counts this as a showing.</param>
    public static ProductItem? FindPushProduct(PlayerHierarchy playerHierarchy, PushScene scene, bool isUpdatePushNum = true)
    {
        var (state, offers) = (new PushState(scene), PlayerHierarchyHelper.GetPushProducts(scene));
        if (!state.HasStarted || offers.Count == 0) return FindFirstPushProduct(playerHierarchy, scene);

        var index = SearchDesiredProductIndex(offers, state.Tier);
        var showings = state.Showings.Value + (isUpdatePushNum ? 1 : 0);
        // The stored tier may have no offer in the table. The nearest one then takes its place and
        // counts from 1.
        if (offers[index].ProductHy != state.Tier)
        {
            state.MoveTo(offers[index]);
            // The new tier counts this showing as its first.
            showings = 1;
        }
        else if (index > 0 && showings > offers[index].PushNum)
        {
            // The index is lowered before the second argument is read, so the purchases needed are
            // those of the lower tier. With a PushNum of 2, the third showing without a purchase
            // gets here; the lowest offer has nowhere to go and stays.
            state.MoveTo(offers[--index], offers[index].ReUpNeedBuyCount);
            showings = 1;
        }

        if (isUpdatePushNum) state.Showings.Value = showings;
        return offers[index];
    }

    public static void BuySuccessProductItem(string productId, PushScene scene = PushScene.None)
    {
        var (state, offers) = (new PushState(scene), PlayerHierarchyHelper.GetPushProducts(scene));
        if (offers.Count == 0) return;

        state.Showings.Value = 0;
        // With 2 purchases needed, the first sale leaves 1 and the tier stays; the second reaches
        // 0 and the offer can move up. At the top tier there is no higher offer, and the count
        // rests at 0.
        state.PurchasesNeeded.Value = Math.Max(state.PurchasesNeeded.Value - 1, 0);
        if (state.PurchasesNeeded.Value > 0) return;

        // Ids sold in this place can contain "revival", which has to go before they can match an
        // offer.
        if (scene == PushScene.ChallengeStar_BuyDelayGift) productId = productId.Replace("revival", "");
        var bought = offers.Find(offer => offer.ProductId == productId).ProductHy;
        // The step goes up from the tier of the bought product, not from the stored one, to the
        // next tier that has an offer.
        if (offers.FindIndex(offer => offer.ProductHy > bought) is >= 0 and var higher) state.MoveTo(offers[higher]);
    }

    public static void BuySuccessCalculateNewPlayerHierarchy()
    {
        // A player still at New is left there during the first days even after buying; anyone
        // above it is recalculated at each call.
        if (PlayerHierarchyHelper.GetPlayerHierarchy() > PlayerHierarchy.New || PlayerHierarchyHelper.IsPastFirstDays)
            PlayerHierarchyHelper.Recalculate();
    }
}
