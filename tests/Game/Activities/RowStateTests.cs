/*
 * Checks that rows of tasks and rewards show the right mark for each state: waiting, ready or
 * taken. The dictionary holds a function for each kind of row, which builds the row from its
 * template, feeds it a record for state 0, 1 or 2, and answers the marks to look at. One theory
 * runs through all its entries and states; another checks the marks for having enough. The
 * functions are static and find their canvas through UIManager.Instance, so they may only run
 * while a test's stage exists.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.WishTree;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What rows of tasks and rewards say about their state: players have no other way to learn it.</summary>
public sealed class RowStateTests : IDisposable
{
    /// <summary>
    /// The two numbers differ, so a row that mixed up progress and goal would show 5/2 instead of
    /// 2/5.
    /// </summary>
    private const int Done = 2, Needed = 5;
    private readonly PanelStage stage = new();

    /// <summary>Each shows a record in one of three states, and answers its marks for them.</summary>
    private static readonly Dictionary<string, Func<int, Marks>> rows = new()
    {
        ["festival's task"] = state =>
        {
            var row = Row<FestivalCollectTaskItem>("prefab/UI/Activity/Festival/FestivalCollectTaskItem");
            var status = (FestivalTaskStatus)state;
            row.RefreshUI(new(new(1, FestivalCollectTaskType.UnlockKit, "110", status, 17900, [new() { itemId = 2, itemNum = 1 }])));
            return new(row.ReceiveBtn.Owner, row.AlreadyGotImg, row.GoBtn);
        },
        ["diary's task"] = state =>
        {
            // The place in this array gives each state its meaning, so the test does not rely on
            // the numbers of the enum.
            TravelDiaryTaskStatu[] states =
                [TravelDiaryTaskStatu.UnReceive, TravelDiaryTaskStatu.CanReceive, TravelDiaryTaskStatu.Completed];
            var row = Row<TravelDiaryTaskItem>("prefab/UI/Activity/TravelDiary/TravelDiaryTaskItem");
            var task = LocalModelManager.Instance.TravelDiaryConfig_TraveDiaryConfigTaskData.GetAllBeans()
                .First(each => each.TaskType == (int)TravelDiaryTaskType.TotalCompleteModel);
            row.Show(new(task.TaskId, (int)states[state], Done, Needed, 0));
            Assert.Equal(Texts.Progress(Done, Needed), row.ProgressText.Text);
            return new(row.ReceiveButton, row.Finished, row.GoButton);
        },
        ["expedition"] = state =>
        {
            var task = MysteryManager.Instance.Tasks.All[0];
            (task.Row.unlockLevel, task.Row.unlockCity, task.Row.unlockRoleCount) = (0, 0, state == 0 ? 1 : 0);
            // Only state 2 sets the status to 1, so state 1 is an expedition that is open and not
            // yet done.
            task.Row.status = state == 2 ? 1 : 0;
            var row = Row<MysteryTaskItem>("prefab/UI/Mystery/MysteryTaskItem");
            row.Show(task);
            return new(row.DispatchBtn, row.Finished, row.NotOpenBtn);
        },
        ["wish tree"] = state =>
        {
            // Whether the tree is finished comes from the player's data and not from the record,
            // so it must be written before Init.
            PlayerDataManager.Instance.LevelDataDic[PuzzleName.ThreeTrees] = new() { IsFinish = state == 2 };
            var row = Row<WishTreeItem>("prefab/UI/Activity/WishTree/Tree");
            // The tree is unlocked in states 1 and 2; the finish above tells these two apart.
            row.Init(new(PuzzleName.ThreeTrees, "", 1) { IsUnlocked = state > 0 });
            return new(row.BuildSign, row.Lights, row.Lock);
        },
        ["step of a track"] = state =>
        {
            var row = Row<RewardTrackStep>("prefab/Parts/RewardTrack");
            row.Show(new(Needed, (TrackState)state, "", GoodsType.Coin), 0, () => { });
            return new(row.Ready, row.Done, row.Lock);
        },
        ["graffiti gift"] = state =>
        {
            var row = Row<GraffitiChamberGiftItem>("prefab/UI/OverallActivity/OverallPanel/GraffitiChamber");
            // The values of this enum lie one higher than the states, so 0, 1 and 2 become 1, 2
            // and 3.
            row.Show(new(1, (OpenGiftState)(state + 1), Needed, 1, 1, 1), 100, Needed);
            // There is no mark for waiting here, so the test checks only the other two.
            return new(row.ReadPoint, row.Done);
        },
        ["hearts' reward"] = state =>
        {
            var row = Row<HomeBattleTokenRewardItem>("prefab/UI/Activity/PetHomeBattle/Reward");
            row.Show(new() { state = (PetHomeBattleRewardStatus)state, bonusGoodsId1 = 2, bonusGoodsNum1 = 1 }, false, null!);
            return new(row.Ready, row.Done, row.Lock);
        },
        ["pass's task"] = state =>
        {
            var row = Row<PetHomeBattleTaskItem>("prefab/UI/Activity/PetHomeBattle/Task");
            // Takes the first task of the table that is not about buying tokens with diamonds. Its
            // goal comes from the table, so the progress is compared with TaskNum and not with
            // Needed.
            var task = LocalModelManager.Instance.IslandBPConfig_islandBPTaskData.GetAllBeans()
                .First(each => each.TaskType != (int)PetHomeBattleTaskType.DiamondBuyToken);
            row.Show(new(task, new() { id = task.Id, num = Done, state = (PetHomeBattleTaskStatus)state }), null!);
            Assert.Equal(Texts.Progress(Done, task.TaskNum), row.ProgressText.Text);
            return new(row.ReceiveBtn, row.DoneMark);
        },
        ["daily task"] = state =>
        {
            var row = Row<DailyTaskItem>("prefab/UI/DailyTask/DailyTaskItem");
            // The task must be one with a goal above 1; First throws if the table has none.
            var task = new DailyTaskData(
                LocalModelManager.Instance.DailyTaskSystem_TaskData.GetAllBeans().First(each => each.TaskConditionNum > 1));
            // Apply brings the progress and the goal, so the row must show 5 as the goal and name
            // it in the description too, whatever the table says.
            task.Apply(new(task.Id, task.TaskId, state, Done, Needed, 2, (int)task.TaskType, 1));
            row.RefreshUI(task, false);
            Assert.Equal(Texts.Progress(Done, Needed), row.ProgressText.Text);
            Assert.Contains($"{Needed}", row.DescText.Text);
            return new(row.ReceiveBtn, row.AlreadyGotImg, row.GoBtn);
        },
        ["daily gift"] = state =>
        {
            var row = Row<DailyTaskGiftItem>("prefab/UI/DailyTask/DailyTaskGiftItem");
            // The gift's status is set directly and its need is 5, which the row must print as a
            // bare number.
            row.Show(new(1, 1, Needed, 0) { TaskStatus = (DailyTaskStatus)state });
            Assert.Equal($"{Needed}", row.NeedText.Text);
            return new(row.CanReceiveObj, row.ReceivedObj, row.NotOpenObj);
        },
        ["star challenge's task"] = state =>
        {
            var row = Row<ChallengeStarTaskItem>("prefab/UI/Activity/ChallengeStar/Task");
            row.Show(new(1, Done, (ChallengeStarTaskStatus)state, ChallengeStarTaskType.LookAd, Needed, 17900, 60, 60), null!);
            Assert.Equal(Texts.Progress(Done, Needed), row.ProgressText.Text);
            return new(row.ClaimBtn, row.ClaimedMark);
        },
        ["top-up gift"] = state =>
        {
            // As with the diary, the array and not the enum's numbering decides which status
            // belongs to states 0, 1 and 2.
            CumulateRechargeModeStatus[] states =
                [CumulateRechargeModeStatus.UnExchange, CumulateRechargeModeStatus.CanExchange, CumulateRechargeModeStatus.Exchanged];
            var row = Row<RechargeExchangePuzzleItem>("prefab/UI/CumulateRecharge/CumulateRechargePanel");
            row.Init(new(1, PuzzleName.Windmill, 499) { CumulateRechargeModeStatus = states[state] });
            return new(row.Claimable, row.Claimed, row.Lock);
        },
        ["tower tokens' reward"] = state =>
        {
            var row = Row<TowerTokenTaskItem>("prefab/UI/Tower/TowerTokenExchange");
            row.Show(new(1, Needed, (TowerTokenTaskStatus)state, []), 0, Done, null!);
            return new(row.ReceiveButton, row.FinishedImage, row.LockButton);
        },
        ["celebration's reward"] = state =>
        {
            var row = Row<Anniversary2ArenaTaskItem>("prefab/UI/Activity/Anniversary/ArenaTrack");
            row.Init(new(1, 1, Needed, (AnniverTaskStatus)state, "1_2_1"), isLit: true);
            return new(row.CanRewardImage, row.Done, row.Lock);
        },
        ["city's gift"] = state =>
        {
            var row = Row<CityGiftItem>("prefab/UI/SecondWorld/City/CityGiftItem");
            // The city comes from the first row of the table, but its gifts are replaced by one
            // with id 1, the same id as the gift shown below, so that the row finds its status.
            var city = new LevelNo2City(LocalModelManager.Instance.WorldTwoLevelConfig_WorldTwoCity.GetAllBeans()[0], [])
            {
                StarGifts = [new() { id = 1, status = (StarGiftStatus)state }],
            };
            row.Show(city, new(1, Needed, []), _ => { }, (_, _) => { });
            return new(row.RedDot, row.GotImgObj);
        },
        ["welfare gift"] = state =>
        {
            var row = Row<WelfareCell>("prefab/UI/Activity/Welfare/Welfare");
            // Reached and received are separate: state 1 is reached only, and state 2 is both.
            row.InitUI(new WelfareGift(isReached: state > 0) { IsReceived = state == 2 });
            return new(row.ReceiveBtn, row.AlreadyGotImg, row.GoBtn);
        },
        ["invitation's task"] = state =>
        {
            // The record stores a plain number, so these constants turn the test's states into
            // what it expects.
            int[] states = [InviteTaskData.NotReached, InviteTaskData.CanClaim, InviteTaskData.Claimed];
            var row = Row<InviteTaskItem>("prefab/UI/Activity/Invite/InvitePanel");
            row.Init(new() { id = 1, isReceive = states[state], languageId = 17900, taskVar1 = Needed });
            return new(row.ReceiveBtnObj, row.AlreadyGotObj, row.CannotReceiveBtnObj);
        },
    };

    /// <summary>
    /// The names are taken from the dictionary, so a new entry is tested without a further change.
    /// </summary>
    public static TheoryData<string> Rows => [.. rows.Keys];

    public void Dispose() => stage.Dispose();

    [Theory]
    [MemberData(nameof(Rows))]
    public void OnlyWhatIsReachedIsReadyAndOnlyWhatIsTakenIsTicked(string name)
    {
        for (var state = 0; state < 3; state++)
        {
            // The function builds a new row each time, so no mark is left over from the state
            // before.
            var marks = rows[name](state);
            // Ready must be on in state 1 only and taken in state 2 only, which makes both off in
            // state 0. The state stands in both tuples so that a failure names it.
            Assert.Equal((state, state == 1, state == 2), (state, marks.Ready.ActiveSelf, marks.Taken.ActiveSelf));
            // The waiting mark, where there is one, must also go off again once the reward is
            // reached.
            if (marks.Waiting is { } waiting) Assert.Equal((state, state == 0), (state, waiting.ActiveSelf));
        }
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void ExactlyEnoughIsMarkedAsSuch(int owned, bool isEnough)
    {
        const GoodsType goods = GoodsType.Championships__Material1;
        // The material's row is not told how many the player has, so the number must be in the
        // player's goods before Show; the other two rows get it as an argument.
        PlayerDataManager.Instance.SetGoods(goods, owned);
        var material = Row<ChampionshipMaterial>("prefab/UI/Activity/Championships/ChampionshipsExchangePanel");
        material.Show(new() { itemId = (int)goods, itemNum = 3 });
        var fragment = Row<FortuneNeedItem>("prefab/UI/Activity/Fortune/Parts/Need");
        fragment.Show(new((int)FragmentType.Fortune_Cmn2_Stamp, 3), owned);
        var prize = Row<DrawDetailsItem>("prefab/UI/Activity/Draws/Details");
        prize.Show(new(GoodsType.Tip, 1), new(0, 0, owned, 3));
        // All three need 3, so the rows test the border: 2 leaves every mark off, and 3 is already
        // enough.
        Assert.All([material.Enough, fragment.Done, prize.GotBgImageObj], mark => Assert.Equal(isEnough, mark.ActiveSelf));
    }

    /// <summary>
    /// Copies the template below the first canvas and finds the component in it, even on an
    /// inactive object. A wrong path or a missing component gives null, which fails the test at its
    /// first use.
    /// </summary>
    private static T Row<T>(string template) where T : Component =>
        Resources.Load<SceneObject>(template)!.Copy(UIManager.Instance.UiCanvasList[0].Owner).GetBelow<T>(withInactive: true)!;

    /// <summary>
    /// Lets the test decide whether the gift is reached, so no real condition has to be met for it.
    /// </summary>
    private sealed class WelfareGift(bool isReached) : WelfareItemData(null!, 1, "")
    {
        protected override bool IsReached => isReached;

        public override string GetDesc() => "";
    }

    /// <param name="Waiting">Shown until the reward is reached; null where a row has no such mark.</param>
    private sealed record Marks(SceneObject Ready, SceneObject Taken, SceneObject? Waiting = null);
}
