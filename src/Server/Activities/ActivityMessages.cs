using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The server's side of one activity of the calendar. It is found by itself.</summary>
internal abstract class ActivityMessages(ActivityOpenStateType type) : IMessages
{
    public ActivityOpenStateType Type => type;

    /// <summary>The activity's own goods, which are worth nothing after a round and no reward; 0 for none.</summary>
    protected virtual int Token => 0;

    public abstract void Map(MessageRoutes routes);

    /// <summary>The current round, after closing the one that the player has left behind and opening the new one.</summary>
    public Round RoundOf(Player player)
    {
        var round = Calendar.RoundOf(player, type);
        var name = $"round/{type}";
        var open = player.Note<OpenRound>(name);
        var current = round.IsRunning ? round.Number : 0;
        if (open.Number == current) return round;

        if (open.Number > 0) RoundPayout.Note(player, type, open.Number, Token, () => CloseRound(player, open.Number));
        if (current > 0) StartRound(player, round);
        player.Keep(name, new OpenRound { Number = current });
        return round;
    }

    /// <summary>Adds the red point and the activity's own fields to a record that has its state, times and kit.</summary>
    public virtual void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
    }

    /// <summary>Runs once for each player and round, before anything else of that round: the place to reset its state.</summary>
    protected virtual void StartRound(Player player, Round round)
    {
    }

    /// <summary>
    /// Runs once after a round that the player saw has ended: the place to pay what was earned and not claimed. The game shows the player
    /// what that brought.
    /// </summary>
    protected virtual void CloseRound(Player player, int number)
    {
    }

    private sealed class OpenRound
    {
        public int Number { get; set; }
    }
}
