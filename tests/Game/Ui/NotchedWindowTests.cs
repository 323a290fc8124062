/*
 * Gives an app a notch of 40 pixels, puts a bar at the upper and the lower edge of a safe-area
 * canvas, and resizes the window. The canvas has to keep clear of the notch, while WindowFill
 * stretches the bars beyond it to the window's edges.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class NotchedWindowTests : IDisposable
{
    private const int Notch = 40, BarHeight = 100;
    private readonly App app = new(new AppOptions { NotchHeight = Notch });

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(540, 1170)]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void PanelsStayBelowTheHostsNotchAndHaveTheirWholeHeight(int width, int height)
    {
        GameStart.PrepareAlone(app);
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Owner.Add<CanvasScaler>();
        canvas.Owner.Add<SafeAreaCanvas>();
        var (top, bottom) = (AddBar(canvas, edge: 1, beyond: 0), AddBar(canvas, edge: 0, beyond: 8));
        app.Frames();
        app.Screen.Resize(width, height);
        app.Frames();

        // In a window 1170 high the canvas has 1090 pixels, and half of the difference is the
        // notch's 40.
        Assert.InRange((height - canvas.PixelSize.Y) / 2, Notch - 0.1f, Notch + 0.1f);
        Assert.True(canvas.Rect!.Height >= 1280 && canvas.Rect.Width >= 719.9f, $"{canvas.Rect.Size}");
        foreach (var bar in new[] { top, bottom })
        {
            Assert.Equal(width, bar.ScreenArea.Width, 1f);
            // The lower bar already lies 8 units outside the canvas, yet both bars must have the
            // same height: what sticks out must not be added to the fill.
            Assert.Equal(Notch + BarHeight * canvas.ScaleFactor, bar.ScreenArea.Height, 1f);
        }
    }

    /// <param name="edge">1 for the canvas's upper edge, 0 for the lower one.</param>
    /// <param name="beyond">How much of the bar lies outside the canvas.</param>
    private static UiRect AddBar(Canvas canvas, float edge, float beyond)
    {
        var bar = new SceneObject("Bar", canvas.Owner).Add<Image>().Rect!;
        bar.AnchorMin = bar.AnchorMax = bar.Pivot = new Vector2(0.5f, edge);
        bar.AnchoredPosition = new Vector2(0, edge > 0 ? beyond : -beyond);
        bar.Owner.Add<WindowFill>().FillsHeight = false;
        bar.Height = BarHeight;
        return bar;
    }
}
