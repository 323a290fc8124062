using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>The model of the first tie-in, which ends with the tie-in's own result while that runs.</summary>
public sealed class TieInPlay : OrdinaryPlay
{
    protected override GameState Panel => EntityModelManager.Instance.IsOverAllActivated() ? GameState.EntityModelResultPanel : base.Panel;
}
