using Brenvale.Engine;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Puzzle;

/// <summary>The two ways off the level screen: to the result of a finished level, and out of an unfinished one.</summary>
public sealed class LevelEnding : LevelScreenPart<battlePanel>
{
    private const float ResultDelay = 0.3f;

    public SceneObject skipButton = null!;

    private static UIManager Ui => UIManager.Instance;

    private static ChallengeStarManager Star => ChallengeStarManager.Instance;

    private static GameState Result
    {
        get
        {
            if (IsWishTree) return GameState.WishTreeResultPanel;
            var level = PlayerDataManager.Instance.getLevelDataByID(Puzzle.currentLevel);
            var isTieIn = level is { playMode: PlayMode.PlayMode_EntityModel } && EntityModelManager.Instance.IsOverAllActived();
            return isTieIn ? GameState.EntityModelResultPanel : GameState.puzzleResultPanel;
        }
    }

    private static bool IsWishTree => PlayerDataManager.Instance.GetLevelType(Puzzle.currentLevel) == (int)LevelType.WishTree;

    private int SecondsLeft => (int)Screen.Clock.currentTime;

    public void ShowFinishedLook()
    {
        Screen.FinishHide.Owner.SetActive(false);
        Screen.CloseBattleBtn.Owner.SetActive(false);
        Screen.ReplayBtn.Owner.SetActive(false);
        Screen.Header.ShowCounter(false);
        Screen.Drawing.Hide();
        foreach (var strip in Screen.Strips) strip.OnFinishedLook();
        if (ActivityRoute.Current is { } route) AwaitVictory(route);
        else if (Puzzle.PuzzlePlayMode == PuzzlePlayMode.SecondWorld) ShowSecondWorldResultPanel();
        else AwaitResult();
    }

    /// <summary>A level that is finished or finishing by itself can't be left here, since its result pays the coins.</summary>
    public void Exit()
    {
        if (Screen.Auto.IsAssembling || Screen.AutoFinish.IsPaying) return;

        // A piece that help is flying has been paid for, and may be the last.
        Screen.Held.EndFlight();
        if (Screen.HasFinished) return;
        if (Ui.IsOpenPanel(GameState.AutoFinishGuidePanel) || Ui.IsOpenPanel(GameState.GuideForcePanel)) return;
        Screen.Held.Drop(mayPlace: false);
        if (ActivityRoute.Current is { } route) AskToGiveUp(route);
        else if (!Screen.Strips.Any(strip => strip.TakesExit())) Leave();
    }

    private static void ShowSecondWorldResultPanel()
    {
        Ui.HideUI(GameState.BattleUI);
        var world = SecondWorldManager.Instance;
        var result = !world.GetIsActivityPuzzle() ? GameState.SecondWorldResultPanel : world.GetCurActivityType() switch
        {
            SecondWorldActivityType.TreasureHunt => GameState.TreasureHuntResultPanel,
            SecondWorldActivityType.Tower => GameState.TowerResultPanel,
            SecondWorldActivityType.Championships => GameState.ChampionshipsResultPanel,
            _ => GameState.NONE,
        };
        if (result != GameState.NONE) Ui.ShowUI(result);
    }

    private void AwaitResult()
    {
        DeviceManager.Instance.SetShadowStatus(true);
        Screen.Header.ShowDescription(true);
        // The fade still covers the screen, so nobody sees the pause.
        UIManager.Prepare(Result);
        CallLater(ShowResultPanel, ResultDelay);
    }

    private void ShowResultPanel()
    {
        Ui.HideUI(GameState.BattleUI);
        Ui.ShowUI(Result);
    }

    private void AwaitVictory(ActivityRoute route)
    {
        DeviceManager.Instance.SetShadowStatus(true);
        skipButton.SetActive(route.CanSkipDelay);
        if (battlePanel.IsStarChallenge) Star.SetChallengeTime(SecondsLeft);
        CallLater(ShowVictoryPanel, route.VictoryDelay);
    }

    private void ShowVictoryPanel()
    {
        CancelCalls(ShowVictoryPanel);
        skipButton.SetActive(false);
        if (ActivityRoute.Current is { } route) Ui.ShowUI(route.Victory);
    }

    private void AskToGiveUp(ActivityRoute route)
    {
        if (Screen.Clock.OnTheCountdownTime) return;
        if (battlePanel.IsStarChallenge)
        {
            Screen.SetCanCanUpDateTime(false);
            Star.SetChallengeTime(SecondsLeft);
            Ui.ShowUIWithInputData(route.GiveUp, UIGroup.FIRST, 1);
            return;
        }

        var panel = Ui.ShowUI(route.GiveUp);
        if (panel != null) panel.Get<IGiveUpPanel>()?.SetQuiteState(true);
    }

    private void Leave()
    {
        Screen.Clock.Stop();
        if (IsWishTree) Puzzle.Reports.WishTree(ActivityAction.ActivityAction_InitiativeExit);
        Puzzle.ExitBattle(false, false, true);
        GuideHelper.Instance.Hints.ResetBattleGuideData();
        Ui.HideUI(GameState.BattleUI);
        Ui.ShowUI(GameState.Loading);
    }
}
