using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A player's best building by hand of each level, in thousandths of a plain one. It can be repeated without building.</summary>
internal sealed class BestBuildings : Dictionary<int, int>
{
    /// <summary>Scores placements against a goal.</summary>
    /// <param name="factors">Those of all placements together.</param>
    public static int ScoreOf(float team, float factors, int goal)
    {
        // The sum of single placements on the screen can be a point higher.
        var score = (int)MathF.Ceiling(team * PlacementScore.Share * factors);
        return score == goal - 1 ? goal : score;
    }

    public void Note(int level, int pieces, float factors) =>
        this[level] = Math.Max((int)MathF.Ceiling(factors / pieces * PlacementScore.Thousandths), this.GetValueOrDefault(level));

    /// <summary>The factors of all placements of the best building.</summary>
    public float Repeat(int level, int pieces) => this[level] / (float)PlacementScore.Thousandths * pieces;
}
