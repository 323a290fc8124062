/*
 * Draws the exchange track from the manager's state and handles taps on it. InitUi rebuilds the
 * counter, the red point and the steps, whose order is that of the manager's task list, so a
 * position on the track is also an index into that list. OnTarget uses it to claim a reachable
 * target or to open the tip. The answer to a claim comes back through OnClaimed, which redraws
 * everything and then shows the reward.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The exchange track: a tap claims a reached target and explains any other.</summary>
public sealed class LimitedCollectExchange : Component
{
    private const float TipTime = 4;

    public RewardTrack Track = null!;
    public Text CurMileageNum = null!;
    public UiRect TokenImage = null!;
    public SceneObject RedPointImage = null!;
    public Button ReceiveAllBtn = null!;
    public SceneObject RewardTip = null!;
    public Text TipText = null!;
    public UiRect Tail = null!;

    private static LimitedCollectManager Manager => LimitedCollectManager.Instance;

    public void InitUi()
    {
        CurMileageNum.Text = Texts.Number(Manager.GetTotalTokenNum());
        RedPointImage.SetActive(Manager.IsCanShowTaskRewardedRedPoint());
        // Only faded: a click with nothing to claim is still answered, by a toast.
        ReceiveAllBtn.IsFaded = !Manager.IsCanShowTaskRewardedRedPoint();
        Track.Show(Manager.GetTaskList().ConvertAll(RewardOf), Manager.GetTotalTokenNum(), OnTarget);
    }

    /// <summary>
    /// The position must be valid both in the task list and in the track's steps; callers check it
    /// against the list first.
    /// </summary>
    public void ShowTip(int position)
    {
        TipText.Text = Describe(Manager.GetTaskList()[position]);
        RewardTip.SetActive(true);
        PointTipAt(Track.Steps[position].Tile.Rect!);
        // Restarts the countdown. Without this, a tip opened 3 s after another would be closed by
        // the first one's timer after 1 s instead of 4.
        CancelCalls(HideTip);
        CallLater(HideTip, TipTime);
    }

    public void HideTip() => RewardTip.SetActive(false);

    public void OnReceiveAllBtnClick()
    {
        if (Manager.IsCanShowTaskRewardedRedPoint()) Manager.RequestOnGetRewardResData(0, LimitedCollectGetRewardReqData.All);
        else HomeUi.Toast(TextId.NothingToClaim);
    }

    public void OnGotoKitDetailsBtnClick()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, LimitedCollectManager.ID);
        Manager.OpenDetails();
    }

    protected override void OnCreated() => this.Listen(Manager.RewardAnswered, OnClaimed);

    /// <summary>
    /// The addition is counted in tenths: 125 is passed on as 12.5. Dividing by 10.0 and not 10
    /// keeps the fraction.
    /// </summary>
    private static string Addition(LimitedCollectTaskMsgData buff) => Texts.Percent(buff.exchageBuffAddition / 10.0);

    private static string LevelOf(LimitedCollectTaskMsgData buff) => Texts.Get(TextId.KitCharacterLevel, buff.exchageBuffLevel);

    private static TrackReward RewardOf(LimitedCollectTaskMsgData target)
    {
        // Any status other than the two named here counts as locked, so a tap on it explains and
        // does not claim.
        var state = target.taskStatus switch
        {
            LimitedCollectTaskStatus.CanExchange => TrackState.Reached,
            LimitedCollectTaskStatus.Exchanged => TrackState.Claimed,
            _ => TrackState.Locked,
        };
        // The same number is a goods type or a level depending on exchageType, so both readings
        // are prepared and each case below uses the one that fits.
        var (goods, level) = ((GoodsType)target.typeId, (PuzzleName)target.typeId);
        return target.exchageType switch
        {
            LimitedCollectRewardType.Level => new(target.exchageNum, state, LevelNames.Of(level), default, level),
            LimitedCollectRewardType.Buff => new(target.exchageNum, state, $"{LevelOf(target)} ({Addition(target)})", goods),
            _ => new(target.exchageNum, state, Texts.Times(target.exchageGoodsNum), goods),
        };
    }

    private static string Describe(LimitedCollectTaskMsgData target)
    {
        if (target.exchageType == LimitedCollectRewardType.Level)
            return $"<b>{LevelNames.Of((Kit)Manager.GetLevelKitId())} :</b>\n{LevelNames.Of((PuzzleName)target.typeId)}";

        var name = GoodItemsManager.Instance.GetIconName((GoodsType)target.typeId);
        // Trimming removes the line break that would be left over when the goods have no
        // description.
        if (target.exchageType == LimitedCollectRewardType.Goods)
            return $"<b>{name}</b>\n{GoodItemsManager.Instance.GetGoodsDescription(target.typeId)}".TrimEnd();

        // The end date comes from the buff that the player's data lists under this id. Without
        // such an entry, or without the data, the date stays empty.
        var until = Manager.GetGlobalCfgData()?.bufferDataList.Find(buff => buff.itemId == target.typeId) is { } owned
            ? Texts.Date(Deadline.AtTimestamp(owned.endTime).LastDay)
            : "";
        return $"<b>{name} {LevelOf(target)}</b>\n{Texts.Get(TextId.CollectBuffTip, Addition(target), until)}";
    }

    /// <summary>The tip stays inside the track; its tail goes on to the tile.</summary>
    private void PointTipAt(UiRect tile)
    {
        var (tip, area) = (RewardTip.Rect!, Owner.Rect!.Area);
        // Measured from the middle of the track, wherever its pivot lies.
        var x = Owner.PointToLocal(tile.WorldCentre).X - area.Centre.X;
        // With a track of 600, a tip of 200 and a tail of 20, room is 200 and reach 80. For a tile
        // at 250 the tip stops at 200 and the tail moves 50 further to meet it. The tip must not
        // be wider than the track nor narrower than two tails, as Math.Clamp throws when its lower
        // bound exceeds the upper.
        var (room, reach) = ((Owner.Rect.Width - tip.Width) / 2, tip.Width / 2 - Tail.Width);
        tip.AnchoredPosition = tip.AnchoredPosition with { X = Math.Clamp(x, -room, room) };
        Tail.AnchoredPosition = Tail.AnchoredPosition with { X = Math.Clamp(x - tip.AnchoredPosition.X, -reach, reach) };
    }

    private void OnTarget(int position)
    {
        // The round may have ended while its track is still shown.
        if (Manager.GetTaskList().ElementAtOrDefault(position) is not { } target) return;
        if (target.taskStatus == LimitedCollectTaskStatus.CanExchange)
            Manager.RequestOnGetRewardResData(target.id, LimitedCollectGetRewardReqData.One);
        else ShowTip(position);
    }

    private void OnClaimed(NetReply<LimitedCollectConfigData> reply)
    {
        // Redrawn before the reply is judged, so the track follows the manager's state after a
        // refusal too.
        InitUi();
        if (ActivityDialogs.Accept(reply))
            UIManager.Instance.ShowUIWithInputData(GameState.LimitedCollectRewardPanel, UIGroup.SECOND, reply.Data);
    }
}
