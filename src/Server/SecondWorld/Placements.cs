using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The placements that a finished level reports, by grade.</summary>
internal sealed class Placements(ReqChallengeLevel report)
{
    private readonly int[] normal = [0, report.good, report.combo, report.greatCombo, report.superCombo];
    private readonly int[] burning = [0, report.upGood, report.upCombo, report.upGreatCombo, report.upSuperCombo];

    /// <summary>The factors of all placements together.</summary>
    public float Factors => PlacementScore.Sum(normal, burning);

    /// <summary>False when there are more placements than the model has pieces, or fewer than none.</summary>
    public bool ArePossible(int pieces) =>
        normal.Concat(burning).All(count => count >= 0 && count <= pieces) && normal.Sum() + burning.Sum() <= pieces;
}
