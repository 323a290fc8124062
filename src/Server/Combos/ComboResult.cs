using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Works out what the placements of a run are worth. Grades count from 1, good, to 4, excellent.</summary>
internal sealed class ComboResult
{
    private const int Good = 1, Great = 2, Super = 3, Excellent = 4;

    private readonly ComboRules rules;
    private readonly int[] normal;
    private readonly int[] burning;

    /// <param name="pieces">The pieces of the run: no more placements count, the best ones least.</param>
    public ComboResult(ComboRules rules, CombosPopResultsReqData sent, int pieces)
    {
        this.rules = rules;
        normal = [0, sent.goodNum, sent.greatNum, sent.superNum, sent.excellentNum];
        burning = [0, sent.stirUpGoodNum, sent.stirUpGreatNum, sent.stirUpSuperNum, sent.stirUpExcellentNum];
        foreach (var counts in new[] { normal, burning })
        {
            for (var grade = Good; grade <= Excellent; grade++)
            {
                counts[grade] = Math.Clamp(counts[grade], 0, pieces);
                pieces -= counts[grade];
            }
        }
    }

    /// <summary>As the game works it out, too.</summary>
    public int Score => (Weigh(normal) * rules.BaseScore + Weigh(burning) * rules.BurningScore) / 100;

    public int ExcellentLikes => 2 * Of(Excellent);

    public ComboItems Items => new(Of(Super), burning.Sum(), Score / rules.PointsPerStar);

    public List<CombosPopData> Grades => [.. new[] { Excellent, Super, Great }.Select(grade => new CombosPopData(grade, Of(grade)))];

    private int Of(int grade) => normal[grade] + burning[grade];

    private int Weigh(int[] counts) =>
        counts.Select((count, grade) => count * (rules.Grades.Find(each => each.type == grade)?.addRate ?? 100)).Sum();
}
