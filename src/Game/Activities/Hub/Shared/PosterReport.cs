using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Reports that a player has gone from a poster to its event, and from which screen.</summary>
internal static class PosterReport
{
    public static void Send(int eventNumber)
    {
        ActivityScene? from = UIManager.Instance.CurrentScreen switch
        {
            GameState.KitInfoPanel => ActivityScene.ActivityScene_Detail,
            GameState.KitUI => ActivityScene.ActivityScene_Kit,
            GameState.MainUI => ActivityScene.ActivityScene_Main,
            _ => null,
        };
        if (from is { } scene) OstrelMgr.Instance.SendActivityReport(scene, "", ActivityAction.ActivityAction_None, eventNumber);
    }
}
