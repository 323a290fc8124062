/*
 * Shows how far the player is in the arena's marks and leads there. Refresh runs at the start and
 * whenever AnniversaryManager signals EntranceChanged, and reads everything anew from the manager,
 * so no progress is stored here. A tap on the button requests the season, and EnterArena goes on
 * with it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The parade's way into the arena, with the points won there.</summary>
public sealed class Anniversary2ArenaItem : Component
{
    private const int ReportNumber = 3;

    public RewardPicture KitBgImg = null!;
    public Text ProgressText = null!;
    public Image Fill = null!;
    public SceneObject GoBtnObj = null!;
    public SceneObject HasFinishedObj = null!;
    public SceneObject NormalTip = null!;

    /// <summary>Shown instead while the bought days run.</summary>
    public SceneObject DelayActivityTimeTipObj = null!;

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    public void OnGoBtnClick()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, ReportNumber);
        ArenaEntry.Request(EnterArena);
    }

    public void OnHelpBtnClick() => UIManager.Instance.ShowUI(GameState.Anniversary2ArenaInfoPanel, UIGroup.SECOND);

    protected override void OnCreated() => this.Listen(Anniversary.EntranceChanged, Refresh);

    protected override void OnStart() => Refresh();

    private void EnterArena(ArenaGloableMessageParse season)
    {
        // The season can arrive after the parade was closed; the player is then not pulled into
        // the arena.
        if (IsDestroyed) return;

        UIManager.Instance.GoTo(() =>
        {
            HomeUi.Close(GameState.AnniversaryMainPanel);
            ArenaEntry.Enter(season);
        });
    }

    private void Refresh()
    {
        // Without a kit id above 0 the picture stays as it is.
        if (Anniversary.GetArenaKitId() is > 0 and var kit) KitBgImg.ShowKit((Kit)kit);
        var (points, marks) = (Anniversary.Data.arenaScoreTotal, Anniversary.Data.arenaTokenTasks);
        // The first mark not yet reached is the goal, or the last one when all are reached. With
        // 35 points and marks at 20 and 50, the text shows 35 of 50 and the bar stands at 0.7.
        var next = marks.Find(mark => mark.taskStatus == AnniverTaskStatus.UnExchange) ?? marks.LastOrDefault();
        ProgressText.Text = Texts.Progress(Math.Min(points, next?.maxNum ?? 0), next?.maxNum ?? 0);
        // Without marks the divisor is 1, while the text above shows 0 of 0.
        Fill.FillAmount = Math.Min((float)points / (next?.maxNum ?? 1), 1);
        NormalTip.SetActive(!Anniversary.IsActivityDelaying());
        DelayActivityTimeTipObj.SetActive(Anniversary.IsActivityDelaying());
        var isFinished = Anniversary.IsArenaTaskFinished();
        GoBtnObj.SetActive(!isFinished);
        HasFinishedObj.SetActive(isFinished);
    }
}
