/*
 * Routes paid products by handler: the kit unlocks its models locally, while props are claimed
 * from the server.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>What the store sells for it.</summary>
public sealed partial class ChallengeStarManager : IProductSeller
{
    IEnumerable<ProductGrant> IProductSeller.Products =>
    [
        new(ProductHandler.StarChallengeKit, bought => BuyGiftSuccess(bought.Id, bought.IsRestore)),
        new(ProductHandler.StarChallengeProps, bought => BuyOtherPropsGiftSuccess(bought.Product)),
    ];
}
