namespace Brenvale.Game.Ui;

/// <summary>How open panels are put aside while a scene has the screen. They stay open, only nobody sees them.</summary>
public static class PanelKeeping
{
    public static void RecordCurrentShowUIState(this IKeepsPanels keeper)
    {
        keeper.CurrentShowGameStates.Clear();
        keeper.CurrentShowGameStates.AddRange(UIManager.Instance.UIStateList);
    }

    public static void HideAllRecordedUIState(this IKeepsPanels keeper) => UIManager.Instance.UnActiveUIObj(keeper.CurrentShowGameStates);

    public static void ShowAllRecordUIState(this IKeepsPanels keeper) => UIManager.Instance.ActiveUIObj(keeper.CurrentShowGameStates);

    public static void ClearRecordStateData(this IKeepsPanels keeper) => keeper.CurrentShowGameStates.Clear();

    public static void ClearEndOperate(this IShowManager manager) => manager.EndAction = null;

    /// <summary>Brings the panels back after a show, and tells the code that waited for its end.</summary>
    public static void Return(this IShowManager manager)
    {
        manager.ShowAllRecordUIState();
        manager.EndAction?.Invoke();
        manager.ClearRecordStateData();
        manager.ClearEndOperate();
    }
}
