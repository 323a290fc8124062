using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The weekly tokens, and the exchange that they buy.</summary>
public sealed class TaskTokenBar : Component
{
    private const int weeklyTokenId = 1;
    private const float TipSeconds = 3;

    public UiRect tokenIconImg = null!;
    public Image tokenProgressImage = null!;
    public Text tokenProgressText = null!;
    public Text weeklyContentText0 = null!;
    public Text weeklyContentText = null!;
    public Button exchangeButtonObj = null!;
    public Image rewardIconImg = null!;
    public Text RewardCount = null!;
    public SceneObject animationImage = null!;
    public SceneObject ExchangeDot = null!;
    public SceneObject receivedImage = null!;
    public SceneObject exchangeTipObj = null!;
    public Text exchangeTipText = null!;

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    private static TaskTokenData Exchange => Tasks.GetExchangeById(weeklyTokenId)!;

    private static int Held => PlayerDataManager.Instance.GetGoods(GoodsType.DailyWeeklyTaskToken);

    public void Refresh()
    {
        var rules = Texts.Get(TextId.WeeklyTaskRules).Split('\n', 2);
        (weeklyContentText0.Text, weeklyContentText.Text) = (rules[0], rules.ElementAtOrDefault(1) ?? "");
        ShowTokens(Held);
        rewardIconImg.Sprite = TaskRewards.IconOf(Exchange.ExchangeItemGoodsId);
        RewardCount.Text = Texts.Times(Exchange.ExchangeNum);
        animationImage.SetActive(Exchange.ExchangeStatus == TokenExchangeStatus.CanExchange);
        ExchangeDot.SetActive(animationImage.ActiveSelf);
        receivedImage.SetActive(Exchange.ExchangeStatus == TokenExchangeStatus.Exchanged);
        if (receivedImage.ActiveSelf) (tokenProgressImage.FillAmount, tokenProgressText.Text) = (1, Texts.Get(TextId.ShopAlreadyClaimed));
        exchangeButtonObj.Interactable = true;
    }

    public void ShowFailure()
    {
        ShowTokens(0);
        exchangeButtonObj.Interactable = false;
    }

    protected override void OnLateFrame() => Tasks.TokenIconPos = tokenIconImg.WorldCentre;

    private static void OnExchanged(NetReply reply)
    {
        TaskDialogs.TellRefusal(reply);
        if (!reply.IsOk) return;

        TaskRewards.ReportExchange(weeklyTokenId);
        TaskRewards.Fly([new GoodsItemData(Exchange.ExchangeItemGoodsId, Exchange.ExchangeNum)]);
    }

    private void ShowTokens(int held)
    {
        var need = Tasks.GetExchangeNeedTokenNum();
        tokenProgressText.Text = Texts.Progress(held, need);
        tokenProgressImage.FillAmount = need < 1 ? 0 : Math.Min(1f, (float)held / need);
    }

    private void OnExchangeBtnClick()
    {
        if (Exchange.ExchangeStatus == TokenExchangeStatus.CanExchange)
        {
            RequestDialogs.WhenOnline(() => Tasks.RequestWeeklyExchangeItem(weeklyTokenId, OnExchanged));
            return;
        }

        exchangeTipText.Text = Exchange.ExchangeStatus == TokenExchangeStatus.Exchanged
            ? Texts.Get(TextId.TaskExchangeLimit, Tasks.GetMaxExchangeNum())
            : $"{Texts.Get(TextId.TaskTokensLacking)}\n({Held}/{Tasks.GetExchangeNeedTokenNum()})";
        exchangeTipObj.SetActive(true);
        CancelCalls(HideTip);
        CallLater(HideTip, TipSeconds);
    }

    private void HideTip() => exchangeTipObj.SetActive(false);
}
