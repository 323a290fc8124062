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
        var state = await (await LogIn()).Send<LimitedCollectConfigData>(
            NetMessageId.LIMITED_COLLECT_GLOBAL_CONFIG, new LimitedCollectConfigReqData(LimitedCollection.Id));
        var calendar = new RuleBook(Path.Combine(AppContext.BaseDirectory, "Rules"), Assert.Fail).On<Calendar>("Calendar");

        var sources = LimitedCollectActivityData.Parse(state.data!.activities).ConvertAll(source => source.kitId);
        Assert.Empty(calendar[activity].Kits!.Except(sources));
    }
}
