/*
 * Checks how a canvas turns window pixels into units of its own, and how positions, touches and
 * drawing order follow from that, both on the screen and for a canvas placed in the scene. Each
 * test opens its own Stage, adds objects, changes the window, scaler or camera, and then reads
 * rectangles back or acts through the stage's hand. Without arguments the stage has a window of
 * 720 x 1280, where one unit is one pixel. Positions are counted from the middle of the canvas,
 * with y upwards.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

public sealed class CanvasTests
{
    /// <summary>
    /// The scale is the window's height over that of the canvas: 960 / 1280 = 0.75 in the first
    /// case, 2340 / 1560 = 1.5 in the second. The third window is wider than three to four, so the
    /// canvas stops at 1280 * 3 / 4 = 960 units, while WindowSize still covers all 1600.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 720, 1280)]
    [InlineData(1080, 2340, 720, 1560)]
    [InlineData(1600, 1280, 960, 1280)]
    public void ACanvasIsNeverSmallerThanItsReferenceNorWiderThanThreeToFour(int width, int height, float unitsWide, float unitsHigh)
    {
        using var stage = new Stage(width, height);
        Assert.Equal(new Vector2(unitsWide, unitsHigh), stage.Canvas.Rect!.Size);
        Assert.Equal(height / unitsHigh, stage.Canvas.ScaleFactor, 4);
        Assert.Equal(new Vector2(width, height), stage.Canvas.WindowSize * stage.Canvas.ScaleFactor);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 700)]
    [InlineData(700, 0)]
    public void AMinimisedWindowComesBackAsItWas(int width, int height)
    {
        using var stage = new Stage();
        var box = stage.Add<Image>("Box", 100, 200).Rect!;
        var area = box.ScreenArea;
        // A side of zero gives no usable scale. An infinity or NaN kept from here would spoil the
        // area that is compared once the window is back.
        stage.App.Screen.Resize(width, height);
        stage.App.Frames(2);
        Assert.True(float.IsFinite(stage.Canvas.Rect!.Width) && float.IsFinite(stage.Canvas.Rect.Height));
        stage.App.Screen.Resize(720, 1280);
        stage.App.Frames(2);
        Assert.Equal(area, box.ScreenArea);
    }

    [Fact]
    public void AMarginIsFreeOnAllSidesAndStillPartOfTheWindow()
    {
        using var stage = new Stage();
        stage.Canvas.Margin = new Vector2(20, 50);
        Assert.Equal(new Vector2(680, 1180), stage.Canvas.Rect!.Size);
        Assert.Equal(new Vector2(720, 1280), stage.Canvas.WindowSize);
        var box = stage.Add<Image>("Box", 0, 0, 680, 1180).Rect!.ScreenArea;
        Assert.True(Vector2.Distance(new Vector2(20, 50), box.Min) < 0.01f, box.ToString());
    }

    [Fact]
    public void PositionsAreRightAtOnceWhenTheScalerOrTheWindowChanges()
    {
        using var stage = new Stage(500, 1000);
        var scaler = stage.Canvas.Owner.Add<CanvasScaler>();
        var corner = stage.Add<Image>("Corner", -50, -50).Rect!;
        corner.AnchorMin = corner.AnchorMax = Vector2.One;
        scaler.Expands = false;

        // No frame runs between a change and its reading. Match 0 fits the width of 720, so the
        // height is 1000 * 720 / 500 = 1440 and the corner lies at 360 - 50 and 720 - 50. Match 1
        // fits the height of 1280, so the width is 640 and the corner lies at 320 - 50 and 640 -
        // 50.
        scaler.Match = 0;
        Assert.Equal(new Vector2(310, 670), Flat(corner.Owner.LocalPosition));
        scaler.Match = 1;
        Assert.Equal(new Vector2(270, 590), Flat(corner.Owner.LocalPosition));
        Assert.Equal(6.4f * 270 / 640, corner.Owner.Position.X, 3);

        stage.App.Screen.Resize(2000, 1000);
        // In this wide window the canvas is 960 x 1280 even with Match at 0: 480 - 50 = 430 and
        // 640 - 50 = 590.
        scaler.Match = 0;
        Assert.Equal(new Vector2(430, 590), Flat(corner.Owner.LocalPosition));
    }

    [Fact]
    public void ABackdropFollowsTheWindowWhileButtonsStayInTheColumn()
    {
        using var stage = new Stage();
        var shade = stage.Add<Image>("Shade").Owner.Add<WindowFill>().Rect!;
        var button = stage.Add<Image>("Close", -50, -50).Owner.Add<Button>();
        button.Rect!.AnchorMin = button.Rect.AnchorMax = Vector2.One;
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        // The canvas stays 960 across in both windows, so the button's centre is 480 - 50 = 430
        // right of the window's middle, at 1230 and then at 1630 pixels.
        foreach (var width in new[] { 1600, 2400 })
        {
            stage.App.Screen.Resize(width, 1280);
            stage.Hand.Click("Close");
            stage.App.Frames();
            Assert.Equal(width, shade.ScreenArea.Width, 1f);
            Assert.Equal(width / 2 + 430, button.Rect.ScreenArea.Centre.X, 1f);
        }

        Assert.Equal(2, clicks);
    }

    /// <summary>Bands that reach an edge of the canvas go on to that of the window, behind the free margin.</summary>
    [Theory]
    [InlineData(-590, -490, false, -640, -490)]
    [InlineData(490, 590, false, 490, 640)]
    [InlineData(-590, 590, false, -640, 640)]
    [InlineData(-300, 300, false, -300, 300)]
    [InlineData(-700, -600, false, -700, -600)]
    [InlineData(600, 700, false, 600, 700)]
    [InlineData(-590, -490, true, -590, -490)]
    public void ABandReachesTheWindowsEdgeBehindTheMargin(float bottom, float top, bool hasChild, float low, float high)
    {
        using var stage = new Stage();
        // The canvas now ends at 590 and the window at 640, both up and down. A band with an edge
        // at 590 grows by 50 there; one that ends elsewhere, or has a child, keeps its place.
        stage.Canvas.Margin = new Vector2(0, 50);
        var band = stage.Add<Image>("Band", 0, (bottom + top) / 2, 100, top - bottom);
        if (hasChild) stage.Add<Image>("Icon", below: band.Owner);
        band.Owner.Add<WindowFill>().FillsHeight = false;
        band.Rect!.Height = top - bottom;
        stage.App.Frames(3);
        var (area, y) = (band.Rect.Area, band.Owner.LocalPosition.Y);
        Assert.Equal((720, low, high), (area.Width, MathF.Round(y + area.Min.Y), MathF.Round(y + area.Max.Y)));
    }

    [Fact]
    public void ACanvasInTheSceneKeepsItsSizeWhenTheWindowChanges()
    {
        using var stage = new Stage();
        var sign = new SceneObject("Sign").Add<Canvas>();
        sign.IsInScene = true;
        sign.Rect!.Size = new Vector2(300, 200);
        // Below a canvas in the scene the fill takes that canvas's size, not the window's.
        var shade = stage.Add<Image>("Shade", below: sign.Owner).Owner.Add<WindowFill>().Rect!;
        stage.App.Screen.Resize(1600, 1280);
        stage.App.Frames();
        Assert.Equal((new Vector2(300, 200), new Vector2(300, 200)), (sign.Rect.Size, shade.Size));
    }

    [Fact]
    public void ATouchMeetsOnlyASignThatFacesTheCameraInFrontOfIt()
    {
        using var stage = new Stage();
        new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        var sign = new SceneObject("Sign").Add<Canvas>();
        sign.IsInScene = true;
        sign.Owner.Position = default;
        // This is the middle of the window, straight ahead of the camera. Turned by 90 degrees the
        // sign is edge-on to that line, and at z = -20 it is behind the camera at -10, so neither
        // gives a point.
        Assert.True(sign.Rect!.TryScreenToLocal(new Vector2(360, 640), out _));
        sign.Owner.LocalAngles = new Vector3(0, 90, 0);
        Assert.False(sign.Rect.TryScreenToLocal(new Vector2(360, 640), out _));
        (sign.Owner.LocalAngles, sign.Owner.Position) = (default, new Vector3(0, 0, -20));
        Assert.False(sign.Rect.TryScreenToLocal(new Vector2(360, 640), out _));
    }

    [Fact]
    public void APanelThatBecomesACanvasLaterLiesBehindTheOneInIt()
    {
        using var stage = new Stage();
        var panel = stage.Add<Image>("Panel").Owner;
        var icon = stage.Add<Image>("Icon", below: panel).Owner;
        icon.Add<Canvas>().Order = 1;
        // The orders are equal, so the hierarchy has to decide, not the moment at which the
        // canvases were added.
        panel.Add<Canvas>().Order = 1;
        Assert.Equal("Panel Icon", stage.Seen);
    }

    [Fact]
    public void AHundredUnitsAreOneInTheWorldAndTheMiddleIsItsOrigin()
    {
        using var stage = new Stage(540, 960);
        var box = stage.Add<Image>("Box", 100, -200, 40, 40);
        Assert.True(Vector3.Distance(new Vector3(1, -2, 0), box.Owner.Position) < 1e-4f);

        // At a scale of 0.75 the centre is at 270 + 75 = 345 and 480 - 150 = 330 pixels. On the
        // way back, 15 pixels to the right are 15 / 0.75 = 20 units.
        var area = box.Rect!.ScreenArea;
        Assert.True(Vector2.Distance(new Vector2(345, 330), area.Centre) < 0.01f, area.ToString());
        Assert.Equal(30, area.Width, 2);
        Assert.True(box.Rect.TryScreenToLocal(new Vector2(360, 330), out var local));
        Assert.True(Vector2.Distance(new Vector2(20, 0), local) < 0.01f, local.ToString());
    }

    [Fact]
    public void ACanvasInTheSceneIsSeenThroughItsCamera()
    {
        using var stage = new Stage();
        var eye = new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        var sign = new SceneObject("Sign").Add<Canvas>();
        sign.IsInScene = true;
        sign.Owner.LocalScale = new Vector3(0.01f);
        sign.Owner.Position = new Vector3(1, 0, 0);
        var button = stage.Add<Image>("Button", below: sign.Owner);
        stage.Add<Image>("Panel");

        Assert.Equal("Button Panel", stage.Seen);
        var seen = eye.WorldToScreen(button.Owner.Position);
        Assert.True(button.Rect!.TryScreenToLocal(new Vector2(seen.X, seen.Y), out var local));
        Assert.True(local.Length() < 0.1f, local.ToString());

        // The window shows what is less than 3.25 units from its middle, and the button is one unit wide.
        foreach (var side in (float[])[-1, 1])
        {
            // At 3.6 the button's near edge is at 3.1 and in view; at 3.9 it is at 3.4 and
            // outside.
            sign.Owner.Position = new Vector3(side * 3.6f, 0, 0);
            Assert.Equal("Button Panel", stage.Seen);
            sign.Owner.Position = new Vector3(side * 3.9f, 0, 0);
            Assert.Equal("Panel", stage.Seen);
        }

        sign.Owner.Position = default;
        eye.Owner.LookAt(new Vector3(0, 0, -20));
        Assert.Equal("Panel", stage.Seen);
    }

    /// <summary>
    /// Rounding lets exact equality hold where a scale such as 500 / 720 leaves a small error.
    /// </summary>
    private static Vector2 Flat(Vector3 point) => new(MathF.Round(point.X, 2), MathF.Round(point.Y, 2));
}
