/*
 * Tokens from other activities count towards targets that grant buffs, and the tests check the
 * list of those activities and the level of a buff. Read fetches the collection's configuration,
 * from which the first test parses the sources. The local Claim takes the reward of a target and
 * picks the buff out of the reply.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class LimitedCollectServerTests : DrawTest
{
    /// <summary>A later round of these activities offers another kit, whose models earn tokens, too.</summary>
    [Theory]
    [InlineData(ActivityOpenStateType.TravelDiary)]
    [InlineData(ActivityOpenStateType.GraffitiChamber)]
    [InlineData(ActivityOpenStateType.CombosPop)]
    [InlineData(ActivityOpenStateType.ClimbTowerDiversified)]
    [InlineData(ActivityOpenStateType.WorkShop)]
    [InlineData(ActivityOpenStateType.TreasureHunt)]
    public async Task TheKitsOfAllRoundsAreSources(ActivityOpenStateType activity)
    {
        var state = await Read(await LogIn());
        // Assert.Fail receives the problems of the rule book, so one reported while the rules are
        // read fails the test.
        var calendar = new RuleBook(Path.Combine(AppContext.BaseDirectory, "Rules"), Assert.Fail).On<Calendar>("Calendar");

        var sources = LimitedCollectActivityData.Parse(state.activities).ConvertAll(source => source.kitId);
        // What remains are kits of the calendar that no source names; further sources do no harm.
        Assert.Empty(calendar[activity].Kits!.Except(sources));
    }

    [Fact]
    public async Task ABetterBuffIsNotLoweredByAnotherTarget()
    {
        const int Buff = 704, Great = 10, Small = 2;
        var player = await LogIn();
        await Read(player);
        await player.Add(LimitedCollection.Token, 720);
        // The greater target is claimed first, so that the smaller one meets a better buff; level
        // 3 with a bonus of 50 must remain.
        await Claim(Great);
        Assert.Equal((3, 50), await Claim(Small));

        async Task<(int Level, int Bonus)> Claim(int target)
        {
            var reply = await Ask<LimitedCollectConfigData>(player, NetMessageId.LIMITED_COLLECT_GET_TASK_REWARD,
                new LimitedCollectGetRewardReqData(LimitedCollection.Id, LimitedCollectGetRewardReqData.One, target));
            var buff = reply.bufferDataList.Single(buff => buff.itemId == Buff);
            return (buff.level, buff.buffAddition);
        }
    }

    private static Task<LimitedCollectConfigData> Read(TestPlayer player) => Ask<LimitedCollectConfigData>(
        player, NetMessageId.LIMITED_COLLECT_GLOBAL_CONFIG, new LimitedCollectConfigReqData(LimitedCollection.Id));
}
