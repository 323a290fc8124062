using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>One of the three trees, which is no level of the collection and has a result screen of its own.</summary>
public sealed class WishTreePlay : OrdinaryPlay
{
    protected override GameState Panel => GameState.WishTreeResultPanel;

    public override int CompletionsOf(PuzzleName level) => 0;

    public override void OnFinished(PuzzleName level) => Report(level, ActivityAction.ActivityAction_Success);

    public override void OnGivenUp(PuzzleName level) => Report(level, ActivityAction.ActivityAction_InitiativeExit);

    private static void Report(PuzzleName level, ActivityAction action)
    {
        var tree = WishTreeActivityManager.Instance.GetWishTreeDataByLevelId(level);
        WishTreeActivityManager.Report(tree?.Label ?? "1-0", action);
    }
}
