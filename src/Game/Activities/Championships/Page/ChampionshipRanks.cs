/*
 * Turns the server's places into one ordered list of players, padded to at least 20, and deals it
 * out to the podium first and to copies of the row after it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The places of a room: three on the podium, the others below, and the player's own row.</summary>
public sealed class ChampionshipRanks : Component
{
    private const int Places = 20;

    public List<RankPlace> Podium = [];
    public RankPlace Row = null!;
    public RankPlace OwnRow = null!;

    /// <summary>
    /// A score of -1 reads as 0.
    /// </summary>
    public static string Score(int score) => Texts.Labelled(TextId.CombosScore, Math.Max(score, 0));

    /// <summary>Places that nobody has taken yet show only their number.</summary>
    public void Show(List<ChampionshipsRank> ranks, ChampionshipsRank? own)
    {
        // With 17 places taken this adds 18, 19 and 20; with 20 or more it adds none. The numbers
        // fit as long as the taken places run from 1 without gaps.
        var free = Enumerable.Range(ranks.Count + 1, Math.Max(Places - ranks.Count, 0))
            .Select(place => new ChampionshipsRank { rank = place });
        List<RankedPlayer> players = [.. ranks.OrderBy(rank => rank.rank).Concat(free).Select(Read)];
        foreach (var (step, player) in Podium.Zip(players)) step.Show(player);
        Row.ShowCopies(players.Skip(Podium.Count), (row, player) => row.Show(player));
        if (own is not null) OwnRow.Show(Read(own));
    }

    /// <summary>
    /// Id 0 becomes an empty player id.
    /// </summary>
    internal static RankedPlayer Read(ChampionshipsRank rank) => new(
        rank.id == 0 ? "" : $"{rank.id}", rank.rank, rank.name,
        PlayerAvatar.HeadNamed(rank.avatar), PlayerAvatar.FrameNamed(rank.avatarFrame))
    {
        Score = Score(rank.score),
        Character = (CharacterEnum)rank.charactor,
        Form = (CharacterForm)rank.charactorColor,
    };
}
