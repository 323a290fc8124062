/*
 * Checks how four events tie themselves to the kits they sell. One test blanks the product ids in
 * the shared config rows and watches three events stop selling; the other asks the managers which
 * kits are theirs. Both work on global singletons, with a stage built before the test body and
 * disposed after it.
 */
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class EventKitTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AKitWithoutAProductIsNotSoldWhole()
    {
        var tables = LocalModelManager.Instance;
        var hunt = TreasureHuntManager.Instance;
        Assert.Equal((true, true, true), Sold());
        Assert.True(hunt.IsHuntProduct(hunt.GetCurrentProductId()));
        // Zero stands for "no product". The rows are changed in place, so the second Sold() sees
        // it without a reload.
        foreach (var row in tables.LimitedChallengeConfig_LimitedChallengeConfig.GetAllBeans()) row.ProductEnumId = 0;
        foreach (var row in tables.TravelDiaryConfig_TraveDiaryConfigActivityItem.GetAllBeans()) row.ProductEnumId = 0;
        foreach (var row in tables.TreasureHuntCommon_TreasuerHuntConfig.GetAllBeans()) row.ProductEnumId = 0;
        Assert.Equal((false, false, false), Sold());
        Assert.False(hunt.IsHuntProduct(""));

        static (bool Stars, bool Diary, bool Hunt) Sold() => (
            ChallengeStarManager.Instance.SellsKit, TravelDiaryManager.Instance.SellsKit,
            TreasureHuntManager.Instance.GetCurrentProductId() != "");
    }

    [Fact]
    public void OnlyTheKitsOfItsEditionsBelongToAnEvent()
    {
        CalendarActivity[] events =
            [GraffitiChamberManager.Instance, TravelDiaryManager.Instance, TreasureHuntManager.Instance, ChallengeStarManager.Instance];
        // The same three questions go to each event: no kit at all, its own level kit, and a kit
        // foreign to all four. Just the middle one may match.
        Assert.All(events, each => Assert.Equal(
            (false, true, false), (each.HasKit(Kit.None), each.HasKit((Kit)each.GetLevelKitId()), each.HasKit(Kit.IncaTerraces))));
    }
}
