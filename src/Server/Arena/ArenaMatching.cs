
/*
 * Picks an opponent for a match from this week's rank list. Fill first draws whether the opponent
 * should be weaker and by how much, then Choose goes through the shuffled list and lets each
 * candidate's ArenaScorer find the pair nearest to the wanted score. The chosen pair is written
 * into the match together with the opponent's honor and streak, and the id is remembered in the
 * state so that the next searches leave it out.
 */
namespace Brenvale.Server;

/// <summary>Finds opponents of about the player's strength, whose honor and models are those of this week's list.</summary>
internal sealed class ArenaMatching(Player player, ArenaWeek week, ArenaState state)
{
    private readonly ArenaRules rules = ArenaRules.Of(player);

    /// <summary>Puts a new opponent into the match.</summary>
    /// <param name="own">The player's score.</param>
    public void Fill(ArenaMatch match, int own)
    {
        // Next(100) gives 0 to 99, so a WinPercent of 60 brings a weaker opponent in 60 of 100
        // draws.
        var isWeaker = match.IsFirst || player.Random.Next(100) < new ArenaRanks(player).RowOf(state.Honor).WinPercent;
        var distance = player.Random.NextDouble() * rules.OpponentPercent / 100;
        // With an own score of 1000, an OpponentPercent of 20 and a draw of 0.5, the distance is
        // 0.1 and the wanted score 900 or 1100. If nobody can be chosen, the match stays as it
        // was.
        if (Choose(match.Theme, own, isWeaker, own * (isWeaker ? 1 - distance : 1 + distance)) is not { } chosen) return;

        match.OpponentScore = chosen.Scorer.Describe(chosen.Pair);
        match.Opponent = ArenaView.Side(player, match.OpponentScore, chosen.Result.Score, StreakOf(chosen.Result.UserId));
        // The oldest ids drop out first: with 3 remembered, 4, 5, 6 and a new 7 become 5, 6, 7.
        state.LastOpponents = [.. state.LastOpponents.Append(chosen.Result.UserId).TakeLast(rules.RememberedOpponents)];
    }

    /// <summary>The first in a random order who is as strong as wanted, else whoever comes nearest.</summary>
    private Candidate? Choose(ArenaTheme theme, int own, bool isWeaker, double wanted)
    {
        var residents = Residents.All(player).Select(resident => resident.UserId).ToHashSet();
        var others = ArenaList.Of(player, week).Results
            .Where(result => result.UserId != player.UserId && !state.LastOpponents.Contains(result.UserId)).ToArray();
        // The first fitting candidate is taken, so without the shuffle the same end of the list
        // would be preferred each time.
        player.Random.Shuffle(others);
        Candidate? nearest = null;
        foreach (var result in others)
        {
            var other = new Player(player, result.UserId, "");
            var scorer = new ArenaScorer(other, ArenaTeam.Of(other, residents.Contains(result.UserId)), theme);
            var candidate = new Candidate(result, scorer, scorer.Nearest(wanted));
            // A player without models can't be fought, not even as the nearest.
            if (candidate.Pair.Model is null) continue;
            if (IsFit(candidate.Pair.Total, own, isWeaker)) return candidate;
            if (nearest is null || Distance(candidate) < Distance(nearest)) nearest = candidate;
        }

        return nearest;

        double Distance(Candidate candidate) => Math.Abs(candidate.Pair.Total - wanted);
    }

    /// <summary>
    /// For an own score of 1000 and 20 percent, weaker means 800 to 1000 and stronger 1001 to 1200;
    /// an equal score counts as weaker.
    /// </summary>
    private bool IsFit(int score, int own, bool isWeaker) => isWeaker
        ? score <= own && score >= own * (100 - rules.OpponentPercent) / 100
        : score > own && score <= own * (100 + rules.OpponentPercent) / 100;

    /// <summary>
    /// A resident's streak is computed from its battles; for everybody else Find gives null and the
    /// stored arena state is read.
    /// </summary>
    private int StreakOf(int userId) => ArenaList.Find(player, week, userId)?.Streak
        ?? new Player(player, userId, "").Note<ArenaState>(Arena.Name).Streak;

    private sealed record Candidate(RankResult Result, ArenaScorer Scorer, ArenaPair Pair);
}
