using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Puzzle;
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
    private const int MostTabs = 4;

    // Most events return within seven weeks, and all within a year.
    private static readonly int[] DaysBetweenTries = [0, .. Enumerable.Repeat(7, 6), .. Enumerable.Repeat(28, 12)];

    // Panels that only hold a place in the order of pop-ups, carry a passing effect of a level, start a guide that a veteran has done,
    // or wait for a slow download.
    private static readonly GameState[] Blank =
    [
        GameState.GachaCharGuidePanel, GameState.SucaiPanel, GameState.SwitchUI, GameState.BroadCastPanel, GameState.TextMovePanel,
        GameState.CombosPopTextMovePanel, GameState.DynamicAniPanel, GameState.CommonAnimationDialog, GameState.MysteryGuidePanel,
        GameState.DownLoadPanel,
    ];

    // These activities run only in other releases of the game.
    private static readonly GameState[] OfOtherReleases =
        [GameState.ClimbTowerFramentPublicityPanel, GameState.PuzzleModelDiversifiedPublicPanel];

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

    private int count;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsInMenus => GameApp.State.CurrentState?.GetName() == (int)StateName.SelectLevelState;

    /// <summary>
    /// Takes the panels whose state or template holds one of the words; all of them without words. Events announce themselves only while
    /// they run, so what doesn't open today is tried again later.
    /// </summary>
    public void Save(string folder, string[] words)
    {
        var left = PanelTable.All.Where(panel => IsWanted(panel, words))
            .OrderBy(panel => panel.Template, StringComparer.Ordinal).ThenBy(panel => panel.State)
            .DistinctBy(panel => panel.Template).Select(panel => panel.State).Except([.. Blank, .. OfOtherReleases])
            .Select(state => (State: state, Problem: "")).ToList();
        foreach (var days in DaysBetweenTries.TakeWhile(_ => left.Count > 0))
        {
            if (days > 0) Skip(days);
            left = [.. left.Select(panel => (panel.State, Problem: TrySave(panel.State, folder))).Where(panel => panel.Problem != "")];
        }

        left.ForEach(panel => Console.WriteLine($"not opened: {panel.State}: {panel.Problem}"));
    }

    private static bool IsWanted(PanelInfo panel, string[] words) =>
        words.Length == 0 || words.Any(word => $"{panel.State} {panel.Template}".Contains(word, StringComparison.OrdinalIgnoreCase));

    private static bool IsTab(SceneObject control) =>
        control.Get<Toggle>() is { Group: not null } || control.Get<ActivityTab>() is not null
        || control.Name.EndsWith("Tab", StringComparison.Ordinal);

    private static bool IsLong(ScrollView? list) =>
        list is { Vertical: true, Content: { } content } && content.ScreenArea.Height > LongList * list.Rect!.ScreenArea.Height;

    /// <summary>The first tab is open already. Skipping counts as a tab, because it shows the prizes of a draw.</summary>
    private static List<SceneObject> OtherTabs(List<SceneObject> controls) =>
        [.. controls.Where(IsTab).Skip(1).Take(MostTabs), .. controls.Where(control => control.Name == "SkipObj")];

    /// <summary>What went wrong; empty if the pictures are saved.</summary>
    private string TrySave(GameState state, string folder)
    {
        try
        {
            GoHome();
            Open(state);
            SaveTabs(state, folder);
            return "";
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            return problem.GetBaseException().Message.ReplaceLineEndings(" ");
        }
    }

    private void Skip(int days)
    {
        GoHome();
        TimeManager.Skip(TimeSpan.FromDays(days));
        app.RunUntilIdle();
    }

    private void Open(GameState state)
    {
        PreparedPlayers.Open(state);
        for (var waited = 0f; waited < Patience && !Ui.IsContainSomeUi(state); waited += Poll) wait(Poll);
        var seconds = OwnTimes.GetValueOrDefault(state, Opening);
        if (seconds < Opening) wait(seconds);
        else Settle(state, seconds);
        if (!Ui.IsContainSomeUi(state)) throw new InvalidOperationException($"{Ui.GetCurrentState()} is shown instead.");
    }

    /// <summary>Closes the pop-ups that the panel called up, and draws twice, because pictures load and fade in once seen.</summary>
    private void Settle(GameState state, float seconds)
    {
        wait(seconds);
        Close(Ui.UIStateList.SkipWhile(open => open != state).Skip(1));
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
            if (tab == null || !hand.Sight.CanTouch(tab)) continue;
            hand.Click(tab);
            Settle(state, Opening);
            SavePage(state, folder, $"{state}+{index + 1}");
        }
    }

    /// <summary>A page with a long list gets a second picture, of the list's end.</summary>
    private void SavePage(GameState state, string folder, string label)
    {
        capture(FileOf(folder, label));
        if (new Sight(app).FindTouchable().Select(control => control.Get<ScrollView>()).FirstOrDefault(IsLong) is not { } list) return;

        var start = list.VerticalPosition;
        list.VerticalPosition = 0;
        Settle(state, Opening);
        capture(FileOf(folder, $"{label}-end"));

        // Some tabs are rows of the list.
        list.VerticalPosition = start;
        wait(Fading);
    }

    /// <summary>The numbered folders keep the order, and leave the file's name to the label.</summary>
    private string FileOf(string folder, string label) => Path.Combine(folder, $"{count++:000}", $"{label}.png");

    private void GoHome()
    {
        if (PuzzleManager.Instance.isEnterBattle)
        {
            PuzzleManager.Instance.ExitBattle();
            wait(Opening);
        }

        var isHomeShown = IsInMenus && Ui.GetObjByGameState(GameState.MyWorld).OrNone()?.IsActive == true;
        Close(Ui.UIStateList.Where(state => state != GameState.MyWorld || !isHomeShown));
        if (isHomeShown) return;

        if (!IsInMenus) GameApp.State.ActiveState(StateName.SelectLevelState);
        wait(Opening);
        Ui.ShowUI(GameState.MyWorld);
        wait(Opening);
        Close(Ui.UIStateList.Where(state => state != GameState.MyWorld));
    }

    private void Close(IEnumerable<GameState> states)
    {
        foreach (var state in states.Reverse().ToList()) Ui.HideUI(state);
        app.Frames(2);
    }
}
