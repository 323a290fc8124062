/*
 * Copies the link out of the result panel's prefab, ties it to the first jigsaw, clicks it and
 * reads from the screen what came of it. The outcome depends on whether the event runs and on how
 * many jigsaws are solved.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The links from a level's result to the jigsaws that show its model.</summary>
public sealed class JigsawLinkTests : ActivityTest
{
    /// <summary>
    /// Take stops at the end of the list, so this solves every jigsaw, however many there are.
    /// </summary>
    private const int All = int.MaxValue;

    /// <param name="solved">How many jigsaws are solved; the link shows the first.</param>
    [Theory]
    [InlineData(false, 0, "closed")]
    [InlineData(true, 0, "asks for the event")]
    [InlineData(true, 1, "opens")]
    [InlineData(true, All, "closed")]
    public void ALinkOpensASolvedJigsawWhileOthersAreUnsolved(bool isRunning, int solved, string outcome)
    {
        var models = ClimbTowerPuzzleModelActivityManager.Instance;
        Player.FinishLevelNum = 20;
        if (isRunning) Run(ActivityOpenStateType.PuzzleModel);
        var jigsaws = models.ActivityPuzzleDatasList.SelectMany(group => group.Jigsaws).ToList();
        // Marks the records directly, without playing. The link belongs to jigsaws[0], which is
        // the first to be marked.
        foreach (var jigsaw in jigsaws.Take(solved)) JigsawPuzzleManager.Instance.RecordOf(jigsaw).WasFinished.Value = true;

        var isLeft = false;
        var link = Resources.Load<SceneObject>("prefab/UI/Result/puzzleResultPanel")!.GetBelow<JigsawPuzzleResultItem>(withInactive: true)!
            .Owner.Copy(Ui.UiCanvasList[0].Owner).Get<JigsawPuzzleResultItem>()!;
        link.OnInit(jigsaws[0], _ => isLeft = true);
        link.OnClickThis();
        Settle(2);
        Assert.Equal(outcome, Outcome());
        // Only the question has a button that leads on; agreeing to it must call the callback
        // given to OnInit.
        if (outcome != "asks for the event") return;

        Click("YesBtnObj");
        Assert.True(isLeft);
    }

    /// <summary>
    /// Looks for the panel first and then for the known dialogs. An unknown dialog is returned as
    /// it is, so a failed test shows its text.
    /// </summary>
    private static string Outcome()
    {
        if (Ui.IsOpenPanel(GameState.JigsawPuzzlePanel)) return "opens";
        if (DialogText.Contains(Texts.Get(TextId.JigsawEventClosed), StringComparison.Ordinal)) return "closed";
        if (DialogText.Contains(Texts.Get(TextId.JigsawGoToEvent), StringComparison.Ordinal)) return "asks for the event";
        return DialogText;
    }
}
