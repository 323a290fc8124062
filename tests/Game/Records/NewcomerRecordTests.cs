using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player can reach by buttons who has finished the first city: locked features, first offers, empty lists.</summary>
public sealed class NewcomerRecordTests : PanelRecordTest
{
    [Fact]
    public void TheyDoWhatTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Panels/Newcomer.txt", NumberedTexts.Explain);
        var runs = Runs.Select(run => Play(PlayerStage.FirstCity, run, game =>
            new PanelWalk(game, [], isThrifty: true).VisitFrom(GameState.MyWorld, GameState.MainUI))).ToList();
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }
}
