using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Shows the running month card: its perks, the days left and its last day.</summary>
public sealed class MonthCardDetailPanel : MonthCardPanel
{
    public Text m_sourcePriceText = null!;
    public Text m_leftDaysTxt = null!;
    public Text m_dealTimeTxt = null!;
    public SceneObject Term = null!;

    protected override void Refresh()
    {
        base.Refresh();
        m_titleTxt.Text = PerksTitle;
        m_sourcePriceText.Text = MonthCardOffer.FullPrice;
        m_leftDaysTxt.Text = MonthCardOffer.DaysLeft(TextId.VipDaysLeft);
        m_dealTimeTxt.Text = Card.EndDate() + Texts.Get(TextId.VipLastDay);
        Term.SetActive(Card.MonthCardIsActived());
    }

    private void BuyBtnHandler() => Card.BuyMonthCard(MonthCardEnterType.MonthCardDetail);

    private void OnClose() => UIManager.Instance.HideUI(GameState.MonthCardDetailPanel);
}
