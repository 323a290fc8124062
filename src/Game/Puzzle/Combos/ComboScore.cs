using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Grades placements by their speed and adds up what they are worth.</summary>
internal sealed class ComboScore
{
    private const float Hundredths = 100;

    // Both are indexed by ComBosType.
    private readonly float[] intervals = [0, float.MaxValue, 3.2f, 3.0f, 2.4f];
    private readonly float[] factors = [0, 1, 1.25f, 1.5f, 1.75f];
    private readonly GradeCounts counts = new();
    private int baseScore = 100;
    private int burningBaseScore = 200;

    /// <summary>The placements of normal mode, indexed by <see cref="ComBosType"/>.</summary>
    public IReadOnlyList<int> NormalCounts => counts.Normal;

    public IReadOnlyList<int> BurningCounts => counts.Burning;

    public int Total => (int)MathF.Floor(Weigh(counts.Normal) * baseScore + Weigh(counts.Burning) * burningBaseScore);

    public void Configure(CombosPopChallengesData data)
    {
        (baseScore, burningBaseScore) = (data.baseScore, data.stirUpScore);
        foreach (var bonus in data.scoreBonus ?? [])
        {
            if ((ComBosType)bonus.type is not (ComBosType.Great or ComBosType.Super or ComBosType.Excellent)) continue;
            (intervals[bonus.type], factors[bonus.type]) = (bonus.stepTime / Hundredths, bonus.addRate / Hundredths);
        }
    }

    /// <summary>Counts a placement that came so many seconds after the one before, and gives its grade.</summary>
    public ComBosType Add(float seconds, bool isBurning)
    {
        var grade = GradeCounts.Grade(seconds, intervals);
        counts.Add(grade, isBurning);
        return (ComBosType)grade;
    }

    public int CountOf(ComBosType grade) => counts.Of((int)grade);

    /// <summary>What the server is told of a run.</summary>
    public CombosPopResultsReqData Describe(List<PuzzleName> levels) => new()
    {
        finishLevelId = levels.ConvertAll(level => (int)level),
        excellentNum = NormalCounts[(int)ComBosType.Excellent],
        superNum = NormalCounts[(int)ComBosType.Super],
        greatNum = NormalCounts[(int)ComBosType.Great],
        goodNum = NormalCounts[(int)ComBosType.Good],
        stirUpExcellentNum = BurningCounts[(int)ComBosType.Excellent],
        stirUpSuperNum = BurningCounts[(int)ComBosType.Super],
        stirUpGreatNum = BurningCounts[(int)ComBosType.Great],
        stirUpGoodNum = BurningCounts[(int)ComBosType.Good],
    };

    public void Clear() => counts.Clear();

    private float Weigh(IReadOnlyList<int> counts) =>
        counts.Select((count, grade) => count * factors[grade]).Aggregate((sum, next) => sum + next);
}
