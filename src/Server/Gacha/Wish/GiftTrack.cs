/*
 * Lists and hands out the gifts a player earns by the number of draws in the round. A gift's
 * status follows from the round's draw count and its claimed ids, so nothing else has to be
 * updated when a draw is made. Claim books through the gacha's Give and Bill, which lets one reply
 * report all changed goods, and leaves storing to the caller's Keep.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The gifts for the number of a round's draws.</summary>
internal sealed class GiftTrack(WishGacha gacha)
{
    private readonly Player player = gacha.Player;
    /// <summary>
    /// The same object as in the gacha's state, so a claim marked here is stored along with it.
    /// </summary>
    private readonly GachaRound round = gacha.Current;

    public bool HasClaimable => Rows.Exists(row => StatusOf(row) == GachaGiftStatus.Claimable);

    private List<Gacha_GachaGift1> Rows => player.Tables.Rows<Gacha_GachaGift1>();

    public GiftsData Describe() => new(WishGacha.Id, round.Draws, [.. Rows.OrderBy(row => row.NeedNum).Select(row =>
        new GachaGift { id = row.Id, needNum = row.NeedNum, type = row.Type, typeId = row.TypeId, num = row.Num,
            status = StatusOf(row) })]);

    public Reply<object> Claim(GiftRewardReqData request)
    {
        var row = Rows.Find(row => row.Id == request.giftId);
        if (row is null || StatusOf(row) == GachaGiftStatus.NotReached) return NetWorkErrorCode.INVALID_PARAM;
        if (StatusOf(row) == GachaGiftStatus.Claimed) return NetWorkErrorCode.GACHA_GIFT_REWARD_REPEAT_ERROR;

        var reply = new GiftRewardData { giftId = row.Id };
        // Types and counts are lists joined by underscores and paired by position: "3_5" with
        // "1_2" means one of type 3 and two of type 5. Zip ends with the shorter list.
        foreach (var (number, count) in StoreGoods.Numbers(row.Type, '_').Zip(StoreGoods.Numbers(row.Num, '_')))
        {
            var type = (GachaRewardType)number;
            if (type == GachaRewardType.GachaBox) reply.hunchItem = gacha.Give(gacha.Pool.OpenBox(player.Random));
            else if (type != GachaRewardType.CharaterUnivPieceSelfChose) GiveGoods(type, row.TypeId, count, reply);
            else if (!GiveChoice(row.TypeId, count, request.rewardItemList)) return NetWorkErrorCode.INVALID_PARAM;
        }

        round.ClaimedGifts.Add(row.Id);
        reply.changeItemList = gacha.Bill.Totals;
        return reply;
    }

    /// <summary>
    /// Claimed is tested first, since a claimed gift has its draws as well.
    /// </summary>
    private GachaGiftStatus StatusOf(Gacha_GachaGift1 row) =>
        round.ClaimedGifts.Contains(row.Id) ? GachaGiftStatus.Claimed
        : round.Draws >= row.NeedNum ? GachaGiftStatus.Claimable
        : GachaGiftStatus.NotReached;

    private void GiveGoods(GachaRewardType type, int goods, int count, GiftRewardData reply)
    {
        // The flower types follow one another like the flowers' ids, so the offset picks the
        // flower and the row's TypeId is not used. WishGacha.TypeOfGoods does the reverse.
        if (type is >= GachaRewardType.HumanitiesFlower and <= GachaRewardType.NaturalFlower)
            goods = Flowers.First + (type - GachaRewardType.HumanitiesFlower);

        var item = gacha.Give(new Prize(PrizeKind.Goods, goods, count));
        // Above zero only when Give booked another flower instead.
        if (item.oldIdAndNewId > 0) reply.giftFlowerDataList.Add(new(goods, count, item.oldIdAndNewId, item.flowerSum));
    }

    private bool GiveChoice(int bag, int count, List<CBagItem> chosen)
    {
        var offered = player.Tables.Rows<Goods_RandomBag>().Where(row => row.GroupId == bag).ToDictionary(row => row.Id);
        // The whole choice is checked before any of it is booked. The sum is a long so that huge
        // amounts fail the comparison instead of overflowing, and the sign test stops 7 and -2
        // from passing as 5.
        if (chosen.Sum(item => (long)item.itemNum) != count
            || !chosen.TrueForAll(item => item.itemNum > 0 && offered.ContainsKey(item.itemId)))
            return false;

        // One pick can hold several goods: 3 picks of an entry with Count 2 give 6.
        foreach (var item in chosen) gacha.Bill.Give(offered[item.itemId].VarId, item.itemNum * offered[item.itemId].Count);
        return true;
    }
}
