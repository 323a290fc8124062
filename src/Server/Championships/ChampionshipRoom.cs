/*
 * Builds the ranking in which a player competes during one period. The constructor picks the
 * opponents by a draw keyed to player and period, then hands Play to the RankList as the source of
 * the residents' results. Play derives a resident's score from the draws, the measure and the
 * current time, so it grows as the days pass without being stored here. Own and Describe turn the
 * list's results into messages.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The ranking of a period: the player, and residents who play once a day.</summary>
internal sealed class ChampionshipRoom
{
    private const double Weakest = 0.3, Spread = 1;

    /// <summary>The share of residents who play as soon as a day begins, so that no ranking starts empty.</summary>
    private const double Early = 0.35;

    private readonly Player player;
    private readonly ChampionshipPeriod period;
    private readonly HashSet<int> opponents;

    /// <summary>The points by which the residents measure themselves.</summary>
    private readonly int measure;

    public ChampionshipRoom(Player player, ChampionshipPeriod period, int measure)
    {
        (this.player, this.period, this.measure) = (player, period, measure);
        // Must be set before the list receives Play, which reads it.
        opponents = [.. Residents.All(player).Where(resident => resident.Rule.Progress != 0)
            .OrderBy(resident => resident.Draw(Subject)).Take(ChampionshipRules.Of(player).Opponents).Select(resident => resident.UserId)];
        List = new(player, $"championship/{player.UserId}", period.Number, Play);
    }

    public RankList List { get; }

    private string Subject => $"championship/{player.UserId}/{period.Number}";

    /// <summary>
    /// A player without a result is shown with 0 points.
    /// </summary>
    public ChampionshipsRank Own => Describe(List.Of(player.UserId) ?? new(player.UserId, 0, 0), List.PlaceOf(player.UserId));

    public List<ChampionshipsRank> Describe() => [.. List.Results.Index().Select(row => Describe(row.Item, row.Index + 1))];

    private ChampionshipsRank Describe(RankResult result, int place)
    {
        var looks = List.LooksOf(result.UserId);
        return new()
        {
            id = result.UserId,
            score = result.Score,
            name = looks.Name,
            avatar = looks.HeadName,
            avatarFrame = looks.FrameName,
            rank = place,
            charactor = looks.Favourite,
            charactorColor = looks.Form,
        };
    }

    /// <summary>
    /// As a share of the day: a draw up to 0.35 gives 0, 0.675 gives 0.45, and 1 gives 0.9, so play
    /// never slips into the next day.
    /// </summary>
    private double TimeOfDay(Resident resident, int day) =>
        Math.Max(resident.Draw($"{Subject}/{day}") - Early, 0) / (1 - Early) * 0.9;

    private RankResult? Play(Resident resident)
    {
        if (!opponents.Contains(resident.UserId)) return null;

        var days = player.Days.Of(period.End) - player.Days.Of(period.Start);
        var times = Enumerable.Range(0, days).Select(day => period.Start.AddDays(day + TimeOfDay(resident, day)));
        var played = times.Where(time => time <= player.Now).ToList();
        if (played.Count == 0) return null;

        // The skill draw has no day in its key, so the goal stays the same all period, from 0.3 to
        // 1.3 times the measure. With measure 5000, skill 0.5 and two of three days played, 4000 *
        // 2 / 3 gives 2666.
        var goal = measure * (Weakest + Spread * resident.Draw($"{Subject}/skill"));
        return new(resident.UserId, (int)(goal * played.Count / days), played[^1].ToUnixTimeMilliseconds());
    }
}
