using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Framework;

public sealed class BackKeyTests : IDisposable
{
    private readonly App app = new();
    private readonly Hand hand;
    private readonly SceneObject canvas = new("Canvas");
    private readonly List<string> pressed = [];

    public BackKeyTests()
    {
        hand = new Hand(app);
        canvas.Add<Canvas>();
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void TheLatestOpenPanelGetsTheKey()
    {
        var (first, second) = (Panel("first"), Panel("second"));
        second.Interactable = false;
        hand.Key(Key.Back);
        Assert.Empty(pressed);
        second.Interactable = true;
        hand.Key(Key.Back);
        hand.Key(Key.Back);
        hand.Key(Key.Back);
        Assert.Equal(["second", "first"], pressed);
        first.Owner.SetActive(false);
        first.Owner.SetActive(true);
        hand.Key(Key.Back);
        Assert.Equal("first", pressed[^1]);
    }

    [Fact]
    public void OnAMainScreenTheKeyAsksWhetherToQuit()
    {
        Panel("panel");
        Panel("bypass", back => back.bypassExit = true);
        UIManager.Instance.ShowUI(GameState.MyWorld);
        hand.Key(Key.Back);
        Assert.Equal(["bypass"], pressed);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void WhileTheGameLoadsTheKeyDoesNothing()
    {
        Panel("panel");
        UIManager.Instance.ShowUI(GameState.NetLoadingPanel);
        UIManager.Instance.ShowUI(GameState.StorePanel);
        hand.Key(Key.Back);
        Assert.Empty(pressed);
    }

    [Fact]
    public void APanelThatClosesBeforeItJoinedIsNeverAsked()
    {
        var late = Panel("late", back => back.addWithDelay = true);
        late.Owner.SetActive(false);
        app.Run(0.2f);
        late.Owner.SetActive(true);
        hand.Key(Key.Back);
        Assert.Empty(pressed);
        app.Run(0.2f);
        hand.Key(Key.Back);
        Assert.Equal(["late"], pressed);
    }

    private Button Panel(string name, Action<BackButton>? set = null)
    {
        var panel = new SceneObject(name, canvas);
        panel.SetActive(false);
        var button = panel.Add<Button>();
        button.Clicked.Add(() => pressed.Add(name));
        set?.Invoke(panel.Add<BackButton>());
        panel.GetOrAdd<BackButton>();
        panel.SetActive(true);
        return button;
    }
}
