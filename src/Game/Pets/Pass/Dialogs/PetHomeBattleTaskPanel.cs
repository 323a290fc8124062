using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>The tasks of the pass, and when the daily ones begin again.</summary>
public sealed class PetHomeBattleTaskPanel : Component
{
    public PetHomeBattleTaskItem Item = null!;
    public Text LeftTimeText = null!;

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Pass.Changed, Refresh);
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

        Countdown.Show(LeftTimeText, Deadline.In(TimeSpan.FromSeconds(reply.Data!.dayLeftTime)),
            seconds => seconds > 0 ? $"{Texts.Get(TextId.NewTasksIn)} {U2TimeUtils.CommonTimeFormat(seconds)}" : "", Ask);
    });

    private void Refresh() => Item.ShowCopies(Pass.GetPlayerTaskList(), (row, task) => row.Show(task, this));

    private void OnCloseClick() => HomeUi.Close(GameState.PetHomeBattleTaskPanel);
}
