using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class NotchedWindowTests : IDisposable
{
    private const int Notch = 40;
    private readonly App app = new(new AppOptions { NotchHeight = Notch });

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(540, 1170)]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void PanelsStayBelowTheHostsNotchAndHaveTheirWholeHeight(int width, int height)
    {
        app.Get<DesktopKits>();
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Owner.Add<CanvasScaler>();
        canvas.Owner.Add<SafeAreaCanvas>();
        var bar = new SceneObject("Bar", canvas.Owner).Add<Image>().Rect!;
        bar.AnchorMin = bar.AnchorMax = bar.Pivot = new Vector2(0.5f, 1);
        bar.Owner.Add<WindowFill>().FillsHeight = false;
        bar.Height = 100;
        NotchScreenManager.Instance.GetNotchInfo();
        SafeAreaController.Instance.Inits();
        app.Frames();
        app.Screen.Resize(width, height);
        app.Frames();

        Assert.InRange((height - canvas.PixelSize.Y) / 2, Notch - 0.1f, Notch + 0.1f);
        Assert.True(canvas.Rect!.Height >= 1280 && canvas.Rect.Width >= 719.9f, $"{canvas.Rect.Size}");
        Assert.Equal((width, Notch + 100 * canvas.ScaleFactor), (bar.ScreenArea.Width, bar.ScreenArea.Height), (one, other) =>
            MathF.Abs(one.Item1 - other.Item1) < 1 && MathF.Abs(one.Item2 - other.Item2) < 1);
    }
}
