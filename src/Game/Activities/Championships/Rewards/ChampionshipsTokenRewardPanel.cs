/*
 * The panel requests the token data at its start, and Show draws the track, the claim button and
 * one chosen step from it. A claim sends the id of the first claimable step, and its reply passes
 * through Show again, so the screen follows the server's list and not a local guess. The sorted
 * list steps is shared by the track, ShowStep and Next.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The token rewards: a track of steps, what is in the chosen one, and the claim of the first that is reached.</summary>
public sealed class ChampionshipsTokenRewardPanel : Component
{
    private List<ChampionshipsTokenTaskData> steps = [];

    public Text TokenText = null!;
    public RewardTrack Track = null!;
    public Text StepText = null!;
    public ExplainedReward Reward = null!;
    public RewardTip Tip = null!;
    public Button ReceiveBtn = null!;
    public SceneObject ClaimDot = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    /// <summary>
    /// The claimable step with the lowest id, since Show sorts the list; null when nothing can be
    /// claimed.
    /// </summary>
    private ChampionshipsTokenTaskData? Next => steps.Find(step => step.status == ChampShipTokenTaskStatus.CanExchange);

    protected override void OnStart() => Manager.RequestTokenConfigData(reply =>
    {
        if (this != null && ActivityDialogs.Accept(reply, OnCloseBtnClick)) Show(reply.Data!);
    });

    private static TrackState StateOf(ChampionshipsTokenTaskData step) => step.status switch
    {
        ChampShipTokenTaskStatus.CanExchange => TrackState.Reached,
        ChampShipTokenTaskStatus.Exchanged => TrackState.Claimed,
        _ => TrackState.Locked,
    };

    private void Show(ChampionshipsTokenData data)
    {
        // Sorted before anything else here, because Next and the indexes handed to ShowStep depend
        // on this order.
        steps = [.. data.tokenTaskList.OrderBy(step => step.id)];
        TokenText.Text = Texts.Get(TextId.TokensWon, data.tokenNum);
        ClaimDot.SetActive(Next is not null);
        // The faded button still answers a click, with a toast from OnReceiveBtnClick.
        ReceiveBtn.IsFaded = Next is null;
        // The track shows just the first item of a step, so each step needs at least one; ShowStep
        // lists them all.
        var rewards = steps.ConvertAll(step => new TrackReward(
            step.exchageNum, StateOf(step), Texts.Times(step.rewardItemList[0].itemNum), (GoodsType)step.rewardItemList[0].itemId));
        Track.Show(rewards, data.tokenNum, ShowStep);
        // Prefers the claimable step, then the first one not reached, then the last. With
        // Exchanged, CanExchange, UnExchange it opens index 1; with all three exchanged, index 2.
        // An empty list opens none.
        var shown = Next ?? steps.Find(step => step.status == ChampShipTokenTaskStatus.UnExchange) ?? steps.LastOrDefault();
        if (shown is not null) ShowStep(steps.IndexOf(shown));
    }

    private void ShowStep(int index)
    {
        StepText.Text = Texts.Get(TextId.TokensNeeded, steps[index].exchageNum);
        Reward.ShowCopies(steps[index].rewardItemList, (cell, item) => cell.Show(item, Explain));
    }

    private void Explain(SceneObject cell, GoodsType goods)
    {
        if (goods == GoodsType.Championships_Box) UIManager.Instance.ShowUI(GameState.ChampionshipsBoxDescPanel, UIGroup.SECOND);
        else Tip.Explain(cell, GoodItemsManager.Instance.GetIconName(goods), GoodItemsManager.Instance.GetGoodsDescription(goods));
    }

    private void OnReceiveBtnClick()
    {
        if (Next is { } next) Manager.RequestGetTokenRewardData(next.id, OnClaimed);
        else HomeUi.Toast(TextId.NothingToClaim);
    }

    /// <summary>A step that was claimed before has the newest list with it.</summary>
    private void OnClaimed(NetReply<ChampionshipsTokenRewardData> reply)
    {
        if (this == null) return;
        // The already-claimed code skips Accept, because its data must still refresh the track
        // below.
        if (reply.Code != NetWorkErrorCode.CHAMPIONSHIP_STEP_CLAIMED && !ActivityDialogs.Accept(reply)) return;

        Show(reply.Data!);
        // Looks up the claimed step by the id in the reply; paid is null when the list lacks it.
        var paid = reply.Data!.tokenTaskList.Find(step => step.id == reply.Data.id)?.tokenRewardList;
        ChampionshipRewards.Show(paid, CommonRewardPanelType.ChampShipTokenReward, TextId.TokenRewards, Manager.MarkOpened);
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ChampionshipsTokenRewardPanel);
}
