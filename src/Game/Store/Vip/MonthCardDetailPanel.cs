/*
 * Extends the shared month card texts with the remaining time of the card, and buys or renews it
 * without a question first.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Shows the running month card: its perks, the days left and its last day.</summary>
public sealed class MonthCardDetailPanel : MonthCardPanel
{
    public Text SourcePriceText = null!;
    public Text LeftDaysTxt = null!;
    public Text DealTimeTxt = null!;
    public SceneObject Term = null!;

    protected override void Refresh()
    {
        base.Refresh();
        TitleTxt.Text = PerksTitle;
        SourcePriceText.Text = MonthCardOffer.FullPrice;
        LeftDaysTxt.Text = MonthCardOffer.DaysLeft(TextId.VipDaysLeft);
        // EndDate names the day before the stored end, because the end is a midnight: an end of
        // 2024.03.31 shows 2024.03.30.
        DealTimeTxt.Text = Card.EndDate() + Texts.Get(TextId.VipLastDay);
        Term.SetActive(Card.MonthCardIsActivated());
    }

    private void BuyBtnHandler() => Card.BuyMonthCard(MonthCardEnterType.MonthCardDetail);

    private void OnClose() => UIManager.Instance.HideUI(GameState.MonthCardDetailPanel);
}
