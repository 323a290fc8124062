/*
 * Works out a player's tokens and targets for one round of the limited collection. Tokens come
 * from two sources: levels queued by Credit, and pieces gained beyond a stored baseline. Waiting
 * values both, Receive turns them into tokens, Targets compares the tokens with each reward's
 * threshold, and Pay hands out a reached one. Queue, claims, baselines and buffs change only in
 * memory until Keep is called, whereas goods and marks are changed through the player straight
 * away.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's tokens and targets. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class LimitedCollection
{
    public const int Id = 4;
    public const int Token = 703;
    private const string Name = "limited collection";

    private readonly Player player;
    private readonly Round round;
    private readonly LimitedCollectNote note;
    private readonly LimitedCollectState state;

    /// <param name="round">An earlier round; the present one unless given.</param>
    public LimitedCollection(Player player, Round? round = null)
    {
        this.player = player;
        this.round = round ?? Calendar.RoundOf(player, ActivityOpenStateType.LimitedCollect);
        note = player.Note<LimitedCollectNote>(Name);
        // The state is this round's entry inside the note, so keeping the note stores both.
        // Baselines and buffs lie outside the rounds and are shared by them.
        state = note.Rounds.Of(this.round.Number);
    }

    private Collection_CollectionConfig? Config => player.Tables.Rows<Collection_CollectionConfig>().Find(row => row.Id == Id);

    private List<LimitedCollectActivityData> Sources => LimitedCollectActivityData.Parse(Config?.Activities);

    /// <summary>
    /// Both kinds of pieces of each source character count. Zero stands for no goods, and
    /// duplicates must go because CountPieces uses the numbers as dictionary keys, which would
    /// throw on a repeated one.
    /// </summary>
    private IEnumerable<int> PieceGoods => player.Tables.Rows<Charactors_Charactor>()
        .Where(row => Sources.Exists(source => source.chaId == row.Id))
        .SelectMany(row => new[] { row.CharShard, row.CharShardSecond })
        .Where(goods => goods > 0)
        .Distinct();

    private List<Collection_CollectionReward> AllRewards => player.Tables.Rows<Collection_CollectionReward>();

    /// <summary>The goods and buffs of every round, and the models of this round's kit.</summary>
    private IEnumerable<Collection_CollectionReward> Rewards
    {
        get
        {
            // Only model rewards depend on the kit; goods and buffs pass the filter in every
            // round.
            var models = KitTurns.ModelsOf(player, round.Kit);
            return AllRewards.Where(row => !IsModel(row) || models.Contains(row.TypeId));
        }
    }

    public void Keep() => player.Keep(Name, note);

    /// <summary>Counts the pieces that are gained from now on.</summary>
    public void CountPieces() => note.CountedPieces = PieceGoods.ToDictionary(goods => goods, player.Goods.Gained);

    /// <summary>A level earns tokens once, and only if it belongs to the kit of a source.</summary>
    public void Credit(IEnumerable<int> levels)
    {
        var kits = Sources.ConvertAll(source => source.kitId);
        // The kit's KitPuzzleName counts as a level too, beside the numbers in its LevelArray.
        var counted = player.Tables.Rows<LevelKit_LevelKit>().Where(kit => kits.Contains(kit.Id))
            .SelectMany(kit => StoreGoods.Numbers(kit.LevelArray, '_').Append(kit.KitPuzzleName))
            .Where(level => level > 0);
        // The mark is made last, only for levels that belong to a source's kit. A level outside
        // the kits stays unmarked and can still earn tokens when a later source includes it. The
        // mark's name holds no round, so a level that has earned does not earn again in another
        // one.
        state.Levels.AddRange(levels.Intersect(counted).Where(level => player.Marks.Make($"collection/level/{level}")));
    }

    /// <summary>
    /// Pieces are measured by gains, not by what the player holds: a baseline of 40 and gains of 55
    /// leave 15 waiting. Kinds without new gains are left out.
    /// </summary>
    public List<LimitedCollectScoreData> Waiting() =>
    [
        .. state.Levels.Select(level => Score(level, LimitedCollectScoreData.Level, 1)),
        .. note.CountedPieces
            .Select(counted => Score(counted.Key, LimitedCollectScoreData.Pieces, player.Goods.Gained(counted.Key) - counted.Value))
            .Where(source => source.num > 0),
    ];

    public void Receive()
    {
        // The sum has to be taken before the queue is cleared and the baseline moved, since both
        // steps empty what Waiting finds.
        player.Goods.Add(Token, Waiting().Sum(source => source.score));
        state.Levels.Clear();
        CountPieces();
    }

    /// <summary>
    /// Thresholds are compared with the tokens held, and claiming takes none away: with 100 tokens,
    /// targets at 50 and at 100 are both reached. The list runs from the lowest threshold to the
    /// highest.
    /// </summary>
    public List<LimitedCollectTaskMsgData> Targets()
    {
        var tokens = player.Goods.Count(Token);
        return [.. Rewards.OrderBy(row => row.ExchageNum)
            .Select(row => new LimitedCollectTaskMsgData(
            row.Id, StatusOf(row, tokens), row.ExchageNum, (LimitedCollectRewardType)row.ExchageType, row.TypeId,
            row.ExchageGoodsNum, row.ExchageBuffLevel, row.ExchageBuffAddition))];
    }

    public List<LimitedCollectTaskMsgData> Reached() =>
        Targets().FindAll(target => target.taskStatus == LimitedCollectTaskStatus.CanExchange);

    /// <summary>Pays a target, and writes what it paid into the reply.</summary>
    public void Pay(LimitedCollectTaskMsgData target, LimitedCollectConfigData reply)
    {
        // Pay does not check the target itself, so callers must pass one from Reached. Recording
        // the id here is what turns its status to Exchanged and keeps it out of the next Reached.
        state.Claimed.Add(target.id);
        reply.taskIdList.Add(target.id);
        if (target.exchageType == LimitedCollectRewardType.Goods) PayGoods(target.typeId, target.exchageGoodsNum, reply);
        else if (target.exchageType == LimitedCollectRewardType.Buff) RaiseBuff(target, reply);
        else PayLevel(target, reply);
    }

    /// <summary>Completes a reply with the whole state.</summary>
    public LimitedCollectConfigData Describe(LimitedCollectConfigData reply)
    {
        (reply.activityId, reply.activities, reply.kitId) = (Id, Config?.Activities ?? "", round.Kit);
        (reply.openState, reply.startTime, reply.endTime) = ((int)round.State, round.StartTime, round.EndTime);
        (reply.resTimes, reply.totalScore) = (round.MillisecondsLeft(player.Now), player.Goods.Count(Token));
        (reply.collectScoreList, reply.collectRewardList, reply.bufferDataList) = (Waiting(), Targets(), Buffs());
        return reply;
    }

    /// <summary>The buffs that are in effect, for the arena's score.</summary>
    public List<CollectBufferData> Buffs() =>
        [.. note.Buffs.Select(buff => buff with { resTimes = buff.endTime - player.Now.ToUnixTimeMilliseconds() })
            .Where(buff => buff.resTimes > 0)];

    private static bool IsModel(Collection_CollectionReward row) => row.ExchageType == (int)LimitedCollectRewardType.Level;

    /// <summary>
    /// The count is capped at 100,000 before the cast, so that a large long cannot overflow the
    /// int. With an Integral of 3, 15 pieces score 45; a type without a row scores 0.
    /// </summary>
    private LimitedCollectScoreData Score(int id, int type, long count)
    {
        const int mostPieces = 100_000;
        var each = player.Tables.Rows<Collection_CollectionIntegral>().Find(row => row.Id == type)?.Integral ?? 0;
        var counted = (int)Math.Min(count, mostPieces);
        return new(id, type, each * counted, counted);
    }

    /// <summary>
    /// A claim is checked before the tokens, so a claimed target stays Exchanged whatever the
    /// balance. Holding exactly the threshold is enough.
    /// </summary>
    private LimitedCollectTaskStatus StatusOf(Collection_CollectionReward row, int tokens) =>
        state.Claimed.Contains(row.Id) ? LimitedCollectTaskStatus.Exchanged
        : tokens >= row.ExchageNum ? LimitedCollectTaskStatus.CanExchange
        : LimitedCollectTaskStatus.UnExchange;

    private void PayGoods(int type, int count, LimitedCollectConfigData reply) =>
        reply.changeItemList.Add(new CBagItem { itemId = type, itemNum = player.Goods.Add(type, count) });

    /// <summary>A better buff of an earlier round is not lowered; it lasts longer instead.</summary>
    private void RaiseBuff(LimitedCollectTaskMsgData target, LimitedCollectConfigData reply)
    {
        // The buff's end is reckoned from the end of the round and not from the moment of the
        // claim, so claiming early or late makes no difference.
        var end = player.Days.Midnight(round.End, Config?.BuffEffectiveTime ?? 0).ToUnixTimeMilliseconds();
        var won = new CollectBufferData(target.typeId, target.exchageBuffLevel, target.exchageBuffAddition, end, 0);
        // Only buffs still in effect compete, so an expired better one cannot return. Appending
        // the won buff keeps the sequence from being empty. If level 3 is running and level 2 is
        // won, level 3 stays and takes the new end; at equal levels MaxBy keeps the first, which
        // is the older one.
        var best = Buffs().Where(buff => buff.itemId == won.itemId).Append(won).MaxBy(buff => buff.level)!;
        note.Buffs.RemoveAll(buff => buff.itemId == won.itemId);
        note.Buffs.Add(best with { endTime = end });
        reply.buffUpPoint = 1;
    }

    private void PayLevel(LimitedCollectTaskMsgData target, LimitedCollectConfigData reply)
    {
        // Zero means that no crystal was given in the level's place, so there is nothing more to
        // report. Otherwise the crystal is paid as goods, and the reply names the level it
        // replaced.
        var crystal = LevelPrize.Grant(player, target.typeId);
        if (crystal == 0) return;

        PayGoods(crystal, 1, reply);
        reply.modelAndCrystal.Add(new(target.id, target.typeId, crystal));
    }
}
