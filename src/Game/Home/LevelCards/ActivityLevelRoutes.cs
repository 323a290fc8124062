using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>Leads from the card of a locked level to the activity or shop where it can be got.</summary>
internal static class ActivityLevelRoutes
{
    private static UIManager Ui => UIManager.Instance;

    public static void Follow(LevelEntry entry)
    {
        if (entry.Data.PlayMode == PlayMode.PlayMode_EntityModel)
        {
            entry.StartPuzzle();
            HomeUi.Close(GameState.MainUI, GameState.KitInfoPanel);
        }
        else RouteOf(entry)?.Follow();
    }

    public static LevelRoute? RouteOf(LevelEntry entry)
    {
        var own = ActivityManagers.InOrder<ILockedLevels>().Select(place => place.RouteTo(entry)).OfType<LevelRoute>().FirstOrDefault();
        return own is null ? null : DailyTimeGachaManager.Instance.RouteInsteadOf(own, entry.Kit) ?? own;
    }

    /// <summary>Opens a tab of the activity bar, which leads back to the kit detail screen.</summary>
    public static void OpenBar(OverallActivityType tab, bool closesKitDetail = true)
    {
        OverallActivityManager.Instance.OpenOverallActivityUI(tab);
        if (closesKitDetail) HomeUi.Close(GameState.KitInfoPanel);
    }

    public static void AskToGo(int activityName, Action go) =>
        HomeUi.Ask(Texts.Get(TextId.GoToActivityQuestion, Texts.Get(activityName)), go, height: 150);

    /// <summary>For an event that can't be entered: it is over, or the player has not unlocked it yet.</summary>
    public static void ToastClosed(bool isEnded)
    {
        if (isEnded) HomeUi.Toast(TextId.ActivityEnded);
        else Ui.ShowToast(Texts.Get(TextId.Activity) + Texts.Get(TextId.ActivityNotOpen));
    }

    public static void LeaveEndedKit()
    {
        HomeUi.Close(GameState.KitInfoPanel);
        HomeUi.Toast(TextId.ActivityEnded);
    }
}
