using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class ScreenHelperTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder, Width = 720, Height = 1280 });
    private readonly Canvas canvas = new SceneObject("Canvas").Add<Canvas>();

    public void Dispose() => app.Dispose();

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
    public void AListenerHearsWhatHappensToItsObject()
    {
        var picture = new SceneObject("Picture", canvas.Owner).Add<Image>();
        var heard = new List<string>();
        var listener = EventTriggerListener.Get(picture.Owner);
        Assert.Same(listener, EventTriggerListener.Get(picture.Owner));
        listener.OnDown = item => heard.Add("down " + item.Name);
        listener.OnUp = _ => heard.Add("up");
        listener.OnClick = _ => heard.Add("click");
        listener.OnEnter = _ => heard.Add("enter");
        listener.OnExit = _ => heard.Add("exit");

        var hand = new Hand(app);
        hand.Click("Picture");
        hand.MoveTo(new Vector2(5, 5));
        Assert.Equal("enter, down Picture, up, click, exit", string.Join(", ", heard));
    }
}
