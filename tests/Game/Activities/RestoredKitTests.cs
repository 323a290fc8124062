using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Activities;

public sealed class RestoredKitTests : ActivityTest
{
    [Fact]
    public void TheyBringTheirModelsAndCountAsNoNewPurchase()
    {
        var products = ProductTable.Rows.Where(row => ProductTable.IsLasting(row.Value)).DistinctBy(row => row.Value.Handler);
        foreach (var (id, _) in products) ProductGrants.Grant(new Purchase(id, PayStatus.Restored, "{}"));
        Settle();

        Assert.True(WorkShopManager.Instance.IsFinished());
        Assert.Equal(0, WorkShopManager.Instance.GetParticipationTimes());
        Assert.DoesNotContain(KitsTest.EventsOf(Game.App), line => line.Contains($"theme_{WorkShopManager.Instance.GetReportKeyWords()}"));
    }
}
