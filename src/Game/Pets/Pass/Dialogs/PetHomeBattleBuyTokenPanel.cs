/*
 * Sells hearts through a task of the pass. Init stores the task's id, and Offer looks the task up
 * at each use, so amount and price follow the manager's present record. Pass.Changed calls
 * Refresh, which switches between the buy button and the sold-out text. An accepted purchase sends
 * the hearts flying; too few diamonds lead to DiamondPayment, before the request or after its
 * reply.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Sells hearts for diamonds, again and again at rising prices. Its input is the task that stands for the purchase.</summary>
public sealed class PetHomeBattleBuyTokenPanel : DataPanelBase
{
    private readonly PurchasePause pause = new();
    private int taskId;

    public Text HeartsText = null!;
    public Text PriceText = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject SoldOutText = null!;

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    private PetHomeBattleTaskData? Offer => Pass.GetTaskByTaskId(taskId);

    public override void Init(object? data) => taskId = data as int? ?? 0;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        this.Listen(Pass.Changed, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        // A missing task counts as sold out too, and shows 0 as amount and price.
        var isThere = Offer is { Status: PetHomeBattleTaskStatus.UnReceive };
        HeartsText.Text = Texts.Times(Offer?.TaskRewardNum ?? 0);
        // For this task, TaskCurNum holds the price and not any progress.
        PriceText.Text = Texts.Number(Offer?.TaskCurNum ?? 0);
        BuyBtn.SetActive(isThere);
        SoldOutText.SetActive(!isThere);
    }

    private void OnBuyBtnCallBack()
    {
        // The price is kept in a local, so the reply offers diamonds for the amount that was
        // checked here, even if the task has changed since.
        if (pause.IsRunning || Offer is not { TaskCurNum: var price }) return;
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, price))
        {
            DiamondPayment.Offer(price);
            return;
        }

        Pass.RequestBuyHeart(reply =>
        {
            // The panel shows by itself that none are left.
            if (reply.Code == HomePassCode.NoHeartsLeft) return;
            if (reply.Code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) DiamondPayment.Offer(price);
            else if (ActivityDialogs.Accept(reply))
            {
                pause.Start();
                PetHomeBattleTopInfo.FlyHearts(reply.Data!.rewardToken);
            }
        });
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.PetHomeBattleBuyTokenPanel);
}
