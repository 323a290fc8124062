using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What the screens of all activities say about ends and failures.</summary>
public static class ActivityDialogs
{
    /// <summary>For requests whose reply goes through <see cref="Accept"/>: a loading panel, and no dialog of the network layer.</summary>
    public static SendOptions Quiet => new() { AlertOnFailure = false, InTurn = true };

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>True for a good reply. Otherwise it tells of the end or the refusal, or offers to send the same request again.</summary>
    /// <param name="giveUp">Runs when the player closes a refusal or declines to try again.</param>
    public static bool Accept(NetReply reply, Action? giveUp = null)
    {
        if (reply.IsOk) return true;
        if (AdPropsUsePanel.Explains(reply)) return false;

        if (reply.Code is NetWorkErrorCode.GACHA_ACTIVITY_END or NetWorkErrorCode.ACTEND_ERROR or NetWorkErrorCode.TraveDiary_End)
            ShowEnded();
        else if (reply.IsRefused) Tell(Texts.Failure(reply.Code), giveUp);
        else RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain, giveUp);
        return false;
    }

    /// <summary>
    /// Says that the activity is over, and leads home. The game may have slept until the next round of the open tab, which then stays.
    /// </summary>
    public static void ShowEnded()
    {
        var tab = Ui.IsOpenPanel(GameState.OverallActivtyBar) ? Hub.GetActivity(Hub.GetCurrActivityType()) : null;
        if (Hub.AreStatesOutdated && tab?.IsOverAllActivated() == false) Hub.RequestActivityOpenStateData(true, () => TellOfEnd(tab));
        else Tell(Texts.Get(TextId.ActivityEnded), GoHome);
    }

    /// <summary>Says that what the player did belongs to a round that is over, while the next one runs.</summary>
    public static void TellOfNextRound(Action then) => Tell(Texts.Get(TextId.NextRoundBegan), then);

    /// <summary>Leads home from a page that has no data, unless the player has started a level meanwhile.</summary>
    public static void LeavePage()
    {
        if (!PuzzleManager.Instance.IsEnterBattle) GoHome();
    }

    public static void GoHome()
    {
        Hub.ChangeIsGuideState(false);
        Hub.ExitOverallActivityPanel();
        Ui.HideAllUI();
        if (PuzzleManager.Instance.IsEnterBattle) LeaveLevel();
        else Ui.ShowUI(GameState.MyWorld);
        Hub.RefreshOutdatedStates();
    }

    public static void Tell(string text, Action? then = null) =>
        RequestDialogs.Tell(text, then);

    /// <summary>Shows how many days are left, once a day during the last ones.</summary>
    public static void RemindOfEnd(OverAllActivityBase activity)
    {
        if (OverallActivityManager.Instance.IsGuideState || !activity.IsReachedCountdownDays(out var days)) return;

        var data = new ActivityCountdownData(activity.GetLevelKitId(), days, activity.Kind);
        Ui.ShowUIWithInputData(GameState.ActivityCountdownPanel, UIGroup.SECOND, data);
    }

    private static void TellOfEnd(OverAllActivityBase activity)
    {
        if (activity.IsOverAllActivated()) TellOfNextRound(Hub.RefreshOverallActivity);
        else Tell(Texts.Get(TextId.ActivityEnded), GoHome);
    }

    /// <summary>My world opens when the level has gone; it could start no other level before.</summary>
    private static void LeaveLevel()
    {
        PuzzleManager.Instance.LeadTo(() => Ui.ShowUI(GameState.MyWorld));
        Ui.ShowUI(GameState.Loading);
        if (PuzzleManager.Instance.Kind.IsPartOfRun) ComBosPuzzleManager.Instance.Leave();
        else PuzzleManager.Instance.ExitBattle(endsRun: true);
    }
}
