/*
 * Adds a title and the full price to the shared month card texts, and buys under its own entry
 * type.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Reminds the player that the month card ends soon.</summary>
public sealed class MonthCardCountDownPanel : MonthCardPanel
{
    public Text SourcePriceText = null!;

    protected override void Refresh()
    {
        base.Refresh();
        // Reminder becomes null once a renewal moves the end away, so an open panel falls back to
        // the perks title.
        TitleTxt.Text = MonthCardOffer.Reminder ?? PerksTitle;
        SourcePriceText.Text = MonthCardOffer.FullPrice;
    }

    private void BuyBtnHandler() => Card.BuyMonthCard(MonthCardEnterType.MonthCardCountDown);

    private void OnClose() => UIManager.Instance.HideUI(GameState.MonthCardCountDownPanel);
}
