/*
 * Asks the server for a tower plan forty times per group, and pools the floor flags of those
 * plans. No plan may hold a bomb on a safe floor, and the pooled share of bombs must lie near a
 * tenth.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests.Fortune;

public sealed class FortuneServerTests : DrawTest
{
    private static readonly int[] FloorsWithoutBombCard = [5, 10, 15, 20];

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(99)]
    public async Task APlanHasABombOnATenthOfItsFloorsButNeverOnSafeOnes(int group)
    {
        var player = await LogIn();
        List<TowerFloorFlag> flags = [];
        for (var ride = 0; ride < 40; ride++)
        {
            var plan = (await Ask<FortuneHierarchyData>(player, FORTUNE_GET_USERHIRRARCHY_DATA, group)).fortuneFloorCfgGPConfig!;
            Assert.True(plan.id > 0);
            var floors = plan.GetFortuneFloorFlag();
            // Floors count from one and the list from zero, so floor 5 is read at index 4.
            Assert.DoesNotContain(TowerFloorFlag.Boom, FloorsWithoutBombCard.Select(floor => floors[floor - 1]));
            flags.AddRange(floors);
        }

        var bombs = (double)flags.Count(flag => flag == TowerFloorFlag.Boom);
        // The share is taken over floors flagged Boom or NotBoom; floors with another flag would
        // not dilute it.
        Assert.InRange(bombs / (bombs + flags.Count(flag => flag == TowerFloorFlag.NotBoom)), 0.05, 0.15);
    }
}
