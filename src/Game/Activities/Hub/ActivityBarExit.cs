using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The two ways out of the activity bar.</summary>
internal static class ActivityBarExit
{
    private const int FirstClassification = 1;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>An activity sends the player elsewhere; the list that the bar was opened from stays behind that.</summary>
    public static void Leave()
    {
        if (Hub.IsGuideState) return;

        var last = Ui.LastState;
        HideAll();
        if (last is GameState.MainUI or GameState.KitUI or GameState.KitInfoPanel) ShowUnlessOpen(last);
    }

    /// <summary>The player goes back.</summary>
    public static void Close()
    {
        var (last, target) = (Ui.LastState, Ui.GetCurrentSelectMainPanel());
        HideAll();
        if (Hub.GetOpenActivityType() == OpenActivityType.DailyTask)
        {
            Hub.SetActivityEnterType(OpenActivityType.None);
            Ui.ShowUI(GameState.MyWorld);
            Ui.ShowUI(GameState.DailyTaskPanel, UIGroup.SECOND);
        }
        else if (!IsMainScreen(target)) Ui.ShowUI(GameState.MyWorld);
        else if (last == GameState.KitInfoPanel) Ui.ShowUI(last);
        else ShowUnlessOpen(target);
    }

    private static bool IsMainScreen(GameState state) =>
        state is GameState.MainUI or GameState.KitUI or GameState.KitInfoPanel
            or GameState.MyWorld or GameState.WorldChoicePanel or GameState.SecondWorldPanel;

    private static void HideAll()
    {
        PlayerWorldManager.Instance.PlayMainSound();
        Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        Ui.HideAllUI();
    }

    private static void ShowUnlessOpen(GameState state)
    {
        if (Ui.IsOpenPanel(state)) return;

        if (state == GameState.KitUI) Ui.ShowUIWithInputData(state, UIGroup.FIRST, KitListTab());
        else Ui.ShowUI(state);
    }

    private static int KitListTab()
    {
        var player = PlayerDataManager.Instance;
        if (player.GetKitDataById(player.currentKit) is { } kit) return (int)kit.classification;

        player.SetFromSingleLevelToKitUi(true);
        return Math.Max(player.GetSingleLevelClassification(PuzzleManager.Instance.lastLevel), FirstClassification);
    }
}
