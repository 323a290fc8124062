using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>The bubble that tells what a reward's picture stands for.</summary>
public sealed class IconTipTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly CommonIconTip tip;

    public IconTipTests()
    {
        tip = new SceneObject("Tip", UIManager.Instance.UiCanvasList[0].Owner).Add<CommonIconTip>();
        (tip.Bg1, tip.Bg2, tip.ArrowObj) = (Part("Plain"), Part("Level"), Part("Arrow"));
        (tip.TitleText, tip.DesText, tip.SingleDesText) = (TextPart("Title"), TextPart("Description"), TextPart("Single"));
        tip.PuzzleNameText = TextPart("LevelName");
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 50, -50)]
    [InlineData(0, 300, -140)]
    [InlineData(0, -300, 142)]
    [InlineData(1, -300, 70)]
    public void TheArrowStaysAtItsPictureAndOnTheBubble(int level, float aside, float arrow)
    {
        tip.Init("Coins", "", level);
        tip.SetMarginX(aside);
        Assert.Equal((aside, arrow), (tip.Owner.LocalPosition.X, tip.ArrowObj.LocalPosition.X));
    }

    private SceneObject Part(string name) => new(name, tip.Owner);

    private Text TextPart(string name) => Part(name).Add<Text>();
}
