/*
 * Follows a new player out of the first level, once after finishing it and once after quitting it.
 * The first way leads through the city list to my world and on to the second level; the second
 * checks the hands that point back to the unfinished one.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Home;

/// <summary>
/// Does not build on HomeTest, whose constructor waits for the home tabs, since this player starts
/// inside a level.
/// </summary>
public sealed class FirstVisitTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.New);

    private static bool IsPointedOut(SceneObject way) => way.GetBelow<FirstLevelHand>() != null;

    [Fact]
    public void ANewPlayerFindsTheWindmillInTheCityAndAtHome()
    {
        var level = new LevelHand(game.App);
        level.WaitForScreen();
        level.FinishLevel();

        Click("ClaimBtn");
        game.App.RunUntil(() => game.Hand.Sight.CanTouch("Windmill"), seconds: 60);
        Assert.True(game.Hand.Sight.Find("Windmill").Get<LevelCardView>()!.Postmark.ActiveSelf);
        Assert.True(game.Hand.Sight.Find("DutchCottage").Get<LevelCardView>()!.FirstChoiceHand.ActiveSelf);
        foreach (var button in new[] { "backToWorldChoseGuideObj", "MyWorldBtn" }) Click(button);

        Assert.Contains(": 1/", game.App.World.FindComponent<MyWorldPanel>()!.CollectProgressTxt.Text);
        Assert.Equal(PuzzleName.Windmill, PlayerWorldManager.Instance.GetCurrentPlayerWorldPuzzleName());
        // The hand is for players who have not finished the first level.
        Assert.False(IsPointedOut(game.Hand.Sight.Find("NextModel")));

        Click("NextModel");
        level.WaitForScreen();
        Assert.Equal(PuzzleName.DutchCottage, PuzzleManager.Instance.CurrentLevel);
    }

    [Fact]
    public void HandsLeadAPlayerWhoQuitTheFirstLevelBackToIt()
    {
        new LevelHand(game.App).WaitForScreen();
        // The level was reached but not finished, so the restart leads home with the hands
        // showing.
        game.Restart();

        Assert.True(IsPointedOut(game.Hand.Sight.Find("NextModel")));
        Click("mainPageBtn");
        Assert.True(IsPointedOut(game.Hand.Sight.Find("firstWorldBtn")));
        Click("firstWorldBtn");
        Assert.True(game.Hand.Sight.Find("Windmill").Get<LevelCardView>()!.FirstChoiceHand.ActiveSelf);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Waits up to 60 seconds for the button, then 3 more before clicking, so that a screen still
    /// on the move can come to rest.
    /// </summary>
    private void Click(string button)
    {
        game.App.RunUntil(() => game.Hand.Sight.CanTouch(button), seconds: 60);
        game.App.Run(3);
        game.Hand.Click(button);
        game.App.Run(1);
    }
}
