/*
 * Grants lasting products as restored purchases and checks that the workshop is finished by them
 * without counting a participation or reporting a theme event.
 */
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Activities;

public sealed class RestoredKitTests : ActivityTest
{
    [Fact]
    public void RestoredKitsBringTheirModelsAndCountAsNoNewPurchases()
    {
        // DistinctBy keeps the first product of each handler, so every kind of grant runs once.
        var oneOfEachKind = ProductTable.Rows.Where(row => ProductTable.IsLasting(row.Value)).DistinctBy(row => row.Value.Handler);
        foreach (var (id, _) in oneOfEachKind) ProductGrants.Grant(new Purchase(id, PayStatus.Restored, "{}"));
        Settle();

        var workshop = WorkShopManager.Instance;
        Assert.Equal((true, 0), (workshop.IsFinished(), workshop.GetParticipationTimes()));
        Assert.DoesNotContain(KitsTest.EventsOf(Game.App), line => line.Contains($"theme_{workshop.GetReportKeyWords()}"));
    }
}
