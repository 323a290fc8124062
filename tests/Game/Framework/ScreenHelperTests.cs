/*
 * Checks the helpers for text, rectangles, coordinates and pointer events on a canvas of 720 by
 * 1280. The tests build their objects under the shared canvas and read positions back in its local
 * space, where the origin is the middle of the screen. InCanvas and Rounded turn results into
 * whole numbers that can be compared exactly.
 */
using System.Numerics;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class ScreenHelperTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder, Width = 720, Height = 1280 });
    private readonly Canvas canvas = new SceneObject("Canvas").Add<Canvas>();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A name that fits stays whole, and a longer one keeps what fits in front of four dots. At
    /// width 3 not even the dots fit, yet they are still shown.
    /// </summary>
    [Theory]
    [InlineData("A short name", 400, "A short name")]
    [InlineData("A name of twenty-one", 140, "A name ....")]
    [InlineData("🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊", 140, "🦊🦊🦊....")]
    [InlineData("Anything", 3, "....")]
    public void NamesThatAreTooLongEndInDots(string name, float width, string expected)
    {
        var text = new SceneObject("Name", canvas.Owner).Add<Text>();
        text.Wraps = false;
        text.Rect!.Width = width;
        text.SetTextWithEllipsis(name);
        Assert.Equal(expected, text.Text);
    }

    [Fact]
    public void NoEmojiIsCutInTwo()
    {
        var text = new SceneObject("Name", canvas.Owner).Add<Text>();
        text.Wraps = false;
        // A fox takes two chars. The growing width moves the cut along the text, and half a fox
        // would be read as the replacement character.
        for (var width = 100; width < 240; width += 4)
        {
            text.Rect!.Width = width;
            text.SetTextWithEllipsis("🦊🦊🦊🦊WWWWWWWW");
            Assert.DoesNotContain(Rune.ReplacementChar, text.Text.EnumerateRunes());
        }
    }

    [Fact]
    public void CornersArePlacedWhateverThePivot()
    {
        var rect = new SceneObject("Box", canvas.Owner).Add<UiRect>();
        rect.SetSize(new Vector2(100, 60));
        // With a size of 100 by 60, a left bottom corner at (10, 20) puts the centre at (60, 50),
        // and a right top corner there puts it at (-40, -10). The centre is compared because it
        // doesn't depend on the pivot.
        foreach (var pivot in new[] { Vector2.Zero, new Vector2(0.5f), new Vector2(1, 0) })
        {
            rect.Pivot = pivot;
            rect.SetLeftBottomPosition(new Vector2(10, 20));
            Assert.Equal(new Vector3(60, 50, 0), InCanvas(rect));
            rect.SetRightTopPosition(new Vector2(10, 20));
            Assert.Equal(new Vector3(-40, -10, 0), InCanvas(rect));
            rect.SetLeftTopPosition(new Vector2(10, 20));
            Assert.Equal(new Vector3(60, -10, 0), InCanvas(rect));
        }
    }

    [Fact]
    public void ThingsInTheSceneAreFoundInTheCanvas()
    {
        var camera = new SceneObject("Main Camera").Add<Camera>();
        camera.IsOrthographic = true;
        camera.OrthographicSize = 6.4f;
        // An orthographic size of 6.4 is half the height, so 12.8 units fill 1280 and 3.2 units
        // become 320. The depth of 9 is dropped.
        Assert.Equal(new Vector3(0, 320, 0), Rounded(canvas.WorldToCanvasPosition(new Vector3(0, 3.2f, 9))));
        Assert.Equal(new Vector3(360, -640, 0), Rounded(canvas.ScreenToCanvasPosition(new Vector3(720, 0, 5))));
    }

    [Fact]
    public void AListenerHearsWhatHappensToItsObject()
    {
        var picture = new SceneObject("Picture", canvas.Owner).Add<Image>();
        var heard = new List<string>();
        var listener = EventTriggerListener.Get(picture.Owner);
        // Asking again finds the same listener, so handlers set earlier aren't lost.
        Assert.Same(listener, EventTriggerListener.Get(picture.Owner));
        listener.OnDown = item => heard.Add("down " + item.Name);
        listener.OnUp = _ => heard.Add("up");
        listener.OnClick = _ => heard.Add("click");
        listener.OnEnter = _ => heard.Add("enter");
        listener.OnExit = _ => heard.Add("exit");

        var hand = new Hand(app);
        hand.Click("Picture");
        // The pointer has to leave the picture before exit is heard.
        hand.MoveTo(new Vector2(5, 5));
        Assert.Equal("enter, down Picture, up, click, exit", string.Join(", ", heard));
    }

    private static Vector3 InCanvas(UiRect rect) => Rounded(rect.Owner.Parent!.PointToLocal(rect.WorldCentre));

    private static Vector3 Rounded(Vector3 place) => new(MathF.Round(place.X), MathF.Round(place.Y), MathF.Round(place.Z));
}
