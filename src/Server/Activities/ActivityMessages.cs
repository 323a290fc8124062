using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The server's side of one activity of the calendar. It is found by itself.</summary>
internal abstract class ActivityMessages(ActivityOpenStateType type) : IMessages
{
    public ActivityOpenStateType Type => type;

    public abstract void Map(MessageRoutes routes);

    /// <summary>The current round, after closing the one that the player has left behind and opening the new one.</summary>
    public Round RoundOf(Player player)
    {
        var round = Calendar.RoundOf(player, type);
        var name = $"round/{type}";
        var last = player.Note<LastRound>(name);

        // During a pause, one that a clock was ahead for has yet to come.
        if (round.Period.Holds(last.Number) && (round.IsRunning || last.Number > round.Number))
        {
            if (last.IsClosed) player.Goods.ChangeAside(() => Reopen(player, name, last));
            return round;
        }

        if (last is { Number: > 0, IsClosed: false }) Close(player, name, last);
        if (round.IsRunning)
        {
            player.Goods.ChangeAside(() => StartRound(player, round));
            player.Keep(name, new LastRound { Number = round.Number });
        }

        return round;
    }

    /// <summary>Adds the red point and the activity's own fields to a record that has its state, times and kit.</summary>
    public virtual void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
    }

    /// <summary>The activity's own goods, which are worth nothing after a round and no reward; 0 for none.</summary>
    protected virtual int TokenOf(Player player) => 0;

    /// <summary>Runs once for each player and round, before anything else of that round: the place to reset its state.</summary>
    protected virtual void StartRound(Player player, Round round)
    {
    }

    /// <summary>
    /// Runs once after a round that the player saw has ended: the place to pay what was earned and not claimed. The game shows the player
    /// what that brought. It leaves the state to <see cref="StartRound"/>: the round opens again if the clock was ahead.
    /// </summary>
    protected virtual void CloseRound(Player player, int number)
    {
    }

    /// <summary>Runs when a closed round goes on, since only a clock that was ahead had ended it.</summary>
    protected virtual void ReopenRound(Player player)
    {
    }

    private void Close(Player player, string name, LastRound last)
    {
        var token = TokenOf(player);
        var (tokens, gained) = (player.Goods.Count(token), player.Goods.Gained(token));
        RoundPayout.Note(player, type, last.Number, token, () => CloseRound(player, last.Number));
        player.Keep(name, last with { IsClosed = true, Tokens = tokens + (int)(player.Goods.Gained(token) - gained) });
    }

    private void Reopen(Player player, string name, LastRound last)
    {
        if (TokenOf(player) is > 0 and var token) player.Goods.Set(token, last.Tokens);
        ReopenRound(player);
        player.Keep(name, last with { IsClosed = false });
    }

    /// <summary>The last round that the player has seen.</summary>
    private sealed record LastRound
    {
        public int Number { get; init; }

        public bool IsClosed { get; init; }

        /// <summary>The activity's own goods at its end.</summary>
        public int Tokens { get; init; }
    }
}
