/*
 * Shows the player's arena points against the next mark and leads into the arena. Refresh reads
 * everything from AnniversaryManager, once at the start and again whenever the manager raises
 * OnRefreshEntranceAction, so the item keeps no state of its own. The go button reports the click,
 * closes the main panel and then requests the arena.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The parade's way into the arena, with the points won there.</summary>
public sealed class Anniversary2ArenaItem : Component
{
    private const int ReportNumber = 3;

    public RewardPicture KitBgImg = null!;
    public Text ProgressText = null!;
    public Image Fill = null!;
    public SceneObject goBtnObj = null!;
    public SceneObject hasFinishedObj = null!;

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    public void OnGoBtnClick()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, ReportNumber);
        HomeUi.Close(GameState.AnniversaryMainPanel);
        ArenaEntry.Request();
    }

    public void OnHelpBtnClick() => UIManager.Instance.ShowUI(GameState.Anniversary2ArenaInfoPanel, UIGroup.SECOND);

    protected override void OnCreated() => this.Listen(() => ref Anniversary.OnRefreshEntranceAction, Refresh);

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        if (Anniversary.GetArenaKitId() is > 0 and var kit) KitBgImg.ShowKit((Kit)kit);
        var (points, marks) = (Anniversary.Data.arenaScoreTotal, Anniversary.Data.arenaTokenTasks);
        // The goal is the first mark in list order that is not reached yet. When none is left, the
        // last mark stays as the goal, and without marks there is none.
        var next = marks.Find(mark => mark.taskStatus == AnniverTaskStatus.UnExchange) ?? marks.LastOrDefault();
        (ProgressText.Text, Fill.FillAmount) = ($"{points}/{next?.maxNum ?? 0}", Math.Min((float)points / (next?.maxNum ?? 1), 1));
        var isFinished = Anniversary.IsArenaTaskFinished();
        // The button also needs a template for the arena panel. Without one, an unfinished task
        // shows neither the button nor the finished mark.
        goBtnObj.SetActive(!isFinished && PanelTable.HasTemplate(GameState.ArenaPanel));
        hasFinishedObj.SetActive(isFinished);
    }
}
