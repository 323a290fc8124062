using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>The bubble that tells what a reward's picture stands for.</summary>
public sealed class IconTipTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly CommonIconTip tip =
        Resources.Load<SceneObject>("prefab/Parts/IconTip")!.Copy(UIManager.Instance.UiCanvasList[0].Owner).Get<CommonIconTip>()!;

    public void Dispose() => game.Dispose();

    /// <param name="level">0 for goods, whose bubble is wider.</param>
    /// <param name="aside">How far the bubble moves away from its picture.</param>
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

    [Theory]
    [InlineData(Kit.WindmillVillage, "<b>Windmill Village</b>\n - Model")]
    [InlineData(Kit.None, "I-1. Brenvale\n - Model")]
    public void AModelIsNamedWithItsKitOrElseItsCity(Kit kit, string text)
    {
        PlayerDataManager.Instance.InitAiriTckets();
        tip.Init("Model", "", (int)PuzzleName.Windmill, kit);
        Assert.Equal(text, tip.PuzzleNameText.Text);
    }
}
