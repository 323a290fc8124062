/*
 * Shows the diary's route and task rows from the data that TravelDiaryManager holds. On start it
 * listens to Diary.Changed, so later changes redraw both lists, and then queries the server; the
 * reply decides whether the end notice, the guide or the reminder of the character comes up. Taps
 * on the route come back as a position in Diary.Rewards, and lead either to the character's panel
 * or to an exchange for the model.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The travel diary's tab: the route with its rewards, and a row for each chain of tasks.</summary>
public sealed class TravelDiaryPanel : Component
{
    public Text TimeText = null!;
    public RewardTrack Track = null!;
    public TravelDiaryTaskItem Item = null!;
    public SceneObject GiftBtn = null!;
    public SceneObject HelpBtn = null!;

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    private EventGuide Guide => new(
        GuideIdType.TravelDiary, TextId.TravelDiaryName, Diary, Track.Owner, HelpBtn, () => OpenHelp(isGuide: true));

    protected override void OnStart()
    {
        this.Listen(Diary.Changed, Refresh);
        Countdown.Show(TimeText, Diary.End ?? default);
        GiftBtn.SetActive(Diary.IsShowGiftInIcon());
        NewDayReload.Add(this, Diary.Refresh);
        // Draws what the manager already holds, because the reply to Load comes later and may be
        // refused.
        Refresh();
        Load();
    }

    private static void OpenHelp(bool isGuide) => Ui.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(TextId.TravelDiaryRules, true, GuideIdType.TravelDiary, isGuide));

    /// <summary>Tasks whose place is closed now come last.</summary>
    private static bool IsClosed(TravelDiaryTaskMsgData task) =>
        task.taskId != TravelDiaryManager.BuyTravelTaskId && TravelDiaryTaskItem.WayTo(DiaryTask.TypeOf(task.taskId)) is null;

    /// <summary>
    /// Received is tested first, so a reward already had stays Claimed whatever the miles. With 300
    /// miles a reward at 300 is Reached, and with 299 it is Locked.
    /// </summary>
    private static TrackReward Describe(TravelDiaryModelData reward)
    {
        var state = reward.IsReceived ? TrackState.Claimed : reward.CanExchange ? TrackState.Reached : TrackState.Locked;
        if (!reward.IsPieces) return new(reward.LevelExchangeNum, state, LevelNames.Of(reward.Level), GoodsType.None, reward.Level,
            TakesTaps: reward.CanExchange);

        // Without a character there is no kind of piece to show, so the reward carries
        // GoodsType.None and only its count.
        var pieces = Diary.Character?.GetPieceGoodsType(reward.Form) ?? GoodsType.None;
        return new(reward.LevelExchangeNum, state, Texts.Times(reward.ExchangeGoodsNum), pieces, TakesTaps: reward.CanExchange);
    }

    private void Load() => Diary.Query(reply =>
    {
        // The reply can come after the tab is gone, so this is checked before anything else. Data
        // is read only once Accept has let the reply through.
        if (this == null || !ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

        if (reply.Data!.openStats == (int)TravelDiaryActivityState.Ended) ActivityDialogs.ShowEnded();
        else if (Diary.IsFinished() || !Guide.TryStart()) RemindOfCharacter();
    }, ActivityDialogs.Quiet);

    private void Refresh()
    {
        Track.Show(Diary.Rewards.ConvertAll(Describe), Diary.Miles, OnRewardTap);
        // False sorts before true and OrderBy is stable, so closed A, open B and open C become B,
        // C, A, with the order inside each group kept.
        Item.ShowCopies((Diary.Data?.travelDiaries ?? []).OrderBy(IsClosed), (item, task) => item.Show(task));
    }

    /// <summary>The pieces are enough, but the character is not home yet.</summary>
    private static void RemindOfCharacter()
    {
        if (Diary.Character is { } character && character.IsCanUnlock())
            Ui.ShowUIWithInputData(GameState.TravelDiaryGetPlayerPanel, UIGroup.SECOND, new TravelDiaryPlayerData(null));
    }

    private void OnRewardTap(int position)
    {
        // The position counts along the list that Refresh gave to the track, so both must use
        // Diary.Rewards in the same order.
        var reward = Diary.Rewards[position];
        if (reward.IsPieces)
            Ui.ShowUIWithInputData(GameState.TravelDiaryGetPlayerPanel, UIGroup.SECOND, new TravelDiaryPlayerData(reward));
        else
            Diary.Exchange(reward, reply => OnModel(reply, reward.Level));
    }

    private static void OnModel(NetReply reply, PuzzleName level)
    {
        if (ActivityDialogs.Accept(reply)) Ui.ShowUIWithInputData(GameState.TravelDiaryRewardPanel, UIGroup.SECOND, WonModelOf(level));
    }

    /// <summary>
    /// Shared with the player setup, which opens the same reward panel. The callback refreshes the
    /// hub only when the diary is finished.
    /// </summary>
    internal static WonModel WonModelOf(PuzzleName level) => new(level, () =>
    {
        if (Diary.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    })
    {
        CanBuildNow = true,
    };

    private void OnGiftBtnClick() => Ui.ShowUI(GameState.TravelDiaryBuyGiftPanel, UIGroup.SECOND);

    private void OnSeeMoreDetailsCallBack() => Diary.OpenDetails();

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);
}
