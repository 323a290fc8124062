/*
 * Visits panels and event pages in a test game through a SamePageWalk, which collects faults as it
 * goes. Each test asserts only after its last page, so one failure lists the faults of all pages
 * visited.
 */
using Brenvale.Desktop;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>Every page shows the same after its lists were moved, after a look at its other tabs, and when it is opened again.</summary>
public sealed class SamePageTests
{
    private const int Games = 4;

    public static TheoryData<int> Parts => [.. Enumerable.Range(0, Games)];

    [Theory]
    [MemberData(nameof(Parts))]
    public void PanelsStayTheSame(int part)
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var walk = new SamePageWalk(game, PreparedPlayers.Open);
        foreach (var panel in PanelTable.All.Select(panel => panel.State).Except(PanelWalk.OfComboRuns).Order())
        {
            // The remainder picks the part: a panel with value 10 runs in part 2, as 10 % 4 = 2.
            if ((int)panel % Games == part) walk.Visit($"{panel}", panel);
        }

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }

    [Fact]
    public void EventPagesStayTheSame()
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var kind = OverallActivityType.None;
        // The lambda captures the variable, not its value, so the loop must set kind before each
        // visit.
        var walk = new SamePageWalk(game, bar => EventPageRecordTests.Open(game, kind, bar));
        foreach (var each in EventPages.InTurn(walk.SkipWeek))
        {
            kind = each;
            walk.Visit($"{kind}", GameState.OverallActivtyBar);
        }

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }
}
