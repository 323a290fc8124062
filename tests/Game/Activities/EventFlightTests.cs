/*
 * Lets won goods fly and checks that each kind lands on the counter with its picture. A test puts
 * a strip of counters or a result panel on the stage, starts the flight from there, and hands both
 * to AssertArrived, which follows the flight and compares pictures in the order of arrival. The
 * page has to be shown before the flight starts, since the counters are its targets.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Goods that are won in an event fly to the counters above its page.</summary>
public sealed class EventFlightTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("GraffitiChamber", GoodsType.TuYa_Brush, GoodsType.Coin)]
    [InlineData("TreasureHunt", GoodsType.FCoin, GoodsType.Energy)]
    [InlineData("Adventure", GoodsType.Adventure_Token, GoodsType.Coin)]
    public void EachKindReachesTheCounterThatShowsIt(string page, params GoodsType[] goods)
    {
        var strip = ShowStrip(page);
        EventFlights.Fly([.. goods.Select(Item)]);
        AssertArrived(strip, goods);
    }

    [Theory]
    [InlineData(GoodsType.Coin)]
    [InlineData(GoodsType.Diamond)]
    public void PrizesOfTheLotteryReachTheirCounters(GoodsType goods)
    {
        var strip = ShowStrip("CharacterLottery");
        // The lottery starts its flights through its own TopInfo, so the strip must already be on
        // the stage.
        CharacterLotteryManager.Instance.TopInfo!.Fly(goods, 1);
        AssertArrived(strip, [goods]);
    }

    [Fact]
    public void RewardsOfAnExpeditionReachTheirCounters()
    {
        GoodsType[] goods = [GoodsType.MysteryToken, GoodsType.Charactor_UpLevel];
        stage.Panels.ShowUIWithInputData(GameState.MysteryDispatchResultRewardPanel, UIGroup.SECOND, new MysteryDispatchData
        {
            secretId = MysteryLevelHandler.LevelType,
            secretRewards = [new(1, [.. goods.Select(Item)])],
        });
        stage.App.Run(1);
        stage.Hand.Click("MysteryDispatchResultRewardPanel/Viewport");
        // The counters are looked for in the result panel itself, not in a strip above a page.
        AssertArrived(stage.Panels.GetObjByGameState(GameState.MysteryDispatchResultRewardPanel)!, goods);
    }

    private static CBagItem Item(GoodsType goods) => new() { itemId = (int)goods, itemNum = 1 };

    /// <summary>
    /// The page's name is the first part of the prefab's: TreasureHunt loads
    /// TreasureHuntActivityTopInfo. The short run lets the copy start before goods fly to it.
    /// </summary>
    private SceneObject ShowStrip(string page)
    {
        var strip = Resources.Load<SceneObject>($"prefab/UI/OverallActivity/TopInfo/{page}ActivityTopInfo")!
            .Copy(stage.Panels.UiCanvasList[0].Owner);
        stage.App.Run(0.1f);
        return strip;
    }

    /// <summary>A counter shows the same picture as the goods that fly to it.</summary>
    private void AssertArrived(SceneObject page, GoodsType[] goods)
    {
        // Maps each counter to the name of its picture, so that a counter reached by a flight can
        // be named by what it shows.
        var counters = page.GetAllBelow<Image>().Where(IsIcon).ToDictionary(icon => icon.Owner, icon => icon.Sprite!.Name);
        var reached = FlightTargets.Follow(stage.App, counters.Keys).Select(counter => counters[counter]);
        // The order counts as well: the goods must arrive as they were listed.
        Assert.Equal(goods.Select(each => RewardPicture.IconOf(each)!.Name), reached);

        // Leaves out pictures without a sprite, the chip behind the counters and all that is 70 or
        // wider.
        static bool IsIcon(Image image) => image.Sprite is { } sprite && sprite.Name != "ui/chip" && image.Rect!.Width < 70;
    }
}
