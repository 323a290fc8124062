namespace Brenvale.Game.Ui;

/// <summary>How open panels are put aside while a scene has the screen. They stay open, only nobody sees them.</summary>
public static class PanelKeeping
{
    public static void RecordCurrentShowUIState(this IKeepsPanels keeper)
    {
        keeper.currentShowGameStates.Clear();
        keeper.currentShowGameStates.AddRange(UIManager.Instance.UIStateList);
    }

    public static void HideAllRecoredUIState(this IKeepsPanels keeper) => UIManager.Instance.UnActiveUIObj(keeper.currentShowGameStates);

    public static void ShowAllRecordUIState(this IKeepsPanels keeper) => UIManager.Instance.ActiveUIObj(keeper.currentShowGameStates);

    public static void ClearRecordStateData(this IKeepsPanels keeper) => keeper.currentShowGameStates.Clear();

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
