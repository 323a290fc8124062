using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The rounds of an activity that a player has seen.</summary>
internal sealed class SeenRounds
{
    /// <summary>The one that was running at the last visit, to which the activity's own goods belong; 0 during a pause.</summary>
    public int Current { get; set; }

    public ByPeriod<SeenRound> Rounds { get; set; } = [];

    public static SeenRounds Of(Player player, ActivityOpenStateType type) => player.Note<SeenRounds>(NameOf(type));

    public void Keep(Player player, ActivityOpenStateType type) => player.Keep(NameOf(type), this);

    /// <summary>Goes on to a round, or to the pause after it, and closes the open ones that have ended: they are answered.</summary>
    public List<KeyValuePair<int, SeenRound>> MoveTo(Round round)
    {
        var ended = Rounds.Where(seen => !seen.Value.IsClosed && seen.Key <= round.Number && seen.Key != round.Current).ToList();
        ended.ForEach(seen => seen.Value.IsClosed = true);
        Current = round.Current;
        if (round.IsRunning) Rounds.Of(round.Number).IsClosed = false;
        return ended;
    }

    private static string NameOf(ActivityOpenStateType type) => $"round/{type}";
}
