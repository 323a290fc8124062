using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class FlyInTests : IDisposable
{
    private static readonly Vector3 Counter = new(2, 5, 0);
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });
    private int ends;

    public FlyInTests()
    {
        GameStart.Prepare(app);
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
    }

    public void Dispose() => app.Dispose();

    private static SceneObject? Panel => UIManager.Instance.GetObjByGameState(GameState.CommonAnimationDialog);

    [Fact]
    public void RewardsFlyFromTheMiddleToTheirCounter()
    {
        Fly(CommonAnimationType.Diamond);
        var group = Panel!.Children[0];
        Assert.Equal(Vector3.Zero, group.Position);
        Assert.Equal(10, group.Children.Count);
        Assert.All(group.GetAllBelow<Image>(), icon => Assert.Equal("diamonicon.png", icon.Sprite!.Name));
        app.Run(0.55f);
        Assert.Equal(Vector3.Zero, group.Position);
        app.Run(0.8f);
        Assert.InRange(Vector3.Distance(Counter, group.Position), 0.0001f, 0.1f);
        Assert.Equal(0, ends);
        app.Run(0.1f);
        Assert.Equal(1, ends);
        Assert.Null(Panel);
        Assert.True(group == null);
    }

    [Fact]
    public void KindsStandSideBySideAndEachTellsItsEnd()
    {
        Fly(Enumerable.Range(0, 6).Select(kind => (CommonAnimationType)kind).ToArray());
        Assert.Equal(
            [(0, 0), (-80, 0), (80, 0), (0, -80), (0, 80), (-160, 0)],
            Panel!.Children.Select(group => (group.LocalPosition.X, group.LocalPosition.Y)));
        app.Run(1.5f);
        Assert.Equal(6, ends);
    }

    [Fact]
    public void ARepeatedKindAndOneThatDoesNotFlyAreLeftOut()
    {
        var (own, other) = (Resources.Load<Sprite>("coin")!, Resources.Load<Sprite>("icons/gift")!);
        UIManager.Instance.ShowAnimation(
            [CommonAnimationType.None, CommonAnimationType.Coin, CommonAnimationType.Coin, CommonAnimationType.Key],
            [default, Counter, default, Counter],
            finishAction: () => ends++,
            spArr: [own, own, other, other],
            numArr: [1, 3, 5],
            canvasOrder: 7);
        Assert.Equal([3, 10], Panel!.Children.Select(group => group.GetAllBelow<Image>().Count));
        Assert.Equal(["coin.png", "gift"], Panel.Children.Select(group => group.GetBelow<Image>()!.Sprite!.Name));
        Assert.All(Panel.Children, group => Assert.Equal(7, group.Get<Canvas>()!.Order));
        app.Run(1.5f);
        Assert.Equal(2, ends);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(1, 1)]
    public void WithNothingToShowItEndsAtOnce(int kinds, int places)
    {
        UIManager.Instance.ShowAnimation(
            [.. Enumerable.Repeat(CommonAnimationType.None, kinds)], [.. Enumerable.Repeat(Counter, places)], finishAction: () => ends++);
        Assert.Equal(1, ends);
        Assert.Null(Panel);
    }

    [Fact]
    public void TheEndMayLetTheNextRewardsFly()
    {
        UIManager.Instance.ShowAnimation([CommonAnimationType.Coin], [Counter], finishAction: () => Fly(CommonAnimationType.Key));
        app.Run(1.5f);
        Assert.NotNull(Panel);
        app.Run(1.5f);
        Assert.Equal(1, ends);
        Assert.Null(Panel);
    }

    [Fact]
    public void TouchesGoThroughFlyingRewards()
    {
        var clicks = 0;
        var button = new SceneObject("Button", UIManager.Instance.uiCanvasList[0].Owner).Add<Image>().Owner.Add<Button>();
        button.Clicked.Add(() => clicks++);
        Fly(CommonAnimationType.CombosPop);
        app.Run(0.3f);
        new Hand(app).Click("Button");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void EveryKindHasItsTemplate() =>
        Assert.All(FlyInLook.All, look => Assert.NotNull(Resources.Load<SceneObject>(look.Template)?.Get<IconBurst>()));

    private void Fly(params CommonAnimationType[] kinds) =>
        UIManager.Instance.ShowAnimation([.. kinds], [.. kinds.Select(_ => Counter)], finishAction: () => ends++);
}
