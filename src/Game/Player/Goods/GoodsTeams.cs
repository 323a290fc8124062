using System.Globalization;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>Reads bundles of goods, and hands each kind to the feature that keeps it.</summary>
internal static class GoodsTeams
{
    private const int MultipliedCoinsScene = 27;

    /// <summary>Skips a pair whose id is no kind of goods or whose count is no number.</summary>
    public static List<GoodsItemData> Parse(Goods_GoodsTeam team)
    {
        List<GoodsItemData> items = [];
        foreach (var (id, amount) in team.RewardIds.Split('_').Zip(team.RewardsCounts.Split('_')))
        {
            var type = (GoodsType)IdList.Number(id);
            if (type != GoodsType.None && Enum.IsDefined(type) && int.TryParse(amount, CultureInfo.InvariantCulture, out var count))
                items.Add(new GoodsItemData(type, count));
        }

        return items;
    }

    public static void Grant(GoodsType type, int count, int coinScene)
    {
        var isPiece = GoodItemsManager.Instance.GetSubType(type) == GoodsSubType.Charactor_Piece;
        if (!isPiece && !GoodItemsManager.Instance.IsNeedSyn(type))
        {
            GrantByFeature(type, count);
            return;
        }

        Raise(type, count, type == GoodsType.Coin ? coinScene : 0);
        var characters = CharacterDataManager.Instance;
        if (isPiece && characters.GetCharacterByPieceType(type) is { } owner) characters.ChangeCharacterPieceCountById(owner.Id, count);

        if (type == GoodsType.WorkShopTicket) WorkShopManager.Instance.TicketsGained.Raise();
    }

    /// <summary>Grants goods that the server does not count; does nothing with others.</summary>
    public static void GrantByFeature(GoodsType type, int count)
    {
        if (type == GoodsType.CoinMul) Raise(GoodsType.Coin, count, MultipliedCoinsScene);
        foreach (var keeper in ActivityManagers.All<IGoodsKeeper>()) keeper.Grant(type, count);
    }

    private static void Raise(GoodsType type, int count, int scene)
    {
        var player = PlayerDataManager.Instance;
        player.SetGoods(type, player.SafeAdd(player.GetGoods(type), count, player.GetMaxGoods(type)), scene);
    }
}
