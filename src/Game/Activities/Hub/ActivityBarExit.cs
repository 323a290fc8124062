namespace Brenvale.Game.Activities.Hub;

/// <summary>The two ways out of the activity bar.</summary>
internal static class ActivityBarExit
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>An activity sends the player elsewhere.</summary>
    public static void Leave()
    {
        if (OverallActivityManager.Instance.IsGuideState) return;
        RestoreHome();
        Ui.HideAllUI();
    }

    /// <summary>The player goes back; without a screen to go back to, to the main page that was shown last.</summary>
    public static void Close()
    {
        RestoreHome();
        Ui.HideAbove(GameState.OverallActivtyBar);
        Ui.Back(GameState.OverallActivtyBar, () =>
            Ui.ShowUI(Ui.MainPage == GameState.MainUI ? GameState.MainUI : GameState.MyWorld));
    }

    private static void RestoreHome()
    {
        PlayerWorldManager.Instance.PlayMainSound();
        Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
    }
}
