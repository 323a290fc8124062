/*
 * Checks how LoginShares.Receive hands the data of a login to the features. One test makes a
 * feature fail, the other looks at the arena's avatar frames.
 */
using Brenvale.Game.Arena;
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
        // The missing list makes ArenaFrameLoginShare fail, while the room in the same data must
        // still reach SmallHouseManager.
        LoginShares.Receive(new GoodsSynInitSubData { initResourceBodyList = null!, curSkyRoom = new SmallHouseItemData { roomId = 3 } });
        Assert.Equal(3, SmallHouseManager.Instance.Data.Room?.roomId);
        stage.App.ExpectError("ArenaFrameLoginShare failed at login");
    }

    [Fact]
    public void AFrameThatTheArenaHasGivenBeforeTheGameEndedCanBeWorn()
    {
        using var stage = new PanelStage();
        PlayerHeadManager.Instance.Init();
        var (won, open) = (GoodsType.HeadBg_BattleArea_2, GoodsType.HeadBg_BattleArea_3);
        // One frame comes with a value of 1, the other with none and so with 0, which leaves it
        // locked. The third entry is no arena frame and must not disturb the reading.
        LoginShares.Receive(new GoodsSynInitSubData
        {
            initResourceBodyList = [new() { type = (int)won, values = 1 }, new() { type = (int)open }, new() { type = 1, values = 5 }],
        });
        Assert.Equal((true, false), (IsUnlocked(won), IsUnlocked(open)));

        static bool IsUnlocked(GoodsType frame) => PlayerHeadManager.Instance.IsAvatarFrameUnlocked($"{ArenaFrames.Of(frame)}");
    }
}
