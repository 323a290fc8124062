/*
 * Connects the first seven days to the game's messages, to the counting of acts and to the start
 * and end of the activity's round. Claims run through Answer, which checks the round, does the
 * work on a fresh SevenSign, stores it and describes the whole state in the reply. Acts reach the
 * tasks through Count, and CloseRound pays what was left unclaimed. After the round has ended,
 * GiveMissingPieces can complete the chosen characters once.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The tasks of a player's first seven days.</summary>
internal sealed class SevenSignMessages() : ActivityMessages(ActivityOpenStateType.SevenSign), IActCounter
{
    protected override int TokenOf(Player player) => SevenSign.Token;

    public override void Map(MessageRoutes routes)
    {
        // The game asks while it logs in, before the login itself is counted.
        routes.On(NetMessageId.SEVEN_SIGN_GLOBAL_CONFIG, (Player player) => Answer(player, (sign, _) =>
        {
            sign.CountLogin();
            return true;
        }));
        routes.On(NetMessageId.SEVEN_SIGN_TASK_REWARD, (Player player, SevenSignTaskRewardReqData request) =>
            Answer(player, (sign, reply) => sign.ClaimTask(request.taskId, reply)));
        routes.On(NetMessageId.SEVEN_SIGN_Box_REWARD, (Player player, SevenSignBoxRewardReqData request) =>
        {
            // Status 1 marks a model that the device reports as owned; ClaimBox pays coins for
            // those instead of the model.
            var owned = request.sevenTaskBoxMode.Where(model => model.modelStatus == 1).Select(model => model.modelId).ToList();
            return Answer(player, (sign, reply) => sign.ClaimBox(request.taskBoxId, owned, reply));
        });
        routes.On(NetMessageId.SEVEN_SIGN_RECEIVE_CHARACTOR_PIECE, GiveMissingPieces);
    }

    public void Count(Player player, PlayerAct act, int amount, int subject)
    {
        // Acts outside the running round are dropped, so progress can't grow before or after it.
        if (!RoundOf(player).IsRunning) return;

        var sign = new SevenSign(player);
        sign.Count(act, amount, subject);
        sign.Keep();
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var sign = new SevenSign(player);
        // The red point needs a running round, while the token total below is sent in any state.
        record.redPoint = round.IsRunning && sign.HasReward ? 1 : 0;
        record.changeItemList = [player.Goods.Total(SevenSign.Token)];
    }

    protected override void CloseRound(Player player, int number)
    {
        var sign = new SevenSign(player);
        // Settle only changes the state in memory and the player's goods; without the Keep after
        // it, the claims would not be recorded as paid.
        sign.Settle();
        sign.Keep();
    }

    /// <summary>Completes the characters of the days, once, after what was left unclaimed has been paid.</summary>
    private Reply<FreeReceivedCharactorPieceData> GiveMissingPieces(Player player, FreeReceivedCharactorPieceReqData asked)
    {
        if (RoundOf(player).State != ActivityOpenStateEnum.Ended) return NetWorkErrorCode.INVALID_PARAM;
        // The mark comes after the check of the round, so asking too early doesn't use up the one
        // time. It is used up even if no piece turns out to be missing.
        if (!player.Marks.Make("character/sign-in-pieces")) return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;

        var gift = new FreeReceivedCharactorPieceData { type = asked.type };
        // Ids for which no character is found are dropped by OfType.
        foreach (var character in Character.RulesOf(player).SignInCharacters.Select(id => Character.Find(player, id)).OfType<Character>())
        {
            // Complete characters are skipped, so the list holds no items with a count of 0.
            if (character.MissingPieces() is > 0 and var missing) gift.itemList.Add(StoreGoods.Item(character.Row.CharShard, missing));
        }

        gift.changeItemList = StoreGoods.Add(player, gift.itemList);
        return gift;
    }

    /// <summary>A refusal undoes the request, so an ended round is left to be closed by the next question for the open states.</summary>
    private Reply<SevenSignGlobalData> Answer(Player player, Func<SevenSign, SevenSignGlobalData, bool> work)
    {
        // The calendar is asked directly, and RoundOf of this activity only once the round is
        // known to be running.
        if (!Calendar.RoundOf(player, Type).IsRunning) return NetWorkErrorCode.SEVEN_TASK_NO_TIMES;

        var (round, sign, reply) = (RoundOf(player), new SevenSign(player), new SevenSignGlobalData());
        // False means unknown or unfinished and leaves before Keep. A repeated claim is true and
        // gets the full state with empty item lists.
        if (!work(sign, reply)) return NetWorkErrorCode.INVALID_PARAM;
        sign.Keep();
        return sign.Describe(round, reply);
    }
}
