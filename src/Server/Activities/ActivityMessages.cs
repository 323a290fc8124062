using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The server's side of one activity of the calendar. It is found by itself.</summary>
internal abstract class ActivityMessages(ActivityOpenStateType type) : IMessages
{
    public ActivityOpenStateType Type => type;

    /// <summary>
    /// What the player's notes hold of one round, by note and field: it comes back with the round when a wrong clock had led away from it.
    /// </summary>
    protected virtual Dictionary<string, string[]> RoundState => [];

    private string Name => $"round/{type}";

    public abstract void Map(MessageRoutes routes);

    /// <summary>The current round, after closing the one that the player has left behind and opening the new one.</summary>
    public Round RoundOf(Player player)
    {
        var round = Calendar.RoundOf(player, type);
        var last = player.Note<LastRound>(Name);

        // Between the two that the player has seen lies one that the clock had passed over: it begins now.
        var isPassedOver = last.Other?.Number < round.Number && round.Number < last.Number;
        if (round.IsRunning && (isPassedOver || last.Other?.Number == round.Number))
        {
            // A later one stays open until its own end.
            if (last.Number < round.Number) last = Close(player, last);
            if (isPassedOver) last = last with { Other = new() { Number = round.Number } };
            player.Goods.ChangeAside(() =>
            {
                Reopen(player, Exchange(player, last));
                if (isPassedOver) StartRound(player, round);
            });
            return round;
        }

        // During a pause, one that a clock was ahead for has yet to come.
        if (round.Period.Holds(last.Number) && (round.IsRunning || last.Number > round.Number))
        {
            if (last.IsClosed) player.Goods.ChangeAside(() => Reopen(player, last));
            return round;
        }

        last = Close(player, last);

        // One that a clock was ahead for, and whose own time has passed unseen. It is paid, but the one before it may still come back.
        var isMissed = last.Other is { Number: > 0, IsClosed: false } && last.Other.Number <= round.Number;
        if (isMissed)
        {
            player.Goods.ChangeAside(() => last = Reopen(player, Exchange(player, last)));
            last = Close(player, last);
        }

        if (round.IsRunning)
        {
            var other = isMissed || last.Other?.Number > round.Number ? last.Other : Leave(player, last);
            player.Goods.ChangeAside(() => StartRound(player, round));
            player.Keep(Name, new LastRound { Number = round.Number, Other = RoundState.Count > 0 ? other : null });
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

    private LastRound Close(Player player, LastRound last)
    {
        if (last.Number < 1 || last.IsClosed) return last;

        var token = TokenOf(player);
        var (tokens, gained) = (player.Goods.Count(token), player.Goods.Gained(token));
        RoundPayout.Note(player, type, last.Number, token, () => CloseRound(player, last.Number));
        last = last with { IsClosed = true, Tokens = tokens + (int)(player.Goods.Gained(token) - gained) };
        player.Keep(Name, last);
        return last;
    }

    private LastRound Reopen(Player player, LastRound last)
    {
        if (TokenOf(player) is > 0 and var token) player.Goods.Set(token, last.Tokens);
        if (last.IsClosed) ReopenRound(player);
        last = last with { IsClosed = false };
        player.Keep(Name, last);
        return last;
    }

    /// <summary>Answers the other round, after putting its state in the place of the last one's.</summary>
    private LastRound Exchange(Player player, LastRound last)
    {
        var (left, other) = (Leave(player, last), last.Other!);
        foreach (var (name, fields) in RoundState) NoteFields.Replace(player, name, fields, other.Notes.GetValueOrDefault(name, []));
        return other with { Other = left, Notes = [] };
    }

    /// <summary>Answers the last round with all that it needs to go on later.</summary>
    private LastRound Leave(Player player, LastRound last) => last with
    {
        Other = null,
        Tokens = last.IsClosed ? last.Tokens : player.Goods.Count(TokenOf(player)),
        Notes = RoundState.ToDictionary(note => note.Key, note => NoteFields.Read(player, note.Key, note.Value)),
    };
}
