using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>Grades placements by their speed and adds up what they are worth.</summary>
internal sealed class ComboScore
{
    private const int Grades = 5;
    private const float Hundredths = 100;

    // All four are indexed by ComBosType.
    private readonly float[] intervals = [0, float.MaxValue, 3.2f, 3.0f, 2.4f];
    private readonly float[] factors = [0, 1, 1.25f, 1.5f, 1.75f];
    private readonly int[] normal = new int[Grades];
    private readonly int[] burning = new int[Grades];
    private int baseScore = 100;
    private int burningBaseScore = 200;

    public IReadOnlyList<int> NormalCounts => normal;

    public IReadOnlyList<int> BurningCounts => burning;

    public int Total => (int)MathF.Floor(Weigh(normal) * baseScore + Weigh(burning) * burningBaseScore);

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
        var grade = ComBosType.Excellent;
        while (grade > ComBosType.Good && seconds > intervals[(int)grade]) grade--;
        (isBurning ? burning : normal)[(int)grade]++;
        return grade;
    }

    public int CountOf(ComBosType grade) => normal[(int)grade] + burning[(int)grade];

    public void Clear()
    {
        Array.Clear(normal);
        Array.Clear(burning);
    }

    private float Weigh(int[] counts) => counts.Select((count, grade) => count * factors[grade]).Aggregate((sum, next) => sum + next);
}
