/*
 * Lets rewards fly from the middle of the screen to a counter and checks their look, path and end.
 * ShowAnimation opens one dialog with a group of icons for each kind that flies, and calls the
 * finish action when a group arrives. The helper Fly sends its kinds to the same Counter and
 * counts arrivals in ends. Since the stage's clock is moved by hand, tests can look at moments in
 * mid-flight.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class FlyInTests : IDisposable
{
    private static readonly Vector3 Counter = new(2, 5, 0);
    private readonly PanelStage stage = new();
    private int ends;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Null as soon as the dialog is closed, which the tests use as the sign that all flights are
    /// over.
    /// </summary>
    private SceneObject? Panel => stage.Panels.GetObjByGameState(GameState.CommonAnimationDialog);

    [Fact]
    public void RewardsFlyFromTheMiddleToTheirCounter()
    {
        Fly(CommonAnimationType.Diamond);
        var group = Panel!.Children[0];
        Assert.Equal(Vector3.Zero, group.Position);
        Assert.Equal(10, group.Children.Count);
        Assert.All(group.GetAllBelow<Image>(), icon => Assert.Equal("diamonicon.png", icon.Sprite!.Name));
        // The group stands still for the first 0.55 seconds. At 1.35 it is close to the counter
        // but not there, and at 1.45 it has arrived.
        stage.App.Run(0.55f);
        Assert.Equal(Vector3.Zero, group.Position);
        stage.App.Run(0.8f);
        Assert.InRange(Vector3.Distance(Counter, group.Position), 0.0001f, 0.1f);
        Assert.Equal(0, ends);
        stage.App.Run(0.1f);
        Assert.Equal(1, ends);
        Assert.Null(Panel);
        // The variable still holds its object, so this relies on the engine's own == operator,
        // which treats a destroyed object as null.
        Assert.True(group == null);
    }

    [Theory]
    [InlineData(GoodsType.Tower_Token, CommonAnimationType.Tower_Token)]
    [InlineData(GoodsType.CANDY_First_Piece, CommonAnimationType.CANDY_First_Piece)]
    [InlineData(GoodsType.Tip, CommonAnimationType.Prop)]
    [InlineData(GoodsType.None, CommonAnimationType.Coin)]
    public void OnlyGoodsWithoutALookOfTheirOwnFlyAsCoins(GoodsType goods, CommonAnimationType expected) =>
        Assert.Equal(expected, GoodsAnimations.Of(goods));

    [Fact]
    public void KindsStandSideBySideAndEachTellsItsEnd()
    {
        Fly(Enumerable.Range(0, 6).Select(kind => (CommonAnimationType)kind).ToArray());
        // The first group takes the middle, the next four stand 80 to the left, right, below and
        // above, and the sixth starts a wider round at 160.
        Assert.Equal(
            [(0, 0), (-80, 0), (80, 0), (0, -80), (0, 80), (-160, 0)],
            Panel!.Children.Select(group => (group.LocalPosition.X, group.LocalPosition.Y)));
        stage.App.Run(1.5f);
        Assert.Equal(6, ends);
    }

    [Fact]
    public void ARepeatedKindAndOneThatDoesNotFlyAreLeftOut()
    {
        var (own, other) = (Resources.Load<Sprite>("coin")!, Resources.Load<Sprite>("icons/gift")!);
        // The arrays belong together by index. None and the second Coin drop out with their
        // entries, which leaves indices 1 and 3. Index 1 has 3 icons of its own picture, and index
        // 3 lies past the end of numArr, so it gets the usual 10.
        stage.Panels.ShowAnimation(
            [CommonAnimationType.None, CommonAnimationType.Coin, CommonAnimationType.Coin, CommonAnimationType.Key],
            [default, Counter, default, Counter],
            finishAction: () => ends++,
            spArr: [own, own, other, other],
            numArr: [1, 3, 5],
            canvasOrder: 7);
        Assert.Equal([3, 10], Panel!.Children.Select(group => group.GetAllBelow<Image>().Count));
        Assert.Equal(["coin.png", "gift"], Panel.Children.Select(group => group.GetBelow<Image>()!.Sprite!.Name));
        Assert.All(Panel.Children, group => Assert.Equal(7, group.Get<Canvas>()!.Order));
        stage.App.Run(1.5f);
        Assert.Equal(2, ends);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(1, 1)]
    public void WithNothingToShowItEndsAtOnce(int kinds, int places)
    {
        stage.Panels.ShowAnimation(
            [.. Enumerable.Repeat(CommonAnimationType.None, kinds)], [.. Enumerable.Repeat(Counter, places)], finishAction: () => ends++);
        Assert.Equal(1, ends);
        Assert.Null(Panel);
        // Empty or unequal lists are also logged as an error. A single None with its place is
        // valid input that merely shows nothing.
        if (kinds == 0 || kinds != places) stage.App.ExpectError("InitAnimation");
    }

    [Fact]
    public void TheEndMayLetTheNextRewardsFly()
    {
        // The next flight starts inside the finish action, so the dialog may not close when the
        // first group is done. Only the second flight counts in ends.
        stage.Panels.ShowAnimation([CommonAnimationType.Coin], [Counter], finishAction: () => Fly(CommonAnimationType.Key));
        stage.App.Run(1.5f);
        Assert.NotNull(Panel);
        stage.App.Run(1.5f);
        Assert.Equal(1, ends);
        Assert.Null(Panel);
    }

    [Fact]
    public void TouchesGoThroughFlyingRewards()
    {
        var clicks = 0;
        var button = new SceneObject("Button", stage.Panels.UiCanvasList[0].Owner).Add<Image>().Owner.Add<Button>();
        button.Clicked.Add(() => clicks++);
        Fly(CommonAnimationType.CombosPop);
        // At this moment the rewards are still in the air, so the dialog lies over the button when
        // it is clicked.
        stage.App.Run(0.3f);
        stage.Hand.Click("Button");
        Assert.Equal(1, clicks);
    }

    /// <summary>Pictures of activities come with these.</summary>
    [Fact]
    public void EveryKindHasItsTemplateAndAllGoodsTheirPicture()
    {
        Assert.All(FlyInLook.All, look => Assert.NotNull(Resources.Load<SceneObject>(look.Template)?.Get<IconBurst>()));
        // Pictures from other folders are left out. The rest are listed by name if their sprite is
        // not found.
        var goods = FlyInLook.All.Where(look => look.Picture.StartsWith("TextureUI/Icon/") || look.Picture.StartsWith("TextureUI/A_"));
        Assert.Empty(goods.Where(look => look.FindSprite() is null).Select(look => look.Picture));
    }

    private void Fly(params CommonAnimationType[] kinds) =>
        stage.Panels.ShowAnimation([.. kinds], [.. kinds.Select(_ => Counter)], finishAction: () => ends++);
}
