using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A level on a stair of an event or a climb tower. It costs keys, which a finished level gives back.</summary>
public sealed partial class StairPlay(PuzzleLevelEnterType route) : TimedPlay
{
    private const int UsualReport = 1;
    private const int TowerReport = 4;

    /// <summary>That of the running level, if it is one.</summary>
    public static StairPlay? Current => PuzzleManager.Instance.Kind as StairPlay;

    public PuzzleLevelEnterType Route => route;

    public StairActivity Activity => TimedActivities.Of(route)!;

    public override bool KeepsBestTime => HasBestTime;

    public override bool HasMemberBonus => HasBonus;

    public override int? TipVideosLeft => Shop == GameState.NONE
        ? null
        : Activity.GetMaxWatchVideoTipsCount() - Activity.CurrentLevelWatchVideoTipsCount;

    public override bool ResumesAfterVideo => Activity is CardTower;

    public override int ReportCode => ResumesAfterVideo ? TowerReport : UsualReport;

    public override int? Music => ResumesAfterVideo ? Activity.GetLevelMusicId() : null;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private bool HasBestTime { get; init; } = true;

    private bool HasBonus { get; init; }

    public override int Enter(PuzzleName level)
    {
        Report(level, ActivityAction.ActivityAction_Enter);
        if (ResumesAfterVideo)
        {
            ReportTowerEntry();

            // A level that goes on after a failure has been paid for, but not in the other tower.
            if (Player.IsInterruptedIn(route, level)) return 0;
            if (Player.IsClimbTowerHaveProgress(level)) Player.ResetClimbTowerPuzzleProgress(level);
            DailyTaskDataModule.Instance.Count(DailyTaskType.GoOnActivity, Activity.DailyActivity);
        }

        var cost = Activity.GetConsumeTicketCount();
        Activity.ChangeUpStairKeyCount(-cost);
        if (Activity is not ReleaseTower) return cost;

        DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinClimbTower, 1);
        RankListManager.Instance.OnStartActivityLevel();
        return cost;
    }

    public override void CallOff(int paid) => Activity.ChangeUpStairKeyCount(paid);

    public override float SecondsFor(PuzzleName level) => Activity.GetLevelTargetTime(level) + 1;

    public override void AskToGiveUp(BattlePanel screen)
    {
        var panel = UIManager.Instance.ShowUI(GiveUp);
        if (panel != null) panel.Get<IGiveUpPanel>()?.SetQuitState(true);
    }

    public override void OnLeft() => Activity.ResetResurrectionAndTipsCount();

    /// <summary>Marks the level on its stair. The level itself does not count as finished.</summary>
    internal override void Finish(PuzzleManager.LevelFinish finish)
    {
        finish.Announce();
        finish.Play.ShowFinish();
        Activity.FinishCurrentStairBattleLevel(finish.Level);
        Activity.ChangeUpStairKeyCount(Activity.GetConsumeTicketCount());
        if (ResumesAfterVideo) finish.Play.Progress.Tower.OnFinish();
    }
}
