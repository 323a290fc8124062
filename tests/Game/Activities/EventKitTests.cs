using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class EventKitTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OnlyTheKitsOfItsEditionsBelongToAnEvent()
    {
        CalendarActivity[] events =
            [GraffitiChamberManager.Instance, TravelDiaryManager.Instance, TreasureHuntManager.Instance, ChallengeStarManager.Instance];
        Assert.All(events, each => Assert.Equal(
            (false, true, false), (each.HasKit(Kit.None), each.HasKit((Kit)each.GetLevelKitId()), each.HasKit(Kit.IncaTerraces))));
    }
}
