/*
 * Connects the graffiti room's messages with GraffitiRoom, which holds the rules, and turns its
 * results into reply records. Each message goes through WhileOpen, which builds the room, refuses
 * when the round is over or the room has no levels, runs the handler and then stores the room.
 * Handlers therefore only change the room and describe it afterwards. BuyPack stands apart: it is
 * called for items of the diamond shop and checks the round itself.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The graffiti room's messages. The room stays closed while a row of its floors is damaged.</summary>
internal sealed class GraffitiMessages() : ActivityMessages(ActivityOpenStateType.GraffitiChamber)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.GRAFFITICHAMBER_GLOBAL_CONFIG, (Player player, GraffitiChamberGlobalConfigReqData _) =>
            WhileOpen<GraffitiChamberGlobalData>(player, room => Describe(player, room)));
        routes.On(NetMessageId.GRAFFITICHAMBER_BRUSH_CONFIG, (Player player, GraffitiChamberBrushReqData request) =>
            WhileOpen(player, room => Draw(player, room, request)));
        routes.On(NetMessageId.GRAFFITICHAMBER_GIFTREWARD_DATA, (Player player, GraffitiChamberGiftReqData request) =>
            WhileOpen(player, room => TakeGift(player, room, request)));
        routes.On(NetMessageId.GRAFFITICHAMBER_BUYBRUSH_DATA, (Player player, GraffitiChamberBuyBrushReqData _) =>
            WhileOpen(player, room => BuyBrush(player, room)));
        routes.On(NetMessageId.GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, (Player player, GraffitiChamberGlobalConfigReqData _) =>
            WhileOpen(player, room => SellLeftovers(player, room)));
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var room = new GraffitiRoom(player);
        // Matches WhileOpen, which refuses messages for a room without levels.
        if (room.Levels.Count == 0) record.openState = (int)ActivityOpenStateEnum.UnStarted;
        // A finished room with leftovers is still reported as unfinished, as SellLeftovers has
        // work to do there.
        record.isFinish = room.State.IsFinished && !room.HasLeftovers ? 1 : 0;
        record.redPoint = round.IsRunning && room.HasSomethingToDo ? 1 : 0;
    }

    /// <summary>Sells the pack if an item of the diamond shop is that; null for other items.</summary>
    public static Reply<GoodsBuyItemResult>? BuyPack(Player player, int item)
    {
        // Null tells the caller that the item is something else. This has to come before the check
        // of the round, or a closed room would refuse items that have nothing to do with it.
        if (!StoreGoods.Numbers(GraffitiRoom.ConfigOf(player)?.DiamondGoodsId, '|').Contains(item)) return null;

        if (!Calendar.RoundOf(player, ActivityOpenStateType.GraffitiChamber).IsRunning) return NetWorkErrorCode.ACTEND_ERROR;

        var room = new GraffitiRoom(player);
        if (!room.BuyPack()) return NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;

        // Read after the purchase, so the balances are the new ones and the price is the one that
        // now applies.
        return new GoodsBuyItemResult
        {
            id = item,
            diamond = player.Goods.Count(Goods.Diamond),
            coin = player.Goods.Count(Goods.Coin),
            brushNum = room.Brushes,
            comeOnGiftDiamond = room.PackPrice.Now,
        };
    }

    private static Reply<GraffitiChamberGlobalData> Draw(Player player, GraffitiRoom room, GraffitiChamberBrushReqData request)
    {
        List<int> latest = [];
        // The list goes in empty for the room to fill with the cells of this draw; it is used only
        // if the draw succeeds.
        var code = room.Draw(request.floorsNum, request.brushState, latest);
        if (code != NetWorkErrorCode.OK) return code;

        // The cells are read before FinishFloor, so the answer still shows the floor that was
        // drawn on, while the rest of the data describes the room after it. Swapping the steps
        // could lose the picture of a floor's last draw.
        var cells = CellsOf(room, latest);
        room.FinishFloor();
        var data = Describe(player, room);
        data.gridData = cells;
        return data;
    }

    /// <summary>
    /// The newest cells are tested first, because a cell can be in both lists: with 3 and 7 open
    /// and 7 the latest, 7 is CanReceive, 3 is HaveReceive and the others are NotOpen. An empty
    /// list of latest cells gives no CanReceive.
    /// </summary>
    private static List<GraffitiChamberGridPuzzleData> CellsOf(GraffitiRoom room, List<int> latest) =>
    [
        .. Enumerable.Range(1, GraffitiRoom.CellsPerFloor).Select(cell => new GraffitiChamberGridPuzzleData(
            cell,
            latest.Contains(cell) ? OpenGridState.CanReceive
            : room.State.Open.Contains(cell) ? OpenGridState.HaveReceive
            : OpenGridState.NotOpen)),
    ];

    private static GraffitiChamberGlobalData Describe(Player player, GraffitiRoom room)
    {
        var (state, levels, gifts) = (room.State, room.Levels, room.Gifts.ToList());
        // Caps the shown progress at what the last gift needs: with gifts at 50 and 100, a count
        // of 130 shows as 100. Without gifts, both numbers are 0.
        var last = gifts.Count == 0 ? 0 : gifts.Max(gift => gift.giftExchageNum);
        // Floors count from 1 and the list from 0. On floor 3 the previous level is at index 1, or
        // at index 2 once the room is finished, as floor 3 is then done too; on floor 1 the index
        // is -1 and gives the default. The present floor is indexed directly, so it has to lie
        // within the list.
        return new()
        {
            openState = (int)ActivityOpenStateEnum.Started,
            floorsMaxNum = levels.Count,
            floorsNum = state.Floor,
            prefloorsLevelId = levels.ElementAtOrDefault(state.IsFinished ? state.Floor - 1 : state.Floor - 2),
            floorsLevelId = levels[state.Floor - 1],
            giftMaxProgress = last,
            giftProgress = Math.Min(state.Cells, last),
            brushNum = room.Brushes,
            brushFreeTimes = room.FreeCellsLeft,
            brushBuyPrice = room.BrushPrice.Now,
            redPoint = room.HasSomethingToDo ? 1 : 0,
            diamond = player.Goods.Count(Goods.Diamond),
            coin = player.Goods.Count(Goods.Coin),
            comeOnGiftDiamond = room.PackPrice.Now,
            comeOnGiftBuyAddedDiamond = room.Rules.PackPriceStep,
            gridData = CellsOf(room, []),
            giftData = gifts,
            comeOnGiftRewardData = [new(room.Rules.PackBrushes, room.Rules.PackCoins)],
        };
    }

    private static Reply<GraffitiChamberReceiveGiftData> TakeGift(Player player, GraffitiRoom room, GraffitiChamberGiftReqData request)
    {
        if (!room.TakeGift(request.giftId, request.receiveType == 1)) return NetWorkErrorCode.GRAFFITI_GIFT_STATUSERROR;

        // The gift is looked up again after it was taken, so the reply carries its present state.
        // First throws on an unknown id, so this has to stay behind the successful TakeGift.
        return new GraffitiChamberReceiveGiftData
        {
            receiveType = request.receiveType,
            brushTotalNum = room.Brushes,
            coin = player.Goods.Count(Goods.Coin),
            redPoint = room.HasSomethingToDo ? 1 : 0,
            giftData = room.Gifts.First(gift => gift.giftId == request.giftId),
        };
    }

    private static Reply<object> BuyBrush(Player player, GraffitiRoom room)
    {
        var bill = new Bill(player);
        // The room charges the bill that it is given, so the same bill can name the shortage when
        // the purchase fails.
        if (!room.BuyBrush(bill)) return bill.Shortage;

        return new GraffitiChamberBuyBrushData
        {
            openState = (int)ActivityOpenStateEnum.Started,
            brushTotalNum = room.Brushes,
            buyCount = room.State.BrushesBought,
            brushBuyPrice = room.BrushPrice.Now,
            coin = player.Goods.Count(Goods.Coin),
        };
    }

    private static Reply<GraffitiChamberGlobalData> SellLeftovers(Player player, GraffitiRoom room)
    {
        if (!room.HasLeftovers) return NetWorkErrorCode.GRAFFITI_GIFT_STATUSERROR;

        // The room is described after the sale, so brushes, coins and red point already reflect
        // it.
        room.SellLeftovers();
        return Describe(player, room);
    }

    /// <summary>Works on the player's room and stores it; a refusal undoes both.</summary>
    private Reply<T> WhileOpen<T>(Player player, Func<GraffitiRoom, Reply<T>> work)
    {
        var room = new GraffitiRoom(player);
        // Describe indexes the levels by floor and would throw on an empty list, so a room without
        // levels is turned away before any handler runs.
        if (!RoundOf(player).IsRunning || room.Levels.Count == 0) return NetWorkErrorCode.ACTEND_ERROR;

        var reply = work(room);
        // Runs after each handler that returns, whatever its reply, so handlers need not store the
        // room; an exception skips it.
        room.Keep();
        return reply;
    }
}
