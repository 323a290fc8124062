/*
 * Checks how UIManager opens, orders, hides and destroys panels, and how it fits its canvases to
 * the screen. OpenStates lists what is open, with the topmost last. Small components are added to
 * real panels to make them close others or fail at a certain moment. Each test has a stage of its
 * own, but the manager and its events are reached statically.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class PanelManagerTests : IDisposable
{
    private readonly PanelStage stage = new();

    private UIManager Panels => stage.Panels;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AStateIsOpenOnceAndEverybodyIsToldInOrder()
    {
        var told = new List<string>();
        var first = Panels.ShowUI(GameState.KitUI);
        Panels.ShowUI(GameState.StorePanel);
        UIManager.PanelHidden.Add((now, gone) => told.Add($"{gone} gone, {now} on top"));
        UIManager.PanelOpening.Add(state => told.Add($"{state} comes to {Panels.OpenStates.Count}"));
        UIManager.PanelOpened.Add(state => told.Add($"{state} is there with {Panels.OpenStates.Count}"));

        var second = Panels.ShowUI(GameState.KitUI);
        // The old KitUI is gone before the new one is announced, so PanelOpening still counts 1,
        // and PanelOpened counts 2 because the state is listed by then.
        Assert.Equal(["KitUI gone, StorePanel on top", "KitUI comes to 1", "KitUI is there with 2"], told);
        Assert.Equal([GameState.StorePanel, GameState.KitUI], Panels.OpenStates);
        Assert.Equal(GameState.KitUI, Panels.MainPage);
        stage.App.Frames();
        // The variable is never set again, so this holds only because a destroyed object equals
        // null, and the frame before gives the engine time to destroy it.
        Assert.True(first == null && second != null);
    }

    [Fact]
    public void AClosedPanelIsNotSeenTogetherWithTheNextOne()
    {
        Panels.ShowUI(GameState.StorePanel);
        stage.App.Frames();
        // The settings open within the next frame, and their Successor closes the store as it
        // starts, so both changes fall into the same frame.
        Panels.CallLater(() => Panels.ShowUI(GameState.Setting)!.Add<Successor>(), 0);
        stage.App.Frames();
        Assert.False(Panels.IsOpenPanel(GameState.StorePanel));
        var seen = stage.App.Get<ScreenOrder>().Items.ToArray().Where(item => item.Alpha > 0).ToList();
        // Without this, a screen that shows nothing at all would pass the check below.
        Assert.NotEmpty(seen);
        Assert.DoesNotContain(seen, item => item.Source.IsDestroyed);
    }

    [Fact]
    public void KeptPanelsAreHiddenAndComeBackToTheFront()
    {
        var result = Panels.ShowUI(GameState.puzzleResultPanel)!;
        Panels.HideUI(GameState.puzzleResultPanel);
        Assert.False(result.IsActive);
        // This panel is only switched off when hidden and still counts as open, unlike the store,
        // which is gone after HideUI.
        Assert.True(Panels.IsOpenPanel(GameState.puzzleResultPanel));

        Panels.ShowUI(GameState.StorePanel);
        Assert.Same(result, Panels.ShowUI(GameState.puzzleResultPanel));
        Assert.True(result.IsActive);
        // The last child is drawn over its siblings, so a panel that comes back has to move there.
        Assert.Same(result, result.Parent!.Children[^1]);

        // A kept panel that was destroyed elsewhere must be made anew, and its state must not be
        // listed twice.
        result.DestroyNow();
        Assert.NotSame(result, Panels.ShowUI(GameState.puzzleResultPanel));
        Assert.Equal([GameState.StorePanel, GameState.puzzleResultPanel], Panels.OpenStates);
    }

    [Fact]
    public void HidingAllKeepsWhatIsLockedEvenIfPanelsCloseOthers()
    {
        Panels.ShowUI(GameState.StorePanel);
        Panels.ShowUI(GameState.KitUI, lockState: true);
        Panels.ShowUI(GameState.ArenaPanel);
        Panels.ShowUI(GameState.Setting)!.Add<Greedy>();
        // Closing the settings makes Greedy close the arena and the store as well, so the list
        // shrinks while HideAllUI is going through it.
        Panels.HideAllUI();
        Assert.Equal([GameState.KitUI], Panels.OpenStates);
        // The lock holds against HideAllUI only; closing the current panel by itself still works.
        Panels.HideCurrentUI();
        Assert.Equal(GameState.NONE, Panels.GetCurrentState());
    }

    [Fact]
    public void APanelWhoseCleanUpFailsClosesAllTheSame()
    {
        Panels.ShowUI(GameState.StorePanel);
        Panels.ShowUI(GameState.Setting)!.Add<Broken>();
        Panels.HideUI(GameState.Setting);
        Assert.Equal([GameState.StorePanel], Panels.OpenStates);
        Assert.False(Panels.IsOpenPanel(GameState.Setting));
        // The exception from Broken doesn't reach the test but ends up in the app's log, where it
        // is expected by its name.
        stage.App.ExpectError(nameof(InvalidOperationException));
    }

    [Fact]
    public void GoingToTheScreenThatIsShownIsNoStepToComeBackFrom()
    {
        var isOver = false;
        Panels.ShowUI(GameState.KitUI);
        Panels.GoTo(GameState.KitUI);
        Assert.Equal([GameState.KitUI], Panels.OpenStates);
        // GoTo added no step, so there is no screen to return to: KitUI closes, and the callback
        // runs all the same.
        Panels.Back(GameState.KitUI, () => isOver = true);
        Assert.True(isOver);
        Assert.Empty(Panels.OpenStates);
    }

    [Fact]
    public void AStateWithoutAPanelOpensNothing()
    {
        Panels.ShowUI(GameState.StorePanel);
        Assert.Null(Panels.ShowUI(GameState.AlertBuyAdPanel));
        Assert.Equal([GameState.StorePanel], Panels.OpenStates);
    }

    [Fact]
    public void LoadingCoversEveryScreen()
    {
        Panels.ShowUI(GameState.StorePanel);
        var loading = Panels.ShowUI(GameState.Loading)!;
        // No layer is asked for, yet loading has to land on the SECOND canvas, above the ordinary
        // screens.
        Assert.Same(Panels.UiCanvasList[(int)UIGroup.SECOND].Owner, loading.Parent);
    }

    /// <summary>
    /// A screen of 1536×2048 has a ratio of 0.75, which is 0.1875 more than the 0.5625 of
    /// 1080×1920. The width rule expects this difference and the height rule 1 minus it. For the
    /// narrower 1080×2340 the difference counts as 0, which makes 1.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, AdapterScreen.AdapteScreen_AutomaticBy_Width, 0)]
    [InlineData(1536, 2048, AdapterScreen.AdapteScreen_AutomaticBy_Width, 0.1875)]
    [InlineData(1536, 2048, AdapterScreen.AdapteScreen_AutomaticBy_Hight, 0.8125)]
    [InlineData(1080, 2340, AdapterScreen.AdapteScreen_AutomaticBy_Hight, 1)]
    [InlineData(1080, 2340, AdapterScreen.AdapteScreen_None, 0.25)]
    public void LayersFitTheShapeOfTheScreen(int width, int height, AdapterScreen rule, float match)
    {
        stage.App.Screen.Resize(width, height);
        var scaler = Panels.UiCanvasList[(int)UIGroup.FIRST].Get<CanvasScaler>()!;
        // Turns Expands on first, so that the check below shows that a fixed rule turns it off
        // again. The 0.25 passed there counts only for AdapteScreen_None.
        Panels.SetAdapterScreen(AdapterScreen.AdapteScreen_Automatic);
        Assert.True(scaler.Expands);
        Panels.SetAdapterScreen(rule, matchWidthOrHeight: 0.25f);
        Assert.Equal((false, match), (scaler.Expands, scaler.Match));
    }

    /// <summary>Closes the panel that it follows.</summary>
    private sealed class Successor : Component
    {
        protected override void OnStart() => UIManager.Instance.HideUI(GameState.StorePanel);
    }

    /// <summary>Takes other panels along when it closes.</summary>
    private sealed class Greedy : DataPanelBase
    {
        public override void Init(object? data)
        {
        }

        public override void Reset()
        {
            UIManager.Instance.HideUI(GameState.ArenaPanel);
            UIManager.Instance.HideUI(GameState.StorePanel);
        }
    }

    private sealed class Broken : DataPanelBase
    {
        public override void Init(object? data)
        {
        }

        public override void Reset() => throw new InvalidOperationException();
    }
}
