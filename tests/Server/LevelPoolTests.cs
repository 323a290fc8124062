/*
 * Towers draw their floors from a pool of models, and these tests check which models a player is
 * given. Floors asks the server for the level ids of a tower, while Find and Rows look the models
 * up in the design tables of the test folder. The clock decides the period, and entries put into
 * the profile with Store decide what the player has built.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class LevelPoolTests : DrawTest
{
    private const int Kyoto = 1002, KitModel = 286;

    /// <summary>The second day of a month in which the Sky Tower begins.</summary>
    public LevelPoolTests() => Clock.Now = new DateTimeOffset(2024, 1, 22, 10, 0, 0, TimeSpan.Zero);

    [Fact]
    public async Task ATowerAsksForNoModelTwiceAndKeepsItsFloorsForThePeriod()
    {
        var ada = await LogIn();
        var science = await Floors(ada, TowerAttributeValue.KJ);
        Assert.Equal((15, 15), (science.Count, science.Distinct().Count()));
        Assert.All(science, level => Assert.StartsWith("3", Find(level).Tags));

        // Progress stored between the two reads must not draw the floors anew within the period.
        await ada.Store($"cityAchieveBase_{Kyoto}", "9,6");
        Assert.Equal(science, await Floors(ada, TowerAttributeValue.KJ));

        var sky = await Floors(ada, TowerAttributeValue.Activity);
        // Except also drops repeats, so 20 means twenty different models, none of them in the
        // science tower or on the first stairs of the World Tour.
        Assert.Equal(20, sky.Except(science).Except(FirstOfWorldTour()).Count());
        SkipDays(28);
        Assert.NotEqual(sky, await Floors(ada, TowerAttributeValue.Activity));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AModelOfAKitIsLentOnlyToWhoHasBuiltIt(bool isBuilt)
    {
        var ada = await LogIn();
        var model = Find(KitModel);
        await ada.Store(model.NameDes + ProfileKeys.Finished, isBuilt ? "1" : "0");
        // The first digit of the tags names the tower to ask: tags that start with "3" lead to the
        // tower of value 3.
        Assert.Equal(isBuilt, (await Floors(ada, (TowerAttributeValue)(model.Tags[0] - '0'))).Contains(KitModel));
    }

    private static async Task<List<int>> Floors(TestPlayer player, TowerAttributeValue tower) =>
        (await Ask<TowerOneData>(player, TOWER_ONE_TOWER_DATA, new TowerRequest(tower))).towerLevelList.ConvertAll(floor => floor.levelId);

    /// <summary>The models of the first two stairs of the World Tour, which the player builds there.</summary>
    private IEnumerable<int> FirstOfWorldTour() =>
        Rows<UpStairPlayerAroundWorld_ActivityDatas>().Take(2).SelectMany(stair => Character.Numbers(stair.BattleLevels));

    private LevelConfig_Level Find(int level) => Rows<LevelConfig_Level>().Single(row => row.Id == level);

    private List<T> Rows<T>()
        where T : LocalBean, new() => new DesignTables(Path.Combine(Folder, "tables"), Log.Enqueue).Rows<T>();
}
