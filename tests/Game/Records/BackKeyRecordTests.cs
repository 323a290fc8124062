using Brenvale.Desktop;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Leaves every panel by the back key, which presses its close button. Most simply close, so the record has the others.</summary>
public sealed class BackKeyRecordTests : PanelRecordTest
{
    [Fact]
    public void PanelsCloseAsTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Panels/BackKey.txt", NumberedTexts.Explain);
        var runs = Runs.Select(run => Play(PlayerStage.Veteran, run, LeaveAll)).ToList();
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }

    private static IReadOnlyDictionary<string, string> LeaveAll(TestGame game)
    {
        using var hand = new PageHand(game, PreparedPlayers.Open);
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var panel in PanelTable.All.Select(panel => panel.State).Except(PanelWalk.OfComboRuns).Order())
        {
            if (hand.TryOpen(panel) && hand.Leave(panel) is { } deeds) lines[$"{panel}"] = deeds;
        }

        return lines;
    }
}
