/*
 * Answers the board's requests: Map sends each through WhileOpen, which checks the round, builds
 * the board, runs the handler and stores the state. BoardOf builds a new board per request from
 * the kit of the player's round and the config tables. Describe fills the activity's entry in the
 * overall list without storing anything. SpinWheel does not pass through WhileOpen, so it stores
 * the board itself. Fill writes the fields that the config and roll replies share.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The adventure board's messages. The board stays closed while one of its floors is damaged.</summary>
internal sealed class AdventureMessages() : ActivityMessages(ActivityOpenStateType.Adventure)
{
    private const int SingleDice = 1, Pack = 2;
    private const int ForCoins = 2;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ADVENTURE_GLOBAL_CONFIG, (Player player, AdventureConfigReqData _) =>
            WhileOpen<AdventureConfigData>(player, board => Describe(player, board)));
        routes.On(NetMessageId.ADVENTURE_ROLL, (Player player, AdventureRollReqData request) =>
            WhileOpen(player, board => Roll(player, board, request)));
        // The shop does not use the board, yet it is closed with it, since WhileOpen refuses when
        // the round is over or a floor cannot be read.
        routes.On(NetMessageId.ADVENTURE_SHOP_QUERY, (Player player, AdventureConfigReqData _) =>
            WhileOpen<AdventureShopData>(player, _ => new AdventureShopData { itemList = new AdventureShop(player).Describe() }));
        routes.On(NetMessageId.ADVENTURE_SHOP_EXCHANGE, (Player player, AdventureShopExchangeReqData request) =>
            WhileOpen(player, _ => new AdventureShop(player).Trade(request.shopId)));
        routes.On(NetMessageId.ADVENTURE_BUY_DICE, (Player player, AdventureBuyDiceReqData request) =>
            WhileOpen(player, board => Buy(player, board, request.type)));
        routes.On(NetMessageId.ADVENTURE_GET_DAILY_GIFT, (Player player, AdventureDailyGiftReqData request) =>
            WhileOpen(player, board => TakeGift(player, board, request)));
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // Without a readable board the activity is shown as not begun, whatever the round says.
        if (BoardOf(player) is not { } board)
        {
            record.openState = (int)ActivityOpenStateEnum.UnStarted;
            return;
        }

        record.isFinish = board.State.IsFinished ? 1 : 0;
        // The board can be read during a pause too, but there is nothing to do then, so the
        // running round is asked first.
        record.redPoint = round.IsRunning && HasSomethingToDo(player, board) ? 1 : 0;
    }

    /// <summary>Spins the board's wheel, also after the end of the event: its first spin was won.</summary>
    public static Reply<object> SpinWheel(Player player, ReqTurntableDataReceive request)
    {
        if (BoardOf(player) is not { } board) return NetWorkErrorCode.INVALID_PARAM;

        // Held in a variable, because board.Wheel builds a new object at each read, and the button
        // is asked after the spin.
        var wheel = board.Wheel;
        var reply = wheel.Spin(request);
        // No button means that no spin is left, so the used-up wheel is dropped and the next one
        // won starts from nothing.
        if (wheel.Button == TurntableButton.None) board.State.Wheel = null;
        board.Keep();
        return reply;
    }

    /// <summary>
    /// Null when the floors cannot be read. Callers treat that as a closed board.
    /// </summary>
    private static AdventureBoard? BoardOf(Player player)
    {
        var kit = Calendar.RoundOf(player, ActivityOpenStateType.Adventure).Kit;
        var board = AdventureFloors.BoardOf(kit, player.Tables.Rows<AdventureConfig_AdventureConfig>());
        var floors = AdventureFloors.Read(
            board, player.Tables.Rows<AdventureConfig_AdventureMap>(), player.Tables.Rows<AdventureConfig_AdventureEventVar>());
        return floors is null ? null : new(player, board, floors);
    }

    /// <summary>
    /// A finished board has nothing left, although free rolls may remain: it refuses rolls, and its
    /// full boxes were paid with the last model.
    /// </summary>
    private static bool HasSomethingToDo(Player player, AdventureBoard board) =>
        !board.State.IsFinished && (board.FreeRollsLeft > 0 || new AdventureGifts(player, board).HasFullOne);

    private static Reply<AdventureRollData> Roll(Player player, AdventureBoard board, AdventureRollReqData request)
    {
        var reply = board.Roll(request);
        if (reply.Data is not { } roll) return reply;

        // A finished board refuses to roll, so this is true only for the roll that finished it.
        // The boxes are taken before Fill, so that its gift list and red point show them as taken.
        if (board.State.IsFinished) TakeGifts(player, board, roll);
        Fill(player, board, roll);
        roll.autoRoll = board.State.Waiting == default ? 0 : 1;
        return roll;
    }

    /// <summary>The finished overlay covers the boxes, so the last model brings those that are full.</summary>
    private static void TakeGifts(Player player, AdventureBoard board, AdventureRollData roll)
    {
        // The roll's own bill is already listed, so the boxes get a second one, whose goods are
        // appended.
        var bill = new Bill(player);
        new AdventureGifts(player, board).TakeAll(bill);
        roll.changeItemList.AddRange(bill.Totals);
    }

    private static AdventureConfigData Describe(Player player, AdventureBoard board)
    {
        var (state, rules) = (board.State, board.Rules);
        // The open event may be a waiting move or a free spin of the wheel; the move goes first.
        var data = Fill(player, board, new AdventureConfigData
        {
            activityId = state.Board,
            openState = (int)ActivityOpenStateEnum.Started,
            floor = state.Floor,
            coordinateId = state.Position,
            coordinateState = board.OpenEvent == default ? 0 : 1,
            coordinateType = board.OpenEvent,
            generalDicePrice = rules.DicePrice,
            generalDiceVipPrice = rules.VipDicePrice,
            riskTourismComeonPack = PackOf(player, rules),
        });
        data.allFinishEventList = state.Spent;
        return data;
    }

    /// <summary>Adds what does not depend on the floor.</summary>
    private static T Fill<T>(Player player, AdventureBoard board, T reply) where T : AdventureReply
    {
        reply.freeDice = board.FreeRollsLeft;
        reply.allGiftList = new AdventureGifts(player, board).Describe();
        // A distance and not a cell, in spite of the name: -2 leads two cells back, and 0 means
        // that no drawn move waits.
        reply.backToId = board.State.Move;
        reply.rollFinished = board.State.IsFinished ? 1 : 0;
        reply.redPoint = HasSomethingToDo(player, board) ? 1 : 0;
        return board.Wheel.Describe(reply);
    }

    /// <summary>
    /// Sells a single dice for coins or the pack for diamonds. An unknown type throws before
    /// anything is paid.
    /// </summary>
    private static Reply<AdventureBuyDiceData> Buy(Player player, AdventureBoard board, int type)
    {
        var (bill, rules) = (new Bill(player), board.Rules);
        var isPaid = type switch
        {
            SingleDice => bill.Sell(
                StoreGoods.Item(Goods.Coin, MonthCard.IsRunning(player) ? rules.VipDicePrice : rules.DicePrice),
                [StoreGoods.Item(AdventureGoods.Dice, 1)]),
            Pack => bill.Sell(StoreGoods.Item(Goods.Diamond, PackPrice(player, rules).Now), PackOf(player, rules).awardList),
            _ => throw new RefusedException(NetWorkErrorCode.INVALID_PARAM),
        };
        if (!isPaid) return type == Pack ? NetWorkErrorCode.ADVENTURE_DIAMOND_NOTENOUGH : NetWorkErrorCode.ADVENTURE_COIN_NOTENOUGH;

        // Raised only after the sale, which has to charge the old price. The reply below reads the
        // pack again and so shows the new one: by the default rules 60 is paid and 70 shown. Packs
        // do not count as dice bought.
        if (type == Pack) PackPrice(player, rules).Raise();
        else board.State.DiceBought++;
        return new AdventureBuyDiceData
        {
            type = type,
            changeItemList = bill.Totals,
            buyCount = board.State.DiceBought,
            generalDicePrice = rules.DicePrice,
            generalDiceVipPrice = rules.VipDicePrice,
            riskTourismComeonPack = PackOf(player, rules),
            redPoint = HasSomethingToDo(player, board) ? 1 : 0,
        };
    }

    /// <summary>
    /// Built anew at each call; the fixed name ties the calls together, so that a price raised in
    /// Buy is the one PackOf reads.
    /// </summary>
    private static RisingPrice PackPrice(Player player, AdventureRules rules) =>
        new(player, "adventure/pack", rules.PackPrice, rules.PackPriceStep);

    /// <summary>
    /// Serves both as the offer shown and as the goods that Buy hands over, so the two cannot
    /// differ.
    /// </summary>
    private static AdventureComeOnPack PackOf(Player player, AdventureRules rules) => new()
    {
        packId = 1,
        awardList =
        [
            StoreGoods.Item(AdventureGoods.Dice, rules.PackDice),
            StoreGoods.Item(AdventureGoods.RedDice, rules.PackRedDice),
        ],
        buyHcPrice = PackPrice(player, rules).Now,
    };

    private static Reply<AdventureDailyGiftData> TakeGift(Player player, AdventureBoard board, AdventureDailyGiftReqData request)
    {
        // The same gifts object takes the box and describes the list, so the reply shows the box
        // as it is after the taking.
        var (bill, gifts) = (new Bill(player), new AdventureGifts(player, board));
        if (!gifts.Take(bill, request.id, request.type == ForCoins)) return NetWorkErrorCode.BUSINESS_ERROR;

        return new AdventureDailyGiftData
        {
            id = request.id,
            type = request.type,
            changeItemList = bill.Totals,
            allGiftList = gifts.Describe(),
            redPoint = HasSomethingToDo(player, board) ? 1 : 0,
        };
    }

    /// <summary>Works on the player's board and stores it; a refusal undoes both.</summary>
    private Reply<T> WhileOpen<T>(Player player, Func<AdventureBoard, Reply<T>> work)
    {
        // The round is checked first, so no board is built outside it.
        if (!RoundOf(player).IsRunning || BoardOf(player) is not { } board) return NetWorkErrorCode.ACTEND_ERROR;

        // A RefusedException from the work leaves before Keep, while a refusal returned as a code
        // passes through it. Merely asking for the config also stores a board that was newly
        // begun.
        var reply = work(board);
        board.Keep();
        return reply;
    }
}
