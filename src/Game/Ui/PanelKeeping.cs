namespace Brenvale.Game.Ui;

/// <summary>How open panels are put aside while a scene has the screen. They stay open, only nobody sees them.</summary>
public static class PanelKeeping
{
    public static void NotePanels(this IKeepsPanels keeper)
    {
        keeper.CurrentShowGameStates.Clear();
        keeper.CurrentShowGameStates.AddRange(UIManager.Instance.OpenStates);
    }

    public static void SuspendPanels(this IKeepsPanels keeper) => UIManager.Instance.Suspend(keeper.CurrentShowGameStates);

    public static void ResumePanels(this IKeepsPanels keeper) => UIManager.Instance.Resume(keeper.CurrentShowGameStates);

    public static void ForgetPanels(this IKeepsPanels keeper) => keeper.CurrentShowGameStates.Clear();

    public static void ForgetEnd(this IShowManager manager) => manager.EndAction = null;

    /// <summary>Brings the panels back after a show, and tells the code that waited for its end.</summary>
    public static void Return(this IShowManager manager)
    {
        manager.ResumePanels();
        manager.EndAction?.Invoke();
        manager.ForgetPanels();
        manager.ForgetEnd();
    }
}
