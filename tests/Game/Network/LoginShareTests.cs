using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class LoginShareTests
{
    [Fact]
    public void AFeatureThatFailsAtTheLoginLeavesTheOthersTheirData()
    {
        using var stage = new PanelStage();
        LoginShares.Receive(new GoodsSynInitSubData { initResourceBodyList = null!, curSkyRoom = new SmallHouseItemData { roomId = 3 } });
        Assert.Equal(3, SmallHouseManager.Instance.Data.Room?.roomId);
        stage.App.ExpectError("ArenaFrameLoginShare failed at login");
    }
}
