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
        var ways = RecordedWays.Panels.SelectMany(file => panels.SelectMany(
            panel => RecordedWays.In(file, $"{panel}").Select(way => (Panel: panel, Way: way))));
        foreach (var (panel, way) in ways) walk.Press($"{panel}", panel, way);
        walk.Restart(panels);
        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }

    [Fact]
    public void EventPagesAreUpToDate()
    {
        using var game = new TestGame(PlayerStage.Veteran, NumberedTexts.Use);
        var kind = OverallActivityType.None;
        var walk = new ReturnWalk(game, bar => EventPageRecordTests.Open(game, kind, bar));
        foreach (var activity in OverallActivityManager.Instance.RunningActivities(ofTieIns: false))
        {
            kind = activity.Kind;
            foreach (var way in RecordedWays.In(new($"Game/Records/EventPages/{kind}.txt"), ""))
                walk.Press($"{kind}", GameState.OverallActivtyBar, way);
        }

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }
}
