using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop.Scripting;

/// <summary>Opens one panel after the other over the home screen, saves a picture of each of its tabs, and prints what fails.</summary>
internal sealed class PanelPictures(App app, Action<float> wait, Action<string> capture)
{
    private const float Poll = 0.1f;
    private const float Patience = 10;
    private const float Opening = 2;
    private const float Fading = 0.6f;
    private const float LongList = 1.25f;
    private const int MostTabs = 16;

    // When the picture is taken of panels that close by themselves, or that begin with a long animation.
    private static readonly Dictionary<GameState, float> OwnTimes = new()
    {
        [GameState.ToastPrefab] = 0.6f,
        [GameState.AirTicketsPanel] = 0.6f,
        [GameState.DeleteResourcePanel] = 0.8f,
        [GameState.CouplecardStartPanel] = 0.5f,
        [GameState.DispatchAnimationDialog] = 1,
        [GameState.PetGetAnimationPanel] = 1.2f,
        [GameState.AdventureDiceAniPanel] = 1.6f,
        [GameState.CombosPopPreviewPanel] = 1,
        [GameState.CharactorGetAnimationPanel] = 1,
        [GameState.PetNewGetAnimationPanel] = 1,
        [GameState.CGVideoPanel] = 1.5f,
        [GameState.GachaSinglePanel] = 4.4f,
        [GameState.GachaGiftSinglePanel] = 4.4f,
        [GameState.GachaTenPanel] = 9,
        [GameState.DailyGachaSinglePanel] = 6,
        [GameState.DailyGachaTenPanel] = 9,
    };

    private readonly PanelTour tour = new(app, wait);
    private int count;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Takes the panels whose state or template holds one of the words; all of them without words.</summary>
    public void Save(string folder, string[] words)
    {
        foreach (var (state, problem) in tour.Visit(PanelTour.StatesWith(words), state => OpenAndSave(state, folder)))
        {
            Console.WriteLine($"not opened: {state}: {problem}");
        }
    }

    private static bool IsLong(ScrollView? list) =>
        list is { Vertical: true, Content: { } content } && content.ScreenArea.Height > LongList * list.Rect!.ScreenArea.Height;

    private static bool IsOpen(SceneObject tab) => tab.Get<Toggle>() is { IsOn: true } || tab.Get<Button>() is { Enabled: false };

    /// <summary>
    /// Also those for which a strip has to be scrolled. The open one can't be pressed or is on; otherwise it is the first. Skipping counts
    /// as a tab, because it shows the prizes of a draw.
    /// </summary>
    private List<SceneObject> OtherTabs(List<SceneObject> controls)
    {
        var tabs = PanelTour.TabsAmong(controls).ToList();
        var strips = tabs.Select(tab => tab.GetAbove<ScrollView>()).OfType<ScrollView>().ToHashSet();
        var inStrips = app.World.FindComponents<Control>().Select(control => control.Owner)
            .Where(item => item.IsActive && item.GetAbove<ScrollView>() is { } strip && strips.Contains(strip));
        var all = tabs.Union(PanelTour.TabsAmong(inStrips)).ToList();
        var open = Math.Max(0, all.FindIndex(IsOpen));
        var others = all.Where((_, index) => index != open).Take(MostTabs);
        return [.. others, .. controls.Where(control => control.Name == "SkipObj")];
    }

    private void OpenAndSave(GameState state, string folder)
    {
        Open(state);
        SaveTabs(state, folder);
    }

    private void Open(GameState state)
    {
        PreparedPlayers.Open(state);
        for (var waited = 0f; waited < Patience && !Ui.IsShown(state); waited += Poll) wait(Poll);
        var seconds = OwnTimes.GetValueOrDefault(state, Opening);
        if (seconds < Opening) wait(seconds);
        else Settle(state, seconds);
        if (!Ui.IsShown(state)) throw new InvalidOperationException($"{Ui.GetCurrentState()} is shown instead.");
    }

    /// <summary>Closes the pop-ups that the panel called up, and draws twice, because pictures load and fade in once seen.</summary>
    private void Settle(GameState state, float seconds)
    {
        wait(seconds);
        tour.Close(Ui.OpenStates.SkipWhile(open => open != state).Skip(1));
        DrawAndWait();
        DrawAndWait();
    }

    private void DrawAndWait()
    {
        var (painter, interval) = (Painter.Current, Painter.Current.FrameInterval);
        painter.FrameInterval = 1;
        app.Frames();
        painter.FrameInterval = interval;
        wait(Fading);
    }

    private void SaveTabs(GameState state, string folder)
    {
        var hand = new Hand(app);
        SavePage(state, folder, $"{state}");
        foreach (var (index, tab) in OtherTabs(hand.Sight.FindTouchable()).Index())
        {
            if (tab == null) continue;
            if (!hand.Sight.CanTouch(tab)) ScrollTo(tab);
            if (!hand.Sight.CanTouch(tab)) continue;
            hand.Click(tab);
            Settle(state, Opening);
            SavePage(state, folder, $"{state}+{index + 1}");
        }
    }

    private void ScrollTo(SceneObject tab)
    {
        if (tab.GetAbove<ScrollView>() is not { Content: { } content } strip) return;
        var place = (tab.Rect!.ScreenArea.Centre - content.ScreenArea.Min) / content.ScreenArea.Size;
        if (strip.Horizontal) strip.HorizontalPosition = place.X;
        if (strip.Vertical) strip.VerticalPosition = place.Y;
        wait(Fading);
    }

    /// <summary>A page with a long list gets a second picture, of the list's end.</summary>
    private void SavePage(GameState state, string folder, string label)
    {
        Capture(folder, label);
        if (new Sight(app).FindTouchable().Select(control => control.Get<ScrollView>()).FirstOrDefault(IsLong) is not { } list) return;

        var start = list.VerticalPosition;
        list.VerticalPosition = 0;
        Settle(state, Opening);
        Capture(folder, $"{label}-end");

        // Some tabs are rows of the list.
        list.VerticalPosition = start;
        wait(Fading);
    }

    private void Capture(string folder, string label)
    {
        capture(FileOf(folder, label));
        app.Get<ScreenInspector>().LookForUnreadableTexts();
    }

    /// <summary>The numbered folders keep the order, and leave the file's name to the label.</summary>
    private string FileOf(string folder, string label) => Path.Combine(folder, $"{count++:000}", $"{label}.png");
}
