/*
 * Walks the panels from the home screen as a first-city player, then plays again with faults for
 * the messages sent on that walk. Writing stores the results of all runs, while comparing checks
 * only the first.
 */
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player can reach by buttons who has finished the first city: locked features, first offers, empty lists.</summary>
public sealed class NewcomerRecordTests : PanelRecordTest
{
    [Fact]
    public void TheyDoWhatTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Panels/Newcomer.txt", NumberedTexts.Explain);
        var runs = Runs.Select(Play).ToList();
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }

    private static IReadOnlyDictionary<string, string> Play(int run)
    {
        List<Sending> sendings = [];
        var usual = Play(PlayerStage.FirstCity, run, game =>
        {
            using var walk = new PanelWalk(game, [], isThrifty: true);
            var seen = walk.VisitFrom(GameState.MyWorld, GameState.MainUI);
            sendings = walk.Sendings;
            return seen;
        });
        // The usual walk must come first, as it fills sendings. ToDictionary throws on a repeated
        // key, so faulty results need names of their own.
        return usual.Concat(PlayWithFaults(PlayerStage.FirstCity, run, sendings).SelectMany(panel => panel)).ToDictionary();
    }
}
