using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The models of a pack are kept from its order to its delivery, also when they are others by then.</summary>
public sealed class PackOrderTests
{
    [Fact]
    public void EachPackGivesTheModelsThatWereShownWithIt()
    {
        using var stage = new PanelStage();
        PackOrders.Start(7, []);
        Assert.Empty(PackOrders.LevelsOf(7));
        PackOrders.Start(7, [1, 2]);
        PackOrders.Start(8, [3]);
        PackOrders.Start(7, [4, 5]);
        Assert.Equal([4, 5], PackOrders.LevelsOf(7));
        Assert.Equal([3], PackOrders.LevelsOf(8));
        Assert.Null(PackOrders.FirstPaid);

        PackOrders.MarkPaid(7);
        Assert.Equal(7, PackOrders.FirstPaid);
        PackOrders.Remove(7);
        Assert.Empty(PackOrders.LevelsOf(7));
        Assert.Equal([3], PackOrders.LevelsOf(8));
        Assert.Null(PackOrders.FirstPaid);

        // A damaged entry costs no other one.
        ChampionshipKeys.PackOrders.Value = "x|1|1&9|6_x|1&8|3";
        Assert.Equal(9, PackOrders.FirstPaid);
        Assert.Equal([6], PackOrders.LevelsOf(9));
    }
}
