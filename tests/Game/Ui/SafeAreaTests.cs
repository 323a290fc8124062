/*
 * Tests how panels keep clear of notches and rounded edges, and how positions are converted
 * between screen and canvas. The app is 1080 x 2340 unless a test resizes it. The padding comes
 * from the device model or from a notch library that answers through the Java bridge, and canvases
 * follow it.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Ui;

public sealed class SafeAreaTests : IDisposable
{
    private readonly App app = new(new AppOptions { Width = 1080, Height = 2340 });

    public void Dispose() => app.Dispose();

    /// <summary>
    /// 52.83 is 2340 / 2436 * 55. In the last row the padding stays at 110 and no change is
    /// announced.
    /// </summary>
    [Theory]
    [InlineData("OPPO PACM00", 52.83f, true)]
    [InlineData("HUAWEI CLT-P20", 52.83f, true)]
    [InlineData("iPhone10,3", 50, false)]
    [InlineData("vivo Y3", 110, false)]
    public void PanelsStayAwayFromTheEdgesOfSomePhones(string model, float padding, bool hasEars)
    {
        app.Get<Device>().Model = model;
        var told = 0;
        // Listening starts before Inits, so a change announced by either of the next two calls is
        // counted.
        SafeAreaController.Instance.PaddingChanged.Add(() => told++);
        SafeAreaController.Instance.Inits();
        SafeAreaController.Instance.RefreshAndroidPhonePadding();
        Assert.Equal(padding, SafeAreaController.Instance.IPhoneXVerticalPadding.top, 0.01f);
        Assert.Equal((hasEars, padding == 110 ? 0 : 1), (SafeAreaController.Instance.IsPhoneWithEars(), told));
    }

    [Fact]
    public void ACanvasMakesRoomWhenTheNotchBecomesKnown()
    {
        app.Get<DesktopKits>();
        app.Get<JavaBridge>().Register("com.dravo.notchlib.NotchScreenUtils", new NotchLibrary());
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Owner.Add<CanvasScaler>();
        canvas.Owner.Add<SafeAreaCanvas>();
        // 1720 is 1280 + 4 * 110, the same rule as below with the padding that holds before the
        // notch is known.
        Assert.Equal(new Vector2(720, 1720), canvas.Get<CanvasScaler>()!.Reference);
        Assert.Equal(1720, canvas.Rect!.Height, 0.01f);

        NotchScreenManager.Instance.GetNotchInfo();
        app.Frames();
        var padding = 2340f / 2436 * 55;
        // The padding is now about 52.83, so the reference height falls to about 1491.3 and the
        // canvas leaves out the padding at both ends.
        Assert.Equal(1280 + padding * 4, canvas.Get<CanvasScaler>()!.Reference.Y, 0.01f);
        Assert.Equal(canvas.WindowSize.Y - padding * 2, canvas.Rect.Height, 0.01f);
    }

    /// <summary>
    /// The expected values are width, height, lower edge and upper edge. The picture is at most
    /// 1350 high around the middle of the space above the bottom strip, and is cut at the screen.
    /// For 1400 with a strip of 200 the middle is 800, the edges are 125 and 1475, and the upper
    /// one is cut to 1400, which leaves 1275.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 1080, 1350, 285, 1635)]
    [InlineData(1080, 1200, 0, 1080, 1200, 0, 1200)]
    [InlineData(1080, 1400, 200, 1080, 1275, 125, 1400)]
    public void ASharedPictureShowsTheMiddleOfTheScreen(int width, int height, float bottom, float x, float y, float z, float w)
    {
        app.Screen.Resize(width, height);
        Assert.Equal(new Vector4(x, y, z, w), GetScreenPositionFromUI.GetFinishSharePosition(bottom));
    }

    [Fact]
    public void PlacesOfOneCanvasAreFoundInAnother()
    {
        var (screens, dialogs) = (new SceneObject("Screens").Add<Canvas>(), new SceneObject("Dialogs").Add<Canvas>());
        screens.Owner.Add<CanvasScaler>().Reference = new Vector2(1440, 2560);
        var button = new SceneObject("Button", screens.Owner).Add<UiRect>();
        button.AnchoredPosition = new Vector2(200, -400);
        var place = GetScreenPositionFromUI.GetScreenPosition(button.Owner, dialogs);
        // The position is halved between the two canvases. The comparison allows for rounding by
        // adding up both differences.
        Assert.Equal((100, -200), (place.X, place.Y), (one, other) => MathF.Abs(one.X - other.X) + MathF.Abs(one.Y - other.Y) < 0.01f);
    }

    private sealed class NotchLibrary
    {
        /// <summary>
        /// Answers within the call itself, so the result is there before getNotchInfo returns.
        /// </summary>
        public void getNotchInfo(object activity, object callback) => new JavaObject(callback).Call("onResult", "1", "0,0,200,80");
    }
}
