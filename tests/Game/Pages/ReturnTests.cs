using Brenvale.Desktop;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>
/// A page that the player has just gained or spent something on shows what it shows when they come back to it, and so do all pages after a
/// restart.
/// </summary>
public sealed class ReturnTests
{
    private const int Games = 8;

    public static TheoryData<int> Parts => [.. Enumerable.Range(0, Games)];

    [Theory]
    [MemberData(nameof(Parts))]
    public void PanelsAreUpToDate(int part)
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var walk = new ReturnWalk(game, PreparedPlayers.Open);
        var panels = PanelTable.All.Select(panel => panel.State).Except(PanelWalk.OfComboRuns)
            .Where(panel => (int)panel % Games == part).ToList();
        foreach (var panel in panels)
        {
            AcceptOffers(walk, $"{panel}", panel, RecordedButton.OfPanels[$"{panel}"]);
            PressAll(walk, $"{panel}", panel, RecordedButton.OfPanels[$"{panel}"]);
        }

        walk.Restart(panels);
        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }

    [Fact]
    public void EventPagesAreUpToDate()
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var kind = OverallActivityType.None;
        var walk = new ReturnWalk(game, bar => EventPageRecordTests.Open(game, kind, bar));
        var running = OverallActivityManager.Instance.RunningActivities(ofTieIns: false).Select(activity => activity.Kind).ToList();
        foreach (var each in EventPages.InTurn(walk.SkipWeek))
        {
            kind = each;
            List<RecordedButton> buttons = [.. RecordedButton.OfEvent(kind)];
            AcceptOffers(walk, $"{kind}", GameState.OverallActivtyBar, buttons);

            // Pressing everything on all pages would take too long.
            if (running.Contains(kind)) PressAll(walk, $"{kind}", GameState.OverallActivtyBar, buttons);
        }

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }

    /// <summary>
    /// Takes what the dialogs over a page sell and give, before they are opened by themselves: some of it can be had only once.
    /// </summary>
    private static void AcceptOffers(ReturnWalk walk, string name, GameState panel, IEnumerable<RecordedButton> buttons)
    {
        // A moved list may open at another place.
        var offers = buttons.Where(button => !button.Closes(panel) && !button.MovesList)
            .SelectMany(button => button.Offers, (button, offer) => (button.Way, Offer: offer)).DistinctBy(way => way.Offer);
        foreach (var (way, offer) in offers) walk.Press(name, panel, way, offer);
    }

    private static void PressAll(ReturnWalk walk, string name, GameState panel, IEnumerable<RecordedButton> buttons)
    {
        foreach (var button in buttons.Where(button => button.IsSending)) walk.Press(name, panel, button.Way);
    }
}
