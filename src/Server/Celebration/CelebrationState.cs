using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored state of a player's celebration.</summary>
internal sealed class CelebrationState
{
    /// <summary>The round that the state is about.</summary>
    public int Round { get; set; }

    public int Points { get; set; }

    /// <summary>The marks by their points.</summary>
    public List<int> Claimed { get; set; } = [];

    /// <summary>The levels and cards of all celebrations.</summary>
    public List<SpringRewardItemData> Won { get; set; } = [];

    /// <summary>Begins anew with a round.</summary>
    public static CelebrationState Of(Player player, string name, Round round)
    {
        var state = OtherPeriod.Note<CelebrationState>(
            player, name, round.Number, kept => kept.Round, nameof(Round), nameof(Points), nameof(Claimed));
        if (round.IsRunning && !round.Period.Holds(state.Round)) (state.Round, state.Points, state.Claimed) = (round.Number, 0, []);
        return state;
    }
}
