using System.Numerics;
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
    public void WhatACardOfTheLotteryBringsDoesSoToo(GoodsType goods)
    {
        var strip = ShowStrip("CharacterLottery");
        CharacterLotteryManager.Instance.TopInfo!.Fly(goods, 1);
        AssertArrived(strip, [goods]);
    }

    [Fact]
    public void WhatAnExpeditionBringsDoesSoToo()
    {
        GoodsType[] goods = [GoodsType.MysteryToken, GoodsType.Charactor_UpLevel];
        stage.Panels.ShowUIWithInputData(GameState.MysteryDispatchResultRewardPanel, UIGroup.SECOND, new MysteryDispatchData
        {
            secretId = MysteryLevelHandler.LevelType,
            secretRewards = [new(1, [.. goods.Select(Item)])],
        });
        stage.App.Run(1);
        stage.Hand.Click("MysteryDispatchResultRewardPanel/Viewport");
        AssertArrived(stage.Panels.GetObjByGameState(GameState.MysteryDispatchResultRewardPanel)!, goods);
    }

    private static CBagItem Item(GoodsType goods) => new() { itemId = (int)goods, itemNum = 1 };

    private SceneObject ShowStrip(string page)
    {
        var strip = Resources.Load<SceneObject>($"prefab/UI/OverallActivity/TopInfo/{page}ActivityTopInfo")!
            .Copy(stage.Panels.UiCanvasList[0].Owner);
        stage.App.Run(0.1f);
        return strip;
    }

    /// <summary>Waits until what flies has nearly ended, and looks at the nearest pictures.</summary>
    private void AssertArrived(SceneObject page, GoodsType[] goods)
    {
        const float SecondsBeforeTheEnd = 0.1f, LargestIcon = 70;
        stage.App.Run(CommonAnimation.Seconds - SecondsBeforeTheEnd);
        var icons = page.GetAllBelow<Image>().Where(image => image.Rect!.Width < LargestIcon && image.Sprite?.Name != "ui/chip").ToList();
        var reached = stage.Panels.GetObjByGameState(GameState.CommonAnimationDialog)!.Children.Select(
            group => icons.MinBy(icon => Vector3.Distance(icon.Rect!.WorldCentre, group.Position))!.Sprite!.Name);
        Assert.Equal(goods.Select(each => RewardPicture.IconOf(each)!.Name), reached);
    }
}
