/*
 * Trades materials for a model of the championship's kit, at a price that PriceOf reads from the
 * tables. Take checks everything before it pays through the championship's bill and unlocks the
 * level.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Gives the models of the kit for materials, one after another.</summary>
internal sealed class ChampionshipExchange(Player player, Championship championship)
{
    public Reply<ChampionshipsPieceExchangeData> Take(int level)
    {
        if (PriceOf(level) is not { } price) return NetWorkErrorCode.INVALID_PARAM;
        // A model already owned is answered with OK and costs nothing, so a repeated request does
        // not pay twice.
        if (championship.KitModels.Contains(level)) return Describe(NetWorkErrorCode.OK, level, price);
        // Every material is checked before the first is taken, so a refusal leaves them all
        // untouched.
        if (price.Exists(item => player.Goods.Count(item.itemId) < item.itemNum))
            return Describe(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, level, price);

        price.ForEach(item => championship.Bill.Pay(item.itemId, item.itemNum));
        Unlocks.GrantLevel(player, level);
        return Describe(NetWorkErrorCode.OK, level, price);
    }

    private Reply<ChampionshipsPieceExchangeData> Describe(int code, int level, List<CBagItem> price) =>
        new(code, new(level, price.ConvertAll(item => player.Goods.Total(item.itemId))));

    /// <summary>Null for a level that is not exchanged in this championship.</summary>
    private List<CBagItem>? PriceOf(int level)
    {
        var rows = Character.Numbers(championship.Row.RelateDatas);
        var row = player.Tables.Rows<ChampionshipConfig_ChampLevelExchange>().Find(each => each.LevelID == level && rows.Contains(each.Id));
        if (row is null) return null;

        // A price of "5_10,6_20" is parsed as "5_10|6_20": 10 of item 5 and 20 of item 6.
        var pairs = IntPairs.Parse(row.FragmentArry.Replace(',', '|'), separator: '_');
        return pairs.ConvertAll(each => StoreGoods.Item(each.Key, each.Value));
    }
}
