namespace Brenvale.Game.Puzzle;

/// <summary>Grades placements by speed, from 1 for the slowest to 4, and counts those of normal play and burning mode apart.</summary>
internal sealed class GradeCounts
{
    public const int Grades = 5;

    private readonly int[] normal = new int[Grades];
    private readonly int[] burning = new int[Grades];

    public IReadOnlyList<int> Normal => normal;

    public IReadOnlyList<int> Burning => burning;

    public IEnumerable<int> Both => Enumerable.Range(0, Grades).Select(Of);

    public int Total => normal.Sum() + burning.Sum();

    /// <param name="limits">The longest time of each grade, in seconds.</param>
    public static int Grade(float seconds, IReadOnlyList<float> limits)
    {
        var grade = Grades - 1;
        while (grade > 1 && seconds > limits[grade]) grade--;
        return grade;
    }

    public int Of(int grade) => normal[grade] + burning[grade];

    public void Add(int grade, bool isBurning, int count = 1) => (isBurning ? burning : normal)[grade] += count;

    public void Clear()
    {
        Array.Clear(normal);
        Array.Clear(burning);
    }
}
