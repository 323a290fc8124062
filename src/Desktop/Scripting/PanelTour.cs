using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop.Scripting;

/// <summary>Visits one panel after the other, each from the home screen.</summary>
internal sealed class PanelTour(App app, Action<float> wait)
{
    private const float Pause = 2;
    private const int MostDialogs = 5;
    private const string Answer = "CommonDialog/YesBtnObj";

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

    private static UIManager Ui => UIManager.Instance;

    private static bool IsInMenus => GameApp.State.CurrentState?.GetName() == (int)StateName.SelectLevelState;

    /// <summary>The panels whose state or template holds one of the words, all of them without words; one for each template.</summary>
    public static List<GameState> StatesWith(string[] words) =>
    [
        .. PanelTable.All.Where(panel => IsWanted(panel, words))
            .OrderBy(panel => panel.Template, StringComparer.Ordinal).ThenBy(panel => panel.State)
            .DistinctBy(panel => panel.Template).Select(panel => panel.State).Except([.. Blank, .. OfOtherReleases]),
    ];

    public static IEnumerable<SceneObject> TabsAmong(IEnumerable<SceneObject> controls) => controls.Where(IsTab);

    /// <summary>
    /// Goes home before each visit. Events announce themselves only while they run, so a visit that fails is tried again on a later day.
    /// </summary>
    /// <returns>The panels whose visit never succeeded, and why.</returns>
    public List<(GameState State, string Problem)> Visit(IEnumerable<GameState> states, Action<GameState> visit)
    {
        var left = states.Select(state => (State: state, Problem: "")).ToList();
        foreach (var days in DaysBetweenTries.TakeWhile(_ => left.Count > 0))
        {
            if (days > 0) Skip(days);
            left = [.. left.Select(panel => (panel.State, Problem: Try(panel.State, visit))).Where(panel => panel.Problem != "")];
        }

        return left;
    }

    public void GoHome()
    {
        if (PuzzleManager.Instance.IsEnterBattle)
        {
            PuzzleManager.Instance.ExitBattle();
            wait(Pause);
        }

        AnswerDialogs();
        var isHomeShown = IsInMenus && Ui.GetObjByGameState(GameState.MyWorld).OrNone()?.IsActive == true;
        Close(Ui.OpenStates.Where(state => state != GameState.MyWorld || !isHomeShown));
        if (isHomeShown) return;

        if (!IsInMenus) GameApp.State.ActiveState(StateName.SelectLevelState);
        wait(Pause);
        Ui.ShowUI(GameState.MyWorld);
        wait(Pause);
        Close(Ui.OpenStates.Where(state => state != GameState.MyWorld));
    }

    public void Close(IEnumerable<GameState> states)
    {
        foreach (var state in states.Reverse().ToList()) Ui.HideUI(state);
        app.Frames(2);
    }

    /// <summary>A message about a request comes back until it is answered, and would cover the next panels.</summary>
    private void AnswerDialogs()
    {
        var hand = new Hand(app);
        for (var i = 0; i < MostDialogs && hand.Sight.CanTouch(Answer); i++)
        {
            hand.Click(Answer);
            wait(Pause);
        }
    }

    private static bool IsWanted(PanelInfo panel, string[] words) =>
        words.Length == 0 || words.Any(word => $"{panel.State} {panel.Template}".Contains(word, StringComparison.OrdinalIgnoreCase));

    private static bool IsTab(SceneObject control) =>
        control.Get<Toggle>() is { Group: not null } || control.Get<ActivityTab>() is not null
        || control.Name.EndsWith("Tab", StringComparison.Ordinal);

    /// <summary>What went wrong; empty if nothing did.</summary>
    private string Try(GameState state, Action<GameState> visit)
    {
        try
        {
            GoHome();
            visit(state);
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

        // The game asks for the day's events a moment after the day has begun.
        wait(Pause);
        app.RunUntilIdle();
    }
}
