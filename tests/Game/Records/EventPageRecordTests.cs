using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the page of each event in the activity bar says, and what its buttons do.</summary>
public sealed class EventPageRecordTests : PanelRecordTest
{
    private const int Weeks = 6;
    private const string Answer = "CommonDialog/YesBtnObj";

    /// <summary>So long it takes until the offer of a gift covers a page.</summary>
    private const float Greeting = 0.5f;

    /// <summary>So long takes the unfinished move with which the veteran's adventure board goes on.</summary>
    private const float Moving = 5;

    [Theory]
    [MemberData(nameof(Parts))]
    public void TheyDoWhatTheRecordSays(int part)
    {
        var runs = Runs.Select(run => Play(PlayerStage.Veteran, run, game => Visit(game, part))).ToList();
        if (!RecordFile.IsWriting) RecordFile.Compare([.. runs[0].Select(page => (FileOf(page.Key), page.Value))]);
        else foreach (var kind in runs[0].Keys) FileOf(kind).Write([.. runs.Select(run => run[kind])]);
    }

    private static RecordFile FileOf(OverallActivityType kind) => new($"Game/Records/EventPages/{kind}.txt", NumberedTexts.Explain);

    /// <summary>Visits each event in the first week in which it runs.</summary>
    private static Dictionary<OverallActivityType, IReadOnlyDictionary<string, string>> Visit(TestGame game, int part)
    {
        var hub = OverallActivityManager.Instance;
        var visited = OverallActivityType.None;
        var walk = new PanelWalk(game, [], isThrifty: false, Open);
        var pages = new Dictionary<OverallActivityType, IReadOnlyDictionary<string, string>>();
        for (var week = 0; week < Weeks; week++)
        {
            if (week > 0) walk.Skip(TimeSpan.FromDays(7));
            foreach (var kind in hub.RunningActivities(ofTieIns: false).Select(activity => activity.Kind))
            {
                if ((int)kind % Games != part || pages.ContainsKey(kind)) continue;
                visited = kind;
                pages[kind] = walk.VisitOnly(GameState.OverallActivtyBar)
                    .ToDictionary(line => line.Key[$"{GameState.OverallActivtyBar} ".Length..], line => line.Value);
            }
        }

        return pages;

        void Open(GameState bar)
        {
            hub.OpenOverallActivityUI(visited);
            game.App.Run(Greeting);
            game.App.RunUntilIdle();
            if (visited == OverallActivityType.Adventure && game.Hand.Sight.CanTouch(Answer))
            {
                game.Hand.Click(Answer);
                game.App.Run(Moving);
            }

            UIManager.Instance.HideAbove(bar);
        }
    }
}
