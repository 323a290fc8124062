/*
 * Lists the tasks of the pass with the player's hearts and a countdown to the next daily tasks.
 * OnStart draws what the manager already holds and then asks for the config; from then on
 * Pass.Changed redraws the panel. Rows call Claim, which sends the request and plays the sound and
 * the flying hearts, but does not redraw anything itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>The tasks of the pass, and when the daily ones begin again.</summary>
public sealed class PetHomeBattleTaskPanel : Component
{
    public PetHomeBattleTaskItem Item = null!;
    public Text LeftTimeText = null!;
    public Image PetImage = null!;

    /// <summary>Shows how near the track's next reward is.</summary>
    public Image HeartsFill = null!;
    public Text OwnHeartsText = null!;

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Pass.Changed, Refresh);
        PetImage.Sprite = Pass.Picture;
        Refresh();
        Ask();
    }

    internal void Claim(PetHomeBattleTaskData task) => Pass.RequestGetTaskReward(task.Id, reply =>
    {
        if (!ActivityDialogs.Accept(reply)) return;

        HomeUi.PlaySound("reward");
        PetHomeBattleTopInfo.FlyHearts(reply.Data!.rewardToken);
    });

    /// <summary>Asks again when a new day has begun.</summary>
    private void Ask() => Pass.RequestActivityConfig(reply =>
    {
        if (this == null || !ActivityDialogs.Accept(reply)) return;

        // The reply gives the seconds that are left, so each answer sets a new deadline.
        Countdown.Show(LeftTimeText, Deadline.In(TimeSpan.FromSeconds(reply.Data!.dayLeftTime)),
            seconds => seconds > 0 ? $"{Texts.Get(TextId.NewTasksIn)} {U2TimeUtils.CommonTimeFormat(seconds)}" : "", Ask);
    });

    private void Refresh()
    {
        Item.ShowCopies(Pass.GetPlayerTaskList(), (row, task) => row.Show(task, this));
        var hearts = PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeBattleToken);
        // The first level that needs more hearts than are owned, or else the last. With needs of
        // 10, 20 and 30, 20 hearts aim at 30, and 35 fill the bar. An empty track gives 0.
        var next = (Pass.Levels.Find(level => level.needNum > hearts) ?? Pass.Levels.LastOrDefault())?.needNum ?? 0;
        HeartsFill.FillAmount = Math.Min(1f, (float)hearts / Math.Max(next, 1));
        OwnHeartsText.Text = Texts.Progress(hearts, next);
    }

    private void OnCloseClick() => HomeUi.Close(GameState.PetHomeBattleTaskPanel);
}
