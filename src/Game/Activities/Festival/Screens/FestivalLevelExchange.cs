/*
 * Shows one reward track, picked by Kind, and claims its rewards. InitUi redraws everything from
 * the manager's data at the start and whenever EntranceChanged is raised. A tap on a reached
 * target claims that one, a tap on another previews it, and the button claims all. Rewards that
 * need a screen of their own wait in a queue, and each closing of the level reward panel brings up
 * the next.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>A reward track of the festival: for the tokens of purchases, or for spent diamonds.</summary>
public sealed class FestivalLevelExchange : Component
{
    /// <summary>
    /// Filled by Reveal and emptied one by one by RevealNext, so rewards keep their order while a
    /// panel is open.
    /// </summary>
    private readonly Queue<SpringRewardItemData> unseen = [];

    /// <summary>Which list it shows; it claims only from that.</summary>
    public FestivalTaskKind Kind;

    public RewardTrack Track = null!;
    public Text CurMileageNum = null!;
    public Button ReceiveAllBtn = null!;
    public SceneObject ReceiveRedPointImg = null!;
    public SceneObject PreviewObj = null!;
    public RewardPicture PreviewBigIcon = null!;
    public PlayerAvatar PreviewFrame = null!;
    public Text PreviewLevelNameText = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    private List<SpringTaskData> Targets =>
        Kind == FestivalTaskKind.Token ? Festival.Data.totalTokenTaskList : Festival.Data.totalConsumeTaskList;

    private int Total => Kind == FestivalTaskKind.Token ? Festival.Data.totalToken : Festival.Data.diamondCostTotal;

    public void InitUi()
    {
        CurMileageNum.Text = Texts.Number(Total);
        var isAnyReached = Targets.Exists(IsReached);
        ReceiveRedPointImg.SetActive(isAnyReached);
        // Only faded, not disabled, so that a tap with nothing to claim still gets its toast.
        ReceiveAllBtn.IsFaded = !isAnyReached;
        Track.Show(Targets.ConvertAll(RewardOf), Total, OnTarget);
    }

    public void OnReceiveAllBtnClick()
    {
        // The id 0 asks for all reached targets of this Kind; a tap on the track sends the
        // target's own id.
        if (Targets.Exists(IsReached)) Claim(0);
        else HomeUi.Toast(TextId.NothingToClaim);
    }

    public void OnGotoConsumeDiamondBtnClick() => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Diamond);

    public void OnPreviewBigIconClick() => PreviewObj.SetActive(false);

    protected override void OnCreated()
    {
        this.Listen(Festival.EntranceChanged, InitUi);
        // This may be raised when nothing of this track is waiting; RevealNext then finds the
        // queue empty and does nothing.
        this.Listen(PlayerDataManager.Instance.LevelRewardClosed, _ => RevealNext());
    }

    protected override void OnStart() => InitUi();

    private static bool IsReached(SpringTaskData target) => target.taskStatus == FestivalTaskStatus.CanExchange;

    /// <summary>
    /// Goods are labelled with their count, other rewards with their name. The level stays None
    /// unless the reward is a level, since rewardItem means something else for each reward type.
    /// </summary>
    private static TrackReward RewardOf(SpringTaskData target)
    {
        var state = target.taskStatus switch
        {
            FestivalTaskStatus.CanExchange => TrackState.Reached,
            FestivalTaskStatus.Exchanged => TrackState.Claimed,
            _ => TrackState.Locked,
        };
        var isGoods = target.rewardType == FestivalRewardType.Goods;
        var level = target.rewardType == FestivalRewardType.Level ? (PuzzleName)target.rewardItem : PuzzleName.None;
        return new(
            target.needNum, state, isGoods ? Texts.Times(target.rewardNum) : FestivalPictures.NameOf(target.rewardType, target.rewardItem),
            (GoodsType)target.rewardItem, level, FestivalPictures.LookOf(target.rewardType, target.rewardItem));
    }

    private void OnTarget(int position)
    {
        // The festival may have ended while its track is still shown.
        if (Targets.ElementAtOrDefault(position) is not { } target) return;
        if (IsReached(target)) Claim(target.id);
        else Preview(target);
    }

    /// <summary>A frame is shown around the player's own head.</summary>
    private void Preview(SpringTaskData target)
    {
        var isFrame = target.rewardType == FestivalRewardType.Frame;
        PreviewBigIcon.Owner.SetActive(!isFrame);
        PreviewFrame.Owner.SetActive(isFrame);
        if (isFrame) PreviewFrame.Show(PlayerDataManager.Instance.GetPlayerIcon(), (PlayerIconBg)target.rewardItem);
        else PreviewBigIcon.ShowReward(target.rewardType, target.rewardItem);
        PreviewLevelNameText.Text = FestivalPictures.NameOf(target.rewardType, target.rewardItem);
        PreviewObj.SetActive(true);
    }

    private void Claim(int id)
    {
        // Taps on the track come here too, so the button's state doubles as the lock that keeps a
        // second request from starting before the first is answered.
        if (!ReceiveAllBtn.Interactable) return;

        ReceiveAllBtn.Interactable = false;
        Festival.RequestTaskReward(this, Kind, id, OnClaimed);
    }

    private void OnClaimed(NetReply<ReceiveTaskRewardData> reply)
    {
        // Unlocked before the reply is checked, so that a refused claim can be tried again.
        ReceiveAllBtn.Interactable = true;
        if (FestivalDialogs.Accept(reply)) Reveal(reply.Data!.taskRewardList);
    }

    /// <summary>Goods, heads and frames come together first, then each card and each new model by itself.</summary>
    private void Reveal(List<SpringRewardItemData> rewards)
    {
        // A level counts as large only when its typeIdToId is 0; with another value it joins the
        // common list.
        var isLarge = rewards.ToLookup(reward =>
            reward.rewardType == FestivalRewardType.Card || reward is { rewardType: FestivalRewardType.Level, typeIdToId: 0 });
        // False sorts before true, so cards come before levels, and the stable sort keeps the
        // server's order within each. For level A, card B, level C the queue is B, A, C.
        foreach (var reward in isLarge[true].OrderBy(reward => reward.rewardType == FestivalRewardType.Level)) unseen.Enqueue(reward);
        // With common rewards, the queue starts when their dialog calls back; without them nothing
        // would call RevealNext, so it is called directly.
        if (isLarge[false].Any()) FestivalRoutes.ShowRewards(new([.. isLarge[false]], RevealNext));
        else RevealNext();
    }

    private void RevealNext()
    {
        if (!unseen.TryDequeue(out var reward)) return;

        var type = reward.rewardType == FestivalRewardType.Card ? CommonLevelRewardType.PlayerCard : CommonLevelRewardType.Puzzle;
        UIManager.Instance.ShowUIWithInputData(GameState.CommonLevelRewardPanel, UIGroup.SECOND,
            new CommonLevelRewardData(reward.typeId, GameState.FestivalMainPanel, type));
    }
}
