using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Reminds the player that the month card ends soon.</summary>
public sealed class MonthCardCountDownPanel : MonthCardPanel
{
    public Text m_sourcePriceText = null!;

    protected override void Refresh()
    {
        base.Refresh();
        m_titleTxt.Text = MonthCardOffer.Reminder ?? PerksTitle;
        m_sourcePriceText.Text = MonthCardOffer.FullPrice;
    }

    private void BuyBtnHandler() => Card.BuyMonthCard(MonthCardEnterType.MonthCardCountDown);

    private void OnClose() => UIManager.Instance.HideUI(GameState.MonthCardCountDownPanel);
}
