/*
 * Shows the player's tickets on a tower's board and spends one on request. Show reads everything
 * from the tower, and runs again when the tickets or the red dot change. Use spends first and
 * reports afterwards, so a refused ticket leaves no trace in the reports or daily tasks.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The button that wins the present stair with a ticket.</summary>
public sealed class StairTickets : TowerPanel
{
    private const int MostFlying = 9;

    public SceneObject Badge = null!;
    public Text Count = null!;
    public SceneObject Dot = null!;

    internal void Show(CardTower tower)
    {
        var count = tower.GetCardVolumeTicket();
        Owner.SetActive(!tower.IsFinished());
        Get<Button>()!.Interactable = tower.GetPlayableStairIndex() >= 0;
        Badge.SetActive(count > 0);
        Count.Text = $"{count}";
        // The dot is for players without tickets; with one or more the badge with the count takes
        // its place.
        Dot.SetActive(count == 0 && tower.IsShowCardVolumeBtnRedPoint());
    }

    /// <summary>Spends a ticket and reports it; false when there is nothing to win with one.</summary>
    internal bool Use(CardTower tower)
    {
        if (!tower.UseCardVolumeTicket()) return false;
        DailyTaskDataModule.Instance.Count(DailyTaskType.GoOnActivity, tower.DailyActivity);
        OstrelMgr.Instance.SendAfData(Route switch
        {
            PuzzleLevelEnterType.ClimbTowerDiversified => "evnet_tower_opencard",
            PuzzleLevelEnterType.ClimbTowerFragment => "event_tower_opencard",
            _ => $"event_{(Kit)tower.GetLevelKitId()}_opencard".ToLowerInvariant(),
        }, "1");
        // The stair index counts from 0, so index 4 is reported as 15.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_card, (tower.GetCurrentBattleStairIndex() + 1) * 3, number: 1);
        // The ticket is spent by now, so other towers also return true; they only skip the climb
        // tower task and the ranking.
        if (tower is not ReleaseTower) return true;
        DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinClimbTower, 1);
        RankListManager.Instance.OnStartActivityLevel();
        return true;
    }

    protected override void OnStart()
    {
        this.Listen(Tower.TicketsChanged, OnChanged);
        this.Listen(Tower.TicketDotChanged, () => Show(Tower));
    }

    private void OnChanged(bool flies, int change)
    {
        Show(Tower);
        // A loss or a silent change updates the count without the animation.
        if (!flies || change <= 0) return;
        // One ticket flies as one, while any larger gain flies as 9, whatever its size.
        Ui.ShowAnimation([CommonAnimationType.PuzzleModelCardVolumeTicket], [Owner.Position], UIGroup.SECOND,
            numArr: [change == 1 ? 1 : MostFlying]);
    }
}
