using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Shows what a grade multiplies a placement by.</summary>
public sealed class GradeWorth : Component
{
    public int Grade;
    public Text Worth = null!;

    protected override void OnStart() => Worth.Text = Texts.Factor(PlacementScore.Factors[Grade]);
}
