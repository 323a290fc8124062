/*
 * Routes the four lottery messages and describes the activity for the list of open states. The
 * handlers only choose which Lottery method runs; Answer finds the round, builds the Lottery,
 * checks that the round is running and stores the state afterwards. Describe merely reads, so it
 * does not call Keep.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The character lottery's messages. Every reply but a shortage of ad tickets carries the whole state.</summary>
internal sealed class LotteryMessages() : ActivityMessages(ActivityOpenStateType.CharLottery)
{
    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.CHAR_LOTTERY_GLOBAL_CONFIG, Read);
        routes.On(NetMessageId.CHAR_LOTTERY_MAKE_WISH, Wish);
        routes.On(NetMessageId.CHAR_LOTTERY_HUNCH_ITEM, Turn);
        routes.On(NetMessageId.CHAR_LOTTERY_RESET, Reset);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // The red point shows while a free card is within reach, even if the player has to make a
        // wish first.
        var lottery = new Lottery(player, round);
        (record.chars, record.redPoint) = (lottery.Characters, round.IsRunning && lottery.OffersFreeCard ? 1 : 0);
    }

    private Reply<object> Read(Player player) => Answer(player, lottery => lottery.Reply());

    private Reply<object> Wish(Player player, CharLotteryMakeWishReqData request) =>
        Answer(player, lottery => lottery.Reply(lottery.Wish(request.charId)));

    private Reply<object> Turn(Player player, CharLotteryItemReqData request) => Answer(player, lottery => lottery.Turn(request));

    private Reply<object> Reset(Player player) => Answer(player, lottery => lottery.Reset());

    private Reply<object> Answer(Player player, Func<Lottery, Reply<object>> work)
    {
        var round = RoundOf(player);
        var lottery = new Lottery(player, round);
        // Outside a running round the work does not run at all, and the player gets the unchanged
        // state with CHAR_LOTTERY_END.
        var reply = round.IsRunning ? work(lottery) : lottery.Reply(NetWorkErrorCode.CHAR_LOTTERY_END);
        lottery.Keep();
        return reply;
    }
}
