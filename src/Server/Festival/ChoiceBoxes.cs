/*
 * Trades a box of the choice type for the rows that the player picked from its group, through the
 * request's bill.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Boxes whose content the player chooses.</summary>
internal static class ChoiceBoxes
{
    private const int BoxType = 8;

    public static int Open(Player player, Bill bill, ReceiveAutoBoxReq request)
    {
        if (player.Tables.Rows<Goods_GoodsItem>().Find(row => row.Id == request.goodId) is not { Type: BoxType } box)
            return NetWorkErrorCode.INVALID_PARAM;

        var chosen = player.Tables.Rows<Goods_RandomBag>().FindAll(row => row.GroupId == box.Id && request.giftIds.Contains(row.Id));
        // The first comparison refuses unknown, foreign and repeated ids: for [5, 5] the search
        // finds row 5 once, and 1 is not 2. The second demands exactly the box's number of
        // choices.
        if (chosen.Count != request.giftIds.Count || chosen.Count != box.EffectCount) return NetWorkErrorCode.INVALID_PARAM;
        return bill.Sell(StoreGoods.Item(box.Id, 1), chosen.ConvertAll(row => StoreGoods.Item(row.VarId, row.Count)))
            ? NetWorkErrorCode.OK
            : NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;
    }
}
