/*
 * Decides which single thing greets the player on a tower's board. Run tries the guide, the
 * ranking prize, the free ticket and the reminder of the end, and goes on to ShowOthers only if
 * none of them has shown. ShowOthers then tries an interrupted level, the VIP gift and the ticket
 * offer, again stopping at the first that takes effect. Answering the question about the
 * interrupted level either starts it or clears it and takes up ShowOthers again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What a board shows by itself when it opens, one thing at the most.</summary>
internal sealed class StairGreetings(TowerBoard board, CardTower tower)
{
    private const int Asked = 4;
    private const int GivenUp = 5;
    private const int Resumed = 6;

    private static UIManager Ui => UIManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Run()
    {
        // The order is the priority: each call returns true when it has shown something, and the
        // short circuit keeps the later ones from running.
        if (!ShowGuide() && !AnnouncePrize() && !tower.TryShowFreeTicket() && !RemindOfEnd()) ShowOthers();
    }

    /// <summary>Also runs when the reminder of the end has closed.</summary>
    public void ShowOthers()
    {
        if (AskToResume() || board.Offers.GreetVip()) return;
        tower.TryOfferTickets();
    }

    /// <summary>Explains the cards, then leads to the rules.</summary>
    private bool ShowGuide()
    {
        if (tower is not ReleaseTower || !GuideHelper.Instance.IsCanStartGuide(GuideIdType.ClimbTower)) return false;
        var text = Texts.Get(TextId.EventWelcome, Texts.Get(TextId.TowerClimb), LevelNames.Of((Kit)tower.GetLevelKitId()));
        Show(0, board.Cards.Owner, text, () =>
        {
            // The strip is looked up only when the first step is done; without one the guide ends
            // there.
            if (App.Current.World.FindComponent<StairTopInfo>() is { } strip) Show(1, strip.HelpBtn, "", strip.OpenHelp);
        });
        return true;
    }

    /// <summary>Tells once what the ranking pays.</summary>
    private bool AnnouncePrize()
    {
        if (tower is not ReleaseTower release || release.IsHadOpenRankRewardAlert()) return false;
        // Leaving before the mark is set lets the notice still come at a later opening, once the
        // kit has a ranking.
        if (RankListManager.Instance.GetActivityIdByKit((Kit)tower.GetLevelKitId()) == "") return false;
        release.HadOpenRankRewardAlert();
        RankListManager.Instance.ShowNotice();
        return true;
    }

    private static void Show(int step, SceneObject target, string message, Action next) => GuideMgr.Instance.Show(
        UIGroup.SECOND, GuideStep.Spoken(GuideIdType.ClimbTower, step, message, next) with { Target = target });

    /// <summary>The activity bar has reminded by itself.</summary>
    private bool RemindOfEnd()
    {
        if (!Ui.IsOpenPanel(GameState.OverallActivtyBar)) ActivityDialogs.RemindOfEnd(tower);
        // Reads whether the reminder is open, so one that the activity bar has opened holds back
        // the other greetings too.
        return Ui.IsOpenPanel(GameState.ActivityCountdownPanel);
    }

    /// <summary>Offers to go on with a level that the game's end had interrupted during a video or a purchase.</summary>
    private bool AskToResume()
    {
        // A level of an ended or finished tower can't be resumed, so its saved progress goes too,
        // not just the counters.
        if (!tower.IsActivated() || tower.IsFinished())
        {
            Player.ClearAllSaveClimbTowerPuzzleProgress();
            tower.ResetResurrectionAndTipsCount();
            return false;
        }

        if (!Player.IsHaveClimbTowerProgress(board.Route, out var level))
        {
            tower.ResetResurrectionAndTipsCount();
            return false;
        }

        Ui.ShowDialog(new(Texts.Get(TextId.ModelUnfinished))
        {
            IsQuestion = true,
            YesText = Texts.Get(TextId.PlayOn),
            NoText = Texts.Get(TextId.GiveLevelUp),
            OnYes = Resume,
            OnNo = GiveUp,
            BodyHeight = 150,
            ClosesOnBack = false,
        });
        Report(Asked);
        return true;

        void Resume()
        {
            var entry = new StairEntry(board.Route, tower);
            // Returns with the saved progress untouched, so the question can come again at the
            // next opening.
            if (!entry.MayPlay()) return;

            entry.Start(level);
            Report(Resumed);
        }

        void GiveUp()
        {
            Report(GivenUp);
            tower.QuitCurrentStair();
            Player.ClearAllSaveClimbTowerPuzzleProgress();
            if (tower is ReleaseTower) tower.RecordParticipation();
            board.Refresh();
            // The progress must be cleared by now: ShowOthers asks AskToResume first, which would
            // otherwise put the same question again.
            ShowOthers();
        }

        void Report(int step)
        {
            // The kind of video that was being watched picks the request number: resuming after a
            // TIPS video sends 6 with step 6, after anything but the two named kinds 1.
            var request = (Ads.WatchVideoRewardType)Player.GetClimbTowerVideoWatchType() switch
            {
                Ads.WatchVideoRewardType.TIPS => 6,
                Ads.WatchVideoRewardType.HELP_PUZZLE => 9,
                _ => 1,
            };
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, request, tower.GetReportIndex(level), step);
        }
    }
}
