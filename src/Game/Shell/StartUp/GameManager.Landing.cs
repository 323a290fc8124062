/*
 * Decides what the player sees once PlayerDataManager raises DataLoaded, to which RegisterEvent
 * subscribes OnPlayerDataLoadFinish. Each time, the loading screen goes away and OnAppStart
 * chooses between the first level, the world and leaving a finished battle. The first time,
 * warm-ups are scheduled too; from then on Inited keeps them from repeating and OnStartLogin from
 * bringing the loading screen back.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Shell;

/// <summary>Where the player lands once the data is there.</summary>
public sealed partial class GameManager
{
    // Their templates are made by then.
    private const float SecondsToCards = 3;

    private void OnPlayerDataLoadFinish()
    {
        FirstWorldLocks.Refresh();
        UIManager.Instance.HideUI(GameState.Loading);
        OnAppStart();
        if (!Inited) PrepareScreens();
        // Set after the check above, so that only the first landing schedules the warm-ups, even
        // if the data is loaded again.
        Inited = true;
    }

    /// <summary>Once the first screen is there, so that it comes no later.</summary>
    private void PrepareScreens()
    {
        CallLater(PanelWarmUp.Start, 1);
        CallLater(() => StartRoutine(CardWarmUp.Fill()), SecondsToCards);
    }

    private void OnAppStart()
    {
        var (player, level) = (PlayerDataManager.Instance, PuzzleManager.Instance);
        // A first login without initialised assets falls through to the next cases. A player who
        // is in a battle stays there unless Windmill is finished.
        if (player.IsFirstLogin && AssetProvider.Instance.IsInitSuccess) StartFirstLevel();
        else if (!level.IsEnterBattle) EnterMyWorld();
        else if (player.GetFinishStatus(PuzzleName.Windmill)) level.ExitBattle();

        if (player.IsFirstLogin) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_FirstLancher, player.GetLevelCompleteCount(), 1);
    }

    private static void StartFirstLevel()
    {
        UIManager.Instance.MainPage = GameState.MainUI;
        // The main UI is not opened here but by the callback, which the puzzle gets as its way
        // out.
        PuzzleManager.Instance.StartPuzzle(PuzzleName.Windmill, new() { LeadsTo = () => UIManager.Instance.ShowUI(GameState.MainUI) });
    }

    private void EnterMyWorld()
    {
        UIManager.Instance.HideAllUI();
        GameApp.State.ActiveState(StateName.SelectLevelState);
        UIManager.Instance.ShowUI(GameState.MyWorld);
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        var player = PlayerDataManager.Instance;
        SoundManager.OrNone()?.PlaySoundBg(player.GetCurrentMusicPath(player.CityGetLastUnlockCity()));
    }

    internal void OnStartLogin(bool startLogin)
    {
        if (!Inited) UIManager.Instance.ShowUI(GameState.Loading);
    }

    internal void OnCityAchieveComplete(int achieveId) => StartRoutine(AchievementDataManager.Instance.SendAchieveDataToServer(achieveId));
}
