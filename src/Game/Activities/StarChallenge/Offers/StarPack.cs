using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>A pack that the star challenge sells for money.</summary>
/// <param name="Scene">The place whose offers step up and down with the player's purchases; none for one price for all.</param>
internal sealed record StarPack(PayProductEnum Product, PushScene Scene = PushScene.None)
{
    private const string SecondChance = "Revival";

    /// <summary>Cards, at a lower price while the round has such packs.</summary>
    public static StarPack Cards => new(ChallengeStarManager.Instance.State is { cardSaleResTimes: > 0 }
        ? PayProductEnum.LimitedChallengeLightUp0
        : PayProductEnum.LimitedChallengeLightUp1);

    public List<GoodsItemData> Goods => GoodsOf((int)Product);

    private string Id => PayMgr.Instance.GetProductIdByProductIdEnum(Product);

    public static List<GoodsItemData> GoodsOf(int product) =>
        LocalModelManager.Instance.PlayerHierarchy_Product.GetBeanById(product) is { } row
            ? GoodItemsManager.Instance.ParseGoodsTeamByIdToList(row.RewardID)
            : [];

    /// <summary>The pack that suits the player's pay tier, which counts as an offer; null when there is none.</summary>
    public static StarPack? Choose(PushScene scene)
    {
        var offer = ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), scene);
        return offer is { Id: > 0 } pack ? new((PayProductEnum)pack.Id, scene) : null;
    }

    /// <summary>The pack of the same tier for a level whose time is over.</summary>
    public static StarPack? ChooseSecondChance()
    {
        const PushScene scene = PushScene.ChallengeStar_BuyDelayGift;
        if (ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), scene) is not { } offer) return null;

        PlayerHierarchyHelper.GetProductIdByPushId(offer.PushId + SecondChance, offer.Type, out var id);
        return id > 0 ? new((PayProductEnum)id, scene) : null;
    }

    public void Buy() => PayMgr.Instance.BuyProduct(Product, PurchaseEnterType.None, true, true);

    /// <summary>Whether a notice of the store is about this pack, whose purchase is then counted.</summary>
    public bool IsBought(string productId)
    {
        if (!Id.Equals(productId)) return false;
        if (Scene != PushScene.None) ProductPush.BuySuccessProductItem(Id, Scene);
        return true;
    }
}
