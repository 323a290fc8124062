using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What rows of tasks and rewards say about their state: players have no other way to learn it.</summary>
public sealed class RowStateTests : IDisposable
{
    private const int Done = 2, Needed = 5;
    private readonly PanelStage stage = new();

    /// <summary>Each shows a record in one of three states, and answers its marks for "ready" and "taken".</summary>
    private static readonly Dictionary<string, Func<int, (SceneObject Ready, SceneObject Taken)>> rows = new()
    {
        ["festival's task"] = state =>
        {
            var row = Row<FestivalCollectTaskItem>("prefab/UI/Activity/Festival/FestivalCollectTaskItem");
            var status = (FestivalTaskStatus)state;
            row.RefreshUI(new(new(1, FestivalCollectTaskType.UnlockKit, "110", status, 17900, [new() { itemId = 2, itemNum = 1 }])));
            return (row.receiveBtn.Owner, row.alreadyGotImg);
        },
        ["step of a track"] = state =>
        {
            var row = Row<RewardTrackStep>("prefab/Parts/RewardTrack");
            row.Show(new(Needed, (TrackState)state, "", GoodsType.Coin), 0, () => { });
            return (row.Ready, row.Done);
        },
        ["graffiti gift"] = state =>
        {
            var row = Row<GraffitiChamberGiftItem>("prefab/UI/OverallActivity/OverallPanel/GraffitiChamber");
            row.Show(new(1, (OpenGiftState)(state + 1), Needed, 1, 1, 1), 100, Needed);
            return (row.readPoint, row.Done);
        },
        ["hearts' reward"] = state =>
        {
            var row = Row<HomeBattleTokenRewardItem>("prefab/UI/Activity/PetHomeBattle/Reward");
            row.Show(new() { state = (PetHomeBattleRewardStatus)state, bonusGoodsId1 = 2, bonusGoodsNum1 = 1 }, false, null!);
            return (row.Ready, row.Done);
        },
        ["pass's task"] = state =>
        {
            var row = Row<PetHomeBattleTaskItem>("prefab/UI/Activity/PetHomeBattle/Task");
            var task = LocalModelManager.Instance.IslandBPConfig_islandBPTaskData.GetAllBeans()
                .First(each => each.TaskType != (int)PetHomeBattleTaskType.DiamondBuyToken);
            row.Show(new(task, new() { id = task.Id, num = Done, state = (PetHomeBattleTaskStatus)state }), null!);
            Assert.Contains(Texts.Progress(Done, task.TaskNum), row.DescText.Text);
            return (row.ReceiveBtn, row.DoneMark);
        },
        ["daily task"] = state =>
        {
            var row = Row<DailyTaskItem>("prefab/UI/DailyTask/DailyTaskItem");
            var task = new DailyTaskData(
                LocalModelManager.Instance.DailyTaskSystem_TaskData.GetAllBeans().First(each => each.TaskConditionNum > 1));
            task.Apply(new(task.Id, task.TaskId, state, Done, Needed, 2, (int)task.TaskType, 1));
            row.RefreshUI(task, false);
            Assert.Equal(Texts.Progress(Done, Needed), row.ProgressText.Text);
            Assert.Contains($"{Needed}", row.descText.Text);
            return (row.receiveBtn, row.alreadyGotImg);
        },
        ["daily gift"] = state =>
        {
            var row = Row<DailyTaskGiftItem>("prefab/UI/DailyTask/DailyTaskGiftItem");
            row.Show(new(1, 1, Needed, 0) { TaskStatus = (DailyTaskStatus)state });
            Assert.Equal($"{Needed}", row.NeedText.Text);
            return (row.CanReceiveObj, row.ReceivedObj);
        },
        ["star challenge's task"] = state =>
        {
            var row = Row<ChallengeStarTaskItem>("prefab/UI/Activity/ChallengeStar/Task");
            row.Show(new(1, Done, (ChallengeStarTaskStatus)state, ChallengeStarTaskType.LookAd, Needed, 17900, 60, 60), null!);
            Assert.Contains(Texts.Progress(Done, Needed), row.TaskDescInfo.Text);
            return (row.ClaimBtn, row.ClaimedMark);
        },
    };

    public static TheoryData<string> Rows => [.. rows.Keys];

    public void Dispose() => stage.Dispose();

    [Theory]
    [MemberData(nameof(Rows))]
    public void OnlyWhatIsReachedIsReadyAndOnlyWhatIsTakenIsTicked(string name)
    {
        var marks = Enumerable.Range(0, 3).Select(rows[name]).Select(row => (row.Ready.ActiveSelf, row.Taken.ActiveSelf));
        Assert.Equal([(false, false), (true, false), (false, true)], marks);
    }

    private static T Row<T>(string template) where T : Component =>
        Resources.Load<SceneObject>(template)!.Copy(UIManager.Instance.uiCanvasList[0].Owner).GetBelow<T>(withInactive: true)!;
}
