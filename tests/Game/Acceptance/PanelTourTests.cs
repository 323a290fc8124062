/*
 * Lets a tour open panels in a prepared rich player's game and looks at which of them were shown
 * and how far the clock moved. The starting time is taken when the test object is made, so both
 * tests can compare the date afterwards with it.
 */
using Brenvale.Desktop.Scripting;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Acceptance;

/// <summary>The tour of a script that takes pictures of panels.</summary>
public sealed class PanelTourTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);
    private readonly DateTime start = TimeManager.Now;

    public void Dispose() => game.Dispose();

    [Fact]
    public void PanelsThatOnlyOtherReleasesHaveAreLeftOut()
    {
        game.Play($"panels {game.App.Files.Temporary} PuzzleModelDiversifiedPublicPanel ClimbTowerFramentPublicityPanel TheRulePanel");
        Assert.True(UIManager.Instance.IsShown(GameState.TheRulePanel));

        // Panels that are closed today would be looked for on later days.
        Assert.Equal(start.Date, TimeManager.Now.Date);
    }

    [Fact]
    public void APanelThatIsClosedTodayIsVisitedInOneOfTheNextWeeks()
    {
        var visits = 0;
        var tour = new PanelTour(game.App, game.Settle);
        var left = tour.Visit([GameState.StorePanel, GameState.Setting], state =>
        {
            Assert.Equal([GameState.MyWorld], UIManager.Instance.OpenStates);
            // The first two visits to the store fail and the third opens it. Each failure costs a
            // week, so the tour ends 2 × 7 = 14 days after its start.
            if (state == GameState.StorePanel && ++visits < 3) throw new InvalidOperationException("It is closed.");
            UIManager.Instance.ShowUI(state);
        });

        Assert.Empty(left);
        Assert.Equal((3, start.Date.AddDays(14)), (visits, TimeManager.Now.Date));
    }
}
