using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The server's side of one activity of the calendar. It is found by itself.</summary>
internal abstract class ActivityMessages(ActivityOpenStateType type) : IMessages
{
    public ActivityOpenStateType Type => type;

    public abstract void Map(MessageRoutes routes);

    /// <summary>The current round, after closing those that have ended since the last visit, and starting this one if it is new.</summary>
    public Round RoundOf(Player player)
    {
        var round = Calendar.RoundOf(player, type);
        var seen = SeenRounds.Of(player, type);
        if (seen.Current != round.Current) player.Goods.ChangeAside(() => Enter(player, round, seen));
        return round;
    }

    /// <summary>Adds the red point and the activity's own fields to a record that has its state, times and kit.</summary>
    public virtual void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
    }

    /// <summary>The activity's own goods, which are worth nothing after a round and no reward; 0 for none.</summary>
    protected virtual int TokenOf(Player player) => 0;

    /// <summary>Runs once for each player and round, before anything else of that round.</summary>
    protected virtual void StartRound(Player player, Round round)
    {
    }

    /// <summary>
    /// Runs after a round that the player saw has ended: the place to pay what was earned and not claimed. The game shows the player what
    /// that brought. The round goes on, and is closed again, if only a clock that was ahead had ended it.
    /// </summary>
    protected virtual void CloseRound(Player player, int number)
    {
    }

    private void Enter(Player player, Round round, SeenRounds seen)
    {
        if (seen.Current > 0)
        {
            seen.Rounds[seen.Current].Tokens = player.Goods.Count(TokenOf(player));
            SetTokens(player, 0);
        }

        var isNew = !seen.Rounds.ContainsKey(round.Number);
        var ended = seen.MoveTo(round);

        // What a round pays may count for this activity, which must not enter the round again then.
        seen.Keep(player, type);
        foreach (var (number, left) in ended) left.Tokens = Close(player, number, left.Tokens);
        if (round.IsRunning && isNew) StartRound(player, round);
        else if (round.IsRunning) SetTokens(player, seen.Rounds[round.Number].Tokens);
        seen.Keep(player, type);
    }

    /// <summary>Answers the tokens with which the round would go on.</summary>
    private int Close(Player player, int number, int tokens)
    {
        var token = TokenOf(player);
        var gained = player.Goods.Gained(token);
        SetTokens(player, tokens);
        RoundPayout.Note(player, type, number, token, () => CloseRound(player, number));
        return tokens + (int)(player.Goods.Gained(token) - gained);
    }

    private void SetTokens(Player player, int count)
    {
        if (TokenOf(player) is > 0 and var token) player.Goods.Set(token, count);
    }
}
