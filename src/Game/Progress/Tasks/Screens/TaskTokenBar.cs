/*
 * Draws the bar of weekly tokens and runs the exchange they pay for. Refresh reads the exchange's
 * state and the held tokens anew from the managers, and ShowFailure puts an empty, locked bar in
 * its place until the next Refresh. A click either sends the exchange request, whose reply comes
 * back to OnExchanged, or explains for a few seconds why nothing can be exchanged.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>The weekly tokens, and the exchange that they buy.</summary>
public sealed class TaskTokenBar : Component
{
    private const int WeeklyTokenId = 1;
    private const float TipSeconds = 3;

    public UiRect TokenIconImg = null!;
    public Image TokenProgressImage = null!;
    public Text TokenProgressText = null!;
    public Text WeeklyContentText0 = null!;
    public Text WeeklyContentText = null!;
    public Button ExchangeButtonObj = null!;
    public Image RewardIconImg = null!;
    public Text RewardCount = null!;
    public SceneObject AnimationImage = null!;
    public SceneObject ExchangeDot = null!;
    public SceneObject ReceivedImage = null!;
    public SceneObject ExchangeTipObj = null!;
    public Text ExchangeTipText = null!;

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    private static TaskTokenData Exchange => Tasks.GetExchangeById(WeeklyTokenId)!;

    private static int Held => PlayerDataManager.Instance.GetGoods(GoodsType.DailyWeeklyTaskToken);

    public void Refresh()
    {
        // Splits at the first line break only: "a\nb\nc" gives "a" and "b\nc", and a text without
        // a break leaves the second field empty.
        var rules = Texts.Get(TextId.WeeklyTaskRules).Split('\n', 2);
        (WeeklyContentText0.Text, WeeklyContentText.Text) = (rules[0], rules.ElementAtOrDefault(1) ?? "");
        ShowTokens(Held);
        RewardIconImg.Sprite = TaskRewards.IconOf(Exchange.ExchangeItemGoodsId);
        RewardCount.Text = Texts.Times(Exchange.ExchangeNum);
        AnimationImage.SetActive(Exchange.ExchangeStatus == TokenExchangeStatus.CanExchange);
        ExchangeDot.SetActive(AnimationImage.ActiveSelf);
        ReceivedImage.SetActive(Exchange.ExchangeStatus == TokenExchangeStatus.Exchanged);
        // Must follow ShowTokens, whose count and fill it replaces, so that a used exchange shows
        // a full bar even with no tokens held.
        if (ReceivedImage.ActiveSelf) (TokenProgressImage.FillAmount, TokenProgressText.Text) = (1, Texts.Get(TextId.ShopAlreadyClaimed));
        ExchangeButtonObj.Interactable = true;
    }

    public void ShowFailure()
    {
        ShowTokens(0);
        ExchangeButtonObj.Interactable = false;
    }

    /// <summary>
    /// Published every frame, because TaskRewards.Fly sends flying tokens to this place.
    /// </summary>
    protected override void OnLateFrame() => Tasks.TokenIconPos = TokenIconImg.WorldCentre;

    private static void OnExchanged(NetReply reply)
    {
        TaskDialogs.TellRefusal(reply);
        if (!reply.IsOk) return;

        TaskRewards.ReportExchange(WeeklyTokenId);
        TaskRewards.Fly([new GoodsItemData(Exchange.ExchangeItemGoodsId, Exchange.ExchangeNum)]);
    }

    private void ShowTokens(int held)
    {
        var need = Tasks.GetExchangeNeedTokenNum();
        TokenProgressText.Text = Texts.Progress(held, need);
        // The cast keeps the fraction: 30 of 100 fills 0.3, 150 of 100 stops at 1, and a need
        // below 1 avoids the division.
        TokenProgressImage.FillAmount = need < 1 ? 0 : Math.Min(1f, (float)held / need);
    }

    private void OnExchangeBtnClick()
    {
        if (Exchange.ExchangeStatus == TokenExchangeStatus.CanExchange)
        {
            RequestDialogs.WhenOnline(() => Tasks.RequestWeeklyExchangeItem(WeeklyTokenId, OnExchanged));
            return;
        }

        ExchangeTipText.Text = Exchange.ExchangeStatus == TokenExchangeStatus.Exchanged
            ? Texts.Get(TextId.TaskExchangeLimit, Tasks.GetMaxExchangeNum())
            : $"{Texts.Get(TextId.TaskTokensLacking)}\n({Held}/{Tasks.GetExchangeNeedTokenNum()})";
        ExchangeTipObj.SetActive(true);
        // Drops the pending call, or a second click's tip would vanish when the first one's time
        // ran out.
        CancelCalls(HideTip);
        CallLater(HideTip, TipSeconds);
    }

    private void HideTip() => ExchangeTipObj.SetActive(false);
}
